namespace Mobbi.UnderTheSea;

/// <summary>The box of food that comes out while the whale is here. A tap pops a block out of it, and a drag pulls one out.</summary>
public sealed class WhaleFood : Component, IPointerUp, IPointerClick, IDragBegin
{
    public const int TotalFoodBlocksAllowed = 8;

    public SoundSource aSource = null!;
    public SoundClip spawnClip = Sound.Clip("pop_01");
    public SoundClip appearingClip = Sound.Clip("item_appear");
    public SceneObject foodBlock = null!;
    public ParticleSystem pSystem = null!;
    public ParticleSystem pSystemIdle = null!;
    public Renderer blockRenderer = null!;

    /// <summary>Where it waits for the child; it hides where the scene has put it.</summary>
    public Vector3 targetIdlePosition;

    public KeyCurve blockBobToPositionArc = new((0, 0), (.55f, 1.3f), (1, 0));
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
        Restart(ref moving, Move(comesOut: true, seconds: 1.6f));
    }

    public void OnWhaleDisappearance()
    {
        pSystemIdle.Rate = 0;
        Restart(ref moving, Move(comesOut: false, seconds: 1));
        WhaleLeft?.Invoke();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) Spawn(above: .5f)?.BlockSpawnClick();
    }

    public void OnDragBegin(PointerEvent pointer) => (activeFoodBlock = Spawn(above: -.2f))?.BlockSpawnDrag(pointer);

    public void OnPointerUp(PointerEvent pointer) => activeFoodBlock.OrNull()?.OnPointerUp(pointer);

    protected override void OnCreated()
    {
        blockRenderer.IsEnabled = false;
        startIdlePosition = Transform.Position;
    }

    void OnFeedingBlockRemoved(FeedingBlock block) => feedingBlocks.Remove(block);

    FeedingBlock? Spawn(float above)
    {
        if (!blockRenderer.IsEnabled || feedingBlocks.Count >= TotalFoodBlocksAllowed) return null;
        var block = foodBlock.Copy(at: Transform.Position.Add(y: above), isActive: true).Require<FeedingBlock>();
        block.Removed += OnFeedingBlockRemoved;
        feedingBlocks.Add(block);
        aSource.PlayOneShot(spawnClip);
        pSystem.PlayCopy(Transform.Position + new Vector3(0, -.1f, .2f));
        return block;
    }

    IEnumerator<Wait> Move(bool comesOut, float seconds)
    {
        yield return Over(seconds, progress =>
        {
            if (!comesOut) progress = 1 - progress;
            Transform.Position =
                Vector3.Lerp(startIdlePosition, targetIdlePosition, progress).Add(y: blockBobToPositionArc.Evaluate(progress));
            Transform.LocalScale = new(float.Lerp(startScale, endScale, progress));
        });
        if (comesOut) yield return Wait.For(Swimming.Bob(Transform, speed: .02f, reach: .06f, pause: .2f));
        else blockRenderer.IsEnabled = false;
    }
}
