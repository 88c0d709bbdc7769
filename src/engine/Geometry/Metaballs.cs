namespace Toybox;

/// <summary>
/// Extension methods that add metaballs to a mesh: spheres that blend into one smooth shape, for example for leaves, clouds, stones or
/// wool.
/// </summary>
public static class Metaballs
{
    readonly record struct Ball(Vector3 Centre, float Radius);

    /// <summary>Adds metaballs: spheres that blend into one smooth shape.</summary>
    /// <param name="balls">Centre (x, y, z) and radius (w) of each sphere. The whole surface must be visible from the centre of the
    /// shape.</param>
    /// <param name="blendDistance">Distance over which two spheres blend.</param>
    /// <param name="floor">Height at which the shape is cut off flat, or null.</param>
    /// <param name="detail">Number of segments per edge of the underlying icosahedron. The number of triangles is twenty times its
    /// square.</param>
    public static void AddMetaballs(this MeshBuilder mesh, ReadOnlySpan<Vector4> balls, float blendDistance, int detail = 8,
        float? floor = null)
    {
        const float MinHeightAboveFloor = .05f;
        Ball[] allBalls = [.. balls.ToArray().Select(static ball => new Ball(new(ball.X, ball.Y, ball.Z), Radius: ball.W))];
        var centre = GetWeightedCentre(allBalls);
        if (floor is { } minHeight) centre.Y = MathF.Max(centre.Y, minHeight + MinHeightAboveFloor);
        float outerRadius = 0;
        foreach (var ball in allBalls)
            outerRadius = MathF.Max(outerRadius, Vector3.Distance(centre, ball.Centre) + ball.Radius + blendDistance);
        var shape = CreateShape(allBalls, blendDistance, floor);
        mesh.AddGeodesic(mesh.GetStepCount(detail, min: 2), direction =>
        {
            var position = FindSurface(shape, centre, direction, outerRadius);
            return (position, shape.NormalAt(position));
        });
    }

    static Shape CreateShape(Ball[] balls, float blendDistance, float? floor)
    {
        const float FloorBlendDistance = .12f;
        var shape = Sdf.SmoothUnion(blendDistance, [.. balls.Select(static ball => Sdf.Sphere(ball.Radius).At(ball.Centre))]);
        return floor is { } height ? shape.IntersectedWith(FloorBlendDistance, Sdf.Above(height)) : shape;
    }

    /// <summary>Finds the surface point in a direction from the centre, by sphere tracing from the outside inwards.</summary>
    static Vector3 FindSurface(Shape shape, Vector3 centre, Vector3 direction, float outerRadius)
    {
        const int MaxSteps = 40;
        const float Tolerance = .001f;

        // Blended distances are not exact, so each step is shorter than the distance.
        const float StepFactor = .9f;
        float radius = outerRadius;
        for (int i = 0; i < MaxSteps; i++)
        {
            float distance = shape(centre + direction * radius);
            if (distance < Tolerance) break;
            radius -= distance * StepFactor;
        }
        return centre + direction * MathF.Max(radius, 0);
    }

    static Vector3 GetWeightedCentre(Ball[] balls)
    {
        var sum = Vector3.Zero;
        float totalRadius = 0;
        foreach (var ball in balls)
        {
            sum += ball.Centre * ball.Radius;
            totalRadius += ball.Radius;
        }
        return sum / totalRadius;
    }
}
