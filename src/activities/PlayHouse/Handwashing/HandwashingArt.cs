using SkiaSharp;

namespace Mobbi.PlayHouse;

/// <summary>Textures for the hand-washing game, drawn as vector graphics. Coordinates are percentages of the texture's size.</summary>
static class HandwashingArt
{
    const uint Aqua = 0xFF5CC4F0;
    const uint PaleAqua = 0xFFB4E8FA;
    const uint White = 0xFFFFFFFF;
    const uint Pink = 0xFFFF8FBC;
    const string TearPath = "M50 4 C60 28 80 44 80 64 A30 30 0 0 1 20 64 C20 44 40 28 50 4Z";

    /// <summary>SVG paths of the digits from 1 to 5, which number the steps of the hand-washing game.</summary>
    static readonly string[] numerals =
    [
        "M41 38 L53 29 L53 71",
        "M37 39 C39 24 64 25 63 41 C62 52 44 58 37 70 L64 70",
        "M38 35 C48 22 72 34 50 48 C74 52 58 82 37 65",
        "M57 71 L57 29 L34 58 L67 58",
        "M62 30 L42 30 L40 48 C72 38 70 84 37 67",
    ];

    public static readonly Texture Tile = Draw(128, static canvas =>
    {
        canvas.Clear(new SKColor(0xFFE6F8F8));
        canvas.FillPath("M10 2 H90 Q98 2 98 10 V90 Q98 98 90 98 H10 Q2 98 2 90 V10 Q2 2 10 2Z", 0xFFA6E2E6);
        canvas.StrokePath("M12 28 Q12 12 28 12", 0x50FFFFFF, width: 4);
    });

    public static readonly Texture Basin = Draw(768, static canvas =>
    {
        canvas.FillOval(50, 52, radiusX: 50, radiusY: 47, 0x28205070);
        canvas.FillOval(50, 49, radiusX: 49, radiusY: 47, White, bottom: 0xFFE8EEF6);
        canvas.FillOval(50, 50, radiusX: 44, radiusY: 39, 0xFFB6CCE2, bottom: 0xFFF4FAFF);
        canvas.FillOval(50, 62, radiusX: 4, radiusY: 5, 0xFF94A4BC);
    });

    public static readonly Texture Stream = Draw(128, static canvas =>
    {
        canvas.FillPath("M18 0 H82 L96 94 Q50 106 4 94Z", 0xD070D0F6);
        canvas.StrokePath("M34 4 L28 50 M62 24 L68 84 M44 62 L42 90", 0xB0FFFFFF, width: 7);
    });

    public static readonly Texture Splash = Draw(512, static canvas =>
    {
        DrawRays(canvas, Aqua, reach: 1, startAngle: 50);
        DrawRays(canvas, PaleAqua, reach: .7f, startAngle: 35);
    });

    public static readonly Texture Foam = FoamArt.CreateHeap(seed: 4, 512, 46);

    public static readonly Texture[] Balls = [CreateBall(Aqua), CreateBall(PaleAqua)];
    public static readonly Texture[] Blobs = [CreateBall(Pink), CreateBall(0xFFFFB4D2)];

    public static readonly Texture Tear = Draw(128, static canvas =>
    {
        canvas.FillPath(TearPath, Aqua);
        canvas.StrokePath("M32 62 Q32 76 44 81", 0xC0FFFFFF, width: 6);
    });

    public static readonly Texture Bubble = Draw(192, static canvas =>
    {
        canvas.FillOval(50, 49, radiusX: 44, radiusY: 44, White, bottom: 0xF0BCE0F8);
        canvas.StrokePath("M74 62 Q68 76 54 80", 0x90F0B0F0, width: 5);
        canvas.FillOval(33, 30, radiusX: 9, radiusY: 7, White);
    });

    public static readonly Texture DropShadow = Draw(96, static canvas => canvas.FillOval(51, 53, radiusX: 42, radiusY: 42, 0x60509CD8));

