namespace Toybox.Toys.Parts;

/// <summary>Arranges the parts of a toy on the ground plan, as seen from above: x points right, and y away from the camera.</summary>
public static class GroundPlan
{
    /// <summary>Angle between successive points that spread evenly around a circle, however many there are. In degrees.</summary>
    public const float GoldenAngle = 137.5f;

    /// <summary>Returns the position at a height above a point on the ground plan.</summary>
    public static Vector3 AtHeight(this Vector2 point, float height) => new(point.X, height, point.Y);

    /// <summary>Returns points that are scattered evenly over a disc, from the middle outwards, like the seeds of a sunflower.</summary>
    /// <param name="spacing">Scale of the distances between the points.</param>
    /// <param name="start">Distance of the first point from the middle, as the square of its multiple of the spacing.</param>
    public static IEnumerable<Vector2> Scatter(int count, float spacing, float start) =>
        Enumerable.Range(0, count).Select(i => Angle.Direction(i * GoldenAngle) * spacing * MathF.Sqrt(i + start));

    /// <summary>Draws several parts around the vertical axis. The x axis of each part points outwards.</summary>
    /// <param name="draw">Called with the index of each part.</param>
    /// <param name="startAngle">Direction of the first part, in degrees. 0 is right, and 90 is away from the camera.</param>
    public static void DrawAround(this MeshBuilder mesh, int count, Action<int> draw, float startAngle = 0)
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: -startAngle - i * 360f / count)) draw(i);
    }
}
