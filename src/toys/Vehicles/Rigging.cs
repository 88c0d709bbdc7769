namespace Toybox.Toys.Vehicles;

/// <summary>Extension methods that add the sails, flags and helm of a ship to a mesh.</summary>
static class Rigging
{
    /// <summary>Adds a fore-and-aft sail, which is set along the length of the boat.</summary>
    public static void AddSail(this MeshBuilder mesh, Colour colour, float cornerRadius, params ReadOnlySpan<Vector2> corners) =>
        mesh.SetPaint(colour.WithGloss(.2f)).AddSideProfile(width: .16f, cornerRadius, edgeRadius: .07f, corners);

    public static void AddFlag(this MeshBuilder mesh, Colour colour, params ReadOnlySpan<Vector2> corners) =>
        mesh.SetPaint(colour).AddSideProfile(width: .1f, cornerRadius: .06f, edgeRadius: .04f, corners);

    /// <summary>Adds a ship's wheel with handles around its rim.</summary>
    public static void AddHelm(this MeshBuilder mesh)
    {
        const float InnerRadius = .42f;
        const float OuterRadius = .54f;
        const float SpokeLength = .75f;
        const float Thickness = .12f;
        mesh.AddRevolved(segments: 18, edgeRadius: .03f,
            new(InnerRadius, 0), new(OuterRadius, 0), new(OuterRadius, Thickness), new(InnerRadius, Thickness), new(InnerRadius, 0));
        if (mesh.Level == DetailLevel.Far) return;
        Vector3 hub = new(0, Thickness / 2, 0);
        foreach (var direction in Angle.Directions(4))
        {
            var spoke = direction.AtRadius(SpokeLength);
            mesh.AddTube(radius: .045f, segments: 5, hub - spoke, hub + spoke);
        }
    }

    /// <summary>Adds a lifebelt that hangs on a wall of the ship.</summary>
    public static void AddLifebelt(this MeshBuilder mesh, Vector3 position)
    {
        Colour[] quarters = [Palette.Poppy, Palette.Milk, Palette.Poppy, Palette.Milk];
        using var _ = mesh.PushTransform(position);
        foreach (var (i, colour) in quarters.Index())
            mesh.SetPaint(colour).AddUprightArc(radius: .34f, thickness: .1f, startAngle: i * 90, endAngle: (i + 1) * 90);
    }
}
