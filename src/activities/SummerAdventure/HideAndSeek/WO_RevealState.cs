namespace Mobbi.SummerAdventure;

/// <summary>State in which an animal jumps up because the player has found it.</summary>
sealed class WO_RevealState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(HiderAnimators.Reveal, () => animator.SetTrigger(HiderAnimators.Reveal));
}
