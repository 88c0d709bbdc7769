namespace Toybox.Toys.Parts;

/// <summary>Extension methods for painting and positioning the parts of a model while building its mesh.</summary>
public static class Drawing
{
    /// <summary>Signs for the left (-1) and right (1) sides of a symmetrical model.</summary>
    public static ReadOnlySpan<float> BothSides => [-1, 1];

    /// <summary>Sets the paint for all shapes that are added next, and returns the mesh builder for chaining.</summary>
    public static MeshBuilder SetPaint(this MeshBuilder mesh, Paint paint)
    {
        mesh.Paint = paint;
        return mesh;
    }

    /// <summary>Adds a box with rounded edges to the mesh, centred on the given position.</summary>
    public static void AddBox(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(x, y, z)) mesh.AddBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a box with rounded edges to the mesh, with the centre of its underside at the given position.</summary>
    public static void AddStandingBox(this MeshBuilder mesh, float x, float y, float z, Vector3 size, float edgeRadius, int steps = 2)
    {
        using (mesh.PushTransform(x, y, z)) mesh.AddStandingBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a surface of revolution around a vertical axis to the mesh. Its profile is relative to the given position.</summary>
    /// <param name="edgeRadius">Radius of the rounded corners of the profile, in units.</param>
    public static void AddRevolved(this MeshBuilder mesh, Vector3 position, int segments, float edgeRadius,
        params ReadOnlySpan<Vector2> profile)
    {
        using (mesh.PushTransform(position)) mesh.AddRevolved(segments, edgeRadius, profile);
    }

    /// <summary>Adds a surface of revolution around a vertical axis to the mesh. Its profile is relative to the given position.</summary>
    public static void AddRevolved(this MeshBuilder mesh, Vector3 position, int segments, Outline profile)
    {
        using (mesh.PushTransform(position)) mesh.AddRevolved(segments, profile);
    }

    /// <summary>Adds an upright plate to the mesh, extruded from an outline.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges, in units.</param>
    /// <param name="position">Position of the outline's origin.</param>
    public static void AddExtruded(this MeshBuilder mesh, Vector3 position, Outline outline, float thickness, float edgeRadius,
        params ReadOnlySpan<Outline> holes)
    {
        using (mesh.PushTransform(position)) mesh.AddExtruded(outline, thickness, edgeRadius, holes);
    }

    /// <summary>Adds a horizontal plate in the shape of an outline to the mesh. The outline's y axis points away from the camera.</summary>
    /// <param name="position">Position of the outline's origin, halfway up the plate.</param>
    public static void AddFlatPlate(this MeshBuilder mesh, Vector3 position, Outline outline, float thickness, float edgeRadius)
    {
        using (mesh.PushTransform(position, pitch: 90)) mesh.AddExtruded(outline, thickness, edgeRadius);
    }

    /// <summary>Calls a drawing method with its origin moved to the given position.</summary>
    public static void DrawAt(this MeshBuilder mesh, Vector3 position, Action<MeshBuilder> draw)
    {
        using (mesh.PushTransform(position)) draw(mesh);
    }

    /// <summary>Calls a drawing method for two opposite sides, such as left and right, or front and back.</summary>
    /// <param name="sideOffset">Distance from the centre to each side.</param>
    /// <param name="draw">Called with the offset of each side from the centre, first the negative and then the positive one.</param>
    public static void ForBothSides(this MeshBuilder _, float sideOffset, Action<float> draw)
    {
        draw(-sideOffset);
        draw(sideOffset);
    }

    /// <summary>Calls a drawing method for each corner of a rectangle, for example to add the legs of a table.</summary>
    /// <param name="draw">Called with the x and z offsets of each corner from the centre.</param>
    public static void ForFourCorners(this MeshBuilder mesh, float halfWidth, float halfDepth, Action<float, float> draw) =>
        mesh.ForBothSides(halfDepth, z => mesh.ForBothSides(halfWidth, x => draw(x, z)));

    /// <summary>Calls a drawing method for each part in a row along the x axis, centred on the origin.</summary>
    /// <param name="spacing">Distance between the origins of neighbouring parts, in units.</param>
    /// <param name="draw">Adds a part at its position in the row. The argument is its index from the left.</param>
    public static void DrawInRow(this MeshBuilder mesh, int count, float spacing, Action<int> draw)
    {
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform((i - (count - 1) / 2f) * spacing, 0, 0)) draw(i);
    }
}
