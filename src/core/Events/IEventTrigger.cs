namespace Quillmark.Events;

/// <summary>Triggers an event. For the event's owner only; other classes use <see cref="IEventRegister"/>.</summary>
public interface IEventTrigger
{
    void Trigger();
}

/// <summary>Triggers an event with one argument. For the event's owner only; other classes use <see cref="IEventRegister{T}"/>.</summary>
public interface IEventTrigger<T>
{
    void Trigger(T arg);
}

/// <summary>
/// Triggers an event with two arguments. For the event's owner only; other classes use <see cref="IEventRegister{T1, T2}"/>.
/// </summary>
public interface IEventTrigger<T1, T2>
{
    void Trigger(T1 arg1, T2 arg2);
}
