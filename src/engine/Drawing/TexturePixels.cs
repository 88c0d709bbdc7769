using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Pixels of a texture in memory. They are created on first use. When a scene is unloaded, pixels that can be created again are released.
/// </summary>
/// <param name="create">Creates the bitmap. Can be called several times, on any thread.</param>
/// <param name="isFromFile">Whether the bitmap comes from an image file, which is quick to decode again.</param>
sealed class TexturePixels(Func<SKBitmap> create, bool isFromFile)
{
    // Pixels that are currently in memory and can be created again.
    static readonly ConditionalWeakTable<TexturePixels, object?> releasable = [];

    readonly Lock gate = new();
    SKBitmap? bitmap;

    /// <summary>Releases all pixels that can be created again. Threads that are still using the bitmaps are not affected.</summary>
    public static void ReleaseAll()
    {
        foreach (var (pixels, _) in releasable)
        {
            lock (pixels.gate)
                if (releasable.Remove(pixels)) pixels.bitmap = null;
        }
    }

    /// <summary>Returns the bitmap for reading. Creates it on first use.</summary>
    public SKBitmap GetBitmap()
    {
        lock (gate)
        {
            if (bitmap is not null) return bitmap;
            bitmap = create();
            releasable.Add(this, null);
            return bitmap;
        }
    }

    /// <summary>
    /// Returns the bitmap for writing. The bitmap is then never released, because it could not be created again with the changes.
    /// </summary>
    public SKBitmap GetWritableBitmap()
    {
        lock (gate)
        {
            var writable = GetBitmap();
            releasable.Remove(this);
            return writable;
        }
    }

    /// <summary>
    /// Called when the pixels have been uploaded to the GPU. Releases them if they come from an image file, which can quickly be decoded
    /// again.
    /// </summary>
    public void OnUploaded()
    {
        lock (gate)
        {
            if (!isFromFile || !releasable.Remove(this)) return;
            bitmap!.Dispose();
            bitmap = null;
        }
    }
}
