using SkiaSharp;

namespace Mobbi.SchoolDays;

/// <summary>Draws the sheet of paper under a <see cref="CrayonPicture"/>, with tape on its corners.</summary>
static class CraftPaper
{
    /// <summary>Margin between the paper and the texture edges, in pixels.</summary>
    const int Margin = 14;

    /// <summary>Vertical offset of the paper's shadow, in pixels.</summary>
    const int ShadowOffset = 4;

    const float CornerRadius = 8;

    static readonly SKColor paper = new(255, 253, 247);
    static readonly SKColor shadow = new(60, 40, 30, 70);
    static readonly SKColor tape = new(250, 214, 120, 235);

    /// <summary>Draws the blank sheet with its drop shadow.</summary>
    public static void DrawSheet(SKCanvas canvas)
    {
        const float Width = CrayonPicture.Width - 2 * Margin;
        const float ShadowHeight = CrayonPicture.Height - 2 * Margin;
        const float SheetHeight = ShadowHeight - 2;
        using var paint = new SKPaint { IsAntialias = true };
        paint.Color = shadow;
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        canvas.DrawRoundRect(Margin, Margin + ShadowOffset, Width, ShadowHeight, CornerRadius, CornerRadius, paint);
        paint.MaskFilter = null;
        paint.Color = paper;
        canvas.DrawRoundRect(Margin, Margin, Width, SheetHeight, CornerRadius, CornerRadius, paint);
    }

    /// <summary>Applies the paper grain to everything in the current canvas layer.</summary>
    public static void ApplyGrain(SKCanvas canvas)
    {
        using var grain = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = CreateGrain() };
        canvas.DrawRect(0, 0, CrayonPicture.Width, CrayonPicture.Height, grain);
    }

    /// <summary>Creates the paper grain shader: a small tile of random opacity that repeats.</summary>
    static SKShader CreateGrain()
    {
        const int Side = 192;
        using var tile = new SKBitmap(Side, Side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var random = new Random(5);
        for (int y = 0; y < Side; y++)
        {
            for (int x = 0; x < Side; x++)
            {
                int alpha = random.Next(9) switch { 0 => 70, 1 => 150, 2 => 205, _ => 250 };
                tile.SetPixel(x, y, SKColors.White.WithAlpha((byte)alpha));
            }
        }
        return SKShader.CreateBitmap(tile, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    /// <summary>Draws strips of tape across the corners of the sheet.</summary>
    public static void DrawTape(SKCanvas canvas)
    {
        const float Left = 26;
        const float Top = 30;
        const float Right = CrayonPicture.Width - Left;
        const float Bottom = CrayonPicture.Height - Top;
        DrawStrip(canvas, Left, Top, angle: -42);
        DrawStrip(canvas, Right, Top, angle: 40);
        DrawStrip(canvas, Left, Bottom, angle: 44);
        DrawStrip(canvas, Right, Bottom, angle: -40);
    }

    static void DrawStrip(SKCanvas canvas, float x, float y, float angle)
    {
        const float Length = 116;
        const float Width = 38;
        using var paint = new SKPaint { IsAntialias = true, Color = tape };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(angle);
        canvas.DrawRect(-Length / 2, -Width / 2, Length, Width, paint);
        canvas.Restore();
    }
}
