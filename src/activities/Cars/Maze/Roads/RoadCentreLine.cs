using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Draws the dashed centre line of a felt road.</summary>
static class RoadCentreLine
{
    /// <summary>
    /// Length of a dash in the road's centre line, in drawing units. The line begins with half a gap, so that it continues seamlessly on
    /// the next tile.
    /// </summary>
    const float DashLength = 28;

    const float DashGap = 22;

    public static void Draw(SKCanvas canvas, int openSides, SKPaint paint)
    {
        paint.StrokeWidth = 8;
        paint.Color = PlayMatRoads.Cream;
        SKPoint[] openDirections = RoadTile.GetOpenDirections(openSides);
        if (openDirections is [var from, var to])
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(from.X * RoadTile.HalfSize, from.Y * RoadTile.HalfSize);
            bool isStraight = from.X == -to.X && from.Y == -to.Y;
            if (isStraight) builder.LineTo(to.X * RoadTile.HalfSize, to.Y * RoadTile.HalfSize);
            else builder.ArcTo(new(0, 0), new(to.X * RoadTile.HalfSize, to.Y * RoadTile.HalfSize), RoadTile.HalfSize);
            using var line = builder.Detach();
            canvas.DrawDashes(line, paint, DashLength, DashGap);
            return;
        }
        // At a dead end or a junction, there is only a single dash at each open side.
        const float DashStart = RoadTile.HalfSize - DashGap / 2;
        const float DashEnd = DashStart - DashLength;
        foreach (var direction in openDirections)
            canvas.DrawLine(direction.X * DashStart, direction.Y * DashStart, direction.X * DashEnd, direction.Y * DashEnd, paint);
    }
}
