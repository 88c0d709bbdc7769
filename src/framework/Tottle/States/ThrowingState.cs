namespace Mobbi.Tottle.States;

/// <summary>State in which a figure throws its held item.</summary>
/// <param name="onRelease">Called when the item leaves the hands. Not called if the figure is dragged before that.</param>
public class ThrowingState(ITottleState? nextState, Action? onRelease = null)
    : MovementState(AnimationId.ThrowState, AnimationId.ThrowTrigger, nextState)
{
    /// <summary>Delay between the start of the throwing animation and the release of the item, in seconds.</summary>
    public const float ReleaseSeconds = .4f;

    bool hasReleased;

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        if (hasReleased || currentTime < ReleaseSeconds) return;
        hasReleased = true;
        onRelease?.Invoke();
    }
}
