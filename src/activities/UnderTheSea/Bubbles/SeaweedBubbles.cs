namespace Mobbi.UnderTheSea;

/// <summary>Clump of seaweed that emits bubbles when pressed. Dragging from it creates a seaweed brick.</summary>
public sealed class SeaweedBubbles : UTSBubblePresent, IDragListener
{
    public SoundSource aSourceSeaweed = null!;
    public SoundClip spawnBlockAudioClip = Sound.GetClip("plant_grow");
    public SoundClip spawnBubblesClip = SeaSounds.GetBubbleSound();
    public Animator animator = null!;
    public SceneObject seaweedPrefab = null!;

    /// <summary>Index of the only sub-scene where the player can drag bricks out of the seaweed.</summary>
    public int functionalSceneIndex = -1;

    bool IDragListener.RequiresDeliberateDrag => true;

    public override void OnPointerDown(PointerEvent pointer)
    {
        aSourceSeaweed.PlayOneShot(spawnBubblesClip);
        animator.SetTrigger("wobble");
        RunCoroutine(BubbleSounds.PlayRepeatedly(aSourceSeaweed, spawnBubblesClip, times: 3));
        StartSquirtBubbles(ShortBurstSeconds);
    }

    public override void OnPointerUp(PointerEvent pointer) { }

    public override void OnDragBegin(PointerEvent pointer)
    {
        var transitions = TransitionSystem.Instance.AliveOrNull();
        bool isFunctionalScene = transitions is null || transitions.CurrentTransitionIndex == functionalSceneIndex;
        if (isFunctionalScene) ItemDragOut(pointer);
    }

    public void ItemDragOut(PointerEvent pointer)
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        var brick = seaweedPrefab.Copy(position: Transform.Position, isActive: true).Require<KiroBrick>();
        aSourceSeaweed.PlayOneShot(spawnBlockAudioClip);
        brick.MenuDragOut(pointer);
        brick.ScaleSpawn();
    }
}
