using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Renders portraits, which are still images of toys, and reads back their pixels from the GPU.</summary>
sealed class PortraitRenderer(GL gl, CameraRenderer cameras, Quality quality)
{
    // Minimum width and height of the framebuffer, in pixels.
    const int MinSize = 512;

    // Maximum width of a portrait with hardware rendering, in pixels. Larger portraits would delay the frame.
    const int MaxHardwareWidth = 1024;
    const int MaxSoftwareWidth = 512;

    Framebuffer? framebuffer;

    /// <summary>
    /// Maximum width and height at which a supersampled portrait is rendered, in pixels. Portraits that would exceed it are not
    /// supersampled.
    /// </summary>
    public int MaxWidth => quality.IsSoftware ? MaxSoftwareWidth : MaxHardwareWidth;

    /// <summary>Renders a portrait and reads back its pixels.</summary>
    /// <param name="pixels">Receives the image: four bytes (RGBA) per pixel, with the rows from bottom to top.</param>
    public void Draw(PortraitScene portrait, Span<byte> pixels)
    {
        int width = portrait.Camera.RenderTarget!.Width;
        int height = portrait.Camera.RenderTarget.Height;
        var target = GetFramebuffer(width, height);
        cameras.Draw(portrait.Camera, target, new(0, 0, width, height));
        target.ReadPixels(width, height, pixels);
    }

    /// <summary>Frees the framebuffer. It is allocated again for the next portrait.</summary>
    public void Release()
    {
        framebuffer?.Dispose();
        framebuffer = null;
    }

    // Returns a framebuffer of at least the given size. It never shrinks, because reallocation takes longer than rendering many portraits.
    Framebuffer GetFramebuffer(int width, int height)
    {
        if (framebuffer is { } existing && existing.Width >= width && existing.Height >= height) return existing;
        width = Math.Max(width, framebuffer?.Width ?? MinSize);
        height = Math.Max(height, framebuffer?.Height ?? MinSize);
        Release();
        framebuffer = new(gl, width, height, quality with { HasDepthOfField = false, Samples = 1 });
        return framebuffer;
    }
}
