namespace Toybox;

/// <summary>Extension methods that find points and normals on the surface of a shape.</summary>
public static class ShapeSurface
{
    static readonly Vector3[] tetrahedron = [new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)];

    /// <summary>Returns the outward normal at a point near the surface.</summary>
    public static Vector3 NormalAt(this Shape shape, Vector3 p) => shape.NormalAt(p, out _);

    /// <summary>
    /// Returns the outward normal at a point near the surface. Also outputs the distance to the surface, at no extra cost.
    /// </summary>
    /// <param name="distance">Signed distance to the surface, negative inside.</param>
    public static Vector3 NormalAt(this Shape shape, Vector3 p, out float distance)
    {
        const float Step = .004f;
        var sum = Vector3.Zero;
        distance = 0;
        foreach (var corner in tetrahedron)
        {
            float cornerDistance = shape(p + corner * Step);
            sum += corner * cornerDistance;
            distance += cornerDistance / 4;
        }
        float length = sum.Length();
        return length < 1e-9f ? Vector3.UnitY : sum / length;
    }

    /// <summary>Returns the visible surface point when a viewer looks at a point inside the shape.</summary>
    /// <param name="toward">Point inside the shape at which the viewer looks.</param>
    /// <param name="direction">Direction from that point to the viewer.</param>
    public static Vector3 FindSurfacePoint(this Shape shape, Vector3 toward, Vector3 direction)
    {
        const float StartDistance = 6;
        const int MaxSteps = 80;
        const float Tolerance = .001f;

        // Blended distances are not exact, so each step is shorter than the distance.
        const float StepFactor = .8f;
        direction = Vector3.Normalize(direction);
        var p = toward + direction * StartDistance;
        for (int i = 0; i < MaxSteps; i++)
        {
            float distance = shape(p);
            if (distance < Tolerance) break;
            p -= direction * distance * StepFactor;
        }
        return p;
    }
}
