namespace Quillmark.Events;

/// <summary>The side of an event that listeners see.</summary>
public interface IEventRegister
{
    /// <summary>Added twice, it is called twice.</summary>
    void AddListener(Action callback);

    void RemoveListener(Action callback);
}

/// <inheritdoc/>
public interface IEventRegister<T> : IEventRegister
{
    /// <inheritdoc cref="IEventRegister.AddListener"/>
    void AddListener(Action<T> callback);

    void RemoveListener(Action<T> callback);
}

/// <inheritdoc/>
public interface IEventRegister<T1, T2> : IEventRegister
{
    /// <inheritdoc cref="IEventRegister.AddListener"/>
    void AddListener(Action<T1, T2> callback);

    void RemoveListener(Action<T1, T2> callback);
}
