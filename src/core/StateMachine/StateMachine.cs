namespace Quillmark.StateMachine;

/// <summary>Component with one current state, which is updated every frame. Starts without a state.</summary>
public class StateMachine : Component
{
    protected BehaviourState? currentState;

    public BehaviourState? CurrentState => currentState;

    /// <summary>Exits the current state and enters the new one. Does nothing if they are the same.</summary>
    protected virtual void ChangeState(BehaviourState? newState)
    {
        if (newState == currentState) return;
        currentState?.ExitState();
        currentState = newState;
        newState?.EnterState();
    }

    protected override void OnUpdate() => currentState?.Update();
}
