namespace Quillmark.Inputs;

/// <summary>State of a touch. The object is reused when the same finger touches the screen again.</summary>
public class TouchInfo
{
    /// <summary>Index of the finger.</summary>
    public int index;

    /// <summary>Time at which the touch began, in seconds since the start of the app.</summary>
    public float startTime;

    /// <summary>Time at which the finger was lifted, in seconds since the start of the app.</summary>
    public float endTime;

    /// <summary>Length of the whole path, in pixels.</summary>
    public float totalDistance;

    public TouchPhase phase;

    /// <summary>Screen position at which the touch began, in pixels.</summary>
    public Vector2 startPosition;

    /// <summary>Screen position at which the finger was lifted, in pixels.</summary>
    public Vector2 endPosition;

    /// <summary>Movement since the last frame, in pixels.</summary>
    public Vector2 deltaPosition;

    /// <summary>Current screen position, in pixels.</summary>
    public Vector2 currentPosition;

    /// <summary>Screen positions along the path: the start, some points of the drag, and the end.</summary>
    public readonly List<Vector2> pathPositions = [];
}
