using System.Runtime.CompilerServices;
using SkiaSharp;
using Svg.Skia;

namespace Toybox;

/// <summary>Grid of pictures, drawn from one SVG document into one texture.</summary>
/// <param name="svg">Text of the SVG document.</param>
public sealed class SpriteSheet(string svg, int columns, int rows) : IShared
{
    static readonly ConditionalWeakTable<SpriteSheet, object?> preparedSheets = [];

    readonly Lock gate = new();
    Task<SKBitmap>? drawing;
    int requestedCellWidth;

    public string Svg => svg;

    public int Columns => columns;

    public int Rows => rows;

    /// <summary>Texture with the whole sheet, for renderers that do not draw single cells.</summary>
    public Texture Texture { get; } = Texture.FromSvg(svg, columns * 128, rows * 128);

    /// <summary>
    /// Returns the cell at the upper left corner of an area, in fractions of the sheet. Positions outside the sheet wrap around.
    /// </summary>
    internal int CellAt(Vector4 area) =>
        Wrap((area.X * columns).Rounded(), columns) + Wrap((area.Y * rows).Rounded(), rows) * columns;

    static int Wrap(int index, int count) => (index % count + count) % count;

    /// <summary>Starts to draw the sheet on another thread, unless it has been drawn in this size before.</summary>
    /// <param name="cellWidth">Width of one cell, in pixels.</param>
    internal void Prepare(int cellWidth)
    {
        lock (gate)
        {
            if (requestedCellWidth == cellWidth) return;
            requestedCellWidth = cellWidth;
            preparedSheets.TryAdd(this, null);
            drawing = Task.Run(() => Draw(cellWidth));
        }
    }

    /// <summary>
    /// Returns whether <see cref="Take"/> can return the bitmap without waiting. If not, starts to draw it on another thread.
    /// </summary>
    internal bool IsReady(int cellWidth)
    {
        lock (gate)
        {
            if (drawing is null) requestedCellWidth = 0;
            Prepare(cellWidth);
            return drawing!.IsCompleted;
        }
    }

    /// <summary>Waits until the sheet is drawn, if <see cref="Prepare"/> has been called. For threads that load a scene.</summary>
    internal void WaitUntilDrawn()
    {
        Task? prepared;
        lock (gate) prepared = drawing;
        prepared?.Wait();
    }

    /// <summary>Removes the sheet's bitmap and returns it. Draws it first if needed. The caller disposes it.</summary>
    internal SKBitmap Take(int cellWidth)
    {
        Prepare(cellWidth);
        Task<SKBitmap>? prepared;
        lock (gate)
        {
            prepared = drawing;
            drawing = null;
        }
        return prepared is null ? Draw(cellWidth) : prepared.GetAwaiter().GetResult();
    }

    /// <summary>Releases all bitmaps that were drawn but never taken.</summary>
    internal static void ReleasePixels()
    {
        foreach (var (sheet, _) in preparedSheets)
        {
            lock (sheet.gate)
            {
                sheet.drawing = null;
                sheet.requestedCellWidth = 0;
            }
        }
    }

    SKBitmap Draw(int cellWidth)
    {
        int width = columns * cellWidth;
        int height = rows * cellWidth;
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var document = new SKSvg();
        canvas.Clear(SKColors.Transparent);
        var picture = document.FromSvg(svg) ?? throw new FormatException("The sheet is no SVG.");
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        return bitmap;
    }
}
