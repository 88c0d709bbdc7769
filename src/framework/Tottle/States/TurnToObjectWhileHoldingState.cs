namespace Mobbi.Tottle.States;

/// <summary>Turns to something without a hop, so that nothing is dropped.</summary>
public class TurnToObjectWhileHoldingState(Transform targetObject, Action? doOnComplete = null)
    : TurnToObjectState(targetObject, doOnComplete)
{
    protected override void HandleEnter()
    {
        tottle.head.CanLookAround = false;
        duration = .25f;
        if (AngleToTarget < AngleTolerance) Complete();
        else Aim();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        Turn(currentTime / duration);
        Go(deltaTime);
    }
}
