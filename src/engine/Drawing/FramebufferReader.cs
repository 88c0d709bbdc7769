using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>Reads rendered images from framebuffers into bitmaps.</summary>
public static class FramebufferReader
{
    /// <summary>Returns the image in a resolved framebuffer, with the captions of the scene on top. The caller disposes it.</summary>
    public static unsafe SKBitmap Read(GL gl, Framebuffer framebuffer, Camera camera)
    {
        int width = framebuffer.Width;
        int height = framebuffer.Height;
        int rowBytes = width * 4;
        var pixels = new byte[rowBytes * height];
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Output);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);

        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        // OpenGL stores the lowest row first.
        for (int y = 0; y < height; y++)
        {
            var target = new Span<byte>((byte*)bitmap.GetPixels() + y * bitmap.RowBytes, rowBytes);
            pixels.AsSpan((height - 1 - y) * rowBytes, rowBytes).CopyTo(target);
        }
        if (Caption.All.Count > 0) DrawCaptions(bitmap, camera);
        return bitmap;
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
