namespace Mobbi;

/// <summary>
/// Animations of the current collectable: it appears in the middle of the screen, reacts to taps, and then flies to its slot or disappears.
/// </summary>
sealed class CollectableDisplay(CollectableObject owner)
{
    const float FlightSeconds = 1;

    /// <summary>Scale of a collectable in its slot.</summary>
    const float SlotScale = .125f;

    /// <summary>Name of the animator trigger and of the animation clip that hide the collectable.</summary>
    const string HideObject = "HideObject";

    static readonly int revealCollectableTrigger = Animator.Hash("RevealCollectable");
    static readonly int tapObjectTrigger = Animator.Hash("TapObject");
    static readonly int hideObjectTrigger = Animator.Hash(HideObject);
    static readonly int staticIdleTrigger = Animator.Hash("StaticIdle");
    static readonly int inactiveIdleTrigger = Animator.Hash("InactiveIdle");

    Collectables Collectables => owner.collectables;

    /// <summary>Shows the collectable in the middle of the screen, together with its particle effect.</summary>
    public void Reveal()
    {
        var collectable = Collectables.CollectableObjectContainer;
        collectable.LocalPosition = default;
        collectable.LocalScale = Vector3.One;
        collectable.Object.IsActive = true;
        Collectables.ParticleGroup.Object.IsActive = true;
        Collectables.ObjectAnimator.SetTrigger(revealCollectableTrigger);
    }

    public void PlayTap() => Collectables.ObjectAnimator.SetTrigger(tapObjectTrigger);

    /// <summary>Moves the collectable to its slot, where it arrives small. Ends early if the player leaves the scene.</summary>
    /// <param name="slotPosition">Position of the slot in world space.</param>
    public Coroutine FlyTo(Vector3 slotPosition)
    {
        Collectables.ObjectAnimator.SetTrigger(staticIdleTrigger);
        var collectable = Collectables.CollectableObjectContainer;
        collectable.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Vector3 start = collectable.Position;
        return owner.Over(FlightSeconds, progress =>
        {
            collectable.Position = Vector3.Lerp(start, slotPosition, progress);
            collectable.LocalScale = new(float.Lerp(1, SlotScale, progress));
        }, asLongAs: () => owner.isActiveScene);
    }

    /// <summary>Removes the collectable from the screen immediately, because it is now shown in its slot.</summary>
    public void HideImmediately()
    {
        Collectables.ObjectAnimator.SetTrigger(inactiveIdleTrigger);
        Deactivate();
    }

    /// <summary>Coroutine that plays the disappear animation of the collectable.</summary>
    public IEnumerator<Wait> Hide()
    {
        Collectables.ObjectAnimator.SetTrigger(hideObjectTrigger);
        yield return Wait.Seconds(Collectables.GetClipWithNameThatContains(HideObject)?.Length ?? 0);
        // The collectable would block touches even while it is invisible.
        Deactivate();
    }

    void Deactivate()
    {
        Collectables.ParticleGroup.Object.IsActive = false;
        Collectables.CollectableObjectContainer.Object.IsActive = false;
    }
}
