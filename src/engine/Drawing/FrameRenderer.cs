using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// All that it takes to draw the world into a picture of the screen's size, renewed when that size or the quality changes.
/// </summary>
public sealed class FrameRenderer(GL gl) : IDisposable
{
    Quality? quality;
    WorldRenderer? renderer;
    Framebuffer? canvas;

    public WorldRenderer? Renderer => renderer;

    /// <summary>Draws a frame. What is returned holds it: show it, or read it.</summary>
    /// <param name="exactly">Drawn with this quality, whatever the settings and the machine say.</param>
    public Framebuffer Render(Quality? exactly = null)
    {
        Prepare(exactly);
        if (canvas is null || canvas.Width != Screen.Width || canvas.Height != Screen.Height)
        {
            canvas?.Dispose();
            canvas = new(gl, Screen.Width, Screen.Height, quality!);
        }
        renderer!.Draw(canvas);
        return canvas;
    }

    /// <summary>From now on cameras can draw into their targets.</summary>
    /// <inheritdoc cref="Render"/>
    public void Prepare(Quality? exactly = null)
    {
        var wanted = exactly ?? Quality.Current;
        if (quality == wanted) return;
        renderer?.Dispose();
        canvas?.Dispose();
        canvas = null;
        renderer = new(gl, quality = wanted);
    }

    public void Dispose()
    {
        renderer?.Dispose();
        canvas?.Dispose();
    }
}
