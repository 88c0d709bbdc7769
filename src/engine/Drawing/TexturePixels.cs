using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>Pixels of a texture. They are created on first use, and released when a scene is left if they can be created again.</summary>
/// <param name="create">Creates the bitmap. Can be called several times, on any thread.</param>
/// <param name="isFromFile">Whether the bitmap comes from an image file, which is quick to decode again.</param>
sealed class TexturePixels(Func<SKBitmap> create, bool isFromFile)
{
    // Pixels that are in memory and can be created again.
    static readonly ConditionalWeakTable<TexturePixels, object?> releasable = [];

    readonly Lock gate = new();
    SKBitmap? bitmap;

    /// <summary>Frees the memory of all pixels that can be created again. Threads that are still reading them can finish.</summary>
    public static void ReleaseAll()
    {
        foreach (var (pixels, _) in releasable)
        {
            lock (pixels.gate)
                if (releasable.Remove(pixels)) pixels.bitmap = null;
        }
    }

    /// <summary>Returns the bitmap for reading, which is created on the first call.</summary>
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

    /// <summary>Returns the bitmap for modification. From then on, it is no longer released, since it cannot be created again.</summary>
    public SKBitmap GetWritableBitmap()
    {
        lock (gate)
        {
            var writable = GetBitmap();
            releasable.Remove(this);
            return writable;
        }
    }

    /// <summary>Called after the pixels have been uploaded to the GPU. Frees their memory if they are quick to decode again.</summary>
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
