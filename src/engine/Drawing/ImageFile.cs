using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>Reads what a canvas shows, with the world's captions written on it, and saves pictures.</summary>
public static class ImageFile
{
    public static unsafe SKBitmap Read(GL gl, Framebuffer canvas, Camera camera)
    {
        int width = canvas.Width, height = canvas.Height, row = width * 4;
        var pixels = new byte[row * height];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, canvas.Resolved);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);

        var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (int y = 0; y < height; y++)
            pixels.AsSpan((height - 1 - y) * row, row).CopyTo(new Span<byte>((byte*)picture.GetPixels() + y * picture.RowBytes, row));
        if (Caption.All.Count > 0) Write(picture, camera);
        return picture;
    }

    /// <summary>The ending of the name decides: .jpg or .png.</summary>
    public static void Save(SKBitmap picture, string path)
    {
        using var file = File.Create(path);
        picture.Encode(file, Path.GetExtension(path) == ".jpg" ? SKEncodedImageFormat.Jpeg : SKEncodedImageFormat.Png, 86);
    }

    static void Write(SKBitmap picture, Camera camera)
    {
        using var canvas = new SKCanvas(picture);
        foreach (var caption in Caption.All)
        {
            if (!camera.Shows(caption.Object)) continue;
            var spot = camera.ToViewport(caption.Transform.Position);
            canvas.Write(caption.Text, spot.X * picture.Width, (1 - spot.Y) * picture.Height, picture.Height * caption.Size, Palette.Night);
        }
    }
}
