namespace Quillmark.Inputs;

/// <summary>What is known of a finger. It is used again when that finger comes back.</summary>
public class TouchInfo
{
    /// <summary>Which finger.</summary>
    public int index;

    /// <summary>In seconds since the start of the app.⧉2</summary>
    public float startTime;
    public float endTime;

    /// <summary>The length of the whole way, in pixels.</summary>
    public float totalDistance;

    public TouchPhase phase;

    /// <summary>In pixels of the screen; the change is that of the last frame.⧉4</summary>
    public Vector2 startPosition;
    public Vector2 endPosition;
    public Vector2 deltaPosition;
    public Vector2 currentPosition;

    /// <summary>The start, places that a drag has come by, and the end.</summary>
    public readonly List<Vector2> pathPositions = [];
}
