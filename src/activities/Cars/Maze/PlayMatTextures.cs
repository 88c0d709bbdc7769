using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Textures for flat objects on the play mat: the car park, flowers, shadows and the hint arrow.</summary>
static class PlayMatTextures
{
    /// <summary>Texture of a car park with three spaces between two kerbs.</summary>
    public static Texture CarPark { get; } = Texture.FromDrawing(width: 1128, height: 456, static canvas =>
    {
        SKRect kerb = new(12, 10, 1862, 736);
        SKRect ground = new(26, 24, 1848, 722);
        SKRect seam = new(44, 42, 1830, 704);
        canvas.Scale(.6f);
        DrawKerb(canvas, kerb);
        DrawGround(canvas, ground);
        Embroidery.DrawSeam(canvas, seam, cornerRadius: 82, width: 5, new(0xFFB4C2DA), stitch: 14, gap: 15);
        using var line = Embroidery.CreateThread(width: 15, PlayMatRoads.Cream);
        foreach (float x in stackalloc[] { 637, 1237 }) canvas.DrawLine(x, 120, x, 626, line);
    });

    /// <summary>Shadow texture for an object. The shadow is slightly below the centre of the texture.</summary>
    public static Texture Shadow { get; } = DrawShadow(size: 128, x: 56, y: 74, width: 45, height: 21);

    /// <summary>Car shadow textures for the side, rear and front views.</summary>
    public static MazeVehicleSprites CarShadows { get; } = new(DrawShadow(size: 256, x: 51, y: 65.5f, width: 24, height: 6.5f),
        DrawShadow(size: 256, x: 51, y: 62, width: 14, height: 11), DrawShadow(size: 256, x: 51, y: 62, width: 14, height: 11));

    /// <summary>Texture of the hint arrow in the car maze, pointing right.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        canvas.Scale(2.56f);
        DrawGlow(canvas, centre: new(50, 50), radius: 49);
        using var arrow = SKPath.ParseSvgPathData("M22 40H48V24L80 50L48 76V60H22z");
        using var rim = Embroidery.CreateThread(width: 9, new(0xFFE04A3A));
        using var inside = new SKPaint { IsAntialias = true, Color = new(0xFFFFD23E) };
        rim.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(arrow, rim);
        canvas.DrawPath(arrow, inside);
    });

    /// <summary>Creates the texture of an embroidered flower with some grass.</summary>
    public static Texture CreateFlower(uint petalColour) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Scale(1.28f);
        using var blade = Embroidery.CreateThread(width: 3.2f, new(0xFF6AAE5C));
        // The blades of grass lean outwards.
        foreach (var (x, y) in new[] { (62, 66), (69, 68), (76, 65) }) canvas.DrawLine(x, y, x + (x - 69) * .5f, y - 9, blade);
        Embroidery.DrawDaisy(canvas, new(38, 44), size: 7, new(petalColour));
    });

    static void DrawKerb(SKCanvas canvas, SKRect kerb)
    {
        const float CornerRadius = 110;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
        using var shadow = new SKPaint { IsAntialias = true, Color = new(0x70204830), MaskFilter = blur };
        using var felt = new SKPaint { IsAntialias = true, Color = PlayMatRoads.Cream };
        canvas.DrawRoundRect(new(kerb.Left + 6, kerb.Top + 14, kerb.Right + 4, kerb.Bottom + 12), CornerRadius, CornerRadius, shadow);
        canvas.DrawRoundRect(kerb, CornerRadius, CornerRadius, felt);
    }

    static void DrawGround(SKCanvas canvas, SKRect area)
    {
        using var _ = new SKAutoCanvasRestore(canvas);
        using var felt = new SKPaint { IsAntialias = true, Color = PlayMatRoads.Slate };
        using var ground = new SKRoundRect(area, radius: 98);
        canvas.DrawRoundRect(ground, felt);
        canvas.ClipRoundRect(ground, antialias: true);
        FeltWeave.Draw(canvas, area, spacing: 10, strength: .05f);
    }

    static void DrawGlow(SKCanvas canvas, SKPoint centre, float radius)
    {
        using var fading = SKShader.CreateRadialGradient(centre, radius, [new(0xF0FFF6B8), new(0x00FFF6B8)], SKShaderTileMode.Clamp);
        using var glow = new SKPaint { IsAntialias = true, Shader = fading };
        canvas.DrawCircle(centre, radius, glow);
    }

    /// <summary>Draws a soft oval shadow. The centre and radii are percentages of the texture size.</summary>
    static Texture DrawShadow(int size, float x, float y, float width, float height) => Texture.FromDrawing(size, size, canvas =>
    {
        canvas.Scale(size / 100f);
        canvas.Translate(x, y);
        canvas.Scale(width, height);
        using var soft = SKShader.CreateRadialGradient(default, radius: 1,
            [new(0xA01E2A48), new(0x701E2A48), new(0x001E2A48)], [0, .55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = soft };
        canvas.DrawCircle(0, 0, radius: 1, paint);
    });
}
