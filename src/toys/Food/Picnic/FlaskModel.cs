namespace Toybox.Toys.Food;

/// <summary>Model of a vacuum flask.</summary>
static class FlaskModel
{
    /// <summary>Adds a vacuum flask whose lid is a cup to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 24, edgeRadius: .06f, new(0, 0), new(.25f, 0), new(.25f, .8f), new(.2f, .88f), new(0, .88f));
        mesh.SetPaint(Materials.StainlessSteel).AddRevolved(new(0, .12f, 0), segments: 24, edgeRadius: .02f,
            new(.24f, 0), new(.265f, 0), new(.265f, .07f), new(.24f, .07f));
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(new(0, .84f, 0), segments: 22, edgeRadius: .04f, new(0, 0), new(.21f, 0), new(.19f, .3f), new(0, .3f));
        mesh.AddTube(radius: .035f, segments: 7, new(.19f, 1.06f, 0), new(.32f, 1.04f, 0), new(.32f, .93f, 0), new(.2f, .9f, 0));
    }
}
