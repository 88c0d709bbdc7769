using System.Runtime.CompilerServices;
using SkiaSharp;
using Svg.Skia;

namespace Toybox;

/// <summary>
/// An image: from a file's bytes, from SVG text, drawn by code, or from plain pixels. It is only decoded when somebody looks at it, and
/// again in a later scene. Pieces cut from one share its memory.
/// </summary>
public sealed class Texture : IShared
{
    static readonly ConditionalWeakTable<Texture, object?> decoded = [];

    readonly Lock gate = new();
    readonly Func<SKBitmap>? make;
    readonly (int X, int Y, int Width, int Height)? piece;
    SKBitmap? pixels;
    bool isFromFile;

    Texture(int width, int height, Func<SKBitmap> make) => (Width, Height, Source, this.make) = (width, height, this, make);

    Texture(Texture source, int x, int y, int width, int height)
    {
        Source = source;
        Width = width;
        Height = height;
        piece = (x, y, width, height);
        (PixelsPerUnit, IsTiled, IsPointFiltered) = (source.PixelsPerUnit, source.IsTiled, source.IsPointFiltered);
    }

    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    /// <summary>How large a sprite shows it, unless the sprite says so itself.</summary>
    public float PixelsPerUnit { get; set; } = 100;

    /// <summary>Beyond its edges it starts again, in place of drawing out the last pixel.</summary>
    public bool IsTiled { get; init; }

    /// <summary>Shows its pixels as squares when it is drawn large.</summary>
    public bool IsPointFiltered { get; init; }

    /// <summary>The whole image that this one was cut from, or itself.</summary>
    internal Texture Source { get; }

    /// <summary>It is still clear, and will be drawn within the next frames.</summary>
    internal bool IsPending { get; set; }

    /// <summary>Grows when the pixels change.</summary>
    internal int Version { get; private set; }

    /// <summary>Where it lies in its source: the upper left corner and the size, as shares.</summary>
    internal Vector4 SourceArea => piece is { } cut
        ? new(cut.X / (float)Source.Width, cut.Y / (float)Source.Height, cut.Width / (float)Source.Width, cut.Height / (float)Source.Height)
        : new(0, 0, 1, 1);

    /// <summary>The pixels of the source: premultiplied, from the upper left.</summary>
    internal SKBitmap Bitmap => Source.RenderTexture is { } canvas ? canvas.Read().Bitmap : Source.Decode();

    /// <summary>Whose changing image it shows, if it has no pixels of its own.</summary>
    internal RenderTexture? RenderTexture { get; private init; }

