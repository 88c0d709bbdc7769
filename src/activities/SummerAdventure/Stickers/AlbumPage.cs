using SkiaSharp;

namespace Mobbi.SummerAdventure;

/// <summary>
/// A page of an explorer's album: cream paper with a landscape that was painted on the way, its colours still a little wet.
/// </summary>
sealed class AlbumPage
{
    /// <summary>
    /// Places are counted on a sheet of this size, y down, as in SVG paths. The landscape fills all but a border of 60.⧉2
    /// </summary>
    public const int Width = 1380;
    public const int Height = 954;

    const int Border = 60;

    static readonly Colour paper = new(0xFFF4DE);
    static readonly Colour ink = new(0xA6774C);

    readonly SKCanvas canvas;

    AlbumPage(SKCanvas canvas) => this.canvas = canvas;

    public static Texture Draw(Colour sky, Action<AlbumPage> paint) => Texture.Draw(Width, Height, canvas =>
    {
        var page = new AlbumPage(canvas);
        page.DrawPaper();
        canvas.Save();
        using (var edge = SKPathEffect.CreateDiscrete(26, 7, 3))
        using (var rim = new SKPaint { PathEffect = edge, Style = SKPaintStyle.Fill })
        using (var frame = SKPath.ParseSvgPathData($"M{Border} {Border}H{Width - Border}V{Height - Border}H{Border}Z"))
        {
            using var ragged = rim.GetFillPath(frame);
            canvas.ClipPath(ragged, antialias: true);
        }
        page.Wash($"M0 0H{Width}V{Height}H0Z", sky);
        paint(page);
        canvas.Restore();
        page.DrawKeepsakes();
    });

    /// <summary>Until what it returns is disposed of, paths are counted from this place, in these sizes.</summary>
    public IDisposable WithOrigin(int x, int y, float size = 1, float? height = null)
    {
        var before = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.Scale(size, height ?? size);
        return before;
    }

    /// <summary>One coat of thin colour: darker where it dried at its edge, with clouds in it.</summary>
    public void Wash(string path, Colour colour, float strength = 1)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Color = ToSkColor(colour, .93f * strength) };
        canvas.DrawPath(shape, paint);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        var bounds = shape.Bounds;
        var random = new Random(path.Length);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
        paint.MaskFilter = soft;
        float size = MathF.Min(bounds.Width, bounds.Height);
        for (int i = 0; i < 7; i++)
        {
            paint.Color = ToSkColor(colour.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .3f), .16f * strength);
            canvas.DrawOval(bounds.Left + bounds.Width * random.NextSingle(), bounds.Top + bounds.Height * random.NextSingle(),
                size * (.16f + .3f * random.NextSingle()),
                size * (.08f + .16f * random.NextSingle()), paint);
        }
        using var thin = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f);
        paint.MaskFilter = thin;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.Color = ToSkColor(colour.Mix(Palette.Night, .28f), .5f * strength);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    public void Line(string path, Colour colour, float width)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var brush = new SKPaint
        {
            IsAntialias = true, Color = ToSkColor(colour, .85f),
            Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(shape, brush);
    }

    static SKColor ToSkColor(Colour colour, float strength) => new(colour.Red, colour.Green, colour.Blue, (byte)(255 * strength));

    void DrawPaper()
    {
        using var paint = new SKPaint { IsAntialias = true };
        using (var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6))
        {
            paint.Color = new(50, 34, 20, 90);
            paint.MaskFilter = soft;
            canvas.DrawRoundRect(14, 20, Width - 28, Height - 30, 16, 16, paint);
            paint.MaskFilter = null;
        }
        paint.Color = ToSkColor(paper.Mix(ink, .22f), 1);
        canvas.DrawRoundRect(14, 18, Width - 28, Height - 36, 16, 16, paint);
        paint.Color = ToSkColor(paper, 1);
        canvas.DrawRoundRect(14, 12, Width - 28, Height - 38, 16, 16, paint);
    }

    // Tape at the corners, and the way that we went.
    void DrawKeepsakes()
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new(250, 196, 92, 220) };
        foreach (var (x, y, turn) in new[] { (82, 74, -42), (Width - 82, 74, 40), (82, Height - 80, 44), (Width - 82, Height - 80, -40) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.DrawRect(-64, -20, 128, 40, paint);
            canvas.Restore();
        }
        using var dashes = SKPathEffect.CreateDash([16, 15], 0);
        paint.PathEffect = dashes;
        paint.Color = ToSkColor(ink, .8f);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeWidth = 6;
        using var way = SKPath.ParseSvgPathData(
            $"M220 {Height - 40} C420 {Height - 64} 520 {Height - 18} 720 {Height - 40} S1000 {Height - 22} 1130 {Height - 42}");
        canvas.DrawPath(way, paint);
        Line($"M1146 {Height - 56} l26 26 M1172 {Height - 56} l-26 26", Palette.Poppy, 8);
    }
}
