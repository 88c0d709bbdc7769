namespace Mobbi.UI;

/// <summary>Measures a drag on the screen. All distances are fractions of the screen size.</summary>
/// <param name="start">Position at which the drag starts, in pixels.</param>
struct DragDistance(Vector2 start)
{
    Vector2 prevScreenPos = start;
    Vector2 totalDrag;

    /// <summary>Distance that the pointer has covered so far, horizontally or vertically, whichever is greater.</summary>
    public readonly float Amount => MathF.Max(totalDrag.X, totalDrag.Y);

    /// <summary>Continues the drag, and returns its movement. Positive values are to the left and down.</summary>
    /// <param name="newPosition">New position of the pointer, in pixels.</param>
    /// <param name="maxMovement">Limit for both axes of the movement.</param>
    public Vector2 MoveTo(Vector2 newPosition, float maxMovement)
    {
        var movement = Vector2.Clamp((prevScreenPos - newPosition) / Screen.Size, new(-maxMovement), new(maxMovement));
        prevScreenPos = newPosition;
        totalDrag += Vector2.Abs(movement);
        return movement;
    }
}
