namespace Toybox.Toys.Furniture;

/// <summary>3D model of a roll of toilet paper.</summary>
static class ToiletPaperModel
{
    /// <summary>Adds a roll of toilet paper to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.08f))
            .AddBand(innerRadius: .14f, outerRadius: .38f, height: .55f, edgeRadius: .05f, segments: 28);
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .2f).WithGloss(.1f)).AddRevolved(segments: 18, edgeRadius: .01f,
            new(.1f, .01f), new(.15f, .01f), new(.15f, .54f), new(.1f, .54f), new(.1f, .01f));
        mesh.SetPaint(Palette.Milk.WithGloss(.08f)).AddBox(.365f, .275f, -.2f, size: new(.04f, .54f, .42f), edgeRadius: .015f);
    }
}
