namespace Quillmark.Inputs;

/// <summary>What is known of a finger. It is used again when that finger comes back.</summary>
public class TouchInfo
{
    /// <summary>Which finger.</summary>
    public int index;

    /// <summary>In seconds since the start of the app.</summary>
    public float startTime, endTime;

    /// <summary>The length of the whole way, in pixels.</summary>
    public float totalDistance;

    public TouchPhase phase;

    /// <summary>In pixels of the screen; the change is that of the last frame.</summary>
    public Vector2 startPosition, endPosition, deltaPosition, currentPosition;

    /// <summary>The start, places that a drag has come by, and the end.</summary>
    public readonly List<Vector2> pathPositions = [];
}
