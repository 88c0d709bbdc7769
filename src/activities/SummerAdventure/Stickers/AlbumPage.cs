using SkiaSharp;

namespace Mobbi.SummerAdventure;

/// <summary>Draws a page of the animal sticker album: a watercolour landscape on cream paper.</summary>
sealed class AlbumPage
{
    /// <summary>Width of the album page in SVG units. The y axis of all paths points down.</summary>
    public const int Width = 1380;

    /// <summary>Height of the album page in SVG units.</summary>
    public const int Height = 954;

    /// <summary>Width of the blank border around the landscape on the album page, in SVG units.</summary>
    const int Border = 60;

    static readonly Colour paper = new(0xFFF4DE);
    static readonly Colour ink = new(0xA6774C);

    readonly SKCanvas canvas;

    AlbumPage(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Creates the texture of an album page.</summary>
    /// <param name="paint">Callback that paints the landscape over the finished sky.</param>
    public static Texture Draw(Colour sky, Action<AlbumPage> paint) => Texture.FromDrawing(Width, Height, canvas =>
    {
        var page = new AlbumPage(canvas);
        page.DrawPaper();
        canvas.Save();
        page.ClipToLandscape();
        page.FillWatercolour($"M0 0H{Width}V{Height}H0Z", sky);
        paint(page);
        canvas.Restore();
        page.DrawTape();
        page.DrawRoute();
    });

    /// <summary>Moves and scales the coordinate system of all paths until the returned object is disposed.</summary>
    /// <param name="scaleY">Vertical scale of the paths. Null to use <paramref name="scaleX"/>.</param>
    public IDisposable WithOrigin(int x, int y, float scaleX = 1, float? scaleY = null)
    {
        var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.Scale(scaleX, scaleY ?? scaleX);
        return restore;
    }

    /// <summary>Fills a path with watercolour, which is uneven and darker at the edge.</summary>
    /// <param name="strength">Opacity from 0 to 1.</param>
    /// <param name="path">SVG path data, in pixels of the page unless <see cref="WithOrigin"/> changes the coordinate system.</param>
    public void FillWatercolour(string path, Colour colour, float strength = 1)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Color = ToSkColor(colour, .93f * strength) };
        canvas.DrawPath(shape, paint);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        // The seed gives each shape its own blotches, which are the same each time.
        var random = new Random(Seed: path.Length);
        DrawBlotches(paint, shape.Bounds, colour, strength, random);
        DrawDarkEdge(paint, shape, colour, strength);
        canvas.Restore();
    }

    public void DrawLine(string path, Colour colour, float width)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = ToSkColor(colour, .85f),
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(shape, brush);
    }

    /// <summary>
    /// Draws the irregularities of the watercolour: blurred ovals that are alternately lighter and darker than the colour.
    /// </summary>
    void DrawBlotches(SKPaint paint, SKRect bounds, Colour colour, float strength, Random random)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        paint.MaskFilter = blur;
        float size = MathF.Min(bounds.Width, bounds.Height);
        for (int i = 0; i < 7; i++)
        {
            paint.Color = ToSkColor(colour.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .3f), .16f * strength);
            float x = bounds.Left + bounds.Width * random.NextSingle();
            float y = bounds.Top + bounds.Height * random.NextSingle();
            float radiusX = size * (.16f + .3f * random.NextSingle());
            float radiusY = size * (.08f + .16f * random.NextSingle());
            canvas.DrawOval(x, y, radiusX, radiusY, paint);
        }
        paint.MaskFilter = null;
    }

    void DrawDarkEdge(SKPaint paint, SKPath shape, Colour colour, float strength)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
        paint.MaskFilter = blur;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.Color = ToSkColor(colour.Mix(Palette.Night, .28f), .5f * strength);
        canvas.DrawPath(shape, paint);
        paint.MaskFilter = null;
    }

    static SKColor ToSkColor(Colour colour, float opacity) => new(colour.Red, colour.Green, colour.Blue, (byte)(255 * opacity));

    // Clips all drawing to the landscape, whose edge is slightly irregular.
    void ClipToLandscape()
    {
        using var irregularEdge = SKPathEffect.CreateDiscrete(26, 7, seedAssist: 3);
        using var paint = new SKPaint { PathEffect = irregularEdge, Style = SKPaintStyle.Fill };
        using var frame = SKPath.ParseSvgPathData($"M{Border} {Border}H{Width - Border}V{Height - Border}H{Border}Z");
        using var outline = paint.GetFillPath(frame);
        canvas.ClipPath(outline, antialias: true);
    }

    void DrawPaper()
    {
        using var paint = new SKPaint { IsAntialias = true };
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
        {
            paint.Color = new(50, 34, 20, 90);
            paint.MaskFilter = blur;
            DrawSheet(top: 20, height: Height - 30);
            paint.MaskFilter = null;
        }
        paint.Color = ToSkColor(paper.Mix(ink, .22f), 1);
        DrawSheet(top: 18, height: Height - 36);
        paint.Color = ToSkColor(paper, 1);
        DrawSheet(top: 12, height: Height - 38);

        void DrawSheet(int top, int height)
        {
            const int PaperMargin = 14, CornerRadius = 16;
            canvas.DrawRoundRect(PaperMargin, top, Width - 2 * PaperMargin, height, CornerRadius, CornerRadius, paint);
        }
    }

    // Draws strips of tape at the corners of the album page.
    void DrawTape()
    {
        const int Left = 82;
        const int Right = Width - 82;
        const int Top = 74;
        const int Bottom = Height - 80;
        const int StripLength = 128, StripWidth = 40;
        using var paint = new SKPaint { IsAntialias = true, Color = new(250, 196, 92, 220) };
        DrawStrip(Left, Top, angle: -42);
        DrawStrip(Right, Top, angle: 40);
        DrawStrip(Left, Bottom, angle: 44);
        DrawStrip(Right, Bottom, angle: -40);

        void DrawStrip(int x, int y, int angle)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(angle);
            canvas.DrawRect(-StripLength / 2, -StripWidth / 2, StripLength, StripWidth, paint);
            canvas.Restore();
        }
    }

    // Draws the explorer's route on the album page, as a dashed line that ends at a cross.
    void DrawRoute()
    {
        using var paint = new SKPaint { IsAntialias = true };
        using var dashes = SKPathEffect.CreateDash([16, 15], 0);
        paint.PathEffect = dashes;
        paint.Color = ToSkColor(ink, .8f);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeWidth = 6;
        using var route = SKPath.ParseSvgPathData(
            $"M220 {Height - 40} C420 {Height - 64} 520 {Height - 18} 720 {Height - 40} S1000 {Height - 22} 1130 {Height - 42}");
        canvas.DrawPath(route, paint);
        DrawLine($"M1146 {Height - 56} l26 26 M1172 {Height - 56} l-26 26", Palette.Poppy, width: 8);
    }
}
