using System.Runtime.InteropServices;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Texture from an image file, an SVG document, drawing code or raw pixels. It is decoded on first use, and its pixels are released from
/// memory when a scene is left. Cropped textures share the pixels of their source.
/// </summary>
public sealed class Texture : ITextureSource
{
    const int BytesPerPixel = 4;

    readonly TexturePixels pixels;

    // Position of the upper left corner within the source, in pixels.
    readonly int left;
    readonly int top;

    Texture(int width, int height, Func<SKBitmap> create, bool isFromFile = false)
    {
        Width = width;
        Height = height;
        Source = this;
        pixels = new(create, isFromFile);
    }

    // Creates a cropped texture. The position is relative to the upper left corner of the source, which is not cropped itself.
    Texture(Texture source, int left, int top, int width, int height)
    {
        Source = source;
        pixels = source.pixels;
        Width = width;
        Height = height;
        this.left = left;
        this.top = top;
        float sourceWidth = source.Width;
        float sourceHeight = source.Height;
        SourceArea = new(left / sourceWidth, top / sourceHeight, width / sourceWidth, height / sourceHeight);
        PixelsPerUnit = source.PixelsPerUnit;
        IsTiled = source.IsTiled;
        IsPointFiltered = source.IsPointFiltered;
    }

    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    /// <summary>Number of pixels per world unit, which determines the default size of sprites.</summary>
    public float PixelsPerUnit { get; set; } = 100;

    /// <summary>Whether the texture repeats beyond its edges, instead of being clamped.</summary>
    public bool IsTiled { get; init; }

    /// <summary>Whether point filtering is used instead of bilinear filtering, so that enlarged pixels remain sharp.</summary>
    public bool IsPointFiltered { get; init; }

    /// <summary>Uncropped source texture, or this texture itself if it is not cropped.</summary>
    internal Texture Source { get; }

    /// <summary>Whether the texture is a <see cref="Portrait"/> that has not been rendered yet.</summary>
    internal bool IsPending { get; set; }

    /// <summary>Version number of the pixels, which increases whenever they change.</summary>
    internal int Version { get; private set; }

    int ITextureSource.Version => Version;

    /// <summary>Area of <see cref="Source"/> that this texture shows.</summary>
    internal TextureArea SourceArea { get; } = TextureArea.Whole;

    /// <summary>Bitmap of <see cref="Source"/>, with premultiplied alpha. Decoded on first use.</summary>
    internal SKBitmap Bitmap => Source.RenderTexture is { } renderTexture ? renderTexture.CopyToTexture().Bitmap : pixels.GetBitmap();

    /// <summary>Render texture that this texture shows, or null if it has its own pixels.</summary>
    internal RenderTexture? RenderTexture { get; private init; }

