namespace Mobbi.Mazes;

/// <summary>How the piece moves by itself: pushed by buttons, gliding to a tile, and coming onto the board.</summary>
public partial class MobbiDraggableMazePiece
{
    /// <summary>A wall that is nearer stops it from setting out, in units of the world.</summary>
    const float WallProbe = .75f;

    /// <summary>Units of the board that it glides in a second.</summary>
    const float GlideSpeed = 750;

    /// <summary>So far beyond the left edge of the picture it comes from.</summary>
    const float EntranceOffset = 2;

    const float ExpandDuration = .5f;

    public void MoveRight() => Move(Vector2.UnitX);

    public void MoveLeft() => Move(-Vector2.UnitX);

    public void MoveUp() => Move(Vector2.UnitY);

    public void MoveDown() => Move(-Vector2.UnitY);

    /// <summary>The button has been let go.</summary>
    public void StopMoving()
    {
        OnEndProgrammaticMove?.Invoke();
        ShowMoving(false);
        Stop();
        IsMovingProgrammatically = false;
    }

    /// <summary>Glides to a tile in the same row or column, if no wall is in between.</summary>
    public void TryMoveToMazePiece(MobbiMazePiece piece)
    {
        if (!IsReady) return;
        var way = new Vector2(piece.Cell.X - Cell.X, piece.Cell.Y - Cell.Y);
        // A cell of the board is a unit of the world.
        if ((way.X == 0 || way.Y == 0) && IsFree(way, way.Length())) Run(MoveFromTo(Position, piece.Position));
    }

    /// <summary>Glides to the next cell.</summary>
    public void MoveOneSquare(MazeDirection direction)
    {
        if (!IsReady || direction == MazeDirection.None) return;
        var cell = Settings!.CellSize;
        Run(MoveFromTo(Position, Settings.MazeCellToPosition(Cell) + direction switch
        {
            MazeDirection.Left => new(-cell.Width, 0, 0),
            MazeDirection.Right => new(cell.Width, 0, 0),
            MazeDirection.Up => new(0, cell.Height, 0),
            _ => new(0, -cell.Height, 0),
        }));
    }

    /// <summary>Comes in from the left, to where it stands now, and makes itself seen.</summary>
    public void MoveOntoBoard(Action? callback) => Run(Enter(callback));

    void Move(Vector2 way)
    {
        if (!IsReady || !CanMoveInDirection(way)) return;
        OnStartProgrammaticMove?.Invoke();
        ShowMoving(true);
        IsMovingProgrammatically = true;
        body!.Velocity = way * speedMultiplier;
    }

    IEnumerator<Wait> Enter(Action? callback)
    {
        isInvitingToPlay = true;
        while (!initialized) yield return Wait.Frame;
        OnStartProgrammaticMove?.Invoke();
        var (end, place) = (Position, Transform.Position);
        var outside = Utils.ScreenLeftPosition(MazeCamera!, place).Add(x: -EntranceOffset);
        yield return Wait.For(Run(MoveFromTo(end with { X = Transform.Parent!.PointFromWorld(outside).X }, end)));
        OnEndProgrammaticMove?.Invoke();
        OnInviteToPlay?.Invoke();
        var look = ImageTransform.Transform;
        yield return Wait.For(Run(Utils.DoActionForDuration(ExpandDuration,
            share => look.LocalScale = new(1 + Easing.Elastic.Out(share)))));
        yield return Wait.For(Run(Utils.DoActionForDuration(ExpandDuration,
            share => look.LocalScale = new(2 - Easing.Elastic.Out(share)))));
        callback?.Invoke();
        isInvitingToPlay = false;
    }

    IEnumerator<Wait> MoveFromTo(Vector3 start, Vector3 end, Action? callback = null)
    {
        Position = start;
        int right = end.X.Rounded() - start.X.Rounded(), up = end.Y.Rounded() - start.Y.Rounded();
        if (!CanMoveInDirection(right != 0 ? new(Math.Sign(right), 0) : new(0, Math.Sign(up))))
        {
            callback?.Invoke();
            yield break;
        }
        (IsInteractable, IsMovingProgrammatically) = (false, true);
        ShowMoving(true);
        OnStartProgrammaticMove?.Invoke();
        yield return Wait.For(Run(Utils.DoActionForDuration(Vector3.Distance(start, end) / GlideSpeed,
            share => Position = Vector3.Lerp(start, end, Easing.Quadratic.Out(share)))));
        ShowMoving(false);
        (IsInteractable, IsMovingProgrammatically) = (true, false);
        OnEndProgrammaticMove?.Invoke();
        callback?.Invoke();
    }

    bool CanMoveInDirection(Vector2 way) => IsFree(way, WallProbe);

    bool IsFree(Vector2 way, float length) => way == default
        || Physics.RayCast(new(raycastPoint!.Position, new(Vector2.Normalize(way), 0)), length, 1u << WallLayer) is not { } hit
        || hit.Object.Name != MobbiMazeGenerator.CellType.Name(MobbiMazeGenerator.CellType.Wall);
}
