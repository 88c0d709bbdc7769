namespace Toybox;

/// <summary>Extension methods that add tubes along a curve to a mesh, for example for handles, stems, rails and smiles.</summary>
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
        var path = new TubePath(controlPoints, stepsPerPart);
        var rings = new TubeRings(mesh, segments, side: FindPerpendicular(path.TangentAt(0)));

        int capSteps = mesh.GetStepCount(3);
        int last = path.LastIndex;
        for (int step = 0; step < capSteps; step++) AddCapRing(0, -1 + step / (float)capSteps);
        for (int i = 0; i <= last; i++) rings.Add(path[i], path.TangentAt(i), RadiusAt(i), normalTilt: 0);
        for (int step = 1; step <= capSteps; step++) AddCapRing(last, step / (float)capSteps);

        float RadiusAt(int i) => radius(i / (float)last);

        // Adds a ring of a rounded end. The latitude runs from -1 (tip of the first end) through 0 to 1 (tip of the last end).
        void AddCapRing(int end, float latitude)
        {
            var tangent = path.TangentAt(end);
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
}
