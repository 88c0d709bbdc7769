namespace Quillmark.Events;

/// <summary>
/// Event that can be passed around as an object. Its owner triggers it; other classes receive it as <see cref="IEventRegister"/> and can
/// only add or remove listeners.
/// </summary>
public class EventSlot : IEventRegister, IEventTrigger
{
    readonly CallbackList<Action> m_actions = new();

    public virtual void AddListener(Action callback) => m_actions.Add(callback);

    public virtual void RemoveListener(Action callback) => m_actions.Remove(callback);

    public virtual void Trigger() => m_actions.Call(static callback => callback());
}

/// <summary>Event with one argument. Parameterless listeners are called first.</summary>
public class EventSlot<T> : EventSlot, IEventRegister<T>, IEventTrigger<T>
{
    readonly CallbackList<Action<T>> m_actions = new();

    public virtual void AddListener(Action<T> callback) => m_actions.Add(callback);

    public virtual void RemoveListener(Action<T> callback) => m_actions.Remove(callback);

    public virtual void Trigger(T arg)
    {
        Trigger();
        m_actions.Call(static (callback, arg) => callback(arg), arg);
    }
}

/// <summary>Event with two arguments. Parameterless listeners are called first.</summary>
public class EventSlot<T1, T2> : EventSlot, IEventRegister<T1, T2>, IEventTrigger<T1, T2>
{
    readonly CallbackList<Action<T1, T2>> m_actions = new();

    public virtual void AddListener(Action<T1, T2> callback) => m_actions.Add(callback);

    public virtual void RemoveListener(Action<T1, T2> callback) => m_actions.Remove(callback);

    public virtual void Trigger(T1 arg1, T2 arg2)
    {
        Trigger();
        m_actions.Call(static (callback, args) => callback(args.arg1, args.arg2), (arg1, arg2));
    }
}
