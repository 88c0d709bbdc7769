namespace Mobbi.AmusementPark;

/// <summary>State in which a teacup rider laughs while the cup spins.</summary>
sealed class TeacupsSittingLaughingState(ITottleState? nextState) : OneShotState(nextState)
{
    static readonly int stateId = Animator.Hash("Sitting-Laughing");

    protected override void HandleEnter() => PlayAnimation(stateId, animator.Laugh);
}
