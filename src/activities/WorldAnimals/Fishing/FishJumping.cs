namespace Mobbi.WorldAnimals;

/// <summary>A fish that jumps out of the water whenever it is switched on, and then is gone.</summary>
public sealed class FishJumping : Component
{
    const float End = .98f;

    public Animator animator = null!;

    protected override void OnEnabled()
    {
        animator.SetTrigger("Jump");
        Run(HideAfterJump());
    }

    IEnumerator<Wait> HideAfterJump()
    {
        // It takes the trigger at the end of this frame or of the next one.
        yield return Wait.Frame;
        yield return Wait.Frame;
        while (animator.Progress() < End) yield return Wait.Frame;
        Object.IsActive = false;
    }
}
