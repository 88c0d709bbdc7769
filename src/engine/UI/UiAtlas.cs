using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Texture atlas for the glyphs and small images of the UI. Each is rasterised at the size at which it is displayed. When all pages are
/// full, the atlas is cleared and refilled with the visible glyphs and images.
/// </summary>
sealed unsafe class UiAtlas : IDisposable
{
    // Width of the transparent border around each region, in pixels. It separates neighbouring regions.
    const int Padding = 1;

    /// <summary>Maximum width and height of images in the atlas, in pixels. Larger images have their own textures.</summary>
    public const int MaxRegionWidth = 512;

    // Width of a page, which has space for two of the largest images. Creating larger pages would delay the frame in which they are first
    // needed.
    const int PageWidth = 2 * (MaxRegionWidth + 2 * Padding);
    const int PageHeight = MaxRegionWidth + 2 * Padding;
    const int MaxPages = 32;

    /// <summary>Number of subpixel positions at which letters are rasterised.</summary>
    public const int SubpixelSteps = 4;

    /// <summary>Area of a texture that contains an image or a letter.</summary>
    /// <param name="Texture">OpenGL texture.</param>
    /// <param name="UpperLeft">Texture coordinates of the upper left corner.</param>
    /// <param name="LowerRight">Texture coordinates of the lower right corner.</param>
    /// <param name="Offset">For letters, the offset from the baseline to the lower left corner, in pixels.</param>
    /// <param name="Pixels">Size in pixels.</param>
    public readonly record struct Region(uint Texture, Vector2 UpperLeft, Vector2 LowerRight, Vector2 Offset, Vector2 Pixels)
    {
        /// <summary>Returns the region of the atlas that contains a part of this region's image.</summary>
        public Region Part(TextureArea area)
        {
            var size = LowerRight - UpperLeft;
            var upperLeft = UpperLeft + size * area.PointAt(0, 0);
            return this with { UpperLeft = upperLeft, LowerRight = upperLeft + size * area.Size };
        }
    }

    readonly record struct GlyphKey(FontFace Face, ushort Id, int QuarterPixels, int Subpixel);

    readonly record struct ImageKey(Texture Source, int Version, int Width, int Height);

    readonly GL gl;
    readonly Func<RenderTexture, uint> getRenderedTexture;
    readonly Dictionary<GlyphKey, Region> letters = [];
    readonly Dictionary<ImageKey, Region> images = [];
    readonly Dictionary<Texture, (uint Texture, int Version, int LastUsed)> standaloneTextures = [];
    readonly List<uint> pages = [];
    int frame;

    // Index of the current page, and the position on it for the next region.
    int currentPage;
    int nextX;
    int nextY;
    int rowHeight;

    /// <summary>Creates an empty atlas.</summary>
    /// <param name="getRenderedTexture">Returns the OpenGL texture of a render texture.</param>
    public UiAtlas(GL gl, Func<RenderTexture, uint> getRenderedTexture)
    {
        this.gl = gl;
        this.getRenderedTexture = getRenderedTexture;
        Clear();
    }

    /// <summary>Raised before the atlas is cleared. Listeners must draw everything that still uses its regions.</summary>
    public event Action? Cleared;

    /// <summary>Whether the atlas is almost full. The remaining pages are then reserved for visible images and letters.</summary>
    public bool IsNearlyFull => currentPage >= MaxPages * 3 / 4;

    /// <summary>White region, used for plain colours.</summary>
    public Region White { get; private set; }

    /// <summary>Returns the atlas region of a glyph, which is rasterised on first use.</summary>
    /// <param name="id">ID of the glyph in the font.</param>
    /// <param name="quarterPixels">Font size, in quarters of a pixel.</param>
    /// <param name="subpixel">Subpixel offset to the right, in steps of 1 / <see cref="SubpixelSteps"/>.</param>
    public Region GetLetter(FontFace face, ushort id, int quarterPixels, int subpixel)
    {
        var key = new GlyphKey(face, id, quarterPixels, subpixel);
        if (letters.TryGetValue(key, out var entry)) return entry;
        var region = RasteriseGlyph(key);
        letters[key] = region;
        return region;
    }

    /// <summary>Returns an image in full size with its own texture, which remains valid when the atlas is cleared.</summary>
    public Region GetStandaloneTexture(Texture source) =>
        source.RenderTexture is null ? UploadStandalone(source) : GetTexture(source, default);

