namespace Mobbi.FamilyCamping;

/// <summary>A fish that jumps once, and is gone.</summary>
public sealed class RiverFish : Component
{
    public Animator animator = null!;

    protected override void OnStarted()
    {
        animator.SetTrigger("Jump");
        CallAfter(3, Object.Destroy);
    }
}
