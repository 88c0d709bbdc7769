namespace Quillmark.Events;

/// <summary>Event that listeners can subscribe to, but that only its owner can trigger.</summary>
public interface IEventRegister
{
    /// <summary>Adds a listener to the event. A listener that is added twice is called twice.</summary>
    void AddListener(Action callback);

    void RemoveListener(Action callback);
}

/// <summary>Event with one argument that listeners can subscribe to, but that only its owner can trigger.</summary>
public interface IEventRegister<T> : IEventRegister
{
    /// <summary>Adds a listener to the event. A listener that is added twice is called twice.</summary>
    void AddListener(Action<T> callback);

    void RemoveListener(Action<T> callback);
}

/// <summary>Event with two arguments that listeners can subscribe to, but that only its owner can trigger.</summary>
public interface IEventRegister<T1, T2> : IEventRegister
{
    /// <summary>Adds a listener to the event. A listener that is added twice is called twice.</summary>
    void AddListener(Action<T1, T2> callback);

    void RemoveListener(Action<T1, T2> callback);
}
