namespace Quillmark.Events;

/// <summary>Event that can be raised. Only the owner of the event uses this interface.</summary>
public interface IEventTrigger
{
    void Trigger();
}

/// <summary>Event with one argument that can be raised. Only the owner of the event uses this interface.</summary>
public interface IEventTrigger<T>
{
    void Trigger(T arg);
}

/// <summary>Event with two arguments that can be raised. Only the owner of the event uses this interface.</summary>
public interface IEventTrigger<T1, T2>
{
    void Trigger(T1 arg1, T2 arg2);
}
