namespace Quillmark.Events;

/// <summary>Interface of an event for its owner, which triggers it.</summary>
public interface IEventTrigger
{
    void Trigger();
}

/// <summary>Interface of an event with one argument for its owner, which triggers it.</summary>
public interface IEventTrigger<T>
{
    void Trigger(T arg);
}

/// <summary>Interface of an event with two arguments for its owner, which triggers it.</summary>
public interface IEventTrigger<T1, T2>
{
    void Trigger(T1 arg1, T2 arg2);
}
