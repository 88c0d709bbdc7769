namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add the wings of a plane or space shuttle to a mesh.</summary>
static class Wings
{
    /// <summary>Adds a pair of flat, swept wings to the mesh.</summary>
    public static void AddWings(this MeshBuilder mesh, float x, float y, float reach, float depth, float sweep = .35f,
        float thickness = .26f)
    {
        using var _ = mesh.PushTransform(new Vector3(x, y, 0), pitch: 90);
        float rootBack = -depth / 2;
        float tipBack = rootBack - sweep;
        float tipFront = tipBack + depth * .62f;
        var outline = mesh.RoundedOutline(radius: .4f,
            new(tipBack, -reach), new(tipFront, -reach), new(depth / 2, 0), new(tipFront, reach), new(tipBack, reach), new(rootBack, 0));
        mesh.AddExtruded(outline, thickness, edgeRadius: thickness * .45f);
    }
}
