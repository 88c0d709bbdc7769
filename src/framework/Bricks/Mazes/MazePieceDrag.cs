namespace Mobbi.Mazes;

/// <summary>Drag gesture that pulls a maze piece towards the pointer.</summary>
sealed class MazePieceDrag(MobbiDraggableMazePiece piece, MazeBoardArea boardArea, PointerEvent pointer)
{
    /// <summary>Maximum distance between the pointer and the maze piece for the piece to follow, in board units.</summary>
    const float MaxPointerDistance = 350;

    // Offset from the grabbed point to the position of the piece.
    readonly Vector2 grabOffset = piece.Position.AsVector2() - boardArea.GetPointUnder(pointer);

    /// <summary>Returns the velocity that moves the maze piece towards the pointer. Zero if the pointer is too far away.</summary>
    public Vector2 GetVelocity()
    {
        var position = piece.Position.AsVector2();
        var target = boardArea.GetPointUnder(pointer) + grabOffset;
        if ((target - position).Length() > MaxPointerDistance) return default;
        // There are no walls outside the board, so the piece could return to the board behind a wall.
        return (boardArea.GetReachable(target) - position) * piece.dragSpeed;
    }
}
