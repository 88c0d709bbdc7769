namespace Quillmark.StateMachine;

/// <summary>State of a <see cref="StateMachine"/>, with callbacks for entry, every frame and exit.</summary>
public class BehaviourState(Action? enter = null, Action? loop = null, Action? exit = null)
{
    protected Action? enterStateAction = enter;
    protected Action? loopAction = loop;
    protected Action? exitStateAction = exit;

    public virtual void EnterState() => enterStateAction?.Invoke();

    public virtual void ExitState() => exitStateAction?.Invoke();

    public virtual void Update() => loopAction?.Invoke();
}

/// <summary>
/// State of a <see cref="StateMachine"/> that acts on a target object. The target is set by the code that creates the state.
/// </summary>
public class BehaviourState<T>(Action? enter = null, Action? loop = null, Action? exit = null) : BehaviourState(enter, loop, exit)
{
    protected internal T? target;
}
