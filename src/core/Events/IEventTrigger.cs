namespace Quillmark.Events;

/// <summary>The side of an event that its owner keeps to itself.</summary>
public interface IEventTrigger
{
    void Trigger();
}

/// <inheritdoc/>
public interface IEventTrigger<T>
{
    void Trigger(T arg);
}

/// <inheritdoc/>
public interface IEventTrigger<T1, T2>
{
    void Trigger(T1 arg1, T2 arg2);
}
