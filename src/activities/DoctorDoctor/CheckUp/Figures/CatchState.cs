namespace Mobbi.DoctorDoctor;

/// <summary>Looks up and catches what falls.</summary>
sealed class CatchState(ITottleState nextState) : MovementState("Catching", "Catch", nextState)
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        if (duration > 0) tottle.PushExpression(HumanExpression.Excited, duration, false);
        animator.IsHoldingItem = true;
    }
}
