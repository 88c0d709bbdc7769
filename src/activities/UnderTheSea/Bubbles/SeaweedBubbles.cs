namespace Mobbi.UnderTheSea;

/// <summary>A clump of weed that bubbles when it is pressed, and hands out a seaweed brick to a finger that pulls at it.</summary>
public sealed class SeaweedBubbles : UTSBubblePresent
{
    public SoundSource aSourceSeaweed = null!;
    public SoundClip spawnBlockAudioClip = Sound.Clip("plant_grow");
    public SoundClip spawnBubblesClip = SeaSounds.Blub();
    public Animator animator = null!;
    public SceneObject seaweedPrefab = null!;

    /// <summary>The place in which it hands out bricks.</summary>
    public int functionalSceneIndex = -1;

    public override void OnPointerDown(PointerEvent pointer)
    {
        aSourceSeaweed.PlayOneShot(spawnBubblesClip);
        animator.SetTrigger("wobble");
        Run(Swimming.PlayRepeatedly(aSourceSeaweed, spawnBubblesClip, 3));
        StartSquirtBubbles(.3f);
    }

    public override void OnPointerUp(PointerEvent pointer) { }

    public override void OnDragBegin(PointerEvent pointer)
    {
        if (TransitionSystem.Instance.OrNull() is not { } transitions || transitions.CurrentTransitionIndex == functionalSceneIndex)
            ItemDragOut(pointer);
    }

    public void ItemDragOut(PointerEvent pointer)
    {
        if (!BrickBuilding.Instance.IsAlive()) return;
        var brick = seaweedPrefab.Copy(at: Transform.Position, isActive: true).Require<KiroBrick>();
        aSourceSeaweed.PlayOneShot(spawnBlockAudioClip);
        brick.MenuDragOut(pointer);
        brick.ScaleSpawn();
    }
}
