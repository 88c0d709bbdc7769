namespace Quillmark.Inputs;

/// <summary>Tracks the touches on the screen.</summary>
public interface IInputService : IUpdatable
{
    /// <summary>All touches on the screen that have not ended.</summary>
    TouchInfo[] ActiveTouches { get; }

    /// <summary>Returns the most recent touch of a finger, even if it has ended.</summary>
    /// <exception cref="KeyNotFoundException">The finger has never touched the screen.</exception>
    TouchInfo GetTouch(int uniqueIndex);

    /// <summary>Starts a simulated touch at a screen position, and returns it.</summary>
    TouchInfo CreateTouch(int pointerID, Vector2 position);

    /// <summary>Removes all tracked touches.</summary>
    void ClearTouches();
}
