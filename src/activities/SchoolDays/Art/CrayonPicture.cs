using SkiaSharp;

namespace Mobbi.SchoolDays;

/// <summary>A child's drawing on white paper. Lines wobble, surfaces are scribbled, and the wax leaves grains of paper free.</summary>
sealed class CrayonPicture
{
    /// <summary>Places are counted on a sheet of this size, y down, as in SVG paths.⧉2</summary>
    public const int Width = 1230;
    public const int Height = 850;

    const float DefaultWidth = 15;

    static readonly SKPathEffect shaky = SKPathEffect.CreateDiscrete(18, 3.2f, 7);

    readonly SKCanvas canvas;

    CrayonPicture(SKCanvas canvas) => this.canvas = canvas;

    public static Texture Draw(Action<CrayonPicture> draw) => Texture.Draw(Width, Height, canvas =>
    {
        DrawPaper(canvas);
        canvas.SaveLayer();
        draw(new(canvas));
        using var grain = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = Grain() };
        canvas.DrawRect(0, 0, Width, Height, grain);
        canvas.Restore();
        foreach (var (x, y, turn) in new[] { (26, 30, -42), (Width - 26, 30, 40), (26, Height - 30, 44), (Width - 26, Height - 30, -40) })
            DrawTape(canvas, x, y, turn);
    });

    public void Line(string path, Colour colour, float width = DefaultWidth)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var wax = CreateWaxPaint(colour, width);
        canvas.DrawPath(shape, wax);
    }

    /// <summary>Scribbles to and fro over a shape, and draws round it.</summary>
    public void Fill(string path, Colour colour, float slant = 38, Colour? rim = null)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using (var wax = CreateWaxPaint(colour, DefaultWidth * 1.15f))
        {
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            var bounds = shape.Bounds;
            var random = new Random(path.Length);
            float reach = new Vector2(bounds.Width, bounds.Height).Length() / 2 + DefaultWidth;
            canvas.Translate(bounds.MidX, bounds.MidY);
            canvas.RotateDegrees(slant);
            using var scribble = new SKPathBuilder();
            scribble.MoveTo(-reach, -reach);
            for (float y = -reach, way = 1; y < reach; y += DefaultWidth * (.72f + .4f * random.NextSingle()), way = -way)
                scribble.LineTo(way * reach, y + 9 * random.NextSingle());
            using var line = scribble.Detach();
            canvas.DrawPath(line, wax);
            canvas.Restore();
        }
        Line(path, rim ?? colour, DefaultWidth * .8f);
    }

    static SKPaint CreateWaxPaint(Colour colour, float width) => new()
    {
        IsAntialias = true, Color = new(colour.Red, colour.Green, colour.Blue), Style = SKPaintStyle.Stroke, StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, PathEffect = shaky,
    };

    static void DrawPaper(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Color = new(60, 40, 30, 70);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        canvas.DrawRoundRect(14, 18, Width - 28, Height - 28, 8, 8, paint);
        paint.MaskFilter = null;
        paint.Color = new(255, 253, 247);
        canvas.DrawRoundRect(14, 14, Width - 28, Height - 30, 8, 8, paint);
    }

    static void DrawTape(SKCanvas canvas, float x, float y, float angle)
    {
        using var strip = new SKPaint { IsAntialias = true, Color = new(250, 214, 120, 235) };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.DrawRect(-58, -19, 116, 38, strip);
        canvas.Restore();
    }

    // Small enough to be made at once, and repeated.
    static SKShader Grain()
    {
        const int Side = 192;
        using var tile = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var random = new Random(5);
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
                tile.SetPixel(x, y, SKColors.White.WithAlpha((byte)(random.Next(9) switch { 0 => 70, 1 => 150, 2 => 205, _ => 250 })));
        return SKShader.CreateBitmap(tile, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }
}
