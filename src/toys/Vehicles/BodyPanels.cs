namespace Toybox.Toys.Vehicles;

/// <summary>
/// Extension methods that add the body panels of a vehicle to a mesh. The panels are drawn in side view, with the x axis pointing forward.
/// </summary>
public static class BodyPanels
{
    /// <summary>Extrudes a side profile across the full width of a vehicle, and adds it to the mesh.</summary>
    public static void AddSideProfile(this MeshBuilder mesh, float width, float cornerRadius, float edgeRadius,
        params ReadOnlySpan<Vector2> corners) => mesh.AddExtruded(mesh.RoundedOutline(cornerRadius, corners), width, edgeRadius);

    /// <summary>Adds identical left and right side panels of a vehicle to the mesh.</summary>
    public static void AddSidePanels(this MeshBuilder mesh, float width, float thickness, float edgeRadius, Outline shape,
        params ReadOnlySpan<Outline> holes)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddExtruded(new(0, 0, side * (width - thickness) / 2), shape, thickness, edgeRadius, holes);
    }

    /// <summary>Creates the side profile of a vehicle's body, with wheel arches in its flat underside.</summary>
    /// <param name="archRadius">Radius of the wheel arches.</param>
    /// <param name="upperCorners">Corners of the upper edge, from back to front.</param>
    public static Outline CreateBodyOutline(this MeshBuilder mesh, float cornerRadius, float bottom, float archRadius,
        ReadOnlySpan<float> wheelPositions, params ReadOnlySpan<Vector2> upperCorners)
    {
        // The outline is anticlockwise: from the back along the underside to the front, and back along the upper edge.
        var line = new List<Vector2> { upperCorners[0] with { Y = bottom } };
        foreach (float x in wheelPositions)
            foreach (var direction in Angle.DirectionsBetween(180, 0, mesh.GetStepCount(10, min: 6)))
                line.Add(new Vector2(x, bottom) + direction * archRadius);
        line.Add(upperCorners[^1] with { Y = bottom });
        for (int i = upperCorners.Length - 1; i >= 0; i--) line.Add(upperCorners[i]);
        return mesh.RoundedOutline(cornerRadius, [.. line]);
    }

    /// <summary>Draws the same picture on both sides of a vehicle.</summary>
    public static void DrawOnBothSides(this MeshBuilder mesh, float x, float y, float width, Action<MeshBuilder> draw)
    {
        if (mesh.Level == DetailLevel.Far) return;
        using (mesh.PushTransform(x, y, -width / 2)) draw(mesh);
        using (mesh.PushTransform(new Vector3(x, y, width / 2), yaw: 180)) draw(mesh);
    }
}
