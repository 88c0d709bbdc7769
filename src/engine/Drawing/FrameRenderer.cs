using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws the world into a framebuffer of the screen's size. Creates new resources when that size or the quality changes.</summary>
public sealed class FrameRenderer(GL gl) : IDisposable
{
    Quality? quality;
    WorldRenderer? renderer;
    Framebuffer? framebuffer;

    public WorldRenderer? Renderer => renderer;

    /// <summary>Draws a frame and returns the framebuffer that holds it until the next call.</summary>
    /// <param name="fixedQuality">Quality to draw with, or null for <see cref="Quality.Current"/>.</param>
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

    /// <summary>Creates the renderer, so that cameras can draw into their targets before the first frame.</summary>
    /// <param name="fixedQuality">Quality to draw with, or null for <see cref="Quality.Current"/>.</param>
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
