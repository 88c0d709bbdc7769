namespace Quillmark.StateMachine;

/// <summary>Is in one state at a time, at first in none.</summary>
public class StateMachine : Component
{
    protected BehaviourState? currentState;

    public BehaviourState? CurrentState => currentState;

    /// <summary>Leaves the old state, then enters the new one, which is the current one by then.</summary>
    protected virtual void ChangeState(BehaviourState? newState)
    {
        if (newState == currentState) return;
        currentState?.ExitState();
        currentState = newState;
        newState?.EnterState();
    }

    protected override void OnUpdate() => currentState?.Update();
}
