using SkiaSharp;

namespace Mobbi.PlayHouse;

/// <summary>
/// Extension methods for drawing the textures of the hand-washing game. Coordinates are percentages of the texture's size.
/// </summary>
static class PictureCanvas
{
    /// <summary>Creates a square texture by drawing on a canvas.</summary>
    /// <param name="pixels">Width and height of the texture, in pixels.</param>
    public static Texture CreatePicture(int pixels, Action<SKCanvas> draw) => Texture.FromDrawing(pixels, pixels, canvas =>
    {
        canvas.Scale(pixels / 100f);
        draw(canvas);
    });

    public static void FillCircle(this SKCanvas canvas, float x, float y, float radius, uint colour) =>
        canvas.FillOval(x, y, radius, radius, colour);

    public static void FillOval(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, uint colour) =>
        canvas.FillOval(x, y, radiusX, radiusY, top: colour, bottom: colour);

    /// <summary>Fills an ellipse with a vertical colour gradient.</summary>
    public static void FillOval(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, uint top, uint bottom)
    {
        using var shading =
            SKShader.CreateLinearGradient(new(x, y - radiusY), new(x, y + radiusY), [top, bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shading };
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    /// <summary>Fills an SVG path.</summary>
    /// <param name="outline">SVG path data.</param>
    public static void FillPath(this SKCanvas canvas, string outline, uint colour)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Strokes an SVG path with round line caps.</summary>
    /// <param name="lines">SVG path data.</param>
    public static void StrokePath(this SKCanvas canvas, string lines, uint colour, float width)
    {
        using var path = SKPath.ParseSvgPathData(lines);
        using var pen = CreatePen(colour, width);
        canvas.DrawPath(path, pen);
    }

    static SKPaint CreatePen(uint colour, float width) => new()
    {
        IsAntialias = true,
        Color = colour,
        IsStroke = true,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };

    public static void StrokeLine(this SKCanvas canvas, Vector2 start, Vector2 end, uint colour, float width)
    {
        using var pen = CreatePen(colour, width);
        canvas.DrawLine(start.X, start.Y, end.X, end.Y, pen);
    }
}
