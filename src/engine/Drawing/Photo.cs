using SkiaSharp;

namespace Toybox;

/// <summary>
/// Draws pictures of the world into files, without a display. While it is there, cameras draw into their targets too when play asks them
/// to.
/// </summary>
public sealed class Photo : IDisposable
{
    readonly Quality quality;
    readonly Window window;
    readonly Easel easel;

    public Photo(Quality quality)
    {
        this.quality = quality;
        window = new("Toybox", 64, 64, offscreen: true);
        easel = new(window.GL);
        easel.Prepare(quality);
    }

    public void Save(string path)
    {
        using var picture = Take();
        PictureFile.Save(picture, path);
    }

    public SKBitmap Take()
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("The scene has no camera.");
        return PictureFile.Read(window.GL, easel.Paint(quality), camera);
    }

    public void Dispose()
    {
        easel.Dispose();
        window.Dispose();
    }
}
