namespace Mobbi.AmusementPark;

/// <summary>State in which a teacup rider waves both arms because the cup spins too fast.</summary>
sealed class TeacupSittingFreakingState(ITottleState? nextState) : OneShotState(nextState)
{
    static readonly int stateId = Animator.Hash("Sitting-Freaking");

    protected override void HandleEnter() => PlayAnimation(stateId, animator.Freak);
}
