namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bubble wand.</summary>
static class BubbleWandModel
{
    /// <summary>Adds a bubble wand to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 14, mesh.CreateSmoothProfile(
            new(0, 0), new(.07f, .02f), new(.08f, .12f), new(.05f, .4f), new(.04f, .8f)));
        using (mesh.PushTransform(0, 1.08f, 0)) mesh.AddUprightRing(radius: .28f, thickness: .045f, segments: 24);
        mesh.SetPaint(Palette.Honey);
        mesh.AddExtruded(new(0, .78f, 0), Symbols.CreateStar(mesh, radius: .13f), thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Adds four soap bubbles to the mesh, above the bubble wand.</summary>
    public static void DrawBubbles(MeshBuilder mesh)
    {
        foreach (var (x, y, z, size) in new[] { (-.5f, 1.35f, -.1f, .2f), (-.85f, 1.72f, .05f, .14f), (-.35f, 1.85f, .1f, .11f),
            (-1.05f, 1.25f, 0f, .09f) })
            mesh.AddSphere(new(x, y, z), size, detail: 6);
    }
}
