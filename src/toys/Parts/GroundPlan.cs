namespace Toybox.Toys.Parts;

/// <summary>
/// Helper methods for arranging the parts of a toy in a horizontal plane. In 2D coordinates, x points right and y points away from the
/// camera.
/// </summary>
public static class GroundPlan
{
    /// <summary>
    /// Golden angle, in degrees. Points at successive multiples of this angle are spread evenly around a circle, however many there are.
    /// </summary>
    public const float GoldenAngle = 137.5f;

    /// <summary>Converts a 2D point in the horizontal plane to a 3D position at the given height.</summary>
    public static Vector3 AtHeight(this Vector2 point, float height) => new(point.X, height, point.Y);

    /// <summary>Converts a direction and a radius around the y axis to a 3D position.</summary>
    /// <param name="direction">Unit vector in the horizontal plane. Its y coordinate becomes the z coordinate.</param>
    public static Vector3 AtRadius(this Vector2 direction, float radius, float y = 0) => new(direction.X * radius, y, direction.Y * radius);

    /// <summary>Returns evenly spaced points on a horizontal circle around the y axis.</summary>
    /// <param name="startAngle">Angle of the first point, in degrees. 0 is right, and 90 is away from the camera.</param>
    public static IEnumerable<Vector3> PointsOnCircle(int count, float radius, float y = 0, float startAngle = 0) =>
        Angle.Directions(count, startAngle).Select(direction => direction.AtRadius(radius, y));

    /// <summary>Returns points spread evenly over a disc, like the seeds of a sunflower (Fermat's spiral).</summary>
    /// <param name="spacing">Scale factor for the distances between points.</param>
    /// <param name="start">Index at which the spiral starts. The distance of the first point from the centre is <paramref name="spacing"/>
    /// times the square root of this value.</param>
    public static IEnumerable<Vector2> Scatter(int count, float spacing, float start) =>
        Enumerable.Range(0, count).Select(i => Angle.Direction(i * GoldenAngle) * spacing * MathF.Sqrt(i + start));

    /// <summary>
    /// Calls a drawing method for each part in a circle around the vertical axis. Each part is rotated so that its x axis points outwards.
    /// </summary>
    /// <param name="draw">Adds a part. The argument is its index.</param>
    /// <param name="startAngle">Angle of the first part, in degrees. 0 is right, and 90 is away from the camera.</param>
    public static void DrawAround(this MeshBuilder mesh, int count, Action<int> draw, float startAngle = 0)
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: -startAngle - i * 360f / count)) draw(i);
    }
}
