namespace Quillmark.Events;

/// <summary>Event that can be triggered. Used by the owner of the event.</summary>
public interface IEventTrigger
{
    void Trigger();
}

/// <summary>Event with one argument that can be triggered. Used by the owner of the event.</summary>
public interface IEventTrigger<T>
{
    void Trigger(T arg);
}

/// <summary>Event with two arguments that can be triggered. Used by the owner of the event.</summary>
public interface IEventTrigger<T1, T2>
{
    void Trigger(T1 arg1, T2 arg2);
}
