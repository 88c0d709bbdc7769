using System.Runtime.CompilerServices;
using SkiaSharp;
using Svg.Skia;

namespace Toybox;

/// <summary>Pictures in a grid, drawn from one SVG text into one texture.</summary>
public sealed class SpriteSheet(string svg, int columns, int rows) : IShared
{
    static readonly ConditionalWeakTable<SpriteSheet, object?> preparedSheets = [];

    readonly Lock gate = new();
    Task<SKBitmap>? drawing;
    int requestedCell;

    public string Svg => svg;

    public int Columns => columns;

    public int Rows => rows;

    /// <summary>All of it as an image, for things that are no puppets.</summary>
    public Texture Texture { get; } = Texture.FromSvg(svg, columns * 128, rows * 128);

    /// <summary>The cell at the upper left corner of a part. Beyond an edge the sheet begins again.</summary>
    internal int CellAt(Vector4 part) =>
        Wrap((part.X * columns).Rounded(), columns) + Wrap((part.Y * rows).Rounded(), rows) * columns;

    static int Wrap(int place, int count) => (place % count + count) % count;

    /// <summary>Has it drawn while others go on: soon it will be shown. Nothing happens if it has been shown already.</summary>
    /// <param name="cell">Width of one picture in pixels.</param>
    internal void Prepare(int cell)
    {
        lock (gate)
        {
            if (requestedCell == cell) return;
            requestedCell = cell;
            preparedSheets.TryAdd(this, null);
            drawing = Task.Run(() => Draw(cell));
        }
    }

    /// <summary>Whether it can be taken without waiting. If not, it is drawn meanwhile, also if it has been shown before.</summary>
    internal bool IsReady(int cell)
    {
        lock (gate)
        {
            if (drawing is null) requestedCell = 0;
            Prepare(cell);
            return drawing!.IsCompleted;
        }
    }

    /// <summary>Waits until it is drawn, if it is being prepared: for those who load beside the play.</summary>
    internal void WaitUntilDrawn()
    {
        Task? prepared;
        lock (gate) prepared = drawing;
        prepared?.Wait();
    }

    /// <summary>Hands it over, for good: it is large.</summary>
    internal SKBitmap Take(int cell)
    {
        Prepare(cell);
        Task<SKBitmap>? prepared;
        lock (gate) (prepared, drawing) = (drawing, null);
        return prepared is null ? Draw(cell) : prepared.GetAwaiter().GetResult();
    }

    /// <summary>Lets go of all that were drawn and never shown. Each may be prepared again.</summary>
    internal static void ReleasePixels()
    {
        foreach (var (spriteSheet, _) in preparedSheets)
            lock (spriteSheet.gate) (spriteSheet.drawing, spriteSheet.requestedCell) = (null, 0);
    }

    SKBitmap Draw(int cell)
    {
        int width = columns * cell;
        int height = rows * cell;
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        using var text = new SKSvg();
        canvas.Clear(SKColors.Transparent);
        var drawn = text.FromSvg(svg) ?? throw new FormatException("The sheet is no SVG.");
        canvas.Scale(width / drawn.CullRect.Width, height / drawn.CullRect.Height);
        canvas.DrawPicture(drawn);
        return bitmap;
    }
}
