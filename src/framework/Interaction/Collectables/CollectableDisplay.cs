namespace Mobbi;

/// <summary>
/// Animates the current collectable: it appears at the centre of the screen, responds to taps, and then flies to its slot or disappears.
/// </summary>
sealed class CollectableDisplay(CollectableObject owner)
{
    const float FlightSeconds = 1;

    /// <summary>Scale of the collectable when it arrives in its slot.</summary>
    const float SlotScale = .125f;

    /// <summary>Name of both the animator trigger and the animation clip for hiding the collectable.</summary>
    const string HideObject = "HideObject";

    static readonly int revealCollectableTrigger = Animator.Hash("RevealCollectable");
    static readonly int tapObjectTrigger = Animator.Hash("TapObject");
    static readonly int hideObjectTrigger = Animator.Hash(HideObject);
    static readonly int staticIdleTrigger = Animator.Hash("StaticIdle");
    static readonly int inactiveIdleTrigger = Animator.Hash("InactiveIdle");

    Collectables Collectables => owner.collectables;

    /// <summary>Shows the collectable at the centre of the screen with a particle effect.</summary>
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

    /// <summary>Makes the collectable fly to its slot while it shrinks. Ends early if the player leaves the scene.</summary>
    /// <param name="slotPosition">Position of the slot, in world space.</param>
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

    /// <summary>Hides the collectable without an animation, because its slot now shows it.</summary>
    public void HideImmediately()
    {
        Collectables.ObjectAnimator.SetTrigger(inactiveIdleTrigger);
        Deactivate();
    }

    /// <summary>Coroutine that hides the collectable with an animation.</summary>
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
