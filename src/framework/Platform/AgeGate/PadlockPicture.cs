using SkiaSharp;

namespace Quillmark.AgeGate;

/// <summary>Padlock image for the age gate, in the shape of a toy brick with a face.</summary>
static class PadlockPicture
{
    const int Size = 264;

    /// <summary>Padlock texture with a transparent background.</summary>
    public static Texture Texture { get; } = Texture.FromDrawing(Size, Size, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        DrawShackle(canvas, paint);
        DrawBrick(canvas, paint);
        DrawFace(canvas, paint);
    });

    static void DrawShackle(SKCanvas canvas, SKPaint paint)
    {
        DrawPath(canvas, paint, "M76 120 L76 84 A56 56 0 0 1 188 84 L188 120", 0xFF9AA3B5, width: 30);
        DrawPath(canvas, paint, "M76 116 L76 84 A56 56 0 0 1 188 84 L188 116", 0xFFC3CAD8, width: 20);
    }

    static void DrawBrick(SKCanvas canvas, SKPaint paint)
    {
        const uint PegColour = 0xFFD99C12;
        const uint ShadeColour = 0xFFC98A10;
        const uint FrontColour = 0xFFFFD22E;
        DrawBlock(x: 64, y: 100, width: 50, height: 30, radius: 8, PegColour);
        DrawBlock(x: 150, y: 100, width: 50, height: 30, radius: 8, PegColour);
        DrawBlock(x: 34, y: 126, width: 196, height: 128, radius: 24, ShadeColour);
        DrawBlock(x: 34, y: 118, width: 196, height: 126, radius: 24, FrontColour);

        void DrawBlock(float x, float y, float width, float height, float radius, uint colour)
        {
            SetFill(paint, colour);
            canvas.DrawRoundRect(x, y, width, height, radius, radius, paint);
        }
    }

    static void DrawFace(SKCanvas canvas, SKPaint paint)
    {
        const uint EyeColour = 0xFF25305C;
        DrawEye(100);
        DrawEye(164);
        DrawPath(canvas, paint, "M106 198 Q132 222 158 198", EyeColour, width: 9);

        void DrawEye(float x)
        {
            SetFill(paint, EyeColour);
            canvas.DrawOval(x, 166, 10, 13, paint);
            SetFill(paint, 0xFFFFFFFF);
            canvas.DrawCircle(x + 3, 161, radius: 4, paint);
        }
    }

    static void SetFill(SKPaint paint, uint colour)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = new(colour);
    }

    static void DrawPath(SKCanvas canvas, SKPaint paint, string svgPath, uint colour, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = new(colour);
        paint.StrokeWidth = width;
        using var path = SKPath.ParseSvgPathData(svgPath);
        canvas.DrawPath(path, paint);
    }
}
