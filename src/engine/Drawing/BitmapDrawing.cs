using SkiaSharp;
using Svg.Skia;

namespace Toybox;

/// <summary>Creates bitmaps with premultiplied alpha from drawing code, SVG documents and image files.</summary>
static class BitmapDrawing
{
    /// <summary>Creates a transparent bitmap and draws on it.</summary>
    public static SKBitmap Draw(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        return bitmap;
    }

    /// <summary>Renders an SVG document to a bitmap of the given size in pixels.</summary>
    public static SKBitmap DrawSvg(string text, int width, int height) => Draw(width, height, canvas =>
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(text) ?? throw new FormatException("The text is no SVG.");
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
    });

    /// <summary>Decodes an image file, such as a PNG or JPEG.</summary>
    public static SKBitmap Decode(byte[] file)
    {
        using var image = SKBitmap.Decode(file) ?? throw new FormatException("The image is damaged.");
        return Draw(image.Width, image.Height, canvas => canvas.DrawBitmap(image, 0, 0, SKSamplingOptions.Default));
    }

    /// <summary>Converts RGBA pixels from straight to premultiplied alpha.</summary>
    public static void Premultiply(ReadOnlySpan<byte> rgba, Span<byte> target)
    {
        for (int i = 0; i < rgba.Length; i += 4)
        {
            int alpha = rgba[i + 3];
            for (int channel = 0; channel < 3; channel++) target[i + channel] = (byte)((rgba[i + channel] * alpha + 127) / 255);
            target[i + 3] = (byte)alpha;
        }
    }
}
