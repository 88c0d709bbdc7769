namespace Toybox.Toys.People;

/// <summary>Finds points on the surface of a person's face, relative to the centre of the head.</summary>
static class FaceSurface
{
    /// <summary>Returns the points of an ellipse that follows the face at a distance from the skin.</summary>
    public static IEnumerable<Vector3> RingOnFace(float x, float y, Vector2 size, float distance, int steps) =>
        Angle.DirectionsBetween(0, 360, steps)
            .Select(direction => PointOnFace(x + size.X * direction.X, y + size.Y * direction.Y, distance));

    /// <summary>Returns the point on the face at the given x and y coordinates, at a distance from the skin.</summary>
    public static Vector3 PointOnFace(float x, float y, float distance)
    {
        var point = HeadBuilder.Skull.FindSurfacePoint(new(x, y, 0), Vector3.UnitZ);
        return point + HeadBuilder.Skull.NormalAt(point) * distance;
    }
}
