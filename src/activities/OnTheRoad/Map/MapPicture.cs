using SkiaSharp;

namespace Mobbi.OnTheRoad;

/// <summary>A folded map: cream paper with soft creases, land in thin washes, signs in ink, and a dotted road.</summary>
sealed class MapPicture
{
    /// <summary>Places are counted on a sheet of this size, y down, as in SVG paths.⧉2</summary>
    public const int Width = 1240;
    public const int Height = 860;

    static readonly SKColor ink = new(0x5A, 0x46, 0x3C);

    readonly SKCanvas canvas;

    MapPicture(SKCanvas canvas) => this.canvas = canvas;

    /// <param name="land">Of the ground, before anything is drawn on it.</param>
    public static Texture Draw(Colour land, Action<MapPicture> draw) => Texture.Draw(Width, Height, canvas =>
    {
        using var shade = new SKPaint { IsAntialias = true, Color = new(50, 30, 30, 80),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7) };
        using var paper = new SKPaint { IsAntialias = true, Color = new(0xFD, 0xF5, 0xE2) };
        using var sheet =
            SKPath.ParseSvgPathData("M22 26 L320 18 L620 26 L920 17 L1220 25 L1224 430 L1218 836 L920 828 L620 838 L320 828 L20 836 L16 430 Z");
        canvas.Save();
        canvas.Translate(2, 9);
        canvas.DrawPath(sheet, shade);
        canvas.Restore();
        canvas.DrawPath(sheet, paper);
        canvas.Save();
        canvas.ClipRoundRect(new(new(56, 56, Width - 56, Height - 62), 26), antialias: true);
        canvas.DrawColor(ToSkColor(land, 235));
        draw(new(canvas));
        canvas.Restore();
        DrawFrame(canvas);
        canvas.Save();
        canvas.ClipPath(sheet, antialias: true);
        DrawCreases(canvas);
        canvas.Restore();
    });

    /// <summary>A patch of colour with a darker edge, as thin paint dries.</summary>
    public void Wash(string path, Colour colour)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Color = ToSkColor(colour, 215) };
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 7;
        paint.Color = ToSkColor(colour.Mix(Palette.Night, .28f), 120);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Lines, as wide as a felt pen unless they are told otherwise.</summary>
    public void Line(string path, Colour colour, float width = 7)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = Pen(ToSkColor(colour, 235), width);
        canvas.DrawPath(shape, pen);
    }

    /// <summary>A pale way with a row of dots on it, for vehicles and paws.</summary>
    public void Road(string path)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = Pen(new(0xFD, 0xF5, 0xE2, 235), 44);
        canvas.DrawPath(shape, pen);
        using var dots = SKPathEffect.CreateDash([1, 34], 0);
        pen.PathEffect = dots;
        pen.StrokeWidth = 15;
        pen.Color = new(0xD8, 0x4C, 0x3C);
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Draws the same sign at several spots, somewhat larger below, where it is nearer.</summary>
    public void DrawEach(Action<MapPicture> sign, params ReadOnlySpan<(float X, float Y)> spots)
    {
        foreach (var (x, y) in spots)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(.8f + .45f * y / Height);
            sign(this);
            canvas.Restore();
        }
    }

    static SKColor ToSkColor(Colour colour, byte alpha) => new(colour.Red, colour.Green, colour.Blue, alpha);

    static SKPaint Pen(SKColor colour, float width) => new()
    {
        IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
    };

    static void DrawFrame(SKCanvas canvas)
    {
        using var pen = Pen(ink.WithAlpha(200), 5);
        canvas.DrawRoundRect(new(new(56, 56, Width - 56, Height - 62), 26), pen);
        // A scale all round, as on every good map.
        using var dashes = SKPathEffect.CreateDash([46, 46], 0);
        pen.PathEffect = dashes;
        pen.StrokeWidth = 9;
        pen.StrokeCap = SKStrokeCap.Butt;
        canvas.DrawRoundRect(new(new(43, 43, Width - 43, Height - 49), 34), pen);
    }

    static void DrawCreases(SKCanvas canvas)
    {
        foreach (int x in (ReadOnlySpan<int>)[320, 620, 920]) Crease(new(x - 70, 0, x, Height), new(x, 0, x + 70, Height), new(x - 70, 0),
            new(x, 0), new(x + 70, 0));
        Crease(new(0, 360, Width, 430), new(0, 430, Width, 500), new(0, 360), new(0, 430), new(0, 500));

        void Crease(SKRect dark, SKRect light, SKPoint from, SKPoint fold, SKPoint to)
        {
            using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(from, fold, [SKColors.Transparent, new(70, 40, 30, 46)],
                null, SKShaderTileMode.Clamp) };
            canvas.DrawRect(dark, paint);
            using var shine = new SKPaint { Shader = SKShader.CreateLinearGradient(fold, to,
                [new(255, 255, 255, 62), new(255, 255, 255, 0)], null, SKShaderTileMode.Clamp) };
            canvas.DrawRect(light, shine);
        }
    }
}
