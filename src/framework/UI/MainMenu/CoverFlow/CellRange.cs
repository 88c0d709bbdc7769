namespace Mobbi.UI;

/// <summary>
/// Index range of the visible cells in a carousel. If the carousel wraps around, indices can be out of bounds: -1 is the last cell, and
/// <see cref="Count"/> is the first.
/// </summary>
/// <param name="Count">Total number of cells in the carousel.</param>
readonly record struct CellRange(int First, int Last, int Count)
{
    /// <summary>Returns the range of visible cells around the centre cell.</summary>
    public static CellRange Around(int centre, int count, int maxCells, bool isWrapped)
    {
        int cellsPerSide = Math.Min(maxCells, count) / 2;
        var range = new CellRange(centre - cellsPerSide, centre + cellsPerSide, count);
        return isWrapped ? range : range.MoveIntoBounds(maxCells);
    }

    CellRange MoveIntoBounds(int maxCells)
    {
        int lastIndex = Count - 1;
        var range = First < 0 ? this with { First = 0, Last = Math.Min(maxCells, Count) } : this;
        if (range.Last <= lastIndex) return range;
        return this with { First = Math.Max(lastIndex - maxCells, 0), Last = lastIndex };
    }

    /// <summary>Whether a cell is in the range. A range that starts and ends at the same cell contains all cells.</summary>
    public bool Contains(int index)
    {
        int first = WrapIndex(First);
        int last = WrapIndex(Last);
        if (first == last) return true;
        return first < last ? first <= index && index <= last : index >= first || index <= last;
    }

    /// <summary>Wraps an out-of-bounds index around to the index of the actual cell.</summary>
    public int WrapIndex(int index)
    {
        if (index < 0) return index + Count;
        return index >= Count ? index - Count : index;
    }
}
