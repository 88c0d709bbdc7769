namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for a fish that jumps out of the water when its object is activated, and deactivates the object after the jump.
/// </summary>
public sealed class FishJumping : Component
{
    /// <summary>Progress of the animation from which the jump counts as complete, from 0 to 1.</summary>
    const float EndProgress = .98f;

    public Animator animator = null!;

    protected override void OnEnabled()
    {
        animator.SetTrigger("Jump");
        RunCoroutine(HideAfterJump());
    }

    IEnumerator<Wait> HideAfterJump()
    {
        // The animator needs up to two frames to start the animation.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        while (animator.GetProgress() < EndProgress) yield return Wait.NextFrame;
        Object.IsActive = false;
    }
}
