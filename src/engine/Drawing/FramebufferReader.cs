using SkiaSharp;

namespace Toybox;

/// <summary>Copies rendered images from framebuffers to bitmaps and textures.</summary>
public static class FramebufferReader
{
    const int BytesPerPixel = 4;

    /// <summary>Reads a resolved framebuffer into a bitmap, with the scene's captions on top. The caller disposes the bitmap.</summary>
    public static SKBitmap Read(Framebuffer framebuffer, Camera camera)
    {
        var bitmap = new SKBitmap(new SKImageInfo(framebuffer.Width, framebuffer.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        CopyFlipped(ReadPixels(framebuffer), bitmap);
        if (Caption.All.Count > 0) DrawCaptions(bitmap, camera);
        return bitmap;
    }

    /// <summary>Copies the image in a resolved framebuffer to a new texture.</summary>
    internal static Texture ReadTexture(Framebuffer framebuffer)
    {
        var pixels = ReadPixels(framebuffer);
        var info = new SKImageInfo(framebuffer.Width, framebuffer.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return Texture.FromDrawing(info.Width, info.Height, canvas =>
        {
            using var image = SKImage.FromPixelCopy(info, pixels);
            canvas.Scale(1, -1, 0, info.Height / 2f);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        });
    }

    static byte[] ReadPixels(Framebuffer framebuffer)
    {
        var pixels = new byte[framebuffer.Width * framebuffer.Height * BytesPerPixel];
        framebuffer.ReadPixels(framebuffer.Width, framebuffer.Height, pixels);
        return pixels;
    }

    // Copies the pixels and flips them vertically, because OpenGL stores the lowest row first.
    static void CopyFlipped(ReadOnlySpan<byte> pixels, SKBitmap target)
    {
        int rowBytes = target.Width * BytesPerPixel;
        var targetPixels = target.GetPixelSpan();
        for (int y = 0; y < target.Height; y++)
        {
            int sourceY = target.Height - 1 - y;
            pixels.Slice(sourceY * rowBytes, rowBytes).CopyTo(targetPixels[(y * target.RowBytes)..]);
        }
    }

    static void DrawCaptions(SKBitmap bitmap, Camera camera)
    {
        using var canvas = new SKCanvas(bitmap);
        foreach (var caption in Caption.All)
        {
            if (!camera.SharesWorldWith(caption.Object)) continue;
            var position = camera.ToViewport(caption.Transform.Position);
            canvas.Draw(caption.Text, position.X * bitmap.Width, (1 - position.Y) * bitmap.Height, bitmap.Height * caption.Size,
                Palette.Night);
        }
    }
}
