namespace Toybox;

/// <summary>Packs rectangles into a larger one row by row. Each row is as high as its highest rectangle.</summary>
sealed class ShelfPacker(int width, int height)
{
    // Position of the next rectangle.
    int x;
    int y;

    int rowHeight;

    /// <summary>Adds a rectangle, in a new row if necessary. Returns its corner, or null if there is no space.</summary>
    public (int X, int Y)? TryAdd(int itemWidth, int itemHeight)
    {
        if (x + itemWidth > width) BeginRow(y + rowHeight);
        if (y + itemHeight > height) return null;
        var corner = (x, y);
        x += itemWidth;
        rowHeight = Math.Max(rowHeight, itemHeight);
        return corner;
    }

    public void Clear() => BeginRow(0);

    void BeginRow(int rowY)
    {
        x = 0;
        y = rowY;
        rowHeight = 0;
    }
}
