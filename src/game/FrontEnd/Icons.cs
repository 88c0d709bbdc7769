using SkiaSharp;

namespace Toybox.Game;

/// <summary>White icon textures for menu buttons.</summary>
static class Icons
{
    /// <summary>Icon for the parents' area: a large head and a small one.</summary>
    public static Texture Parents { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = CreatePaint();
        canvas.DrawCircle(50, 40, radius: 21, paint);
        canvas.DrawCircle(94, 62, radius: 14, paint);
        using var bodies = SKPath.ParseSvgPathData(
            "M14 108 C14 78 30 68 50 68 C66 68 78 75 83 88 C79 94 77 101 77 108 Z M84 108 C84 90 88 83 96 83 C108 83 116 92 116 108 Z");
        canvas.DrawPath(bodies, paint);
    });

    public static Texture Play { get; } = Texture.FromDrawing(width: 160, height: 160, static canvas =>
    {
        using var paint = CreatePaint();
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 24;
        paint.StrokeJoin = SKStrokeJoin.Round;
        using var arrow = SKPath.ParseSvgPathData("M44 36 L124 80 L44 124 Z");
        canvas.DrawPath(arrow, paint);
    });

    public static Texture Letter { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = CreatePaint();
        canvas.DrawRoundRect(30, 18, 68, 92, 10, 10, paint);
        paint.BlendMode = SKBlendMode.DstOut;
        for (int line = 0; line < 4; line++) canvas.DrawRoundRect(42, 36 + line * 17, line == 3 ? 26 : 44, 7, 3, 3, paint);
    });

    /// <summary>Drag handle icon: a four-way arrow.</summary>
    public static Texture Move { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = CreatePaint();
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 12;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        using var arrows = SKPath.ParseSvgPathData(
            "M64 18 L64 110 M18 64 L110 64 M48 32 L64 16 L80 32 M48 96 L64 112 L80 96 M32 48 L16 64 L32 80 M96 48 L112 64 L96 80");
        canvas.DrawPath(arrows, paint);
    });

    public static Texture Lock { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = CreatePaint();
        canvas.DrawRoundRect(28, 56, 72, 54, 12, 12, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 13;
        canvas.DrawArc(new(42, 20, 86, 92), 180, 180, useCenter: false, paint);
    });

    public static SKPaint CreatePaint() => new() { IsAntialias = true, Color = SKColors.White };

    /// <summary>Sets an image's icon and optionally its colour, and makes it ignore touches.</summary>
    public static UiImage SetIcon(this UiImage image, Texture? texture, RgbaColour? colour = null)
    {
        image.Texture = texture;
        if (colour is { } tint) image.Colour = tint;
        image.ReceivesTouches = false;
        return image;
    }

    /// <summary>Adds an image that fills its parent and ignores touches.</summary>
    public static UiImage AddLayer(this UiRect parent, string name, Texture texture, Colour colour, float alpha = 1) =>
        parent.AddChild(name).FillParent().Add<UiImage>().SetIcon(texture, ((RgbaColour)colour).WithAlpha(alpha));
}
