using SkiaSharp;

namespace Mobbi.OnTheRoad;

/// <summary>Draws the texture of a folded paper map in watercolour style, with ink symbols and dotted roads.</summary>
sealed class MapPicture
{
    /// <summary>Width of the map, in pixels. SVG paths use the same coordinates, with y pointing down.</summary>
    public const int Width = 1240;

    /// <summary>Height of the map, in pixels.</summary>
    public const int Height = 860;

    /// <summary>SVG path of the paper's outline, slightly wavy at the folds.</summary>
    const string SheetPath = "M22 26 L320 18 L620 26 L920 17 L1220 25 "
        + "L1224 430 L1218 836 L920 828 L620 838 L320 828 L20 836 L16 430 Z";

    /// <summary>Width of the shading on each side of a fold, in pixels.</summary>
    const float CreaseWidth = 70;

    /// <summary>Corner radius of the printed area, in pixels.</summary>
    const float CornerRadius = 26;

    /// <summary>Opacity of the ground, lines and roads, from 0 to 255. Lets the paper show through slightly.</summary>
    const byte PaintAlpha = 235;

    /// <summary>Printed area of the map, inside its margin.</summary>
    static readonly SKRect printedArea = new(56, 56, Width - 56, Height - 62);

    static readonly SKColor ink = new(0x5A, 0x46, 0x3C);
    static readonly SKColor paperColour = new(0xFD, 0xF5, 0xE2);
    static readonly SKColor roadDotColour = new(0xD8, 0x4C, 0x3C);

    readonly SKCanvas canvas;

    MapPicture(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Draws a map.</summary>
    /// <param name="land">Colour of the ground.</param>
    /// <param name="draw">Draws the landscape onto the ground.</param>
    public static Texture Draw(Colour land, Action<MapPicture> draw) => Texture.FromDrawing(Width, Height, canvas =>
    {
        using var sheet = SKPath.ParseSvgPathData(SheetPath);
        var picture = new MapPicture(canvas);
        picture.DrawSheet(sheet);
        picture.DrawMap(land, draw);
        picture.DrawFrame();
        picture.DrawCreases(sheet);
    });

    /// <summary>Fills an SVG path with a watercolour effect, including a darker edge.</summary>
    public void FillWatercolour(string path, Colour colour)
    {
        const byte WashAlpha = 215;
        const byte EdgeAlpha = 120;
        const float EdgeWidth = 7;
        using var shape = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint { IsAntialias = true, Color = ToSkColor(colour, WashAlpha) };
        canvas.DrawPath(shape, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = EdgeWidth;
        paint.Color = ToSkColor(colour.Mix(Palette.Night, .28f), EdgeAlpha);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Strokes an SVG path.</summary>
    /// <param name="width">Line width, in pixels.</param>
    public void DrawLine(string path, Colour colour, float width = 7)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = CreatePen(ToSkColor(colour, PaintAlpha), width);
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Draws a road with a dotted centre line along an SVG path.</summary>
    public void DrawRoad(string path)
    {
        const float RoadWidth = 44;
        const float DotSize = 15;
        const float DotSpacing = 34;
        using var shape = SKPath.ParseSvgPathData(path);
        using var pen = CreatePen(paperColour.WithAlpha(PaintAlpha), RoadWidth);
        canvas.DrawPath(shape, pen);
        using var dots = SKPathEffect.CreateDash([1, DotSpacing], 0);
        pen.PathEffect = dots;
        pen.StrokeWidth = DotSize;
        pen.Color = roadDotColour;
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Draws a symbol at several positions. Symbols further down are larger, to suggest perspective.</summary>
    public void DrawEach(Action<MapPicture> symbol, params ReadOnlySpan<(float X, float Y)> positions)
    {
        foreach (var (x, y) in positions)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(GetPerspectiveScale(y));
            symbol(this);
            canvas.Restore();
        }
    }

    static float GetPerspectiveScale(float y) => .8f + .45f * y / Height;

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

    void DrawSheet(SKPath sheet)
    {
        using var shadow = new SKPaint
        {
            IsAntialias = true,
            Color = new(50, 30, 30, 80),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7),
        };
        using var paper = new SKPaint { IsAntialias = true, Color = paperColour };
        canvas.Save();
        canvas.Translate(2, 9);
        canvas.DrawPath(sheet, shadow);
        canvas.Restore();
        canvas.DrawPath(sheet, paper);
    }

    void DrawMap(Colour land, Action<MapPicture> draw)
    {
        canvas.Save();
        canvas.ClipRoundRect(new(printedArea, CornerRadius), antialias: true);
        canvas.DrawColor(ToSkColor(land, PaintAlpha));
        draw(this);
        canvas.Restore();
    }

    void DrawFrame()
    {
        const float BorderDistance = 13;
        const float DashLength = 46;
        using var pen = CreatePen(ink.WithAlpha(200), width: 5);
        canvas.DrawRoundRect(new(printedArea, CornerRadius), pen);
        // Dashed border, as around the edge of a printed map.
        using var dashes = SKPathEffect.CreateDash([DashLength, DashLength], 0);
        pen.PathEffect = dashes;
        pen.StrokeWidth = 9;
        pen.StrokeCap = SKStrokeCap.Butt;
        canvas.DrawRoundRect(new(SKRect.Inflate(printedArea, BorderDistance, BorderDistance), CornerRadius + 8), pen);
    }

    /// <summary>Shades the paper along its folds: three vertical ones and a horizontal one.</summary>
    void DrawCreases(SKPath sheet)
    {
        canvas.Save();
        canvas.ClipPath(sheet, antialias: true);
        foreach (int x in (ReadOnlySpan<int>)[320, 620, 920])
            DrawCrease(new(x, 0), along: new(0, Height), across: new(CreaseWidth, 0));
        DrawCrease(new(0, 430), along: new(Width, 0), across: new(0, CreaseWidth));
        canvas.Restore();
    }

    /// <summary>Shades a fold, dark on one side and bright on the other.</summary>
    /// <param name="start">Start point of the fold.</param>
    /// <param name="along">Offset from the start to the end of the fold.</param>
    /// <param name="across">Offset from the fold to the outer edge of the shading on its bright side.</param>
    void DrawCrease(SKPoint start, SKPoint along, SKPoint across)
    {
        FillStrip(start - across, start, SKColors.Transparent, new(70, 40, 30, 46));
        FillStrip(start, start + across, new(255, 255, 255, 62), new(255, 255, 255, 0));

        void FillStrip(SKPoint from, SKPoint to, SKColor startColour, SKColor endColour)
        {
            using var paint = new SKPaint();
            paint.Shader = SKShader.CreateLinearGradient(from, to, [startColour, endColour], colorPos: null, SKShaderTileMode.Clamp);
            var farCorner = to + along;
            canvas.DrawRect(new SKRect(from.X, from.Y, farCorner.X, farCorner.Y), paint);
        }
    }
}
