using SkiaSharp;

namespace Mobbi.SummerAdventure;

/// <summary>Draws a page of the animal sticker album: a watercolour landscape on cream paper.</summary>
sealed class AlbumPage
{
    /// <summary>Width of the album page, in SVG units.</summary>
    public const int Width = 1380;

    /// <summary>Height of the album page, in SVG units.</summary>
    public const int Height = 954;

    public static readonly Colour Ink = new(0xA6774C);

    readonly SKCanvas canvas;

    AlbumPage(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Creates the texture of an album page.</summary>
    /// <param name="sky">Base colour of the sky.</param>
    /// <param name="paint">Paints the landscape on top of the sky.</param>
    public static Texture Draw(Colour sky, Action<AlbumPage> paint) => Texture.FromDrawing(Width, Height, canvas =>
    {
        var page = new AlbumPage(canvas);
        var paper = new AlbumPaper(canvas);
        paper.DrawPaper();
        canvas.Save();
        paper.ClipToLandscape();
        page.FillWatercolour($"M0 0H{Width}V{Height}H0Z", sky);
        paint(page);
        canvas.Restore();
        paper.DrawTape();
        page.DrawRoute();
    });

    /// <summary>Moves and scales the coordinate system for all paths until the returned object is disposed.</summary>
    /// <param name="scaleY">Vertical scale, or null to use <paramref name="scaleX"/>.</param>
    public IDisposable WithOrigin(int x, int y, float scaleX = 1, float? scaleY = null)
    {
        var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.Scale(scaleX, scaleY ?? scaleX);
        return restore;
    }

    /// <summary>Fills a path with a watercolour effect: uneven paint that is darker along the edge.</summary>
    /// <param name="path">SVG path data, in the coordinates of the page or of the current <see cref="WithOrigin"/>.</param>
    /// <param name="strength">Opacity from 0 to 1.</param>
    public void FillWatercolour(string path, Colour colour, float strength = 1)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var brush = new SKPaint { IsAntialias = true, Color = colour.ToSkColor(.93f * strength) };
        canvas.DrawPath(shape, brush);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        // The seed gives each shape its own blotches, which are the same each time.
        var random = new Random(Seed: path.Length);
        DrawBlotches(shape.Bounds, colour, strength, random);
        DrawDarkEdge(shape, colour, strength);
        canvas.Restore();
    }

    public void DrawLine(string path, Colour colour, float width)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = colour.ToSkColor(.85f),
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(shape, brush);
    }

    /// <summary>Draws the blotches of the watercolour effect: blurred ovals, alternately lighter and darker than the base colour.</summary>
    /// <param name="bounds">Bounding box of the painted area.</param>
    void DrawBlotches(SKRect bounds, Colour colour, float strength, Random random)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        using var brush = new SKPaint { IsAntialias = true, MaskFilter = blur };
        float size = MathF.Min(bounds.Width, bounds.Height);
        for (int i = 0; i < 7; i++)
        {
            var tint = i % 2 == 0 ? Palette.Milk : Palette.Night;
            brush.Color = colour.Mix(tint, .3f).ToSkColor(.16f * strength);
            float x = bounds.Left + bounds.Width * random.NextSingle();
            float y = bounds.Top + bounds.Height * random.NextSingle();
            float radiusX = size * (.16f + .3f * random.NextSingle());
            float radiusY = size * (.08f + .16f * random.NextSingle());
            canvas.DrawOval(x, y, radiusX, radiusY, brush);
        }
    }

    void DrawDarkEdge(SKPath shape, Colour colour, float strength)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = colour.Mix(Palette.Night, .28f).ToSkColor(.5f * strength),
            Style = SKPaintStyle.Stroke, StrokeWidth = 9, MaskFilter = blur,
        };
        canvas.DrawPath(shape, brush);
    }

    // Draws the explorer's route on the album page, as a dashed line that ends at a cross.
    void DrawRoute()
    {
        using var dashes = SKPathEffect.CreateDash([16, 15], 0);
        using var pen = new SKPaint
        {
            IsAntialias = true, Color = Ink.ToSkColor(.8f),
            Style = SKPaintStyle.Stroke, StrokeWidth = 6, StrokeCap = SKStrokeCap.Round, PathEffect = dashes,
        };
        using var route = SKPath.ParseSvgPathData(
            $"M220 {Height - 40} C420 {Height - 64} 520 {Height - 18} 720 {Height - 40} S1000 {Height - 22} 1130 {Height - 42}");
        canvas.DrawPath(route, pen);
        DrawLine($"M1146 {Height - 56} l26 26 M1172 {Height - 56} l-26 26", Palette.Poppy, width: 8);
    }
}
