using SkiaSharp;

namespace Toybox;

/// <summary>Saves bitmaps to image files.</summary>
public static class ImageFile
{
    const int JpegQuality = 86;

    /// <summary>Saves a bitmap as JPEG if the file name ends with ".jpg", otherwise as PNG. Creates missing folders.</summary>
    public static void Save(SKBitmap bitmap, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        var format = Path.GetExtension(path) == ".jpg" ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png;
        bitmap.Encode(file, format, JpegQuality);
    }
}