    public static readonly Texture Dirt = Draw(128, static canvas =>
    {
        const uint Brown = 0xE88A5A34;
        const string Stain = "M30 30 C40 10 62 22 64 32 C88 26 92 56 74 62 C80 88 46 90 42 74 C16 84 6 52 26 48 C18 40 22 32 30 30Z";
        canvas.FillPath(Stain, Brown);
        canvas.FillOval(14, 20, radiusX: 7, radiusY: 7, Brown);
        canvas.FillOval(88, 84, radiusX: 6, radiusY: 6, Brown);
        canvas.FillOval(46, 46, radiusX: 9, radiusY: 6, 0xFF6E4426);
    });

    /// <summary>Texture of many small drops in a spiral, for wet hands.</summary>
    public static readonly Texture Wetness = Draw(256, static canvas =>
    {
        const int DropCount = 13;
        const float GoldenAngle = 137.5f;
        for (int i = 0; i < DropCount; i++)
        {
            var offset = Angle.Direction(i * GoldenAngle) * MathF.Sqrt(i) * 11.5f;
            float radius = 5 + i % 3 * 1.5f;
            canvas.FillOval(50 + .8f * offset.X, 50 + offset.Y, radius * .8f, radius, 0xFF30B0F4);
            canvas.FillOval(48.6f + .8f * offset.X, 48 + offset.Y, radius * .25f, radius * .35f, White);
        }
    });

    public static readonly Texture Sparkle =
        Draw(128, static canvas => canvas.FillPath("M50 2 Q55 45 98 50 Q55 55 50 98 Q45 55 2 50 Q45 45 50 2Z", White));

    public static readonly Texture[] Confetti =
    [
        Draw(32, static canvas => canvas.FillOval(50, 50, radiusX: 36, radiusY: 36, White)),
        Draw(32, static canvas => canvas.StrokePath("M20 50 L80 50", White, width: 34)),
        Draw(48, static canvas => canvas.StrokePath("M12 60 Q30 10 50 50 T88 40", White, width: 18)),
    ];

    public static Texture CreateNumber(int index, bool isActive) => Draw(128, canvas =>
    {
        const uint ActiveColour = 0xFFFF7A3C;
        const uint InactiveColour = 0xFF3A78B8;
        canvas.FillOval(50, 50, radiusX: 47, radiusY: 47, isActive ? ActiveColour : InactiveColour);
        canvas.StrokePath(numerals[index], White, width: 11);
    });

    /// <summary>Draws rays of different lengths from the centre outwards.</summary>
    /// <param name="reach">Scale of the rays, where 1 is the largest splash.</param>
    static void DrawRays(SKCanvas canvas, uint colour, float reach, float startAngle)
    {
        foreach (var (i, direction) in Angle.Directions(12, startAngle).Index())
        {
            var tip = new Vector2(50) + direction * reach * (33 + i % 3 * 4);
            float width = 12 + i % 2 * 4;
            canvas.StrokePath(FormattableString.Invariant($"M50 50 L{tip.X} {tip.Y}"), colour, width);
        }
    }

    static Texture CreateBall(uint colour) => Draw(96, canvas =>
    {
        canvas.FillOval(49, 48, radiusX: 42, radiusY: 42, colour);
        canvas.FillOval(35, 32, radiusX: 11, radiusY: 8, 0xC0FFFFFF);
    });

    static Texture Draw(int pixels, Action<SKCanvas> draw) => Texture.FromDrawing(pixels, pixels, canvas =>
    {
        canvas.Scale(pixels / 100f);
        draw(canvas);
    });

    /// <summary>Draws an ellipse with a vertical colour gradient.</summary>
    static void FillOval(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, uint top, uint? bottom = null)
    {
        using var shading =
            SKShader.CreateLinearGradient(new(x, y - radiusY), new(x, y + radiusY), [top, bottom ?? top], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shading };
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    static void FillPath(this SKCanvas canvas, string pathData, uint colour) => canvas.DrawPath(pathData, colour, strokeWidth: 0);

    static void StrokePath(this SKCanvas canvas, string pathData, uint colour, float width) => canvas.DrawPath(pathData, colour, width);

    /// <summary>Draws an SVG path.</summary>
    /// <param name="strokeWidth">Width of the line, or 0 to fill the shape.</param>
    static void DrawPath(this SKCanvas canvas, string pathData, uint colour, float strokeWidth)
    {
        using var path = SKPath.ParseSvgPathData(pathData);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = colour,
            IsStroke = strokeWidth > 0,
            StrokeWidth = strokeWidth,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }
}
