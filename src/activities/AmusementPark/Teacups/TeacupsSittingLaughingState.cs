namespace Mobbi.AmusementPark;

/// <summary>Laughs while the cup turns.</summary>
sealed class TeacupsSittingLaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    static readonly int stateId = Animator.Hash("Sitting-Laughing");

    protected override void HandleEnter() => Play(stateId, animator.Laugh);
}
