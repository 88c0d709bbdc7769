namespace Mobbi.UI;

/// <summary>Measures the length of a drag. Distances are fractions of the screen size.</summary>
/// <param name="start">Position at which the drag starts, in pixels.</param>
struct DragDistance(Vector2 start)
{
    Vector2 prevScreenPos = start;
    Vector2 totalDrag;

    /// <summary>Total distance covered by the pointer along the x or y axis, whichever is greater.</summary>
    public readonly float Amount => MathF.Max(totalDrag.X, totalDrag.Y);

    /// <summary>Continues the drag and returns the movement since the last position. Positive values are to the left and down.</summary>
    /// <param name="newPosition">New position of the pointer, in pixels.</param>
    /// <param name="maxMovement">Limit for the movement along each axis.</param>
    public Vector2 MoveTo(Vector2 newPosition, float maxMovement)
    {
        var movement = Vector2.Clamp((prevScreenPos - newPosition) / Screen.Size, new(-maxMovement), new(maxMovement));
        prevScreenPos = newPosition;
        totalDrag += Vector2.Abs(movement);
        return movement;
    }
}
