namespace Quillmark.StateMachine;

/// <summary>Finite state machine that updates its current state every frame. Initially has no state.</summary>
public class StateMachine : Component
{
    protected BehaviourState? currentState;

    public BehaviourState? CurrentState => currentState;

    /// <summary>Transitions to a new state: exits the current one, then enters the new one. Does nothing if both are the same.</summary>
    protected virtual void ChangeState(BehaviourState? newState)
    {
        if (newState == currentState) return;
        currentState?.ExitState();
        currentState = newState;
        newState?.EnterState();
    }

    protected override void OnUpdate() => currentState?.Update();
}
