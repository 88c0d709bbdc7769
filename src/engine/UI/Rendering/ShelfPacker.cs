namespace Toybox;

/// <summary>Shelf bin packer: packs rectangles into rows, each as high as its tallest rectangle.</summary>
sealed class ShelfPacker(int width, int height)
{
    // Position of the next rectangle.
    int x;
    int y;

    int rowHeight;

    /// <summary>Adds a rectangle, starting a new row if necessary. Returns its corner, or null if there is no space left.</summary>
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
