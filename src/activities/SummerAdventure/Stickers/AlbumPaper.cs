using SkiaSharp;

namespace Mobbi.SummerAdventure;

/// <summary>Draws the paper of an album page, with a drop shadow and strips of tape at the corners.</summary>
sealed class AlbumPaper(SKCanvas canvas)
{
    /// <summary>Width of the blank margin around the landscape, in SVG units.</summary>
    const int Border = 60;

    const int Width = AlbumPage.Width;
    const int Height = AlbumPage.Height;

    static readonly Colour paper = new(0xFFF4DE);

    public void DrawPaper()
    {
        DrawShadow();
        DrawSheet(top: 18, height: Height - 36, paper.Mix(AlbumPage.Ink, .22f).ToSkColor());
        DrawSheet(top: 12, height: Height - 38, paper.ToSkColor());
    }

    /// <summary>Clips all further drawing to the area of the landscape, which has a slightly irregular edge.</summary>
    public void ClipToLandscape()
    {
        using var irregularEdge = SKPathEffect.CreateDiscrete(26, 7, seedAssist: 3);
        using var paint = new SKPaint { PathEffect = irregularEdge, Style = SKPaintStyle.Fill };
        using var frame = SKPath.ParseSvgPathData($"M{Border} {Border}H{Width - Border}V{Height - Border}H{Border}Z");
        using var outline = paint.GetFillPath(frame);
        canvas.ClipPath(outline, antialias: true);
    }

    /// <summary>Draws the strips of tape at the corners of the page.</summary>
    public void DrawTape()
    {
        const int Left = 82;
        const int Right = Width - 82;
        const int Top = 74;
        const int Bottom = Height - 80;
        DrawStrip(Left, Top, angle: -42);
        DrawStrip(Right, Top, angle: 40);
        DrawStrip(Left, Bottom, angle: 44);
        DrawStrip(Right, Bottom, angle: -40);
    }

    void DrawShadow()
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6);
        DrawSheet(top: 20, height: Height - 30, new(50, 34, 20, 90), blur);
    }

    void DrawSheet(int top, int height, SKColor colour, SKMaskFilter? blur = null)
    {
        const int Margin = 14, CornerRadius = 16;
        using var paint = new SKPaint { IsAntialias = true, Color = colour, MaskFilter = blur };
        canvas.DrawRoundRect(Margin, top, Width - 2 * Margin, height, CornerRadius, CornerRadius, paint);
    }

    void DrawStrip(int x, int y, int angle)
    {
        const int StripLength = 128, StripWidth = 40;
        using var paint = new SKPaint { IsAntialias = true, Color = new(250, 196, 92, 220) };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.DrawRect(-StripLength / 2, -StripWidth / 2, StripLength, StripWidth, paint);
        canvas.Restore();
    }
}
