using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Draws the stitches along both edges of a felt road.</summary>
static class RoadStitches
{
    /// <summary>Distance from a road's centre line to its stitches, in drawing units.</summary>
    const float StitchOffset = 49;

    const float StitchLength = 9;
    const float StitchGap = 6;

    public static void Draw(SKCanvas canvas, int openSides, SKPaint paint)
    {
        paint.StrokeWidth = 2.6f;
        paint.Color = new(0xFFB4C2DA);
        foreach (var corner in RoadTile.GetCorners(openSides))
        {
            using var stitches = CreateStitchLine(corner);
            canvas.DrawDashes(stitches, paint, StitchLength, StitchGap);
        }
    }

    /// <summary>Creates the line of stitches along the road at one corner of a tile.</summary>
    static SKPath CreateStitchLine(RoadTile.Corner corner)
    {
        using var line = new SKPathBuilder();
        var (first, second, isFirstOpen, isSecondOpen) = corner;
        var bend = new SKPoint((first.X + second.X) * StitchOffset, (first.Y + second.Y) * StitchOffset);
        if (isFirstOpen)
        {
            line.MoveTo(GetPointAtEdge(first, second));
            if (isSecondOpen) line.ArcTo(bend, GetPointAtEdge(second, first), RoadTile.HalfSize - StitchOffset);
            else line.LineTo(GetPointInside(second));
        }
        else if (isSecondOpen)
        {
            line.MoveTo(GetPointAtEdge(second, first));
            line.LineTo(GetPointInside(first));
        }
        else
        {
            line.MoveTo(GetPointInside(first));
            line.ArcTo(bend, GetPointInside(second), StitchOffset);
        }
        return line.Detach();

        // Returns the point at which the stitches along the road reach the edge of the tile.
        static SKPoint GetPointAtEdge(SKPoint direction, SKPoint side) =>
            new(direction.X * RoadTile.HalfSize + side.X * StitchOffset, direction.Y * RoadTile.HalfSize + side.Y * StitchOffset);

        // Returns the point at which the stitches along the road cross the axis of a closed side of the tile.
        static SKPoint GetPointInside(SKPoint direction) => new(direction.X * StitchOffset, direction.Y * StitchOffset);
    }
}
