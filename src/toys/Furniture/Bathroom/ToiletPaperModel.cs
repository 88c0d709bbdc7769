namespace Toybox.Toys.Furniture;

/// <summary>Model of a roll of toilet paper.</summary>
static class ToiletPaperModel
{
    /// <summary>Adds a roll of toilet paper to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.08f))
            .AddRevolved(segments: 28, edgeRadius: .05f, new(.14f, 0), new(.38f, 0), new(.38f, .55f), new(.14f, .55f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .2f).WithGloss(.1f)).AddRevolved(segments: 18, edgeRadius: .01f,
            new(.1f, .01f), new(.15f, .01f), new(.15f, .54f), new(.1f, .54f), new(.1f, .01f));
        mesh.SetPaint(Palette.Milk.WithGloss(.08f)).AddBox(.365f, .275f, -.2f, new(.04f, .54f, .42f), edgeRadius: .015f);
    }
}
