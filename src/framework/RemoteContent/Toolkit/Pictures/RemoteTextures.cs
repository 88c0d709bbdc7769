using Quillmark.Caches;
using SkiaSharp;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Helper methods for safely decoding and caching images from a server.</summary>
public static class RemoteTextures
{
    /// <summary>
    /// Maximum width and height of a downloaded image, in pixels. Prevents small files with huge images from using up the memory.
    /// </summary>
    const int MaxSide = 4096;

    /// <summary>Decodes a downloaded image file. Decodes it completely, so that drawing the texture cannot fail later.</summary>
    /// <exception cref="FormatException">The file is damaged, too large or not an image.</exception>
    public static Texture Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file)) ?? throw new FormatException("The file is no image.");
        int width = codec.Info.Width;
        int height = codec.Info.Height;
        if (width > MaxSide || height > MaxSide) throw new FormatException($"{width} by {height} pixels are too many.");
        using var bitmap = new SKBitmap(width, height);
        return codec.GetPixels(bitmap.Info, bitmap.GetPixels()) == SKCodecResult.Success
            ? Texture.FromEncodedData(file) : throw new FormatException("The image is damaged.");
    }

    /// <summary>Creates a cache for downloaded images in the app's data folder. Returns null if the folder cannot be used.</summary>
    /// <param name="max">Maximum number of images.</param>
    public static ICache<Texture, byte[], RemoteIcon>? CreateCache(string folder, int max)
    {
        try
        {
            return BaseCaches.FileSystem<RemoteIcon>(Path.Combine(Files.DataFolder, folder), static icon => icon.Checksum)
                .AddInMemoryEngineLayer(Decode).AddPruneOnWriteLayer(max);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"[RemoteTextures] {error.Message}");
            return null;
        }
    }
}
