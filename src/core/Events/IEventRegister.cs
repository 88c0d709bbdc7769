namespace Quillmark.Events;

/// <summary>Interface of an event for adding and removing listeners.</summary>
public interface IEventRegister
{
    /// <summary>Adds a listener. A listener that is added twice is called twice.</summary>
    void AddListener(Action callback);

    void RemoveListener(Action callback);
}

/// <summary>Interface of an event with one argument, for adding and removing listeners.</summary>
public interface IEventRegister<T> : IEventRegister
{
    /// <summary>Adds a listener. A listener that is added twice is called twice.</summary>
    void AddListener(Action<T> callback);

    void RemoveListener(Action<T> callback);
}

/// <summary>Interface of an event with two arguments, for adding and removing listeners.</summary>
public interface IEventRegister<T1, T2> : IEventRegister
{
    /// <summary>Adds a listener. A listener that is added twice is called twice.</summary>
    void AddListener(Action<T1, T2> callback);

    void RemoveListener(Action<T1, T2> callback);
}
