namespace Mobbi;

/// <summary>Splashes once whenever it is switched on, and then switches itself off.</summary>
public class Splash : Component
{
    // The share of the movement after which nothing of it is left.
    const float End = .98f;

    static readonly int splash = Animator.Hash("Splash");

    /// <summary>Answers to "Splash"; its own, if the scene names no other.</summary>
    public Animator animator = null!;

    public IEnumerator<Wait> WaitForAnimationEnd()
    {
        // It takes the trigger at the end of this frame or of the next one.
        yield return Wait.Frame;
        yield return Wait.Frame;
        while (animator.IsInState(splash) && animator.Progress() < End) yield return Wait.Frame;
        Object.IsActive = false;
    }

    protected override void OnCreated() => animator ??= this.RequireBelow<Animator>(inactive: true);

    protected override void OnEnabled()
    {
        animator.SetTrigger(splash);
        Run(WaitForAnimationEnd());
    }
}
