namespace Mobbi.Tottle.States;

/// <summary>Leans back and flings what it holds.</summary>
/// <param name="letGo">Called when that leaves the hands, unless a finger has taken the figure before.</param>
public class ThrowingState(ITottleState? nextState, Action? letGo = null)
    : MovementState(AnimationId.ThrowState, AnimationId.ThrowTrigger, nextState)
{
    /// <summary>Seconds until then.</summary>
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
