using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Pixels of a texture in main memory, which are created on first use. When a scene is unloaded, all pixels that can be recreated are
/// released.
/// </summary>
/// <param name="create">Creates the bitmap. May be called several times, on any thread.</param>
/// <param name="isFromFile">Whether the bitmap comes from an image file, which is quick to decode again.</param>
sealed class TexturePixels(Func<SKBitmap> create, bool isFromFile)
{
    static readonly ConditionalWeakTable<TexturePixels, object?> pixelsInMemory = [];

    readonly Lock gate = new();
    SKBitmap? bitmap;

    // Whether the bitmap may have been changed. It then stays in memory, because it could not be created again with the changes.
    bool isModified;

    [MemberNotNullWhen(true, nameof(bitmap))]
    bool CanRelease => bitmap is not null && !isModified;

    /// <summary>Releases the pixels of all textures that can be recreated. Threads that are still using them are not affected.</summary>
    public static void ReleaseAll()
    {
        foreach (var (pixels, _) in pixelsInMemory)
        {
            lock (pixels.gate)
                if (pixels.CanRelease) pixels.Release();
        }
    }

    /// <summary>Returns the bitmap for reading, and creates it on first use.</summary>
    public SKBitmap GetBitmap()
    {
        lock (gate)
        {
            if (bitmap is not null) return bitmap;
            bitmap = create();
            pixelsInMemory.Add(this, null);
            return bitmap;
        }
    }

    /// <summary>Returns the bitmap for writing. It then stays in memory, since it could not be recreated with its changes.</summary>
    public SKBitmap GetWritableBitmap()
    {
        lock (gate)
        {
            var writable = GetBitmap();
            isModified = true;
            return writable;
        }
    }

    /// <summary>Frees the pixels after their upload to the GPU, if they come from an image file, which is quick to decode again.</summary>
    public void OnUploaded()
    {
        lock (gate)
        {
            if (!isFromFile || !CanRelease) return;
            bitmap.Dispose();
            Release();
        }
    }

    void Release()
    {
        bitmap = null;
        pixelsInMemory.Remove(this);
    }
}
