using SkiaSharp;

namespace Mobbi.OnTheRoad;

/// <summary>Draws the texture of a folded paper map in watercolour style, with ink symbols and dotted roads.</summary>
sealed class MapPicture
{
    /// <summary>Width of the map in pixels. SVG paths use the same coordinates, with y pointing down.</summary>
    public const int Width = 1240;

    /// <summary>Height of the map in pixels.</summary>
    public const int Height = 860;

    static readonly SKColor ink = new(0x5A, 0x46, 0x3C);

    readonly SKCanvas canvas;

    MapPicture(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Draws a map.</summary>
    /// <param name="land">Colour of the ground.</param>
    /// <param name="draw">Draws the landscape onto the ground.</param>
    public static Texture Draw(Colour land, Action<MapPicture> draw) => Texture.FromDrawing(Width, Height, canvas =>
    {
        using var sheet =
            SKPath.ParseSvgPathData("M22 26 L320 18 L620 26 L920 17 L1220 25 L1224 430 L1218 836 L920 828 L620 838 L320 828 L20 836 L16 430 Z");
        DrawSheet(canvas, sheet);
        DrawMap(canvas, land, draw);
        DrawFrame(canvas);
        canvas.Save();
        canvas.ClipPath(sheet, antialias: true);
        DrawCreases(canvas);
        canvas.Restore();
    });

    static void DrawSheet(SKCanvas canvas, SKPath sheet)
    {
        using var shadow = new SKPaint
        {
            IsAntialias = true,
            Color = new(50, 30, 30, 80),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7),
        };
        using var paper = new SKPaint { IsAntialias = true, Color = new(0xFD, 0xF5, 0xE2) };
        canvas.Save();
        canvas.Translate(2, 9);
        canvas.DrawPath(sheet, shadow);
        canvas.Restore();
        canvas.DrawPath(sheet, paper);
    }

    static void DrawMap(SKCanvas canvas, Colour land, Action<MapPicture> draw)
    {
        canvas.Save();
        canvas.ClipRoundRect(new(new(56, 56, Width - 56, Height - 62), radius: 26), antialias: true);
        canvas.DrawColor(ToSkColor(land, 235));
        draw(new(canvas));
        canvas.Restore();
    }

    /// <summary>Fills an SVG path with a watercolour effect, which has a darker edge.</summary>
    public void FillWatercolour(string path, Colour colour)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Color = ToSkColor(colour, 215) };
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 7;
        paint.Color = ToSkColor(colour.Mix(Palette.Night, .28f), 120);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Draws an SVG path as an outline.</summary>
    /// <param name="width">Line width, in pixels.</param>
    public void DrawLine(string path, Colour colour, float width = 7)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = CreatePen(ToSkColor(colour, 235), width);
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Draws a road with a dotted line along an SVG path.</summary>
    public void DrawRoad(string path)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = CreatePen(new(0xFD, 0xF5, 0xE2, 235), width: 44);
        canvas.DrawPath(shape, pen);
        using var dots = SKPathEffect.CreateDash([1, 34], 0);
        pen.PathEffect = dots;
        pen.StrokeWidth = 15;
        pen.Color = new(0xD8, 0x4C, 0x3C);
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Draws a symbol at several positions. Symbols further down are larger, because the landscape is closer there.</summary>
    public void DrawEach(Action<MapPicture> symbol, params ReadOnlySpan<(float X, float Y)> positions)
    {
        foreach (var (x, y) in positions)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(.8f + .45f * y / Height);
            symbol(this);
            canvas.Restore();
        }
    }

    static SKColor ToSkColor(Colour colour, byte alpha) => new(colour.Red, colour.Green, colour.Blue, alpha);

    static SKPaint CreatePen(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Color = colour,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    static void DrawFrame(SKCanvas canvas)
    {
        using var pen = CreatePen(ink.WithAlpha(200), width: 5);
        canvas.DrawRoundRect(new(new(56, 56, Width - 56, Height - 62), radius: 26), pen);
        // Dashed border, as around the edge of a printed map.
        using var dashes = SKPathEffect.CreateDash([46, 46], 0);
        pen.PathEffect = dashes;
        pen.StrokeWidth = 9;
        pen.StrokeCap = SKStrokeCap.Butt;
        canvas.DrawRoundRect(new(new(43, 43, Width - 43, Height - 49), radius: 34), pen);
    }

    static void DrawCreases(SKCanvas canvas)
    {
        foreach (int x in (ReadOnlySpan<int>)[320, 620, 920])
            DrawCrease(new(x - 70, 0, x, Height), new(x, 0, x + 70, Height), new(x - 70, 0), new(x, 0), new(x + 70, 0));
        DrawCrease(new(0, 360, Width, 430), new(0, 430, Width, 500), new(0, 360), new(0, 430), new(0, 500));

        // Draws a crease of the folded map, which is dark on one side of the fold and bright on the other.
        void DrawCrease(SKRect darkSide, SKRect brightSide, SKPoint start, SKPoint fold, SKPoint end)
        {
            FillWithGradient(canvas, darkSide, start, fold, SKColors.Transparent, new(70, 40, 30, 46));
            FillWithGradient(canvas, brightSide, fold, end, new(255, 255, 255, 62), new(255, 255, 255, 0));
        }
    }

    static void FillWithGradient(SKCanvas canvas, SKRect rectangle, SKPoint start, SKPoint end, SKColor startColour, SKColor endColour)
    {
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateLinearGradient(start, end, [startColour, endColour], colorPos: null, SKShaderTileMode.Clamp);
        canvas.DrawRect(rectangle, paint);
    }
}
