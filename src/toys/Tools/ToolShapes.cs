namespace Toybox.Toys.Tools;

/// <summary>Extension methods that draw the basic shapes of tools: cylinders, and plates with any outline.</summary>
static class ToolShapes
{
    /// <summary>Draws an upright cylinder whose underside is at the origin.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, float radius, float height, float edgeRadius, int segments) =>
        mesh.AddRevolved(segments, edgeRadius, new(0, 0), new(radius, 0), new(radius, height), new(0, height));

    /// <summary>Draws an upright cylinder whose underside is at a position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddCylinder(this MeshBuilder mesh, Vector3 position, float radius, float height, float edgeRadius, int segments)
    {
        using (mesh.PushTransform(position)) mesh.AddCylinder(radius, height, edgeRadius, segments);
    }

    /// <summary>Draws an upright plate with the given outline, whose origin is at a position.</summary>
    /// <param name="edgeRadius">Radius of the rounded edges.</param>
    public static void AddExtruded(this MeshBuilder mesh, Vector3 position, Outline outline, float thickness, float edgeRadius)
    {
        using (mesh.PushTransform(position)) mesh.AddExtruded(outline, thickness, edgeRadius);
    }

    /// <summary>Returns the outline of a rectangle with rounded corners.</summary>
    public static Outline CreateRectangle(this MeshBuilder mesh, float cornerRadius, Vector2 min, Vector2 max) =>
        mesh.RoundedOutline(cornerRadius, min, new(max.X, min.Y), max, new(min.X, max.Y));
}
