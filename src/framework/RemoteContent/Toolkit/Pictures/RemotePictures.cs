using Quillmark.Caches;
using SkiaSharp;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Pictures that others have made, and which may be anything.</summary>
public static class RemotePictures
{
    /// <summary>Pixels: a small file can claim a size that no memory holds.</summary>
    const int MaxSide = 4096;

    /// <exception cref="FormatException">It is no image, too large or damaged. What passes does not fail when it is drawn.</exception>
    public static Texture Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file)) ?? throw new FormatException("The file is no image.");
        int width = codec.Info.Width;
        int height = codec.Info.Height;
        if (width > MaxSide || height > MaxSide) throw new FormatException($"{width} by {height} pixels are too many.");
        using var trial = new SKBitmap(width, height);
        return codec.GetPixels(trial.Info, trial.GetPixels()) == SKCodecResult.Success
            ? Texture.FromEncodedData(file) : throw new FormatException("The image is damaged.");
    }

    /// <summary>Keeps at most so many in a folder of the app's own, by their checksums; none if that folder cannot be used.</summary>
    public static ICache<Texture, byte[], RemoteIcon>? CacheIn(string folder, int max)
    {
        try
        {
            return BaseCaches.FileSystem<RemoteIcon>(Path.Combine(Files.Folder, folder), static icon => icon.Checksum)
                .AddInMemoryEngineLayer(Decode).AddPruneOnWriteLayer(max);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"[RemotePictures] {error.Message}");
            return null;
        }
    }
}
