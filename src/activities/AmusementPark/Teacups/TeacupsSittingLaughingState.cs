namespace Mobbi.AmusementPark;

/// <summary>State of a rider who laughs while the cup spins.</summary>
sealed class TeacupsSittingLaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    static readonly int stateId = Animator.Hash("Sitting-Laughing");

    protected override void HandleEnter() => Play(stateId, animator.Laugh);
}
