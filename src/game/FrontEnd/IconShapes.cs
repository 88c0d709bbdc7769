using SkiaSharp;

namespace Toybox.Game;

/// <summary>Textures of simple shapes for the menus, and of the publisher's logo.</summary>
static class IconShapes
{
    /// <summary>Rounded square texture, used as the background of activity icons.</summary>
    public static Texture Tile { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = Icons.CreatePaint();
        canvas.DrawRoundRect(0, 0, 128, 128, 16.6f, 16.6f, paint);
    });

    public static Texture Disc { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        using var paint = Icons.CreatePaint();
        canvas.DrawCircle(128, 128, radius: 127, paint);
    });

    /// <summary>Seamless texture of diagonal stripes, for scrolling animations.</summary>
    public static Texture Stripes { get; } = Texture.FromDrawing(width: 1024, height: 40, static canvas =>
    {
        using var paint = Icons.CreatePaint();
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 18;
        paint.Color = new(255, 255, 255, 70);
        for (int x = -64; x <= 1088; x += 64) canvas.DrawLine(x - 20, 60, x + 20, -20, paint);
    });

    /// <summary>Publisher's logo in colour, with room for text below it.</summary>
    public static Texture Quill { get; } = Texture.FromDrawing(width: 192, height: 192, static canvas =>
    {
        canvas.Clear(new(0xFFF6EEDC));
        using var paint = Icons.CreatePaint();
        DrawShape(new(0xFF2F7FD0), "M78 96 C62 62 92 28 132 18 C132 58 116 92 78 96 Z");
        DrawShape(new(0xFFF6EEDC), "M76 98 C86 70 100 50 118 34 C104 52 90 74 81 99 Z");
        DrawShape(new(0xFFF2B630), "M75 93 L85 97 L70 116 Z");

        void DrawShape(SKColor colour, string outline)
        {
            using var shape = SKPath.ParseSvgPathData(outline);
            paint.Color = colour;
            canvas.DrawPath(shape, paint);
        }
    });
}
