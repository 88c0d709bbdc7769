using SkiaSharp;

namespace Mobbi.SchoolDays;

/// <summary>
/// Draws a crayon picture on white paper that is taped to the table. Lines are shaky, shapes are filled with scribbles, and the grain of
/// the paper shows through.
/// </summary>
sealed class CrayonPicture
{
    /// <summary>Width of the drawing paper, in pixels. Coordinates are relative to its top left corner.</summary>
    public const int Width = 1230;

    /// <summary>Height of the drawing paper, in pixels.</summary>
    public const int Height = 850;

    /// <summary>Default width of a crayon line, in pixels.</summary>
    const float DefaultWidth = 15;

    static readonly SKPathEffect shaky = SKPathEffect.CreateDiscrete(18, 3.2f, seedAssist: 7);

    readonly SKCanvas canvas;

    CrayonPicture(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Creates the texture of a crayon picture on a sheet of paper.</summary>
    /// <param name="draw">Callback that draws on the blank picture.</param>
    public static Texture Draw(Action<CrayonPicture> draw) => Texture.FromDrawing(Width, Height, canvas =>
    {
        DrawPaper(canvas);
        canvas.SaveLayer();
        draw(new(canvas));
        using var grain = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = CreateGrain() };
        canvas.DrawRect(0, 0, Width, Height, grain);
        canvas.Restore();
        foreach (var (x, y, angle) in new[] { (26, 30, -42), (Width - 26, 30, 40), (26, Height - 30, 44), (Width - 26, Height - 30, -40) })
            DrawTape(canvas, x, y, angle);
    });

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

    /// <summary>Creates a shader for the grain of the paper: a small repeating pattern of random opacity.</summary>
    static SKShader CreateGrain()
    {
        const int Side = 192;
        using var tile = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var random = new Random(5);
        for (int y = 0; y < Side; y++)
        {
            for (int x = 0; x < Side; x++)
            {
                int alpha = random.Next(9) switch { 0 => 70, 1 => 150, 2 => 205, _ => 250 };
                tile.SetPixel(x, y, SKColors.White.WithAlpha((byte)alpha));
            }
        }
        return SKShader.CreateBitmap(tile, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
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

    /// <summary>Draws an SVG path as a crayon line.</summary>
    /// <param name="path">Line in SVG path syntax.</param>
    public void DrawLine(string path, Colour colour, float width = DefaultWidth)
    {
        using var shape = SKPath.ParseSvgPathData(path);
        using var wax = CreateWaxPaint(colour, width);
        canvas.DrawPath(shape, wax);
    }

    static SKPaint CreateWaxPaint(Colour colour, float width) => new()
    {
        IsAntialias = true,
        Color = new(colour.Red, colour.Green, colour.Blue),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
        PathEffect = shaky,
    };

    /// <summary>Fills an SVG path with scribbles, and outlines it.</summary>
    /// <param name="path">Shape in SVG path syntax.</param>
    /// <param name="slant">Angle of the scribbles, in degrees.</param>
    /// <param name="rim">Colour of the outline. Null for the colour of the scribbles.</param>
    public void FillArea(string path, Colour colour, float slant = 38, Colour? rim = null)
    {
        using (var shape = SKPath.ParseSvgPathData(path)) Scribble(shape, colour, slant, repeatableRandom: new(Seed: path.Length));
        DrawLine(path, rim ?? colour, DefaultWidth * .8f);
    }

    void Scribble(SKPath shape, Colour colour, float slant, Random repeatableRandom)
    {
        var bounds = shape.Bounds;
        float radius = new Vector2(bounds.Width, bounds.Height).Length() / 2 + DefaultWidth;
        using var scribble = CreateScribble(radius, repeatableRandom);
        using var wax = CreateWaxPaint(colour, DefaultWidth * 1.15f);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(bounds.MidX, bounds.MidY);
        canvas.RotateDegrees(slant);
        canvas.DrawPath(scribble, wax);
        canvas.Restore();
    }

    /// <summary>Creates a line that zigzags from the top to the bottom of a square around the origin.</summary>
    /// <param name="radius">Half the side length of the square.</param>
    static SKPath CreateScribble(float radius, Random random)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-radius, -radius);
        float side = 1;
        float y = -radius;
        while (y < radius)
        {
            builder.LineTo(side * radius, y + 9 * random.NextSingle());
            y += DefaultWidth * (.72f + .4f * random.NextSingle());
            side = -side;
        }
        return builder.Detach();
    }
}
