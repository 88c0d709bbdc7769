using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>Sprite sheet: a grid of images, rendered from one SVG document to one texture.</summary>
/// <param name="svg">Text of the SVG document.</param>
public sealed class SpriteSheet(string svg, int columns, int rows) : ITextureSource
{
    /// <summary>Width of a cell in <see cref="Texture"/>, in pixels.</summary>
    const int TextureCellWidth = 128;

    static readonly ConditionalWeakTable<SpriteSheet, object?> preparedSheets = [];

    readonly Lock drawingLock = new();

    // Task that renders the bitmap of the sheet. Null if rendering has not started or the bitmap has already been taken.
    Task<SKBitmap>? drawing;

    // Cell width in which the bitmap was last requested, or null. Stays set after the bitmap has been taken and uploaded, so that
    // StartDrawing does not render it again.
    int? requestedCellWidth;

    public string Svg => svg;

    public int Columns => columns;

    public int Rows => rows;

    int ITextureSource.Version => 0;

    bool ITextureSource.IsTiled => true;

    bool ITextureSource.IsPointFiltered => false;

    /// <summary>Texture of the whole sheet, for renderers that do not support single cells.</summary>
    public Texture Texture { get; } = Texture.FromSvg(svg, columns * TextureCellWidth, rows * TextureCellWidth);

    internal TextureArea GetCellArea(int cell)
    {
        int column = cell % columns;
        int row = cell / columns;
        return new(column / (float)columns, row / (float)rows, 1f / columns, 1f / rows);
    }

    /// <summary>
    /// Returns the index of the cell at the upper left corner of a texture area. Positions outside the sheet wrap around.
    /// </summary>
    internal int CellAt(TextureArea area)
    {
        int column = Wrap((area.Left * columns).Rounded(), columns);
        int row = Wrap((area.Top * rows).Rounded(), rows);
        return row * columns + column;
    }

    static int Wrap(int index, int count)
    {
        int remainder = index % count;
        return remainder < 0 ? remainder + count : remainder;
    }

    /// <summary>Starts rendering the sheet on another thread, unless it has already been rendered in this size.</summary>
    /// <param name="cellWidth">Width of one cell, in pixels.</param>
    internal void StartDrawing(int cellWidth)
    {
        lock (drawingLock)
            if (requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
    }

    [MemberNotNull(nameof(drawing))]
    void DrawInBackground(int cellWidth)
    {
        requestedCellWidth = cellWidth;
        preparedSheets.TryAdd(this, null);
        drawing = Task.Run(() => Draw(cellWidth));
    }

    /// <summary>
    /// Whether <see cref="ITextureSource.TakeBitmap"/> can return the bitmap immediately. If not, starts rendering it on another thread.
    /// </summary>
    bool ITextureSource.TryPrepare(int cellWidth)
    {
        lock (drawingLock)
        {
            if (drawing is null || requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
            return drawing.IsCompleted;
        }
    }

    /// <summary>
    /// Waits until the sheet has been rendered, if <see cref="StartDrawing"/> has been called. Used by threads that load a scene.
    /// </summary>
    internal void WaitUntilDrawn()
    {
        Task? pending;
        lock (drawingLock) pending = drawing;
        pending?.Wait();
    }

    /// <summary>Removes the sheet's bitmap from the cache and returns it, rendering it first if necessary.</summary>
    SKBitmap ITextureSource.TakeBitmap(int cellWidth)
    {
        StartDrawing(cellWidth);
        Task<SKBitmap>? pending;
        lock (drawingLock)
        {
            pending = drawing;
            drawing = null;
        }
        return pending is null ? Draw(cellWidth) : pending.GetAwaiter().GetResult();
    }

    void ITextureSource.OnUploaded(SKBitmap bitmap) => bitmap.Dispose();

    /// <summary>
    /// Releases all bitmaps that have been rendered in advance but not used yet, because <see cref="ITextureSource.TakeBitmap"/> has not
    /// been called.
    /// </summary>
    internal static void ReleasePixels()
    {
        foreach (var (sheet, _) in preparedSheets)
        {
            lock (sheet.drawingLock)
            {
                sheet.drawing = null;
                sheet.requestedCellWidth = null;
            }
        }
    }

    SKBitmap Draw(int cellWidth) => BitmapDrawing.DrawSvg(svg, columns * cellWidth, rows * cellWidth);
}
