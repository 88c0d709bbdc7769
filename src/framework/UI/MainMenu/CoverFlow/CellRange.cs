namespace Mobbi.UI;

/// <summary>
/// Range of visible cells in a carousel. If the carousel wraps around, the first index can be greater than the last one.
/// </summary>
readonly record struct CellRange(int First, int Last)
{
    /// <summary>Whether the range contains a cell. A range with equal ends contains all cells.</summary>
    public bool Contains(int index)
    {
        if (First == Last) return true;
        return First < Last ? First <= index && index <= Last : index >= First || index <= Last;
    }

    /// <summary>
    /// Returns the indices of the visible cells around the centre, from left to right. If the carousel wraps around, they can be out of
    /// range: -1 is the last cell, and <paramref name="count"/> is the first one.
    /// </summary>
    public static CellRange Around(int centre, int count, int maxCells, bool isWrapped)
    {
        int cellCount = Math.Min(maxCells, count);
        int first = centre - cellCount / 2;
        int last = centre + cellCount / 2;
        if (isWrapped) return new(first, last);
        if (first < 0)
        {
            first = 0;
            last = cellCount;
        }
        bool isAtEnd = last >= count;
        return isAtEnd ? new(Math.Max(count - 1 - maxCells, 0), count - 1) : new(first, last);
    }

    /// <summary>Returns the index within the carousel for an index that is out of range by less than a whole turn.</summary>
    public static int WrapIndex(int index, int count)
    {
        if (index < 0) return index + count;
        return index >= count ? index - count : index;
    }
}
