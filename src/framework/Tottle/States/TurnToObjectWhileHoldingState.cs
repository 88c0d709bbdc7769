namespace Mobbi.Tottle.States;

/// <summary>State in which a figure that holds an item turns towards an object, without a hop.</summary>
public class TurnToObjectWhileHoldingState(Transform targetObject, Action? doOnComplete = null)
    : TurnToObjectState(targetObject, doOnComplete)
{
    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        duration = .25f;
        if (AngleToTarget < AngleTolerance) Complete();
        else SetStartAndTargetRotation();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        InterpolateRotation(currentTime / duration);
        AdvanceTime(deltaTime);
    }
}
