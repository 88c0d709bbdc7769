using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Strips of slate felt with a cream seam, sewn onto the mat: a tile for each way in which a road may go on.</summary>
static class MatRoads
{
    public static readonly SKColor Slate = new(0xFF6F7F9E);
    public static readonly SKColor Cream = new(0xFFFFF6E0);

    // Half a cell, and from the middle of a road to the end of its seam, of its felt and to its stitches. In units of the drawing; y points
    // down.
    const float Cell = 75;
    const float Seam = 62;
    const float Felt = 56;
    const float Stitches = 49;

    // The strokes of a line that meets its own from the next tile begin and end in the middle of a gap.
    const float Dash = 28;
    const float Gap = 22;
    const float Stitch = 9;
    const float Hole = 6;

    static readonly SKPoint[] directions = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    public static IReadOnlyList<Texture> All { get; } =
        [.. Enumerable.Range(0, 16).Select(static shape => Texture.Draw(200, 200, canvas => Draw(canvas, shape)))];

    /// <summary>Threads that cross each other.</summary>
    public static void Weave(SKCanvas canvas, SKRect box, float space, float strength)
    {
        using var thread = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = space / 2 };
        thread.Color = SKColors.White.WithAlpha((byte)(255 * strength));
        for (float x = MathF.Floor(box.Left / space) * space; x < box.Right; x += space) canvas.DrawLine(x, box.Top, x, box.Bottom, thread);
        thread.Color = SKColors.Black.WithAlpha((byte)(200 * strength));
        for (float y = MathF.Floor(box.Top / space) * space; y < box.Bottom; y += space) canvas.DrawLine(box.Left, y, box.Right, y, thread);
    }

    static void Draw(SKCanvas canvas, int shape)
    {
        const float Half = Cell * MazeRoad.PictureSize;
        canvas.Scale(100 / Half);
        canvas.Translate(Half, Half);
        using SKPath seam = Strip(shape, Seam), felt = Strip(shape, Felt);
        using var paint = new SKPaint { IsAntialias = true };

        // A tile lies over the rim of its neighbour, and shade over shade would show.
        canvas.Save();
        canvas.ClipRect(new(-Cell, -Cell, Cell, Cell));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.5f))
        {
            paint.MaskFilter = blur;
            paint.Color = new(0x70204830);
            canvas.Translate(2, 4);
            canvas.DrawPath(seam, paint);
            paint.MaskFilter = null;
        }
        canvas.Restore();
        paint.Color = Cream;
        canvas.DrawPath(seam, paint);
        paint.Color = Slate;
        canvas.DrawPath(felt, paint);
        canvas.Save();
        canvas.ClipPath(felt, antialias: true);
        Weave(canvas, new(-80, -80, 80, 80), 5, .05f);
        canvas.Restore();

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeWidth = 2.6f;
        paint.Color = new(0xFFB4C2DA);
        for (int i = 0; i < 4; i++)
        {
            using var stitches = Edge(shape, i);
            Stroke(canvas, stitches, paint, Stitch, Hole);
        }
        paint.StrokeWidth = 8;
        paint.Color = Cream;
        SKPoint[] open = Open(shape);
        if (open is [var from, var to])
        {
            using var middle = new SKPathBuilder();
            middle.MoveTo(from.X * Cell, from.Y * Cell);
            if (from.X == -to.X && from.Y == -to.Y) middle.LineTo(to.X * Cell, to.Y * Cell);
            else middle.ArcTo(new(0, 0), new(to.X * Cell, to.Y * Cell), Cell);
            using var line = middle.Detach();
            Stroke(canvas, line, paint, Dash, Gap);
        }
        else
            foreach (var direction in open)
            {
                const float Begin = Cell - Gap / 2;
                const float End = Begin - Dash;
                canvas.DrawLine(direction.X * Begin, direction.Y * Begin, direction.X * End, direction.Y * End, paint);
            }
    }

    // As many whole strokes as fit best.
    static void Stroke(SKCanvas canvas, SKPath line, SKPaint paint, float stroke, float gap)
    {
        using var measure = new SKPathMeasure(line);
        float each = measure.Length / MathF.Max(MathF.Round(measure.Length / (stroke + gap)), 1);
        float progress = stroke / (stroke + gap);
        // Round ends are part of the stroke.
        float drawn = each * progress - paint.StrokeWidth;
        float left = each - drawn;
        using var dashes = SKPathEffect.CreateDash([drawn, left], drawn + left / 2);
        paint.PathEffect = dashes;
        canvas.DrawPath(line, paint);
        paint.PathEffect = null;
    }

    static SKPoint[] Open(int shape) => [.. directions.Where((_, i) => (shape & 1 << i) != 0)];

    static SKPath Strip(int shape, float half)
    {
        var strip = Round(0, 0, half);
        foreach (var direction in Open(shape))
        {
            float sideOffset = half * MathF.Abs(direction.Y);
            float above = half * MathF.Abs(direction.X);
            strip = Join(strip, Box(-sideOffset, -above, direction.X * 120 + sideOffset, direction.Y * 120 + above), SKPathOp.Union);
        }
        for (int i = 0; i < 4; i++)
        {
            if ((shape & 1 << i) == 0 || (shape & 1 << (i + 1) % 4) == 0) continue;
            // Where two arms meet, the corner between them is round as well.
            float x = directions[i].X + directions[(i + 1) % 4].X;
            float y = directions[i].Y + directions[(i + 1) % 4].Y;
            var corner = Box(x * half, y * half, x * Cell, y * Cell);
            strip = Join(strip, Join(corner, Round(x * Cell, y * Cell, Cell - half), SKPathOp.Difference), SKPathOp.Union);
        }
        return strip;
    }

    static SKPath Join(SKPath path, SKPath other, SKPathOp how)
    {
        using (path)
        using (other) return path.Op(other, how)!;
    }

    static SKPath Box(float x, float y, float otherX, float otherY)
    {
        using var box = new SKPathBuilder();
        box.AddRect(new SKRect(x, y, otherX, otherY).Standardized);
        return box.Detach();
    }

    static SKPath Round(float x, float y, float radius)
    {
        using var disc = new SKPathBuilder();
        disc.AddCircle(x, y, radius);
        return disc.Detach();
    }

    // The line of stitches in one quarter of a tile.
    static SKPath Edge(int shape, int quarter)
    {
        using var line = new SKPathBuilder();
        SKPoint point = directions[quarter];
        SKPoint other = directions[(quarter + 1) % 4];
        bool isOpen = (shape & 1 << quarter) != 0;
        bool isOtherOpen = (shape & 1 << (quarter + 1) % 4) != 0;
        var corner = new SKPoint((point.X + other.X) * Stitches, (point.Y + other.Y) * Stitches);
        SKPoint From(SKPoint direction, SKPoint beside) =>
            new(direction.X * Cell + beside.X * Stitches, direction.Y * Cell + beside.Y * Stitches);
        SKPoint Across(SKPoint direction) => new(direction.X * Stitches, direction.Y * Stitches);
        if (isOpen)
        {
            line.MoveTo(From(point, other));
            if (isOtherOpen) line.ArcTo(corner, From(other, point), Cell - Stitches);
            else line.LineTo(Across(other));
        }
        else if (isOtherOpen)
        {
            line.MoveTo(From(other, point));
            line.LineTo(Across(point));
        }
        else
        {
            line.MoveTo(Across(point));
            line.ArcTo(corner, Across(other), Stitches);
        }
        return line.Detach();
    }
}
