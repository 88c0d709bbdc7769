namespace Mobbi.Mazes;

/// <summary>
/// Area of a maze board in which a piece can be dragged. All positions refer to the lower left corner of the piece, in board units.
/// </summary>
sealed class MazeBoardArea(UiRect board, UiRect piece)
{
    Vector2 MaxPosition => board.Size - piece.Size;

    /// <summary>Returns the point on the board below a pointer.</summary>
    public Vector2 GetPointUnder(PointerEvent pointer) => board.PixelToLocal(pointer.Position) ?? default;

    /// <summary>Returns the position on the board nearest to the target of a drag.</summary>
    public Vector2 GetReachable(Vector2 target) => Vector2.Clamp(target, default, MaxPosition);

    /// <summary>
    /// Returns the nearest position on the board, for a piece that may have left it. Ignores deviations of less than half a unit.
    /// </summary>
    public Vector3 Clamp(Vector3 position)
    {
        var max = MaxPosition;
        return new(ClampCoordinate(position.X, max.X), ClampCoordinate(position.Y, max.Y), position.Z);
    }

    static float ClampCoordinate(float value, float max)
    {
        if (value.Rounded() < 0) return 0;
        return value.Rounded() > max ? max : value;
    }
}
