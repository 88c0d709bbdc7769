namespace Quillmark.StateMachine;

/// <summary>What happens on the way in, in each frame, and on the way out.</summary>
public class BehaviourState(Action? enter = null, Action? loop = null, Action? exit = null)
{
    protected Action? enterStateAction = enter;
    protected Action? loopAction = loop;
    protected Action? exitStateAction = exit;

    public virtual void EnterState() => enterStateAction?.Invoke();

    public virtual void ExitState() => exitStateAction?.Invoke();

    public virtual void Update() => loopAction?.Invoke();
}

/// <summary>A state that acts on something.</summary>
public class BehaviourState<T>(Action? enter = null, Action? loop = null, Action? exit = null) : BehaviourState(enter, loop, exit)
{
    protected internal T? target;
}
