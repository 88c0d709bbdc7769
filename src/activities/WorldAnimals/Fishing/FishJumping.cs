namespace Mobbi.WorldAnimals;

/// <summary>Fish that jumps out of the water when its object is activated, and deactivates the object after the jump.</summary>
public sealed class FishJumping : Component
{
    /// <summary>Progress of the animation at which the jump counts as complete, from 0 to 1.</summary>
    const float EndProgress = .98f;

    public Animator animator = null!;

    protected override void OnEnabled()
    {
        animator.SetTrigger("Jump");
        Run(HideAfterJump());
    }

    IEnumerator<Wait> HideAfterJump()
    {
        // The animator needs up to two frames to start the animation.
        yield return Wait.Frame;
        yield return Wait.Frame;
        while (animator.Progress() < EndProgress) yield return Wait.Frame;
        Object.IsActive = false;
    }
}
