namespace Mobbi.SummerAdventure;

/// <summary>Plays the animation of an animal that jumps up because it has been found.</summary>
sealed class WO_RevealState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(HiderMoves.Reveal, () => animator.SetTrigger(HiderMoves.Reveal));
}
