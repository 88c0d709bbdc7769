namespace Mobbi.Tottle.States;

/// <summary>State in which a figure throws its held item.</summary>
/// <param name="letGo">Called when the item leaves the hands. Not called if the figure is dragged before that.</param>
public class ThrowingState(ITottleState? nextState, Action? letGo = null)
    : MovementState(AnimationId.ThrowState, AnimationId.ThrowTrigger, nextState)
{
    /// <summary>Delay between the start of the throwing animation and the release of the item, in seconds.</summary>
    public const float Release = .4f;

    bool hasLetGo;

    protected override void HandleUpdate(float deltaTime)
    {
        base.HandleUpdate(deltaTime);
        if (hasLetGo || currentTime < Release) return;
        hasLetGo = true;
        letGo?.Invoke();
    }
}
