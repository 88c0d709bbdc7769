using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Texture of the top of the play mat: patches of green felt with daisies, inside a woven border.</summary>
static class PlayMatFelt
{
    static readonly SKColor yellow = new(0xFFFFE08A);

    // Patches of felt in different colours, in drawing units. The angles are rotations about the centre, in degrees.
    static readonly (SKRect Area, float Angle, uint Colour)[] patches =
    [
        (SKRect.Create(80, 60, 760, 620), -5, 0xFF93CE76),
        (SKRect.Create(960, 30, 700, 480), 4, 0xFF78B868),
        (SKRect.Create(1660, 80, 620, 700), -4, 0xFF9BD57C),
        (SKRect.Create(60, 800, 620, 820), 5, 0xFF78B868),
        (SKRect.Create(760, 620, 800, 560), -3, 0xFF8ECA72),
        (SKRect.Create(700, 1230, 860, 500), 3, 0xFF9BD57C),
        (SKRect.Create(1640, 900, 640, 740), 4, 0xFF7DBD6A),
    ];

    /// <summary>Texture of the top of the play mat, with sunlight falling on it through a window.</summary>
    public static Texture Picture { get; } = Draw();

    static Texture Draw()
    {
        const int PixelsPerUnit = 60;
        const int DrawingUnitsPerUnit = 100;
        var pixels = PlayMat.Size * PixelsPerUnit;
        return Texture.FromDrawing((int)pixels.X, (int)pixels.Y, static canvas =>
        {
            var area = SKRect.Create(PlayMat.Size.X * DrawingUnitsPerUnit, PlayMat.Size.Y * DrawingUnitsPerUnit);
            canvas.Scale((float)PixelsPerUnit / DrawingUnitsPerUnit);
            canvas.Clear(new(0xFF84C26A));
            foreach (var (patch, angle, colour) in patches) DrawPatch(canvas, patch, angle, new(colour));
            DrawMeadow(canvas, area);
            PlayMatBorder.Draw(canvas, area);
            DrawSunlight(canvas, area.MidX, area.MidY);
        });
    }

    static void DrawPatch(SKCanvas canvas, SKRect patch, float angle, SKColor colour)
    {
        using var _ = new SKAutoCanvasRestore(canvas);
        using var felt = new SKPaint { IsAntialias = true, Color = colour };
        canvas.RotateDegrees(angle, patch.MidX, patch.MidY);
        canvas.DrawRoundRect(patch, 150, 150, felt);
        Embroidery.DrawSeam(canvas, SKRect.Inflate(patch, -16, -16), cornerRadius: 136, width: 4, new(0xA0F4FFE0), stitch: 15, gap: 13);
    }

    /// <summary>Scatters daisies over an area of the play mat.</summary>
    static void DrawMeadow(SKCanvas canvas, SKRect area)
    {
        const int Margin = 130;
        const int DaisyCount = 90;
        var random = new Random(Seed: 5);
        for (int i = 0; i < DaisyCount; i++)
        {
            int x = random.Next(Margin, (int)area.Width - Margin);
            int y = random.Next(Margin, (int)area.Height - Margin);
            float size = 7 + random.Next(5);
            Embroidery.DrawDaisy(canvas, new(x, y), size, i % 3 == 0 ? yellow : PlayMatRoads.Cream);
        }
    }

    /// <summary>Draws a patch of sunlight on the play mat, shaped like a window with six panes.</summary>
    static void DrawSunlight(SKCanvas canvas, float x, float y)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 27);
        using var light = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = new(0x5CFFF3C4) };
        SKRect firstPane = SKRect.Create(903, -106, width: 786, height: 999);
        SKPoint paneSpacing = new(877, 1089);
        canvas.Translate(x - 1700, y - 955);
        canvas.Skew(-.42f, 0);
        for (int column = 0; column < 3; column++)
            for (int row = 0; row < 2; row++)
            {
                var pane = firstPane;
                pane.Offset(column * paneSpacing.X, row * paneSpacing.Y);
                canvas.DrawRoundRect(pane, 42, 42, light);
            }
    }
}
