using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Creates the road outlines for the tiles of the car maze.</summary>
static class RoadShapes
{
    /// <summary>Length of each road arm from the centre of its tile, in drawing units. Arms extend beyond the edge of the tile.</summary>
    const float ArmLength = 120;

    /// <summary>Creates the outline of the road on a tile.</summary>
    /// <param name="halfWidth">Distance from the centre line to the edge of the road, in drawing units.</param>
    public static SKPath Create(int openSides, float halfWidth)
    {
        var road = CreateDisc(0, 0, halfWidth);
        foreach (var direction in RoadTile.GetOpenDirections(openSides))
        {
            float x = halfWidth * MathF.Abs(direction.Y);
            float y = halfWidth * MathF.Abs(direction.X);
            var arm = CreateBox(-x, -y, direction.X * ArmLength + x, direction.Y * ArmLength + y);
            road = CombineAndDispose(road, arm, SKPathOp.Union);
        }
        foreach (var corner in RoadTile.GetCorners(openSides))
        {
            bool isBetweenArms = corner.IsFirstOpen && corner.IsSecondOpen;
            if (!isBetweenArms) continue;
            var rounding = CreateRoundedInnerCorner(corner.First + corner.Second, halfWidth);
            road = CombineAndDispose(road, rounding, SKPathOp.Union);
        }
        return road;
    }

    /// <summary>Creates the area that rounds the inner corner between two adjacent arms of a road.</summary>
    /// <param name="direction">Direction from the centre to the corner of the tile, with coordinates of 1 or -1.</param>
    static SKPath CreateRoundedInnerCorner(SKPoint direction, float halfWidth)
    {
        float tileCornerX = direction.X * RoadTile.HalfSize;
        float tileCornerY = direction.Y * RoadTile.HalfSize;
        var corner = CreateBox(direction.X * halfWidth, direction.Y * halfWidth, tileCornerX, tileCornerY);
        return CombineAndDispose(corner, CreateDisc(tileCornerX, tileCornerY, RoadTile.HalfSize - halfWidth), SKPathOp.Difference);
    }

    /// <summary>Combines two paths with a boolean operation, and disposes of both.</summary>
    static SKPath CombineAndDispose(SKPath path, SKPath other, SKPathOp operation)
    {
        using (path)
        using (other) return path.Op(other, operation)!;
    }

    static SKPath CreateBox(float x1, float y1, float x2, float y2)
    {
        using var box = new SKPathBuilder();
        box.AddRect(new SKRect(x1, y1, x2, y2).Standardized);
        return box.Detach();
    }

    static SKPath CreateDisc(float x, float y, float radius)
    {
        using var disc = new SKPathBuilder();
        disc.AddCircle(x, y, radius);
        return disc.Detach();
    }
}
