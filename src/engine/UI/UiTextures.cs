using SkiaSharp;

namespace Toybox;

/// <summary>
/// Textures for common UI elements that look like moulded plastic. All are white, so that their image can tint them, and have twice the
/// resolution of their usual display size.
/// </summary>
public static class UiTextures
{
    // Height of the visible side of a plate, in pixels.
    const float PlateThickness = 8;

    // Transparent margin for the shadow, in pixels.
    const float Margin = 12;

    const float PanelRadius = 48;

    // Distance from the edge of the panel texture to the straight parts of its sides, in pixels. Includes 4 pixels for smooth transitions.
    const float PanelCorner = Margin + PanelRadius + 4;

    const int DiscSize = 256;

    /// <summary>Raised panel with rounded corners, for nine-slice scaling with <see cref="PanelSlices"/>.</summary>
    public static Texture Panel { get; } = CreatePlate(size: 152, PanelRadius);

    /// <summary>Raised disc for round buttons.</summary>
    public static Texture Disc { get; } = CreatePlate(DiscSize, radius: DiscSize / 2);

    /// <summary>Flat, recessed field with rounded corners, for nine-slice scaling with <see cref="FieldSlices"/>.</summary>
    public static Texture Field { get; } = Texture.FromDrawing(width: 112, height: 112, DrawGroove);

    /// <summary>Nine-slice borders of <see cref="Panel"/>.</summary>
    public static UiInsets PanelSlices { get; } = new(PanelCorner, PanelCorner + PlateThickness, PanelCorner, PanelCorner);

    /// <summary>Nine-slice borders of <see cref="Field"/>.</summary>
    public static UiInsets FieldSlices { get; } = new(55);

    /// <summary>Arrow icon (chevron) that points right.</summary>
    public static Texture Arrow { get; } = CreateIcon("M44 26 L84 64 L44 102", strokeWidth: 20);

    /// <summary>Return icon: a curved arrow that points back to the left.</summary>
    public static Texture ReturnArrow { get; } =
        CreateIcon("M48 24 L22 50 L48 76 M26 50 L80 50 A26 26 0 0 1 80 102 L62 102", strokeWidth: 17);

    public static Texture Star { get; } =
        CreateIcon("M64 18 L78.7 46.3 L110 51.6 L87.8 74.3 L92.5 105.8 L64 91.6 L35.5 105.8 L40.2 74.3 L18 51.6 L49.3 46.3 Z",
            strokeWidth: 12, isSolid: true);

    public static Texture Tick { get; } = CreateIcon("M28 68 L54 94 L100 38", strokeWidth: 20);

    public static Texture Cross { get; } = CreateIcon("M36 36 L92 92 M92 36 L36 92", strokeWidth: 20);

    public static Texture House { get; } =
        CreateIcon("M20 64 L64 24 L108 64 L94 64 L94 102 L74 102 L74 78 L54 78 L54 102 L34 102 L34 64 Z", strokeWidth: 10, isSolid: true);

    static Texture CreateIcon(string path, float strokeWidth, bool isSolid = false) =>
        Texture.FromDrawing(width: 128, height: 128, canvas => DrawIcon(canvas, path, strokeWidth, isSolid));

    static void DrawIcon(SKCanvas canvas, string path, float strokeWidth, bool isSolid)
    {
        using var outline = SKPath.ParseSvgPathData(path);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = isSolid ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke,
            StrokeWidth = strokeWidth,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(outline, paint);
    }

    static Texture CreatePlate(int size, float radius) => Texture.FromDrawing(size, size, canvas => DrawPlate(canvas, size, radius));

    static void DrawPlate(SKCanvas canvas, float size, float radius)
    {
        // The shadow falls downwards, so it needs less space above the plate.
        const float UpwardShift = 4;
        var face = new SKRect(Margin, Margin - UpwardShift, size - Margin, size - Margin - PlateThickness);
        using var shadow = new SKPaint { IsAntialias = true, Color = new(0, 0, 0, 60) };
        shadow.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma: 4);
        using var side = new SKPaint { IsAntialias = true, Color = new(200, 200, 206) };
        using var rim = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var surface = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Shader = SKShader.CreateLinearGradient(new(0, face.Top), new(0, face.Bottom), [new(255, 255, 255), new(240, 240, 243)],
            SKShaderTileMode.Clamp);
        Draw(shadow, down: PlateThickness + 3);
        Draw(side, down: PlateThickness);
        Draw(rim);
        Draw(surface, inset: 3);

        void Draw(SKPaint paint, float down = 0, float inset = 0)
        {
            var rect = face;
            rect.Offset(0, down);
            rect.Inflate(-inset, -inset);
            bool isDisc = radius >= size / 2;
            float cornerHeight = MathF.Min(radius, rect.Height / 2);
            float cornerWidth = isDisc ? rect.Width / 2 : cornerHeight;
            canvas.DrawRoundRect(rect, cornerWidth, cornerHeight, paint);
        }
    }

    static void DrawGroove(SKCanvas canvas)
    {
        const float Left = 4;
        const float Right = 108;
        Draw(top: 4, bottom: 106, radius: 51, new(214, 214, 220));
        Draw(top: 9, bottom: 108, radius: 50, SKColors.White);

        void Draw(float top, float bottom, float radius, SKColor colour)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawRoundRect(new SKRect(Left, top, Right, bottom), radius, radius, paint);
        }
    }
}
