using SkiaSharp;

namespace Mobbi.RecycleAndGo;

/// <summary>Textures for the recycling machine's lamp and button.</summary>
static class PanelPictures
{
    public static Texture LampOn { get; } = DrawLamp(0xFFFF5A3C, 0xFFFFE9A8);

    public static Texture LampOff { get; } = DrawLamp(0xFF9C3B48, 0xFFC97A7E);

    public static Texture Glow { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var shine =
            SKShader.CreateRadialGradient(new(64, 64), radius: 62, [new(0xC0FFB36B), new(0x00FF8A4A)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shine };
        canvas.DrawCircle(64, 64, radius: 62, paint);
    });

    /// <summary>Recycling symbol: three arrows in a circle.</summary>
    public static Texture RecyclingSymbol { get; } = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        canvas.Translate(64, 64);
        using var stroke = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 16, Color = SKColors.White, StrokeCap = SKStrokeCap.Round,
        };
        using var fill = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var arrowhead = SKPath.ParseSvgPathData("M-4 -62L-4 -18L28 -40z");
        using var shaftBuilder = new SKPathBuilder();
        shaftBuilder.AddArc(new(-40, -40, 40, 40), -178, 66);
        using var shaft = shaftBuilder.Detach();
        for (int i = 0; i < 3; i++)
        {
            canvas.DrawPath(shaft, stroke);
            canvas.DrawPath(arrowhead, fill);
            canvas.RotateDegrees(120);
        }
    });

    static Texture DrawLamp(uint glassColour, uint reflectionColour) => Texture.FromDrawing(width: 96, height: 96, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Color = new(0xFFC9C6DC);
        canvas.DrawCircle(48, 48, radius: 46, paint);
        paint.Color = new(glassColour);
        canvas.DrawCircle(48, 48, radius: 36, paint);
        paint.Color = new(reflectionColour);
        canvas.DrawOval(38, 34, 12, 9, paint);
    });
}
