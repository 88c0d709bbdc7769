using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws the world into bitmaps and image files, without a display. As long as the capture exists, cameras can also draw into their render
/// textures.
/// </summary>
public sealed class ScreenCapture : IDisposable
{
    readonly Quality quality;
    readonly Window window;
    readonly FrameRenderer frameRenderer;

    public ScreenCapture(Quality quality)
    {
        this.quality = quality;
        window = new("Toybox", 64, 64, offscreen: true);
        frameRenderer = new(window.GL);
        frameRenderer.Prepare(quality);
    }

    /// <summary>Draws the world and saves the picture; see <see cref="ImageFile.Save"/>.</summary>
    public void Save(string path)
    {
        using var bitmap = Take();
        ImageFile.Save(bitmap, path);
    }

    /// <summary>Draws the world and returns the picture. The caller disposes it.</summary>
    public SKBitmap Take()
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");
        return ImageFile.Read(window.GL, frameRenderer.Render(quality), camera);
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window.Dispose();
    }
}
