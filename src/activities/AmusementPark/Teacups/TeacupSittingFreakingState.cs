namespace Mobbi.AmusementPark;

/// <summary>Throws its arms about when the cup turns too fast.</summary>
sealed class TeacupSittingFreakingState(ITottleState? nextState) : OneShotState(nextState)
{
    static readonly int stateId = Animator.Hash("Sitting-Freaking");

    protected override void HandleEnter() => Play(stateId, animator.Freak);
}
