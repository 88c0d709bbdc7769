namespace Mobbi.UnderTheSea;

/// <summary>Box of food blocks, shown while the adult whale is there. The player taps it or drags from it to get a block.</summary>
public sealed class WhaleFood : Component, IPointerUp, IPointerClick, IDragBegin
{
    public const int TotalFoodBlocksAllowed = 8;

    public SoundSource aSource = null!;
    public SoundClip spawnClip = Sound.GetClip("pop_01");
    public SoundClip appearingClip = Sound.GetClip("item_appear");
    public SceneObject foodBlock = null!;
    public ParticleSystem pSystem = null!;
    public ParticleSystem pSystemIdle = null!;
    public Renderer blockRenderer = null!;

    /// <summary>Position of the food box while the adult whale is there. Otherwise, the box is hidden at its initial position.</summary>
    public Vector3 targetIdlePosition;

    public KeyframeCurve blockBobToPositionArc = new((0, 0), (.55f, 1.3f), (1, 0));
    public float startScale = .4f;
    public float endScale = 1.14f;

    readonly List<FeedingBlock> feedingBlocks = [];
    FeedingBlock? activeFoodBlock;
    Coroutine? moving;
    Vector3 startIdlePosition;

    public event Action? WhaleLeft;

    public void OnWhaleAppearance()
    {
        blockRenderer.IsEnabled = true;
        foreach (var block in feedingBlocks) block.Removed -= OnFeedingBlockRemoved;
        feedingBlocks.Clear();
        pSystemIdle.Rate = 1.5f;
        aSource.PlayOneShot(appearingClip);
        Restart(ref moving, Move(isAppearing: true, seconds: 1.6f));
    }

    public void OnWhaleDisappearance()
    {
        pSystemIdle.Rate = 0;
        Restart(ref moving, Move(isAppearing: false, seconds: 1));
        WhaleLeft?.Invoke();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) Spawn(heightOffset: .5f)?.BlockSpawnClick();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        activeFoodBlock = Spawn(heightOffset: -.2f);
        activeFoodBlock?.BlockSpawnDrag(pointer);
    }

    public void OnPointerUp(PointerEvent pointer) => activeFoodBlock.AliveOrNull()?.OnPointerUp(pointer);

    protected override void OnCreated()
    {
        blockRenderer.IsEnabled = false;
        startIdlePosition = Transform.Position;
    }

    void OnFeedingBlockRemoved(FeedingBlock block) => feedingBlocks.Remove(block);

    /// <summary>Spawns a food block above the box. Returns null if there are too many blocks already.</summary>
    /// <param name="heightOffset">Height of the block above the box, in units.</param>
    FeedingBlock? Spawn(float heightOffset)
    {
        if (!blockRenderer.IsEnabled || feedingBlocks.Count >= TotalFoodBlocksAllowed) return null;
        var block = foodBlock.Copy(position: Transform.Position.Add(y: heightOffset), isActive: true).Require<FeedingBlock>();
        block.Removed += OnFeedingBlockRemoved;
        feedingBlocks.Add(block);
        aSource.PlayOneShot(spawnClip);
        pSystem.SpawnAndPlay(Transform.Position + new Vector3(0, -.1f, .2f));
        return block;
    }

    IEnumerator<Wait> Move(bool isAppearing, float seconds)
    {
        yield return Over(seconds, progress =>
        {
            float appearance = isAppearing ? progress : 1 - progress;
            float height = blockBobToPositionArc.Evaluate(appearance);
            Transform.Position = Vector3.Lerp(startIdlePosition, targetIdlePosition, appearance).Add(y: height);
            Transform.LocalScale = new(float.Lerp(startScale, endScale, appearance));
        });
        if (isAppearing) yield return Wait.For(Swimming.Bob(Transform, speed: .02f, reach: .06f, pause: .2f));
        else blockRenderer.IsEnabled = false;
    }
}
