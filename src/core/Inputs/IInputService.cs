namespace Quillmark.Inputs;

/// <summary>Follows fingers.</summary>
public interface IInputService : IUpdatable
{
    /// <summary>All that have not ended.</summary>
    TouchInfo[] ActiveTouches { get; }

    /// <exception cref="KeyNotFoundException">That finger has never touched.</exception>
    TouchInfo GetTouch(int uniqueIndex);

    /// <summary>Begins a touch that no finger makes.</summary>
    TouchInfo CreateTouch(int pointerID, Vector2 position);

    /// <summary>Forgets all fingers.</summary>
    void ClearTouches();
}
