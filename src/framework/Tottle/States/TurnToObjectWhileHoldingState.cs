namespace Mobbi.Tottle.States;

/// <summary>State in which a figure that holds an item turns towards an object, without a hop.</summary>
public class TurnToObjectWhileHoldingState(Transform targetObject, Action? doOnComplete = null)
    : TurnToObjectState(targetObject, doOnComplete)
{
    const float TurnSeconds = .25f;

    protected override float GetTotalDuration() => TurnSeconds;

    protected override void Hop() { }

    protected override void HandleUpdate(float deltaTime)
    {
        InterpolateRotation(currentTime / duration);
        AdvanceTime(deltaTime);
    }
}
