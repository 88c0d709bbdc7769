using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws pictures of the world into files, without a display. While it is there, cameras draw into their targets too when play asks them
/// to.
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

    public void Save(string path)
    {
        using var bitmap = Take();
        ImageFile.Save(bitmap, path);
    }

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
