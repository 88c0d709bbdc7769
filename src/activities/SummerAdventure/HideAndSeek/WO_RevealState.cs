namespace Mobbi.SummerAdventure;

/// <summary>Pops up: here I am!</summary>
sealed class WO_RevealState(ITottleState? nextState) : OneShotState(nextState)
{
    protected override void HandleEnter() => Play(HiderMoves.Reveal, () => animator.SetTrigger(HiderMoves.Reveal));
}
