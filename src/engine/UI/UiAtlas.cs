using Silk.NET.OpenGL;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Large textures with every letter and small picture that is shown, each in the size that the screen needs. When all are full it starts
/// anew with what is still shown.
/// </summary>
sealed unsafe class UiAtlas : IDisposable
{
    /// <summary>Whatever is wider gets a texture of its own.</summary>
    public const int MaxRegionWidth = 512;

    // A page has room for two of the widest. Larger ones would hold up the frame that needs a new one.
    const int PageWidth = 2 * (MaxRegionWidth + 2);
    const int Height = MaxRegionWidth + 2;
    const int MaxPages = 32;

    // Letters are drawn at so many places within a pixel.
    public const int SubpixelSteps = 4;

    /// <param name="Texture">Where it is.</param>
    /// <param name="Low">Its upper left corner in the texture, and <paramref name="High"/> the lower right one.</param>
    /// <param name="Offset">For letters: from the baseline to the lower left corner, in pixels.</param>
    public readonly record struct Region(uint Texture, Vector2 Low, Vector2 High, Vector2 Offset, Vector2 Pixels);

    readonly record struct LetterKey(FontFace Face, ushort Id, int QuarterPixels, int Shift);

    readonly record struct PictureKey(Texture Source, int Version, int Width, int Height);

    readonly GL gl;
    readonly Func<RenderTexture, uint> rendered;
    readonly Dictionary<LetterKey, Region> letters = [];
    readonly Dictionary<PictureKey, Region> pictures = [];
    readonly Dictionary<Texture, (uint Texture, int Version, int LastUsed)> large = [];
    readonly List<uint> pages = [];
    int page;
    int x;
    int y;
    int row;
    int frame;

    public UiAtlas(GL gl, Func<RenderTexture, uint> rendered)
    {
        this.gl = gl;
        this.rendered = rendered;
        Clear();
    }

    /// <summary>Told before everything in it moves: draw what has been collected.</summary>
    public event Action? Cleared;

    /// <summary>The rest is kept for what is shown: things that are only to come must not push it out.</summary>
    public bool IsNearlyFull => page >= MaxPages * 3 / 4;

    /// <summary>A white spot for plain colours.</summary>
    public Region White { get; private set; }

    /// <param name="quarters">Size of the letter in quarters of a pixel.</param>
    /// <param name="shift">How far right of the pixel's edge it begins, in steps of <see cref="SubpixelSteps"/>.</param>
    public Region GetLetter(FontFace face, ushort id, int quarters, int shift)
    {
        var key = new LetterKey(face, id, quarters, shift);
        return letters.TryGetValue(key, out var stamp) ? stamp : letters[key] = Draw(key);
    }

    /// <summary>The same in its full size, on a texture that stays as it is when the pages are cleared.</summary>
    public Region Standalone(Texture source) => source.RenderTexture is null ? Large(source) : GetTexture(source, default);

    /// <summary>The whole picture that a piece was cut from, not much larger than it is shown.</summary>
    public Region GetTexture(Texture source, Vector2 pixels)
    {
        // What cameras draw lies upside down.
        if (source.RenderTexture is { } canvas)
            return new(rendered(canvas), Vector2.UnitY, Vector2.UnitX, default, new(source.Width, source.Height));
        int width = source.Width;
        int height = source.Height;
        while (width > pixels.X * 1.5f && height > pixels.Y * 1.5f && width > 8 && height > 8)
        {
            width = (int)(width / 1.5f);
            height = (int)(height / 1.5f);
        }
        if (width > MaxRegionWidth || height > MaxRegionWidth) return Large(source);
        var key = new PictureKey(source, source.Version, width, height);
        return pictures.TryGetValue(key, out var stamp) ? stamp : pictures[key] = Draw(key);
    }

    /// <summary>Call it once a frame: large pictures that are no longer shown go.</summary>
    public void RemoveUnused()
    {
        if (++frame % MeshCache.MaxUnusedFrames == 0) DeleteLarge(usedBefore: frame - MeshCache.MaxUnusedFrames);
    }

    /// <summary>Lets go of all pictures, between two frames. What is still shown is drawn anew.</summary>
    public void ReleaseAll()
    {
        Dispose();
        Clear();
    }

    public void Dispose()
    {
        foreach (uint texture in pages) gl.DeleteTexture(texture);
        pages.Clear();
        DeleteLarge(usedBefore: int.MaxValue);
    }

