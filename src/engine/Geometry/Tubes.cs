namespace Toybox;

/// <summary>Extension methods that add tubes along a line to a mesh, for example for handles, stems, rails and smiles.</summary>
public static class Tubes
{
    /// <summary>Adds a tube with round ends along a smooth curve through the given points.</summary>
    public static void AddTube(this MeshBuilder mesh, float radius, int segments, params ReadOnlySpan<Vector3> controlPoints) =>
        mesh.AddTube(segments, _ => radius, controlPoints);

    /// <summary>
    /// Adds a tapered tube with round ends along a smooth curve through the given points. The radius changes linearly from start to end.
    /// </summary>
    public static void AddTaperedTube(this MeshBuilder mesh, float startRadius, float endRadius, int segments,
        params ReadOnlySpan<Vector3> controlPoints) =>
        mesh.AddTube(segments, t => Blend.LerpUnclamped(startRadius, endRadius, t), controlPoints);

    /// <summary>Adds a tube with round ends and a variable radius along a smooth curve through the given points.</summary>
    /// <param name="radius">Returns the radius at a position along the tube, from 0 (start) to 1 (end).</param>
    public static void AddTube(this MeshBuilder mesh, int segments, Func<float, float> radius, params ReadOnlySpan<Vector3> controlPoints)
    {
        segments = mesh.GetStepCount(segments, min: 5);
        int stepsPerPart = controlPoints.Length > 2 ? mesh.GetStepCount(GetStepsPerPart(controlPoints.Length), min: 2) : 1;
        var path = Smooth(controlPoints, stepsPerPart);
        var rings = new TubeRings(mesh, segments, side: FindPerpendicular(TangentAt(path, 0)));

        int capSteps = mesh.GetStepCount(3);
        int last = path.Count - 1;
        for (int step = 0; step < capSteps; step++) AddCapRing(0, -1 + step / (float)capSteps);
        for (int i = 0; i <= last; i++) rings.Add(path[i], TangentAt(path, i), RadiusAt(i), normalTilt: 0);
        for (int step = 1; step <= capSteps; step++) AddCapRing(last, step / (float)capSteps);

        float RadiusAt(int i) => radius(i / (float)last);

        // Adds a ring of a rounded end. The latitude runs from -1 (tip of the first end) through 0 to 1 (tip of the last end).
        void AddCapRing(int end, float latitude)
        {
            var tangent = TangentAt(path, end);
            float endRadius = RadiusAt(end);
            var (sin, cos) = MathF.SinCos(latitude * MathF.PI / 2);
            rings.Add(path[end] + tangent * endRadius * sin, tangent, MathF.Max(endRadius * cos, 1e-4f), normalTilt: sin);
        }
    }

    // Lines with many points need fewer steps between two points.
    static int GetStepsPerPart(int pointCount)
    {
        const int TypicalStepCount = 26;
        return Math.Clamp(TypicalStepCount / pointCount, 2, 6);
    }

    static Vector3 FindPerpendicular(Vector3 tangent)
    {
        const float MaxSlope = .9f;
        var reference = MathF.Abs(tangent.Y) < MaxSlope ? Vector3.UnitY : Vector3.UnitX;
        return Vector3.Normalize(Vector3.Cross(tangent, reference));
    }

    static Vector3 TangentAt(List<Vector3> path, int i) =>
        Vector3.Normalize(path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]);

    /// <summary>Returns points on a Catmull-Rom spline through the given points.</summary>
    static List<Vector3> Smooth(ReadOnlySpan<Vector3> controlPoints, int stepsPerPart)
    {
        var path = new List<Vector3>();
        for (int i = 0; i < controlPoints.Length - 1; i++)
        {
            Vector3 before = controlPoints[Math.Max(i - 1, 0)];
            Vector3 after = controlPoints[Math.Min(i + 2, controlPoints.Length - 1)];
            for (int step = 0; step < stepsPerPart; step++)
                path.Add(CatmullRom(before, controlPoints[i], controlPoints[i + 1], after, step / (float)stepsPerPart));
        }
        path.Add(controlPoints[^1]);
        return path;
    }

    // Returns a point on the spline between b and c. The points a and d before and after them determine the direction.
    static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
}
