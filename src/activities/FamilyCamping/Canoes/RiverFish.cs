namespace Mobbi.FamilyCamping;

/// <summary>Fish that leaps out of the river once and is then removed.</summary>
public sealed class RiverFish : Component
{
    public Animator animator = null!;

    protected override void OnStarted()
    {
        animator.SetTrigger("Jump");
        CallAfter(3, Object.Destroy);
    }
}
