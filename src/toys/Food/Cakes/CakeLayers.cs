namespace Toybox.Toys.Food;

/// <summary>3D models of the layers of a cake: sponge cake and icing.</summary>
static class CakeLayers
{
    /// <summary>Height of a layer of sponge cake, in units.</summary>
    public const float LayerHeight = .42f;

    /// <summary>Height by which icing rises above its layer of cake, in units.</summary>
    public const float IcingHeight = .14f;

    /// <summary>Draws a single layer of sponge cake, on which other layers can be stacked.</summary>
    public static void DrawLayer(MeshBuilder mesh, float radius, Colour colour) => mesh.SetPaint(colour.WithGloss(.15f))
        .AddCylinder(radius, LayerHeight, edgeRadius: .06f, segments: 36);

    /// <summary>Draws icing on top of a cake layer, with drips down its side.</summary>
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
