using System.Diagnostics.CodeAnalysis;
using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Renders the world to a framebuffer of the screen's size. Recreates the framebuffer when the size or the quality changes.
/// </summary>
/// <param name="isForWindow">Whether the framebuffer may be smaller than the screen. See <see cref="Quality.MaxSharpHeight"/>.</param>
public sealed class FrameRenderer(GL gl, bool isForWindow = false) : IDisposable
{
    Quality? quality;
    WorldRenderer? worldRenderer;
    Framebuffer? framebuffer;

    /// <summary>Renders a frame and returns its framebuffer, which remains valid until the next call.</summary>
    /// <param name="fixedQuality">Rendering quality, or null for <see cref="SelectedQuality.Level"/>.</param>
    public Framebuffer Render(Quality? fixedQuality = null)
    {
        Prepare(fixedQuality);
        int divisor = isForWindow && Screen.Height > quality.MaxSharpHeight ? 2 : 1;
        int width = Screen.Width / divisor;
        int height = Screen.Height / divisor;
        if (framebuffer is null || framebuffer.Width != width || framebuffer.Height != height)
        {
            framebuffer?.Dispose();
            framebuffer = new(gl, width, height, quality);
        }
        worldRenderer.Draw(framebuffer);
        return framebuffer;
    }

    /// <inheritdoc cref="WorldRenderer.CompileNext"/>
    public bool CompileNext() => worldRenderer is not null && worldRenderer.CompileNext();

    /// <summary>Creates the rendering resources before the first frame, so that cameras can already render to textures.</summary>
    /// <param name="fixedQuality">Rendering quality, or null for <see cref="SelectedQuality.Level"/>.</param>
    [MemberNotNull(nameof(quality), nameof(worldRenderer))]
    public void Prepare(Quality? fixedQuality = null)
    {
        var newQuality = fixedQuality ?? SelectedQuality.Level;
        if (worldRenderer is not null && quality is not null && quality == newQuality) return;
        worldRenderer?.Dispose();
        framebuffer?.Dispose();
        framebuffer = null;
        quality = newQuality;
        worldRenderer = new(gl, newQuality);
    }

    public void Dispose()
    {
        worldRenderer?.Dispose();
        framebuffer?.Dispose();
    }
}
