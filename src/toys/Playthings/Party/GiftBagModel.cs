namespace Toybox.Toys.Playthings;

/// <summary>3D model of a gift bag with tissue paper inside, two handles and a heart.</summary>
static class GiftBagModel
{
    /// <summary>Draws a gift bag with tissue paper inside, two handles and a heart.</summary>
    public static void Draw(MeshBuilder mesh, Colour paper, Colour ribbon)
    {
        OpenBox.Draw(mesh.SetPaint(paper.WithGloss(.4f)), width: .95f, height: 1.15f, depth: .55f, thickness: .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f)).AddMetaballs(
            [
                new(-.2f, 1.1f, 0, .22f), new(.2f, 1.12f, 0, .22f), new(0, 1.24f, .05f, .18f),
                new(-.33f, 1.2f, .05f, .11f), new(.32f, 1.24f, 0, .11f),
            ],
            blendDistance: .05f, detail: 7);
        mesh.Paint = ribbon;
        mesh.ForBothSides(.27f, z =>
            mesh.AddTube(radius: .03f, segments: 6, new(-.24f, 1, z), new(-.2f, 1.5f, z), new(.2f, 1.5f, z), new(.24f, 1, z)));
        mesh.AddExtruded(new(0, .55f, -.29f), Symbols.CreateHeart(mesh, radius: .24f), thickness: .05f, edgeRadius: .02f);
    }
}