    void DeleteLarge(int usedBefore)
    {
        foreach (var (texture, known) in large)
        {
            if (known.LastUsed >= usedBefore) continue;
            gl.DeleteTexture(known.Texture);
            large.Remove(texture);
        }
    }

    Region Draw(PictureKey key)
    {
        using var image = SKImage.FromBitmap(key.Source.Bitmap);
        // Making smaller copies takes ten times as long as the drawing, and above half the size nobody would see them.
        var copies = 2 * key.Width < key.Source.Width ? SKMipmapMode.Linear : SKMipmapMode.None;
        // The image has pixels of its own.
        key.Source.OnUploaded();
        return AddRegion(key.Width, key.Height, default,
            paper => paper.DrawImage(image, new SKRect(0, 0, key.Width, key.Height), new SKSamplingOptions(SKFilterMode.Linear, copies)));
    }

    Region Draw(LetterKey key)
    {
        using var outline = key.Face.Outline(key.Id);
        if (outline is null || outline.IsEmpty) return default;
        float scale = key.QuarterPixels / 4f / FontFace.Unit;
        outline.Transform(SKMatrix.CreateScaleTranslation(scale, scale, key.Shift / (float)SubpixelSteps, 0));
        float thickness = key.Face.BoldStrokeWidth * key.QuarterPixels / 4f;
        var room = outline.Bounds;
        room.Inflate(thickness / 2, thickness / 2);
        int left = (int)MathF.Floor(room.Left);
        int top = (int)MathF.Floor(room.Top);
        int width = (int)MathF.Ceiling(room.Right) - left;
        int height = (int)MathF.Ceiling(room.Bottom) - top;
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, Style = thickness > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                StrokeWidth = thickness,
            StrokeJoin = SKStrokeJoin.Round,
        };
        return AddRegion(width, height, new(left, -(top + height)), canvas =>
        {
            canvas.Translate(-left, -top);
            canvas.DrawPath(outline, paint);
        });
    }

    // One free pixel on each side keeps neighbours from showing.
    Region AddRegion(int width, int height, Vector2 offset, Action<SKCanvas> draw)
    {
        if (x + width + 2 > PageWidth)
        {
            x = 0;
            y = y + row;
            row = 0;
        }
        if (y + height + 2 > Height)
        {
            if (page + 1 < MaxPages)
            {
                page = page + 1;
                x = 0;
                y = 0;
                row = 0;
            }
            else
            {
                Cleared?.Invoke();
                Clear();
            }
        }
        if (page == pages.Count) pages.Add(CreatePage());
        using var pixels = new SKBitmap(new SKImageInfo(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(1, 1);
            draw(canvas);
        }
        gl.BindTexture(TextureTarget.Texture2D, pages[page]);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width + 2, (uint)height + 2, PixelFormat.Rgba, PixelType.UnsignedByte,
            (void*)pixels.GetPixels());
        Vector2 low = new(x + 1, y + 1);
        Vector2 size = new(PageWidth, Height);
        x = x + width + 2;
        row = Math.Max(row, height + 2);
        return new(pages[page], low / size, (low + new Vector2(width, height)) / size, offset, new(width, height));
    }

    void Clear()
    {
        letters.Clear();
        pictures.Clear();
        page = 0;
        x = 0;
        y = 0;
        row = 0;
        var white = AddRegion(4, 4, default, static canvas => canvas.Clear(SKColors.White));
        var centre = (white.Low + white.High) / 2;
        White = white with { Low = centre, High = centre };
    }

    Region Large(Texture source)
    {
        if (!large.TryGetValue(source, out var known) || known.Version != source.Version)
        {
            if (known.Texture != 0) gl.DeleteTexture(known.Texture);
            known = (Texture(), source.Version, frame);
            Mipmaps.Send(gl, source.Width, source.Height, source.Bitmap.GetPixelSpan());
            source.OnUploaded();
        }
        large[source] = known with { LastUsed = frame };
        return new(known.Texture, Vector2.Zero, Vector2.One, default, new(source.Width, source.Height));
    }

    uint CreatePage()
    {
        uint made = Texture();
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, PageWidth, Height, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, null);
        return made;
    }

    uint Texture()
    {
        uint made = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, made);
        foreach (var (name, value) in new[]
        {
            (TextureParameterName.TextureMinFilter, GLEnum.Linear), (TextureParameterName.TextureMagFilter, GLEnum.Linear),
            (TextureParameterName.TextureWrapS, GLEnum.ClampToEdge), (TextureParameterName.TextureWrapT, GLEnum.ClampToEdge),
        }) gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
        return made;
    }
}
