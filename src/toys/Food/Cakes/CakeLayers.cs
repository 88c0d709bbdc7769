namespace Toybox.Toys.Food;

/// <summary>Building blocks for cake models: layers of sponge and icing.</summary>
static class CakeLayers
{
    /// <summary>Height of a sponge layer, in units.</summary>
    public const float LayerHeight = .42f;

    /// <summary>Height of the icing above its sponge layer, in units.</summary>
    public const float IcingHeight = .14f;

    /// <summary>Adds a single, stackable layer of sponge to the mesh.</summary>
    public static void DrawLayer(MeshBuilder mesh, float radius, Colour colour) => mesh.SetPaint(colour.WithGloss(.15f))
        .AddCylinder(radius, LayerHeight, edgeRadius: .06f, segments: 36);

    /// <summary>Adds icing with drips down the side to the mesh. The origin is at the top of the sponge layer.</summary>
    public static void DrawIcing(MeshBuilder mesh, float radius, Colour colour)
    {
        float width = radius + .045f;
        mesh.SetPaint(colour.WithGloss(.8f)).AddRevolved(segments: 36, edgeRadius: .07f,
            new(0, -.05f), new(width, -.05f), new(width, IcingHeight), new(0, IcingHeight));
        int dripCount = (int)(radius * 13);
        foreach (var (i, direction) in Angle.Directions(dripCount).Index())
        {
            float length = .1f + .1f * MathF.Abs(MathF.Sin(i * 2.3f));
            var drip = direction * (radius - .02f);
            mesh.AddTube(.075f, mesh.Level == DetailLevel.Near ? 9 : 6, drip.AtHeight(.02f), drip.AtHeight(-length));
        }
    }
}
