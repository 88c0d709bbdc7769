namespace Quillmark.Inputs;

/// <summary>State of a touch. The object is reused when the same finger touches the screen again.</summary>
public class TouchInfo
{
    /// <summary>ID of the touching finger.</summary>
    public int index;

    /// <summary>Time when the touch began, in seconds since the start of the app.</summary>
    public float startTime;

    /// <summary>Time when the finger was lifted, in seconds since the start of the app.</summary>
    public float endTime;

    /// <summary>Total distance that the finger has moved since the touch began, in pixels.</summary>
    public float totalDistance;

    public TouchPhase phase;

    /// <summary>Screen position where the touch began, in pixels.</summary>
    public Vector2 startPosition;

    /// <summary>Screen position where the finger was lifted, in pixels.</summary>
    public Vector2 endPosition;

    /// <summary>Movement of the touch since the previous frame, in pixels.</summary>
    public Vector2 deltaPosition;

    /// <summary>Current screen position of the touch, in pixels.</summary>
    public Vector2 currentPosition;

    /// <summary>Screen positions along the path of the touch, in pixels: the start, sampled points of the drag, and the end.</summary>
    public readonly List<Vector2> pathPositions = [];

    /// <summary>Begins a new touch. The end time and position of the previous touch are kept until the finger is lifted.</summary>
    internal void Begin(int finger, Vector2 position)
    {
        index = finger;
        phase = TouchPhase.Began;
        startTime = (float)Time.UnscaledNow;
        totalDistance = 0;
        deltaPosition = Vector2.Zero;
        startPosition = position;
        currentPosition = position;
        pathPositions.Clear();
        pathPositions.Add(position);
    }

    internal void MoveTo(Vector2 position)
    {
        deltaPosition = position - currentPosition;
        currentPosition = position;
        bool isStationary = deltaPosition.LengthSquared() < Numbers.Epsilon * Numbers.Epsilon;
        phase = isStationary ? TouchPhase.Stationary : TouchPhase.Moved;
        totalDistance += deltaPosition.Length();
    }

    internal void Release(Vector2 position)
    {
        endPosition = position;
        endTime = (float)Time.UnscaledNow;
        phase = TouchPhase.Released;
        pathPositions.Add(position);
    }
}
