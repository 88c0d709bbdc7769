namespace Mobbi.Tottle.States;

/// <summary>State in which a figure throws the item that it is holding.</summary>
/// <param name="onRelease">Called when the item leaves the figure's hands. Not called if the throw is interrupted before that.</param>
public class ThrowingState(ITottleState? nextState, Action? onRelease = null)
    : MovementState(AnimationId.ThrowState, AnimationId.ThrowTrigger, nextState)
{
    /// <summary>Time from the start of the throw animation until the item leaves the figure's hands, in seconds.</summary>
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
