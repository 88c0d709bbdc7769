namespace Mobbi.SummerAdventure;

/// <summary>Crouches and peeps out now and then.</summary>
sealed class WO_HideState : AbstractTottleState
{
    protected override void HandleEnter()
    {
        animator.SetTrigger(HiderMoves.Hide, autoReset: true);
        animator.IsIdle = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() { }
}
