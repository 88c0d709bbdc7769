namespace Mobbi.UI;

/// <summary>Range of visible cells in a carousel. In a carousel that wraps around, the first index can be greater than the last.</summary>
readonly record struct CellRange(int First, int Last)
{
    /// <summary>Whether a cell is in the range. If the first and last index are equal, the range contains all cells.</summary>
    public bool Contains(int index)
    {
        bool containsAllCells = First == Last;
        if (containsAllCells) return true;
        bool wrapsAround = First > Last;
        return wrapsAround ? index >= First || index <= Last : First <= index && index <= Last;
    }

    /// <summary>
    /// Returns the range of cells that are visible around the centre. In a carousel that wraps around, its indices can be out of bounds: -1
    /// is the last cell, and <paramref name="count"/> is the first.
    /// </summary>
    public static CellRange Around(int centre, int count, int maxCells, bool isWrapped)
    {
        int cellCount = Math.Min(maxCells, count);
        var range = new CellRange(centre - cellCount / 2, centre + cellCount / 2);
        if (isWrapped) return range;
        if (range.First < 0) range = new(0, cellCount);
        int lastIndex = count - 1;
        return range.Last > lastIndex ? new(Math.Max(lastIndex - maxCells, 0), lastIndex) : range;
    }

    /// <summary>Converts the out-of-bounds indices of a range to the indices of the actual cells.</summary>
    /// <param name="count">Number of cells in the carousel.</param>
    public CellRange Wrap(int count) => new(WrapIndex(First, count), WrapIndex(Last, count));

    /// <summary>Converts an out-of-bounds index in a carousel that wraps around to the index of the actual cell.</summary>
    public static int WrapIndex(int index, int count)
    {
        if (index < 0) return index + count;
        return index >= count ? index - count : index;
    }
}
