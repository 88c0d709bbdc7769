using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Renders the world to a framebuffer of the screen's size. Recreates its resources when the size or the quality changes.
/// </summary>
public sealed class FrameRenderer(GL gl) : IDisposable
{
    Quality? quality;
    WorldRenderer? renderer;
    Framebuffer? framebuffer;

    public WorldRenderer? Renderer => renderer;

    /// <summary>Renders a frame, and returns its framebuffer, which remains valid until the next call.</summary>
    /// <param name="fixedQuality">Rendering quality, or null for <see cref="Quality.Current"/>.</param>
    public Framebuffer Render(Quality? fixedQuality = null)
    {
        Prepare(fixedQuality);
        if (framebuffer is null || framebuffer.Width != Screen.Width || framebuffer.Height != Screen.Height)
        {
            framebuffer?.Dispose();
            framebuffer = new(gl, Screen.Width, Screen.Height, quality!);
        }
        renderer!.Draw(framebuffer);
        return framebuffer;
    }

    /// <summary>Creates the resources before the first frame, so that cameras can render to their targets.</summary>
    /// <param name="fixedQuality">Rendering quality, or null for <see cref="Quality.Current"/>.</param>
    public void Prepare(Quality? fixedQuality = null)
    {
        var newQuality = fixedQuality ?? Quality.Current;
        if (quality == newQuality) return;
        renderer?.Dispose();
        framebuffer?.Dispose();
        framebuffer = null;
        quality = newQuality;
        renderer = new(gl, newQuality);
    }

    public void Dispose()
    {
        renderer?.Dispose();
        framebuffer?.Dispose();
    }
}
