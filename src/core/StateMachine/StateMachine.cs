namespace Quillmark.StateMachine;

/// <summary>State machine component. Updates its current state every frame, and initially has none.</summary>
public class StateMachine : Component
{
    protected BehaviourState? currentState;

    public BehaviourState? CurrentState => currentState;

    /// <summary>Exits the current state of the state machine and enters the new one. Does nothing if both are the same.</summary>
    protected virtual void ChangeState(BehaviourState? newState)
    {
        if (newState == currentState) return;
        currentState?.ExitState();
        currentState = newState;
        newState?.EnterState();
    }

    protected override void OnUpdate() => currentState?.Update();
}
