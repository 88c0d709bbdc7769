using SkiaSharp;

namespace Toybox;

/// <summary>
/// Takes screenshots of the world, without a display. While an instance exists, cameras can also render to their render textures.
/// </summary>
public sealed class ScreenCapture : IDisposable
{
    readonly Quality quality;
    readonly Window window;
    readonly FrameRenderer frameRenderer;

    public ScreenCapture(Quality quality)
    {
        this.quality = quality;
        window = new("Toybox", width: 64, height: 64, offscreen: true);
        frameRenderer = new(window.GL);
        frameRenderer.Prepare(quality);
    }

    /// <summary>Saves a screenshot of the world to a file; see <see cref="ImageFile.Save"/>.</summary>
    public void Save(string path)
    {
        using var bitmap = CaptureBitmap();
        ImageFile.Save(bitmap, path);
    }

    /// <summary>Takes a screenshot of the world. The caller must dispose of the bitmap.</summary>
    public SKBitmap CaptureBitmap()
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");
        return FramebufferReader.Read(frameRenderer.Render(quality), camera);
    }

    public void Dispose()
    {
        frameRenderer.Dispose();
        window.Dispose();
    }
}
