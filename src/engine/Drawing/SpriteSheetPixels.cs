using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>Bitmap of a <see cref="SpriteSheet"/>. It is rendered on another thread, and kept until it is uploaded.</summary>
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

    /// <summary>
    /// Releases all bitmaps that have been rendered in advance but not used yet, because <see cref="Take"/> has not been called.
    /// </summary>
    public static void ReleaseAll()
    {
        foreach (var (pixels, _) in requested) pixels.Release();
    }

    /// <summary>Starts rendering on another thread, unless the bitmap has already been rendered in this size.</summary>
    public void Start(int cellWidth)
    {
        lock (gate)
            if (requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
    }

    /// <summary>Whether <see cref="Take"/> can return the bitmap immediately. If not, starts rendering it on another thread.</summary>
    public bool TryPrepare(int cellWidth)
    {
        lock (gate)
        {
            if (drawing is null || requestedCellWidth != cellWidth) DrawInBackground(cellWidth);
            return drawing.IsCompleted;
        }
    }

    /// <summary>Waits until the bitmap has been rendered, if <see cref="Start"/> has been called.</summary>
    public void Wait()
    {
        Task? pending;
        lock (gate) pending = drawing;
        pending?.Wait();
    }

    /// <summary>Removes the bitmap from memory and returns it, rendering it first if necessary. The caller must dispose of it.</summary>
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
