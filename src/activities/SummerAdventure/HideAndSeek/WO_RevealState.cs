namespace Mobbi.SummerAdventure;

/// <summary>State of an animal that jumps up when the player finds it.</summary>
sealed class WO_RevealState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => PlayAnimation(HiderAnimators.Reveal, () => animator.SetTrigger(HiderAnimators.Reveal));
}
