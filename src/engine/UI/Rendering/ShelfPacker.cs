namespace Toybox;

/// <summary>Packs rectangles into a larger one row by row. Each row is as high as its highest rectangle.</summary>
sealed class ShelfPacker(int width, int height)
{
    int rowHeight;

    /// <summary>Horizontal position of the next rectangle.</summary>
    public int X { get; private set; }

    /// <summary>Vertical position of the next rectangle.</summary>
    public int Y { get; private set; }

    /// <summary>Finds space for a rectangle, in a new row if necessary. Returns false if there is none.</summary>
    public bool TryMakeRoom(int itemWidth, int itemHeight)
    {
        if (X + itemWidth > width) BeginRow(Y + rowHeight);
        return Y + itemHeight <= height;
    }

    /// <summary>Adds a rectangle at the current position.</summary>
    public void Add(int itemWidth, int itemHeight)
    {
        X += itemWidth;
        rowHeight = Math.Max(rowHeight, itemHeight);
    }

    public void Clear() => BeginRow(y: 0);

    void BeginRow(int y)
    {
        X = 0;
        Y = y;
        rowHeight = 0;
    }
}
