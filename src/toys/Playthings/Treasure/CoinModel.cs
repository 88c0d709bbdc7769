namespace Toybox.Toys.Playthings;

/// <summary>3D model of a coin with a star.</summary>
static class CoinModel
{
    /// <summary>Adds a coin with a star to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .5f, .07f);
        mesh.SetPaint(colour.Mix(Palette.Carrot, .1f)).AddUprightDisc(radius: .5f, thickness: .14f, edgeRadius: .05f, segments: 34);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddExtruded(new(0, 0, -.15f), Symbols.CreateStar(mesh, radius: .28f), thickness: .05f, edgeRadius: .018f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f));
        using (mesh.PushTransform(0, 0, -.14f)) mesh.AddUprightRing(radius: .41f, thickness: .025f, segments: 28);
    }
}
