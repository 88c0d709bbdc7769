namespace Mobbi.SummerAdventure;

/// <summary>State of a hidden animal that crouches and peeps out from time to time.</summary>
sealed class WO_HideState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.SetTrigger(HiderAnimators.Hide, autoReset: true);
        animator.IsIdle = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() { }
}
