namespace Mobbi.Mazes;

/// <summary>
/// Area of a maze board in which a piece can be dragged. Positions are those of the piece's lower left corner, in board units.
/// </summary>
sealed class MazeBoardArea(UiRect board, UiRect piece)
{
    Vector2 MaxPosition => board.Size - piece.Size;

    /// <summary>Returns the pointer's position on the board, in board units.</summary>
    public Vector2 GetPointUnder(PointerEvent pointer) => board.PixelToLocal(pointer.Position) ?? default;

    /// <summary>Clamps the target position of a drag to the board.</summary>
    public Vector2 GetReachable(Vector2 target) => Vector2.Clamp(target, default, MaxPosition);

    /// <summary>Clamps the position of a piece to the board. Tolerates deviations of less than half a unit.</summary>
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
