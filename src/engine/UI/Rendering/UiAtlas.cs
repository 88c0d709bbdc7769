using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Texture atlas for the glyphs and small images of the UI. Each is rasterised at the size at which it is displayed. When all pages are
/// full, the atlas is cleared and refilled with the visible glyphs and images.
/// </summary>
sealed class UiAtlas : IDisposable
{
    readonly record struct ImageKey(Texture Source, int Version, int Width, int Height);

    readonly Func<RenderTexture, uint> getRenderedTexture;
    readonly Dictionary<UiGlyph, UiRegion> letters = [];
    readonly Dictionary<ImageKey, UiRegion> images = [];
    readonly UiAtlasPages pages;
    readonly LargeUiTextures largeTextures;

    /// <summary>Creates an empty atlas.</summary>
    /// <param name="getRenderedTexture">Returns the OpenGL texture of a render texture.</param>
    public UiAtlas(GL gl, Func<RenderTexture, uint> getRenderedTexture)
    {
        this.getRenderedTexture = getRenderedTexture;
        pages = new(gl);
        largeTextures = new(gl);
        Clear();
    }

    /// <summary>Raised before the atlas is cleared. Listeners must draw everything that still uses its regions.</summary>
    public event Action? Cleared;

    /// <inheritdoc cref="UiAtlasPages.IsNearlyFull"/>
    public bool IsNearlyFull => pages.IsNearlyFull;

    /// <summary>White region, used for plain colours.</summary>
    public UiRegion White { get; private set; }

    /// <summary>Returns the region of a letter, which is rasterised on first use.</summary>
    public UiRegion GetLetter(UiGlyph glyph)
    {
        if (letters.TryGetValue(glyph, out var region)) return region;
        region = AddLetter(glyph);
        letters[glyph] = region;
        return region;
    }

    /// <summary>Returns an image in full size with its own texture, which remains valid when the atlas is cleared.</summary>
    public UiRegion GetFullSizeTexture(Texture source) =>
        source.RenderTexture is { } target ? GetRenderTexture(target) : largeTextures.Get(source);

    /// <summary>Returns the region of an image, which is scaled down to about its size on the screen.</summary>
    /// <param name="displayedSize">Size on the screen in pixels.</param>
    public UiRegion GetTexture(Texture source, Vector2 displayedSize)
    {
        if (source.RenderTexture is { } target) return GetRenderTexture(target);
        var (width, height) = ReduceSize(source, displayedSize);
        if (width > UiAtlasPages.MaxImageWidth || height > UiAtlasPages.MaxImageWidth) return largeTextures.Get(source);
        var key = new ImageKey(source, source.Version, width, height);
        if (images.TryGetValue(key, out var region)) return region;
        region = AddImage(key);
        images[key] = region;
        return region;
    }

    /// <summary>Deletes large textures that have not been displayed for some time. Must be called once per frame.</summary>
    public void EndFrame() => largeTextures.EndFrame();

    /// <summary>Deletes all textures. Must be called between two frames. Visible images and letters are rasterised again.</summary>
    public void ReleaseAll()
    {
        Dispose();
        Clear();
    }

    public void Dispose()
    {
        pages.Dispose();
        largeTextures.Dispose();
    }

    // Returns a size for an image that is slightly larger than its size on the screen. Only a few different sizes occur, so that an image
    // whose scale changes is not rasterised again in every frame.
    static (int Width, int Height) ReduceSize(Texture source, Vector2 displayedSize)
    {
        const float ScaleStep = 1.5f;
        const int MinSize = 8;
        int width = source.Width;
        int height = source.Height;
        while (width > displayedSize.X * ScaleStep && height > displayedSize.Y * ScaleStep && width > MinSize && height > MinSize)
        {
            width = (int)(width / ScaleStep);
            height = (int)(height / ScaleStep);
        }
        return (width, height);
    }

    // Render textures are stored upside down.
    UiRegion GetRenderTexture(RenderTexture target) =>
        new(getRenderedTexture(target), Vector2.UnitY, Vector2.UnitX, Offset: default, new(target.Width, target.Height));

    UiRegion AddImage(ImageKey key)
    {
        using var image = SKImage.FromBitmap(key.Source.Bitmap);
        // Creating mipmaps takes ten times as long as drawing the image. Above half of the original size, they make no visible difference.
        var mipmapMode = 2 * key.Width < key.Source.Width ? SKMipmapMode.Linear : SKMipmapMode.None;
        // Releases the original bitmap, since the texture has its own copy of the pixels.
        key.Source.OnUploaded();
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, mipmapMode);
        return Add(key.Width, key.Height, offset: default,
            canvas => canvas.DrawImage(image, new SKRect(0, 0, key.Width, key.Height), sampling));
    }

    UiRegion AddLetter(UiGlyph glyph)
    {
        using var outline = glyph.GetOutline();
        if (outline is null || outline.IsEmpty) return default;
        var bounds = glyph.GetPixelBounds(outline);
        return Add(bounds.Width, bounds.Height, new(bounds.Left, -bounds.Bottom), canvas =>
        {
            canvas.Translate(-bounds.Left, -bounds.Top);
            glyph.Draw(canvas, outline);
        });
    }

    UiRegion Add(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        if (!pages.TryMakeRoom(width, height))
        {
            Cleared?.Invoke();
            Clear();
        }
        return pages.Add(width, height, offset, draw);
    }

    void Clear()
    {
        letters.Clear();
        images.Clear();
        pages.Restart();
        var white = pages.Add(width: 4, height: 4, offset: default, static canvas => canvas.Clear(SKColors.White));
        var centre = (white.UpperLeft + white.LowerRight) / 2;
        White = white with { UpperLeft = centre, LowerRight = centre };
    }
}