    /// <summary>Creates a texture from a PNG, JPEG or WebP file.</summary>
    /// <exception cref="FormatException">The data is not an image in one of these formats.</exception>
    public static Texture FromEncodedData(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file)) ?? throw new FormatException("The file is no image.");
        return new(codec.Info.Width, codec.Info.Height, () => BitmapDrawing.Decode(file), isFromFile: true);
    }

    /// <summary>Creates a texture from an SVG document, rasterised at the given size in pixels.</summary>
    public static Texture FromSvg(string text, int width, int height) =>
        new(width, height, () => BitmapDrawing.DrawSvg(text, width, height));

    /// <summary>
    /// Creates a texture from a drawing callback. Coordinates are in pixels, with the origin in the upper left corner. The callback may be
    /// called several times, and must always draw the same image.
    /// </summary>
    public static Texture FromDrawing(int width, int height, Action<SKCanvas> draw) =>
        new(width, height, () => BitmapDrawing.Draw(width, height, draw));

    /// <summary>Creates a texture from raw RGBA pixels: four bytes each, with straight alpha, row by row from the top.</summary>
    /// <param name="isPointFiltered">See <see cref="IsPointFiltered"/>.</param>
    public static Texture FromPixels(int width, int height, ReadOnlySpan<byte> pixels, bool isPointFiltered = false)
    {
        int expectedLength = width * height * BytesPerPixel;
        if (pixels.Length != expectedLength)
            throw new ArgumentException($"{width}·{height} pixels take {expectedLength} bytes.", nameof(pixels));
        var texture = new Texture(width, height,
            () => new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
        {
            IsPointFiltered = isPointFiltered,
        };
        texture.WritePixels(pixels);
        return texture;
    }

    internal static Texture FromRenderTexture(RenderTexture renderTexture) =>
        new(renderTexture.Width, renderTexture.Height, () => renderTexture.CopyToTexture().Bitmap) { RenderTexture = renderTexture };

    /// <summary>Returns a rectangular part of the texture. Position and size are in pixels, from the upper left corner.</summary>
    public Texture Crop(int x, int y, int width, int height) => new(Source, left + x, top + y, width, height);

    /// <summary>
    /// Returns one cell of a sprite sheet with cells of equal size. The index counts row by row, from the upper left corner.
    /// </summary>
    public Texture GetCell(int columns, int rows, int index)
    {
        int column = index % columns;
        int row = index / columns % rows;
        return Crop(column * Width / columns, row * Height / rows, Width / columns, Height / rows);
    }

    bool ITextureSource.TryPrepare(int cellWidth) => !IsPending;

    /// <summary>Creates the bitmap on the calling thread, unless it is already in memory.</summary>
    internal void EnsureBitmap() => pixels.GetBitmap();

    /// <summary>Replaces all pixels. The format is the same as for <see cref="FromPixels"/>.</summary>
    public void WritePixels(ReadOnlySpan<byte> rgba)
    {
        BitmapDrawing.Premultiply(rgba, GetWritablePixels());
        MarkChanged();
    }

    /// <summary>Replaces all pixels.</summary>
    /// <param name="write">Fills the given buffer with the new pixels, with premultiplied alpha, row by row from the top.</param>
    internal void WritePixels(Action<Span<uint>> write)
    {
        write(MemoryMarshal.Cast<byte, uint>(GetWritablePixels()));
        MarkChanged();
    }

    /// <summary>Returns the colour of a pixel. The origin is the upper left corner.</summary>
    public RgbaColour GetPixel(int x, int y)
    {
        var colour = Bitmap.GetPixel(left + x, top + y);
        return new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);
    }

    /// <summary>Whether the texture is opaque at a position, which is given as fractions of its size from the lower left corner.</summary>
    internal bool IsOpaqueAt(Vector2 fraction)
    {
        int x = Math.Clamp((int)(fraction.X * Width), 0, Width - 1);
        int y = Math.Clamp((int)((1 - fraction.Y) * Height), 0, Height - 1);
        return GetPixel(x, y).Alpha >= .5f;
    }

    /// <summary>Modifies the texture by drawing over its existing image.</summary>
    public void DrawOnto(Action<SKCanvas> draw)
    {
        using (var canvas = new SKCanvas(pixels.GetWritableBitmap()))
        {
            canvas.ClipRect(SKRect.Create(left, top, Width, Height));
            canvas.Translate(left, top);
            draw(canvas);
        }
        MarkChanged();
    }

    public byte[] ToPng()
    {
        using var part = new SKBitmap();
        Bitmap.ExtractSubset(part, SKRectI.Create(left, top, Width, Height));
        using var data = part.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public override string ToString() => Name == "" ? $"Picture {Width}·{Height}" : Name;

    /// <inheritdoc cref="TexturePixels.ReleaseAll"/>
    internal static void ReleasePixels() => TexturePixels.ReleaseAll();

    SKBitmap ITextureSource.TakeBitmap(int cellWidth) => Bitmap;

    void ITextureSource.OnUploaded(SKBitmap bitmap) => OnUploaded();

    /// <inheritdoc cref="TexturePixels.OnUploaded"/>
    internal void OnUploaded() => pixels.OnUploaded();

    void MarkChanged() => Source.Version++;

    Span<byte> GetWritablePixels()
    {
        if (Source != this) throw new InvalidOperationException("A cropped texture cannot be overwritten.");
        return pixels.GetWritableBitmap().GetPixelSpan();
    }
}
