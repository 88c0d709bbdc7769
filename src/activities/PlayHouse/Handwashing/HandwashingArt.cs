using SkiaSharp;
using static Mobbi.PlayHouse.PictureCanvas;

namespace Mobbi.PlayHouse;

/// <summary>Vector-drawn textures for the hand-washing game.</summary>
static class HandwashingArt
{
    const uint Aqua = 0xFF5CC4F0;
    const uint PaleAqua = 0xFFB4E8FA;
    const uint White = 0xFFFFFFFF;
    const uint Pink = 0xFFFF8FBC;

    public static readonly Texture Tile = CreatePicture(128, static canvas =>
    {
        canvas.Clear(new SKColor(0xFFE6F8F8));
        canvas.FillPath("M10 2 H90 Q98 2 98 10 V90 Q98 98 90 98 H10 Q2 98 2 90 V10 Q2 2 10 2Z", 0xFFA6E2E6);
        canvas.StrokePath("M12 28 Q12 12 28 12", 0x50FFFFFF, width: 4);
    });

    public static readonly Texture Basin = CreatePicture(768, static canvas =>
    {
        canvas.FillOval(50, 52, radiusX: 50, radiusY: 47, 0x28205070);
        canvas.FillOval(50, 49, radiusX: 49, radiusY: 47, top: White, bottom: 0xFFE8EEF6);
        canvas.FillOval(50, 50, radiusX: 44, radiusY: 39, top: 0xFFB6CCE2, bottom: 0xFFF4FAFF);
        canvas.FillOval(50, 62, radiusX: 4, radiusY: 5, 0xFF94A4BC);
    });

    public static readonly Texture Stream = CreatePicture(128, static canvas =>
    {
        canvas.FillPath("M18 0 H82 L96 94 Q50 106 4 94Z", 0xD070D0F6);
        canvas.StrokePath("M34 4 L28 50 M62 24 L68 84 M44 62 L42 90", 0xB0FFFFFF, width: 7);
    });

    public static readonly Texture Splash = CreatePicture(512, static canvas =>
    {
        DrawRays(canvas, Aqua, reach: 1, startAngle: 50);
        DrawRays(canvas, PaleAqua, reach: .7f, startAngle: 35);
    });

    public static readonly Texture Foam = FoamArt.CreateHeap(seed: 4, pixels: 512, count: 46);

    public static readonly Texture[] RoundDrops = [CreateBall(Aqua), CreateBall(PaleAqua)];
    public static readonly Texture[] SoapBlobs = [CreateBall(Pink), CreateBall(0xFFFFB4D2)];

    public static readonly Texture Teardrop = CreatePicture(128, static canvas =>
    {
        canvas.FillPath("M50 4 C60 28 80 44 80 64 A30 30 0 0 1 20 64 C20 44 40 28 50 4Z", Aqua);
        canvas.StrokePath("M32 62 Q32 76 44 81", 0xC0FFFFFF, width: 6);
    });

    public static readonly Texture Bubble = CreatePicture(192, static canvas =>
    {
        canvas.FillOval(50, 49, radiusX: 44, radiusY: 44, top: White, bottom: 0xF0BCE0F8);
        canvas.StrokePath("M74 62 Q68 76 54 80", 0x90F0B0F0, width: 5);
        canvas.FillOval(33, 30, radiusX: 9, radiusY: 7, White);
    });

    public static readonly Texture DropShadow = CreatePicture(96, static canvas => canvas.FillCircle(51, 53, radius: 42, 0x60509CD8));

    public static readonly Texture Dirt = CreatePicture(128, static canvas =>
    {
        const uint Brown = 0xE88A5A34;
        const string Stain = "M30 30 C40 10 62 22 64 32 C88 26 92 56 74 62 C80 88 46 90 42 74 C16 84 6 52 26 48 C18 40 22 32 30 30Z";
        canvas.FillPath(Stain, Brown);
        canvas.FillCircle(14, 20, radius: 7, Brown);
        canvas.FillCircle(88, 84, radius: 6, Brown);
        canvas.FillOval(46, 46, radiusX: 9, radiusY: 6, 0xFF6E4426);
    });

    /// <summary>Texture of many small water drops in a spiral, for wet hands.</summary>
    public static readonly Texture Wetness = CreatePicture(256, static canvas =>
    {
        const int DropCount = 13;
        const float GoldenAngle = 137.5f;
        for (int i = 0; i < DropCount; i++)
        {
            var offset = Angle.Direction(i * GoldenAngle) * MathF.Sqrt(i) * 11.5f;
            DrawDrop(canvas, x: 50 + .8f * offset.X, y: 50 + offset.Y, radius: 5 + i % 3 * 1.5f);
        }

        static void DrawDrop(SKCanvas canvas, float x, float y, float radius)
        {
            canvas.FillOval(x, y, .8f * radius, radius, 0xFF30B0F4);
            canvas.FillOval(x - 1.4f, y - 2, .25f * radius, .35f * radius, White);
        }
    });

    public static readonly Texture Sparkle =
        CreatePicture(128, static canvas => canvas.FillPath("M50 2 Q55 45 98 50 Q55 55 50 98 Q45 55 2 50 Q45 45 50 2Z", White));

    public static readonly Texture[] Confetti =
    [
        CreatePicture(32, static canvas => canvas.FillCircle(50, 50, radius: 36, White)),
        CreatePicture(32, static canvas => canvas.StrokePath("M20 50 L80 50", White, width: 34)),
        CreatePicture(48, static canvas => canvas.StrokePath("M12 60 Q30 10 50 50 T88 40", White, width: 18)),
    ];

    /// <summary>Draws the rays of a splash, with varying lengths and widths.</summary>
    /// <param name="reach">Relative length of the rays, with 1 for the largest splash.</param>
    static void DrawRays(SKCanvas canvas, uint colour, float reach, float startAngle)
    {
        Vector2 centre = new(50);
        float[] lengths = [33, 37, 41];
        float[] widths = [12, 16];
        foreach (var (i, direction) in Angle.Directions(12, startAngle).Index())
        {
            var tip = centre + direction * reach * lengths[i % lengths.Length];
            canvas.StrokeLine(centre, tip, colour, widths[i % widths.Length]);
        }
    }

    static Texture CreateBall(uint colour) => CreatePicture(96, canvas =>
    {
        canvas.FillCircle(49, 48, radius: 42, colour);
        canvas.FillOval(35, 32, radiusX: 11, radiusY: 8, 0xC0FFFFFF);
    });
}
