using SkiaSharp;

namespace Toybox.MenuPictures;

/// <summary>Saws a picture into three by three pieces.</summary>
static class Jigsaw
{
    public static void Cut(SKCanvas canvas, float size)
    {
        const int Pieces = 3;
        float cell = size / Pieces;
        using var saw = new SKPathBuilder();
        for (int line = 1; line < Pieces; line++)
            for (int piece = 0; piece < Pieces; piece++)
            {
                float side = (line + piece) % 2 == 0 ? 1 : -1;
                Tab(new(line * cell, piece * cell), new(0, cell), new(side * cell, 0));
                Tab(new(piece * cell, line * cell), new(cell, 0), new(0, side * cell));
            }
        using var cut = saw.Detach();
        using var ink = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        (ink.Color, ink.StrokeWidth) = (new(255, 250, 238, 150), size * .012f);
        canvas.Translate(0, size * .004f);
        canvas.DrawPath(cut, ink);
        canvas.Translate(0, -size * .004f);
        (ink.Color, ink.StrokeWidth) = (new(37, 48, 92, 150), size * .006f);
        canvas.DrawPath(cut, ink);

        void Tab(SKPoint from, SKPoint along, SKPoint across)
        {
            SKPoint At(float a, float b) => new(from.X + along.X * a + across.X * b, from.Y + along.Y * a + across.Y * b);
            saw.MoveTo(from);
            saw.CubicTo(At(.3f, 0), At(.46f, .02f), At(.4f, .09f));
            saw.CubicTo(At(.3f, .24f), At(.7f, .24f), At(.6f, .09f));
            saw.CubicTo(At(.54f, .02f), At(.7f, 0), At(1, 0));
        }
    }
}
