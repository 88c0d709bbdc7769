namespace Mobbi.Tottle.States;

/// <summary>
/// State in which a figure that is holding an item turns to face an object. Unlike in <see cref="TurnToObjectState"/>, it does not hop.
/// </summary>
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
