using SkiaSharp;

namespace Mobbi.SchoolDays;

/// <summary>Draws a crayon picture on a sheet of white paper, with shaky lines, scribbled fills and visible paper grain.</summary>
sealed class CrayonPicture
{
    /// <summary>Width of the picture, in pixels. The origin of its coordinates is the top left corner.</summary>
    public const int Width = 1230;

    /// <summary>Height of the picture, in pixels.</summary>
    public const int Height = 850;

    /// <summary>Default width of a crayon line, in pixels.</summary>
    const float DefaultWidth = 15;

    static readonly SKPathEffect shaky = SKPathEffect.CreateDiscrete(18, 3.2f, seedAssist: 7);

    readonly SKCanvas canvas;

    CrayonPicture(SKCanvas canvas) => this.canvas = canvas;

    /// <summary>Creates the texture of a crayon picture.</summary>
    /// <param name="draw">Callback that draws on the blank paper.</param>
    public static Texture Draw(Action<CrayonPicture> draw) => Texture.FromDrawing(Width, Height, canvas =>
    {
        CraftPaper.DrawSheet(canvas);
        canvas.SaveLayer();
        draw(new(canvas));
        CraftPaper.ApplyGrain(canvas);
        canvas.Restore();
        CraftPaper.DrawTape(canvas);
    });

    /// <summary>Draws a crayon line along an SVG path.</summary>
    /// <param name="path">SVG path data.</param>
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

    /// <summary>Fills an SVG path with crayon scribbles, and outlines it.</summary>
    /// <param name="path">SVG path data.</param>
    /// <param name="slant">Angle of the scribbles, in degrees.</param>
    /// <param name="rim">Outline colour, or null for the fill colour.</param>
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

    /// <summary>Creates a zigzag line that fills a square around the origin from top to bottom.</summary>
    /// <param name="radius">Half the side length of the square, in pixels.</param>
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
