namespace Toybox.Toys.Parts;

/// <summary>Adds round shapes to a mesh: cylinders, discs, rings and dots.</summary>
public static class RoundShapes
{
    /// <summary>Adds a flat dot on a surface.</summary>
    /// <param name="outward">Normal of the surface.</param>
    public static void AddDot(this MeshBuilder mesh, Vector3 position, Vector3 outward, float radius, int detail = 3)
    {
        using (mesh.PushTransform(Matrix4x4.CreateFromQuaternion(Angle.LookRotation(outward)) * Matrix4x4.CreateTranslation(position)))
            mesh.AddSphere(default, new Vector3(radius, radius, radius * .35f), detail);
    }

    /// <summary>Adds an upright cylinder or disc whose underside is at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, float radius, float height, float edgeRadius = .06f, int segments = 28) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(radius, 0), new(radius, height), new(0, height));

    /// <summary>Adds an upright cylinder or disc whose underside is at a position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, Vector3 position, float radius, float height, float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddCylinder(radius, height, edgeRadius, segments);
    }

    /// <summary>Adds an upright cylinder whose radius changes evenly from its underside, which is at the origin, to its top.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddTaperedCylinder(this MeshBuilder mesh, float bottomRadius, float topRadius, float height, float edgeRadius,
        int segments) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(bottomRadius, 0), new(topRadius, height), new(0, height));

    /// <summary>Adds an upright cylinder whose radius changes evenly from its underside, which is at a position, to its top.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddTaperedCylinder(this MeshBuilder mesh, Vector3 position, float bottomRadius, float topRadius, float height,
        float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddTaperedCylinder(bottomRadius, topRadius, height, edgeRadius, segments);
    }

    /// <summary>Adds a band around the y axis, such as a ribbon or a tyre. The centre of its underside is at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddBand(this MeshBuilder mesh, float innerRadius, float outerRadius, float height, float edgeRadius, int segments) =>
        mesh.AddRevolved(segments, edgeRadius,
            new(innerRadius, 0), new(outerRadius, 0), new(outerRadius, height), new(innerRadius, height));

    /// <summary>Adds a band around an upright axis, such as a ribbon or a tyre. The centre of its underside is at a position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddBand(this MeshBuilder mesh, Vector3 position, float innerRadius, float outerRadius, float height,
        float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddBand(innerRadius, outerRadius, height, edgeRadius, segments);
    }

    /// <summary>Adds an upright round pole between two heights.</summary>
    public static void AddPole(this MeshBuilder mesh, float radius, float bottom, float top, int segments, float x = 0, float z = 0) =>
        mesh.AddTube(radius, segments, new(x, bottom, z), new(x, top, z));

    /// <summary>Adds a horizontal round bar along the x axis.</summary>
    public static void AddCrossbar(this MeshBuilder mesh, float radius, float left, float right, int segments, float y = 0, float z = 0) =>
        mesh.AddTube(radius, segments, new(left, y, z), new(right, y, z));

    /// <summary>Adds a disc that faces the camera. The centre of its back is at the origin.</summary>
    public static void AddUprightDisc(this MeshBuilder mesh, float radius, float thickness, float edgeRadius = .05f, int segments = 28)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90)) mesh.AddCylinder(radius, thickness, edgeRadius, segments);
    }

    /// <summary>Adds a ring that faces the camera.</summary>
    public static void AddUprightRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24) =>
        mesh.AddTube(thickness, segments: 10, [.. Angle.DirectionsBetween(0, 360, mesh.GetStepCount(segments, min: 10))
            .Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Adds an arc-shaped tube that faces the camera.</summary>
    /// <param name="startAngle">Angle at which the arc starts, in degrees, from 0 (right) anticlockwise to 90 (up).</param>
    public static void AddUprightArc(this MeshBuilder mesh, float radius, float thickness, float startAngle, float endAngle) =>
        mesh.AddTube(thickness, segments: 7,
            [.. Angle.DirectionsBetween(startAngle, endAngle, steps: 4).Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Adds a flat, horizontal ring.</summary>
    public static void AddFlatRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddUprightRing(radius, thickness, segments);
    }

    /// <summary>Adds a disc whose centre is the origin and whose axis is the y axis.</summary>
    public static void AddCentredDisc(this MeshBuilder mesh, float radius, float halfThickness, float edgeRadius, int segments) =>
        mesh.AddRevolved(segments, edgeRadius,
            new(0, -halfThickness), new(radius, -halfThickness), new(radius, halfThickness), new(0, halfThickness));
}
