namespace Mobbi.DoctorDoctor;

/// <summary>State in which a figure looks up and catches a falling object with both hands.</summary>
sealed class CatchState(ITottleState nextState) : MovementState("Catching", "Catch", nextState)
{
    protected override void HandleEnter()
    {
        base.HandleEnter();
        if (duration > 0) tottle.PushExpression(HumanExpression.Excited, duration, overwritePreviousExpressions: false);
        animator.IsHoldingItem = true;
    }
}
