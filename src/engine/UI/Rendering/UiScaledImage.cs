using SkiaSharp;

namespace Toybox;

/// <summary>Key of an image in the <see cref="UiAtlas"/>, scaled down to about its display size.</summary>
/// <param name="Version">Version of the source texture, which changes whenever its pixels change.</param>
readonly record struct UiScaledImage(Texture Source, int Version, int Width, int Height)
{
    const float ScaleStep = 1.5f;
    const int MinSize = 8;

    /// <summary>
    /// Returns the key of an image for a given display size. Sizes are rounded up to a few steps, so that an image is not rasterised again
    /// in every frame while its scale changes.
    /// </summary>
    /// <param name="displayedSize">Display size, in pixels.</param>
    public static UiScaledImage For(Texture source, Vector2 displayedSize)
    {
        int width = source.Width;
        int height = source.Height;
        while (width > displayedSize.X * ScaleStep && height > displayedSize.Y * ScaleStep && width > MinSize && height > MinSize)
        {
            width = (int)(width / ScaleStep);
            height = (int)(height / ScaleStep);
        }
        return new(source, source.Version, width, height);
    }

    /// <summary>Draws the source image, scaled down to this size.</summary>
    public void Draw(SKCanvas canvas, SKImage image)
    {
        // Creating mipmaps takes ten times as long as drawing the image. Above half of the original size, they make no visible difference.
        var mipmapMode = 2 * Width < Source.Width ? SKMipmapMode.Linear : SKMipmapMode.None;
        canvas.DrawImage(image, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKFilterMode.Linear, mipmapMode));
    }
}
