namespace Toybox.Toys.Parts;

/// <summary>Extension methods that add round shapes to a mesh, such as cylinders, discs, rings and dots.</summary>
public static class RoundShapes
{
    /// <summary>Adds a slightly domed dot to the mesh, lying on a surface.</summary>
    /// <param name="outward">Normal of the surface.</param>
    public static void AddDot(this MeshBuilder mesh, Vector3 position, Vector3 outward, float radius, int detail = 3)
    {
        using (mesh.PushTransform(Matrix4x4.CreateFromQuaternion(Angle.LookRotation(outward)) * Matrix4x4.CreateTranslation(position)))
            mesh.AddSphere(default, radii: new(radius, radius, radius * .35f), detail);
    }

    /// <summary>Adds an upright cylinder or disc to the mesh, with the centre of its underside at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddCylinder(this MeshBuilder mesh, float radius, float height, float edgeRadius = .06f, int segments = 28) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(radius, 0), new(radius, height), new(0, height));

    /// <summary>Adds an upright cylinder or disc to the mesh, with the centre of its underside at the given position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddCylinder(this MeshBuilder mesh, Vector3 position, float radius, float height, float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddCylinder(radius, height, edgeRadius, segments);
    }

    /// <summary>Adds an upright tapered cylinder (truncated cone) to the mesh, with the centre of its underside at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddTaperedCylinder(this MeshBuilder mesh, float bottomRadius, float topRadius, float height, float edgeRadius,
        int segments) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(bottomRadius, 0), new(topRadius, height), new(0, height));

    /// <summary>
    /// Adds an upright tapered cylinder (truncated cone) to the mesh, with the centre of its underside at the given position.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddTaperedCylinder(this MeshBuilder mesh, Vector3 position, float bottomRadius, float topRadius, float height,
        float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddTaperedCylinder(bottomRadius, topRadius, height, edgeRadius, segments);
    }

    /// <summary>
    /// Adds a band around the y axis to the mesh, such as a ribbon or a tyre. The centre of its underside is at the origin.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddBand(this MeshBuilder mesh, float innerRadius, float outerRadius, float height, float edgeRadius, int segments) =>
        mesh.AddRevolved(segments, edgeRadius,
            new(innerRadius, 0), new(outerRadius, 0), new(outerRadius, height), new(innerRadius, height));

    /// <summary>
    /// Adds a band around a vertical axis to the mesh, such as a ribbon or a tyre. The centre of its underside is at the given position.
    /// </summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    public static void AddBand(this MeshBuilder mesh, Vector3 position, float innerRadius, float outerRadius, float height,
        float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddBand(innerRadius, outerRadius, height, edgeRadius, segments);
    }

    /// <summary>Adds the slightly domed surface of a liquid to the mesh, for a round container standing on the origin.</summary>
    /// <param name="y">Height of the edge of the surface, in units.</param>
    /// <param name="bulge">Height of the centre above the edge, in units.</param>
    public static void AddLiquidSurface(this MeshBuilder mesh, float y, float radius, int segments, float bulge = .02f) =>
        mesh.AddRevolved(new Vector3(0, y, 0), segments, edgeRadius: .01f, new(radius, 0), new(0, bulge));

    /// <summary>Adds an upright round pole to the mesh, between two heights.</summary>
    public static void AddPole(this MeshBuilder mesh, float radius, float bottom, float top, int segments, float x = 0, float z = 0) =>
        mesh.AddTube(radius, segments, new(x, bottom, z), new(x, top, z));

    /// <summary>Adds a horizontal round bar to the mesh, along the x axis.</summary>
    public static void AddCrossbar(this MeshBuilder mesh, float radius, float left, float right, int segments, float y = 0, float z = 0) =>
        mesh.AddTube(radius, segments, new(left, y, z), new(right, y, z));

    /// <summary>Adds an upright disc to the mesh, facing the camera. The centre of its back is at the origin.</summary>
    public static void AddUprightDisc(this MeshBuilder mesh, float radius, float thickness, float edgeRadius = .05f, int segments = 28)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: -90)) mesh.AddCylinder(radius, thickness, edgeRadius, segments);
    }

    /// <summary>Adds an upright ring to the mesh, facing the camera and centred on the origin.</summary>
    /// <param name="thickness">Radius of the ring's tube, in units.</param>
    public static void AddUprightRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24) =>
        mesh.AddTube(thickness, segments: 10, [.. Angle.DirectionsBetween(0, 360, mesh.GetStepCount(segments, min: 10))
            .Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Adds an upright arc-shaped tube to the mesh, facing the camera and centred on the origin.</summary>
    /// <param name="startAngle">Angle at which the arc starts, in degrees, anticlockwise from 0 (right) to 90 (up).</param>
    /// <param name="thickness">Radius of the tube, in units.</param>
    public static void AddUprightArc(this MeshBuilder mesh, float radius, float thickness, float startAngle, float endAngle) =>
        mesh.AddTube(thickness, segments: 7,
            [.. Angle.DirectionsBetween(startAngle, endAngle, steps: 4).Select(direction => new Vector3(direction * radius, 0))]);

    /// <summary>Adds a horizontal ring to the mesh, centred on the origin.</summary>
    /// <param name="thickness">Radius of the ring's tube, in units.</param>
    public static void AddFlatRing(this MeshBuilder mesh, float radius, float thickness, int segments = 24)
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddUprightRing(radius, thickness, segments);
    }

    /// <summary>Adds a horizontal disc to the mesh, centred on the origin.</summary>
    public static void AddCentredDisc(this MeshBuilder mesh, float radius, float halfThickness, float edgeRadius, int segments) =>
        mesh.AddRevolved(segments, edgeRadius,
            new(0, -halfThickness), new(radius, -halfThickness), new(radius, halfThickness), new(0, halfThickness));
}
