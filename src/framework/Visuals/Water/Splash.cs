namespace Mobbi;

/// <summary>Splash that plays its animation each time its object is activated, and then deactivates the object.</summary>
public class Splash : Component
{
    // Progress of the splash animation at or above which the splash is no longer visible, from 0 to 1.
    const float EndProgress = .98f;

    static readonly int splashId = Animator.Hash("Splash");

    /// <summary>Animator with a trigger and a state named "Splash". Defaults to the first one on the object or its children.</summary>
    public Animator animator = null!;

    protected override void OnCreated() => animator ??= this.RequireInChildren<Animator>(includeInactive: true);

    protected override void OnEnabled()
    {
        animator.SetTrigger(splashId);
        RunCoroutine(WaitForAnimationEnd());
    }

    /// <summary>Coroutine that deactivates the object when the splash animation has ended.</summary>
    public IEnumerator<Wait> WaitForAnimationEnd()
    {
        // The animator handles the trigger at the end of this frame or of the next one.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        while (animator.IsInState(splashId) && animator.GetProgress() < EndProgress) yield return Wait.NextFrame;
        Object.IsActive = false;
    }
}
