using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>Reads what a canvas shows, with the world's captions written on it, and saves pictures.</summary>
public static class ImageFile
{
    public static unsafe SKBitmap Read(GL gl, Framebuffer framebuffer, Camera camera)
    {
        int width = framebuffer.Width;
        int height = framebuffer.Height;
        int row = width * 4;
        var pixels = new byte[row * height];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Resolved);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);

        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (int y = 0; y < height; y++)
            pixels.AsSpan((height - 1 - y) * row, row).CopyTo(new Span<byte>((byte*)bitmap.GetPixels() + y * bitmap.RowBytes, row));
        if (Caption.All.Count > 0) Write(bitmap, camera);
        return bitmap;
    }

    /// <summary>The ending of the name decides: .jpg or .png.</summary>
    public static void Save(SKBitmap bitmap, string path)
    {
        using var file = File.Create(path);
        bitmap.Encode(file, Path.GetExtension(path) == ".jpg" ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 86);
    }

    static void Write(SKBitmap bitmap, Camera camera)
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
