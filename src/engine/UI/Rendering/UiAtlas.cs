using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Texture atlas for UI glyphs and small images, each rasterised at its display size. When all pages are full, the atlas is cleared and
/// refilled with the visible glyphs and images.
/// </summary>
sealed class UiAtlas : IDisposable
{
    readonly Func<RenderTexture, uint> getRenderedTexture;
    readonly Dictionary<UiGlyph, UiRegion> glyphs = [];
    readonly Dictionary<UiScaledImage, UiRegion> images = [];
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

    /// <summary>Raised just before the atlas is cleared. Handlers must draw everything that still uses its regions.</summary>
    public event Action? Cleared;

    /// <inheritdoc cref="UiAtlasPages.IsNearlyFull"/>
    public bool IsNearlyFull => pages.IsNearlyFull;

    /// <summary>White region for plain colours.</summary>
    public UiRegion White { get; private set; }

    /// <summary>Returns the atlas region of a glyph, rasterising it on first use.</summary>
    public UiRegion GetGlyph(UiGlyph glyph)
    {
        if (glyphs.TryGetValue(glyph, out var region)) return region;
        region = AddGlyph(glyph);
        glyphs[glyph] = region;
        return region;
    }

    /// <summary>Returns an image at full size, in its own texture outside the atlas. It remains valid when the atlas is cleared.</summary>
    public UiRegion GetFullSizeTexture(Texture source) =>
        source.RenderTexture is { } target ? GetRegion(target) : largeTextures.Get(source);

    /// <summary>Returns the region of an image, scaled down to about its display size.</summary>
    /// <param name="displayedSize">Display size, in pixels.</param>
    public UiRegion GetTexture(Texture source, Vector2 displayedSize)
    {
        if (source.RenderTexture is { } target) return GetRegion(target);
        var image = UiScaledImage.For(source, displayedSize);
        if (Math.Max(image.Width, image.Height) > UiAtlasPages.MaxImageWidth) return largeTextures.Get(source);
        if (images.TryGetValue(image, out var region)) return region;
        region = AddImage(image);
        images[image] = region;
        return region;
    }

    /// <summary>Deletes large textures that have not been drawn for some time. Must be called once per frame.</summary>
    public void EndFrame() => largeTextures.EndFrame();

    /// <summary>Deletes all textures. Visible images and glyphs are rasterised again. Must be called between frames.</summary>
    public void Reset()
    {
        DeleteTextures();
        Clear();
    }

    public void Dispose() => DeleteTextures();

    void DeleteTextures()
    {
        pages.DeleteAll();
        largeTextures.DeleteAll();
    }

    UiRegion GetRegion(RenderTexture source)
    {
        // Render textures are stored upside down.
        Vector2 upperLeft = new(0, 1);
        Vector2 lowerRight = new(1, 0);
        return new(getRenderedTexture(source), upperLeft, lowerRight, Offset: default, new(source.Width, source.Height));
    }

    UiRegion AddImage(UiScaledImage scaledImage)
    {
        using var image = SKImage.FromBitmap(scaledImage.Source.Bitmap);
        // Releases the original bitmap, since the texture has its own copy of the pixels.
        scaledImage.Source.OnUploaded();
        return Add(scaledImage.Width, scaledImage.Height, offset: default, canvas => scaledImage.Draw(canvas, image));
    }

    UiRegion AddGlyph(UiGlyph glyph)
    {
        using var outline = glyph.GetOutline();
        if (outline is null || outline.IsEmpty) return default;
        var bounds = glyph.GetPixelBounds(outline);
        // Some system fonts have glyphs that are too tall for a page. They are not displayed.
        if (bounds.Height > UiAtlasPages.MaxImageWidth) return default;
        return Add(bounds.Width, bounds.Height, new(bounds.Left, -bounds.Bottom), canvas =>
        {
            canvas.Translate(-bounds.Left, -bounds.Top);
            glyph.Draw(canvas, outline);
        });
    }

    UiRegion Add(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        if (pages.TryAdd(width, height, offset, draw) is { } region) return region;
        Cleared?.Invoke();
        Clear();
        return pages.TryAdd(width, height, offset, draw)!.Value;
    }

    void Clear()
    {
        glyphs.Clear();
        images.Clear();
        pages.Restart();
        var white = pages.TryAdd(width: 4, height: 4, offset: default, static canvas => canvas.Clear(SKColors.White))!.Value;
        var centre = (white.UpperLeft + white.LowerRight) / 2;
        White = white with { UpperLeft = centre, LowerRight = centre };
    }
}