    /// <summary>Returns the atlas region of an image, which is scaled down to about its size on the screen.</summary>
    /// <param name="displayedSize">Size on the screen in pixels.</param>
    public Region GetTexture(Texture source, Vector2 displayedSize)
    {
        // Render textures are stored upside down.
        if (source.RenderTexture is { } target)
            return new(getRenderedTexture(target), Vector2.UnitY, Vector2.UnitX, default, new(source.Width, source.Height));
        var (width, height) = ReduceSize(source, displayedSize);
        if (width > MaxRegionWidth || height > MaxRegionWidth) return UploadStandalone(source);
        var key = new ImageKey(source, source.Version, width, height);
        if (images.TryGetValue(key, out var entry)) return entry;
        var region = AddScaledImage(key);
        images[key] = region;
        return region;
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

    /// <summary>Deletes large textures that have not been displayed for some time. Must be called once per frame.</summary>
    public void EndFrame()
    {
        frame++;
        if (frame % MeshCache.MaxUnusedFrames == 0) DeleteStandaloneTextures(usedBefore: frame - MeshCache.MaxUnusedFrames);
    }

    /// <summary>Deletes all textures. Must be called between two frames. Visible images and letters are rasterised again.</summary>
    public void ReleaseAll()
    {
        DeleteTextures();
        Clear();
    }

    public void Dispose() => DeleteTextures();

    void DeleteTextures()
    {
        foreach (uint texture in pages) gl.DeleteTexture(texture);
        pages.Clear();
        DeleteStandaloneTextures(usedBefore: int.MaxValue);
    }

    void DeleteStandaloneTextures(int usedBefore)
    {
        foreach (var (source, entry) in standaloneTextures)
        {
            if (entry.LastUsed >= usedBefore) continue;
            gl.DeleteTexture(entry.Texture);
            standaloneTextures.Remove(source);
        }
    }

    Region AddScaledImage(ImageKey key)
    {
        using var image = SKImage.FromBitmap(key.Source.Bitmap);
        // Creating mipmaps takes ten times as long as drawing the image. Above half of the original size, they make no visible difference.
        var mipmapMode = 2 * key.Width < key.Source.Width ? SKMipmapMode.Linear : SKMipmapMode.None;
        // Releases the original bitmap, since the texture has its own copy of the pixels.
        key.Source.OnUploaded();
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, mipmapMode);
        return AddRegion(key.Width, key.Height, default,
            canvas => canvas.DrawImage(image, new SKRect(0, 0, key.Width, key.Height), sampling));
    }

    Region RasteriseGlyph(GlyphKey key)
    {
        using var outline = key.Face.GetOutline(key.Id);
        if (outline is null || outline.IsEmpty) return default;
        float fontSize = key.QuarterPixels / 4f;
        float scale = fontSize / FontFace.UnitsPerEm;
        outline.Transform(SKMatrix.CreateScaleTranslation(scale, scale, key.Subpixel / (float)SubpixelSteps, 0));
        float strokeWidth = key.Face.BoldStrokeWidth * fontSize;
        var bounds = outline.Bounds;
        bounds.Inflate(strokeWidth / 2, strokeWidth / 2);
        int left = (int)MathF.Floor(bounds.Left);
        int top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom) - top;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = strokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
            StrokeWidth = strokeWidth,
            StrokeJoin = SKStrokeJoin.Round,
        };
        return AddRegion(width, height, new(left, -(top + height)), canvas =>
        {
            canvas.Translate(-left, -top);
            canvas.DrawPath(outline, paint);
        });
    }

    // Draws a region to the next free position in the atlas.
    Region AddRegion(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        int outerWidth = width + 2 * Padding;
        int outerHeight = height + 2 * Padding;
        MakeRoom(outerWidth, outerHeight);
        if (currentPage == pages.Count) pages.Add(CreatePage());
        using var bitmap = new SKBitmap(new SKImageInfo(outerWidth, outerHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(Padding, Padding);
            draw(canvas);
        }
        Upload(bitmap);
        Vector2 corner = new(nextX + Padding, nextY + Padding);
        Vector2 pageSize = new(PageWidth, PageHeight);
        nextX += outerWidth;
        rowHeight = Math.Max(rowHeight, outerHeight);
        return new(pages[currentPage], corner / pageSize, (corner + new Vector2(width, height)) / pageSize, offset, new(width, height));
    }

    // Copies a bitmap to the next free position on the current page.
    void Upload(SKBitmap bitmap)
    {
        gl.BindTexture(TextureTarget.Texture2D, pages[currentPage]);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, nextX, nextY, (uint)bitmap.Width, (uint)bitmap.Height, PixelFormat.Rgba,
            PixelType.UnsignedByte, (void*)bitmap.GetPixels());
    }

    // Begins a new row or page if there is not enough space. Clears the atlas if all pages are full.
    void MakeRoom(int width, int height)
    {
        if (nextX + width > PageWidth)
        {
            nextX = 0;
            nextY += rowHeight;
            rowHeight = 0;
        }
        if (nextY + height <= PageHeight) return;
        if (currentPage + 1 < MaxPages)
        {
            currentPage++;
            nextX = 0;
            nextY = 0;
            rowHeight = 0;
            return;
        }
        Cleared?.Invoke();
        Clear();
    }

    void Clear()
    {
        letters.Clear();
        images.Clear();
        currentPage = 0;
        nextX = 0;
        nextY = 0;
        rowHeight = 0;
        var white = AddRegion(width: 4, height: 4, default, static canvas => canvas.Clear(SKColors.White));
        var centre = (white.UpperLeft + white.LowerRight) / 2;
        White = white with { UpperLeft = centre, LowerRight = centre };
    }

    Region UploadStandalone(Texture source)
    {
        if (!standaloneTextures.TryGetValue(source, out var entry) || entry.Version != source.Version)
        {
            if (entry.Texture != 0) gl.DeleteTexture(entry.Texture);
            entry = (CreateTexture(), source.Version, frame);
            Mipmaps.Upload(gl, source.Width, source.Height, source.Bitmap.GetPixelSpan());
            source.OnUploaded();
        }
        standaloneTextures[source] = entry with { LastUsed = frame };
        return new(entry.Texture, Vector2.Zero, Vector2.One, default, new(source.Width, source.Height));
    }

    uint CreatePage()
    {
        uint texture = CreateTexture();
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, PageWidth, PageHeight, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, null);
        return texture;
    }

    uint CreateTexture()
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }
}