    /// <summary>A PNG, JPEG or WebP file.</summary>
    /// <exception cref="FormatException">The bytes are no image.</exception>
    public static Texture FromEncodedData(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file)) ?? throw new FormatException("The file is no image.");
        return new(codec.Info.Width, codec.Info.Height, () =>
        {
            using var image = SKBitmap.Decode(file) ?? throw new FormatException("The image is damaged.");
            return DrawBitmap(image.Width, image.Height, canvas => canvas.DrawBitmap(image, 0, 0, SKSamplingOptions.Default));
        }) { isFromFile = true };
    }

    /// <summary>An SVG text, drawn to fill so many pixels.</summary>
    public static Texture FromSvg(string text, int width, int height) => new(width, height, () => DrawBitmap(width, height, canvas =>
    {
        using var svg = new SKSvg();
        var drawing = svg.FromSvg(text) ?? throw new FormatException("The text is no SVG.");
        canvas.Scale(width / drawing.CullRect.Width, height / drawing.CullRect.Height);
        canvas.DrawPicture(drawing);
    }));

    /// <summary>Drawn by code, in pixels from the upper left, whenever it is needed anew: the call must give the same each time.</summary>
    public static Texture Draw(int width, int height, Action<SKCanvas> draw) => new(width, height, () => DrawBitmap(width, height, draw));

    /// <summary>Four bytes a pixel: red, green, blue and alpha, row by row from the top.</summary>
    public static Texture FromPixels(int width, int height, ReadOnlySpan<byte> pixels, bool isSharp = false)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"{width}·{height} pixels take {width * height * 4} bytes.", nameof(pixels));
        var texture = new Texture(width, height,
            () => new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
        {
            IsPointFiltered = isSharp,
        };
        texture.WritePixels(pixels);
        return texture;
    }

    internal static Texture FromRenderTexture(RenderTexture canvas) =>
        new(canvas.Width, canvas.Height, () => canvas.Read().Bitmap) { RenderTexture = canvas };

    /// <summary>A part of it, counted in pixels from the upper left.</summary>
    public Texture Crop(int x, int y, int width, int height)
    {
        var (left, top) = piece is { } own ? (own.X, own.Y) : (0, 0);
        return new(Source, left + x, top + y, width, height);
    }

    /// <summary>One of so many equal cells, counted row by row.</summary>
    public Texture Cell(int columns, int rows, int index) =>
        Crop(index % columns * Width / columns, index / columns % rows * Height / rows, Width / columns, Height / rows);

    /// <summary>Replaces all pixels; see <see cref="FromPixels"/>.</summary>
    public void WritePixels(ReadOnlySpan<byte> rgba)
    {
        if (Source != this) throw new InvalidOperationException("Only a whole picture is written.");
        var span = EnsurePixels().GetPixelSpan();
        for (int i = 0; i < rgba.Length; i += 4)
        {
            int alpha = rgba[i + 3];
            for (int part = 0; part < 3; part++) span[i + part] = (byte)((rgba[i + part] * alpha + 127) / 255);
            span[i + 3] = (byte)alpha;
        }
        Version++;
    }

    /// <summary>Lets somebody replace all pixels of a whole picture as they are kept: premultiplied, from the upper left.</summary>
    internal void WritePixels(Action<Span<uint>> write)
    {
        write(System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(EnsurePixels().GetPixelSpan()));
        Version++;
    }

    /// <summary>The colour of one pixel, counted from the upper left.</summary>
    public Tint Read(int x, int y)
    {
        var (left, top) = piece is { } own ? (own.X, own.Y) : (0, 0);
        var colour = Bitmap.GetPixel(left + x, top + y);
        return new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f, colour.Alpha / 255f);
    }

    /// <summary>Draws on top of what is there.</summary>
    public void DrawBitmap(Action<SKCanvas> draw)
    {
        using (var canvas = new SKCanvas(Source.EnsurePixels()))
        {
            if (piece is { } own)
            {
                canvas.ClipRect(SKRect.Create(own.X, own.Y, own.Width, own.Height));
                canvas.Translate(own.X, own.Y);
            }
            draw(canvas);
        }
        Source.Version++;
    }

    public byte[] ToPng()
    {
        using var part = new SKBitmap();
        var (left, top) = piece is { } own ? (own.X, own.Y) : (0, 0);
        Bitmap.ExtractSubset(part, SKRectI.Create(left, top, Width, Height));
        using var data = part.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public override string ToString() => Name == "" ? $"Picture {Width}·{Height}" : Name;

    /// <summary>Lets go of all pixels that can be made again. Whoever is reading them on another thread still can.</summary>
    internal static void ReleasePixels()
    {
        foreach (var (texture, _) in decoded)
            lock (texture.gate)
                if (decoded.Remove(texture)) texture.pixels = null;
    }

    /// <summary>The graphics side has a copy now. A file is quickly decoded again, so its pixels need not be held twice.</summary>
    internal void OnUploaded()
    {
        lock (Source.gate)
        {
            if (!Source.isFromFile || !decoded.Remove(Source)) return;
            Source.pixels!.Dispose();
            Source.pixels = null;
        }
    }

    SKBitmap Decode()
    {
        lock (gate)
        {
            if (pixels is not null) return pixels;
            pixels = make!();
            decoded.Add(this, null);
            return pixels;
        }
    }

    // Pixels that are about to be changed could not be made again.
    SKBitmap EnsurePixels()
    {
        lock (gate)
        {
            var bitmap = Bitmap;
            decoded.Remove(this);
            return bitmap;
        }
    }

    static SKBitmap DrawBitmap(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        draw(canvas);
        return bitmap;
    }
}
