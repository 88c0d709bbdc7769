namespace Toybox.Toys.Tools;

/// <summary>3D model of a wet paintbrush.</summary>
static class PaintbrushModel
{
    /// <summary>Adds a wet paintbrush to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour paint, Colour handle)
    {
        mesh.Paint = handle;
        mesh.AddRevolved(segments: 16, mesh.CreateSmoothProfile(
            new(0, 0), new(.07f, .02f), new(.09f, .16f), new(.065f, .4f), new(.11f, .58f), new(.1f, .62f)));
        mesh.Paint = Materials.Steel;
        mesh.AddBox(0, .72f, 0, size: new(.44f, .24f, .16f), edgeRadius: .04f);
        mesh.Paint = Palette.Straw.WithGloss(.1f);
        mesh.AddBox(0, .92f, 0, size: new(.4f, .22f, .13f), edgeRadius: .03f);

        mesh.Paint = paint.WithGloss(.8f);
        var wetBristles = mesh.RoundedOutline(radius: .07f,
            new(-.205f, .92f), new(-.07f, .97f), new(.06f, .9f), new(.205f, .96f), new(.18f, 1.18f), new(0, 1.25f), new(-.18f, 1.18f));
        mesh.AddExtruded(wetBristles, thickness: .16f, edgeRadius: .07f);
    }
}
