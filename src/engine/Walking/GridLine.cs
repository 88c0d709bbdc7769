namespace Toybox;

/// <summary>
/// Grid traversal: visits all cells that a line crosses, in order. Uses the algorithm of Amanatides and Woo, which needs only one addition
/// per cell.
/// </summary>
struct GridLine
{
    readonly int columnStep;
    readonly int rowStep;

    // Distance between two columns or rows along the line, as a fraction of the line's length.
    readonly float columnInterval;
    readonly float rowInterval;

    // Position on the line at which it enters the next column or row, as a fraction of the line's length.
    float nextColumn;
    float nextRow;

    /// <summary>Starts at the first cell of a line.</summary>
    /// <param name="start">Start of the line, in cells from the corner of the grid.</param>
    /// <param name="movement">Vector from the start of the line to its end, in cells.</param>
    /// <param name="cell">Index of the cell that contains the start.</param>
    public GridLine(Vector2 start, Vector2 movement, int cell, int gridWidth)
    {
        Cell = cell;
        columnStep = movement.X > 0 ? 1 : -1;
        rowStep = movement.Y > 0 ? gridWidth : -gridWidth;
        columnInterval = MathF.Abs(1 / movement.X);
        rowInterval = MathF.Abs(1 / movement.Y);
        nextColumn = FirstCrossing(start.X, movement.X);
        nextRow = FirstCrossing(start.Y, movement.Y);
    }

    /// <summary>Index of the current grid cell.</summary>
    public int Cell { get; private set; }

    /// <summary>Moves to the next cell. Returns false at the end of the line.</summary>
    public bool TryAdvance()
    {
        bool hasNextCell = MathF.Min(nextColumn, nextRow) <= 1;
        if (!hasNextCell) return false;
        if (nextColumn < nextRow)
        {
            Cell += columnStep;
            nextColumn += columnInterval;
        }
        else
        {
            Cell += rowStep;
            nextRow += rowInterval;
        }
        return true;
    }

    static float FirstCrossing(float start, float movement)
    {
        if (movement == 0) return float.PositiveInfinity;
        float distance = movement > 0 ? MathF.Floor(start) + 1 - start : start - MathF.Floor(start);
        return distance * MathF.Abs(1 / movement);
    }
}
