namespace Mobbi.UnderTheSea;

/// <summary>
/// Random self-avoiding path through the cave's cells, from the entrance round to the cell next to it. Runs anticlockwise and reaches
/// almost to the left and right edges of the cave.
/// </summary>
sealed class CavePath
{
    public static readonly Cell StartCell = new(0, 0);

    static readonly Cell entranceCell = new(1, 0);
    static readonly Cell cellBelowEntrance = new(1, -1);

    readonly List<Cell> cells = [StartCell, StartCell + Cell.Left];
    readonly List<Cell> directions = [Cell.Up, Cell.Right, Cell.Down, Cell.Left];
    int minX = -1;
    int maxX;

    CavePath() { }

    Cell Last => cells[^1];

    bool HasReachedLeft => minX <= 1 - CaveLayout.EdgeColumn;

    bool HasReachedRight => maxX >= CaveLayout.EdgeColumn - 1;

    /// <summary>Generates a random path. Returns null if it runs into a dead end.</summary>
    public static List<Cell>? TryCreate()
    {
        var path = new CavePath();
        while (path.Last != entranceCell)
        {
            if (!path.TryExtend()) return null;
        }
        return path.cells;
    }

    /// <summary>Extends the path by a cell in a random valid direction. Returns false if there is none.</summary>
    bool TryExtend()
    {
        GameRandom.Shuffle(directions);
        int directionIndex = directions.FindIndex(IsAllowed);
        if (directionIndex < 0) return false;
        cells.Add(Last + directions[directionIndex]);
        minX = Math.Min(minX, Last.X);
        maxX = Math.Max(maxX, Last.X);
        return true;
    }

    bool IsAllowed(Cell direction)
    {
        var next = Last + direction;
        bool isInside = next is { X: >= -CaveLayout.EdgeColumn and <= CaveLayout.EdgeColumn, Y: >= CaveLayout.BottomRow and <= 0 };
        return isInside && !cells.Contains(next) && !IsClockwise(direction) && !EnclosesItself(direction);
    }

    bool IsClockwise(Cell direction)
    {
        bool isUpAtLeftEdge = Last.X == -CaveLayout.EdgeColumn && direction == Cell.Up;
        bool isDownAtRightEdge = Last.X == CaveLayout.EdgeColumn && direction == Cell.Down;
        bool turnsRightTooEarly = direction == Cell.Right && (!HasReachedLeft || Last.Y == 0);
        return isUpAtLeftEdge || isDownAtRightEdge || turnsRightTooEarly;
    }

    /// <summary>Whether a step would take the path back to the entrance too early, or cut it off from the entrance.</summary>
    bool EnclosesItself(Cell direction)
    {
        if (Last != cellBelowEntrance) return false;
        bool returnsTooEarly = direction == Cell.Up && !HasReachedRight;
        bool passesEntrance = direction == Cell.Left;
        return returnsTooEarly || passesEntrance;
    }
}
