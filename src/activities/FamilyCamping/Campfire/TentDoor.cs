using SkiaSharp;

namespace Mobbi.FamilyCamping;

/// <summary>Textures of the tent's closed door, with the silhouette of the character sleeping inside.</summary>
static class TentDoor
{
    /// <summary>Door with the silhouette of a kid sleeping next to a teddy bear.</summary>
    public static readonly Texture WithSleepingChild = Create(sleeperScale: .78f, hasTeddy: true);

    /// <summary>Door with the silhouette of a sleeping adult.</summary>
    public static readonly Texture WithSleepingAdult = Create(sleeperScale: 1, hasTeddy: false);

    /// <summary>Draws the tent's closed door, lit from inside, with the silhouette of a sleeping character.</summary>
    /// <param name="sleeperScale">Scale of the character.</param>
    /// <param name="hasTeddy">Whether a teddy bear lies next to the character.</param>
    static Texture Create(float sleeperScale, bool hasTeddy) => Texture.FromDrawing(width: 320, height: 256, canvas =>
    {
        SKColor lamplight = new(0xFFFFC45E);
        SKColor shadow = new(0xFF9C4E2E);
        using var paint = new SKPaint { IsAntialias = true, Color = lamplight };
        using var door = SKPath.ParseSvgPathData("M160 0 L320 256 H0 Z");
        canvas.DrawPath(door, paint);

        canvas.Translate(160, 252);
        canvas.Scale(sleeperScale);
        paint.Color = shadow;
        DrawSleeper(canvas, paint);
        if (hasTeddy) DrawTeddy(canvas, paint);
        paint.Color = lamplight;
        DrawSleepingFace(canvas, paint);
    });

    static void DrawSleeper(SKCanvas canvas, SKPaint paint)
    {
        canvas.DrawCircle(-62, -52, radius: 40, paint);
        canvas.DrawOval(42, -30, 76, 32, paint);
        canvas.DrawRoundRect(-122, -18, 240, 18, 9, 9, paint);
    }

    static void DrawTeddy(SKCanvas canvas, SKPaint paint)
    {
        canvas.DrawCircle(14, -76, radius: 21, paint);
        canvas.DrawCircle(-3, -95, radius: 9, paint);
        canvas.DrawCircle(31, -95, radius: 9, paint);
    }

    static void DrawSleepingFace(SKCanvas canvas, SKPaint paint)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = 5;
        paint.StrokeCap = SKStrokeCap.Round;
        using var eyesAndMouth = SKPath.ParseSvgPathData("M-86 -60 q8 9 16 0 M-56 -60 q8 9 16 0 M-69 -38 q6 5 12 0");
        canvas.DrawPath(eyesAndMouth, paint);
    }
}
