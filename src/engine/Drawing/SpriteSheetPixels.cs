using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Bitmap of a <see cref="SpriteSheet"/>, which is rendered on a background thread and kept until it is uploaded to the GPU.
/// </summary>
/// <param name="draw">Renders the bitmap for a cell width in pixels. Called on any thread.</param>
sealed class SpriteSheetPixels(Func<int, SKBitmap> draw)
{
    // Bitmaps that have been requested. They may still be in memory.
    static readonly ConditionalWeakTable<SpriteSheetPixels, object?> requested = [];

    readonly Lock gate = new();

    // Task that renders the bitmap. Null if rendering has not started or the bitmap has already been taken.
    Task<SKBitmap>? drawing;

    // Cell width for which drawing was last started, or null. Stays set after the bitmap has been taken and uploaded, so that Start does
    // not render it again.
    int? requestedCellWidth;

    /// <summary>Releases all bitmaps that were rendered in advance but never retrieved with <see cref="Take"/>.</summary>
    public static void ReleaseAll()
    {
        foreach (var (pixels, _) in requested) pixels.Release();
    }

    /// <summary>Starts rendering the bitmap on a background thread, unless it has already been rendered at this size.</summary>
    public void Start(int cellWidth)
    {
        lock (gate)
            if (requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
    }

    /// <summary>
    /// Returns whether <see cref="Take"/> can return the bitmap immediately. If not, starts rendering it on a background thread.
    /// </summary>
    public bool TryPrepare(int cellWidth)
    {
        lock (gate)
        {
            if (drawing is null || requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
            return drawing.IsCompleted;
        }
    }

    /// <summary>Waits for the rendering that <see cref="Start"/> has started, if any.</summary>
    public void Wait()
    {
        Task? pending;
        lock (gate) pending = drawing;
        pending?.Wait();
    }

    /// <summary>Hands over the bitmap, which is rendered first if necessary. The caller must dispose of it.</summary>
    public SKBitmap Take(int cellWidth)
    {
        Start(cellWidth);
        Task<SKBitmap>? pending;
        lock (gate)
        {
            pending = drawing;
            drawing = null;
        }
        return pending is null ? draw(cellWidth) : pending.GetAwaiter().GetResult();
    }

    [MemberNotNull(nameof(drawing))]
    void DrawInBackground(int cellWidth)
    {
        requestedCellWidth = cellWidth;
        requested.TryAdd(this, null);
        drawing = Task.Run(() => draw(cellWidth));
    }

    void Release()
    {
        lock (gate)
        {
            drawing = null;
            requestedCellWidth = null;
        }
    }
}
