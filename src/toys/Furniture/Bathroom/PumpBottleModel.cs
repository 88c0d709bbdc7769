namespace Toybox.Toys.Furniture;

/// <summary>Model of a bottle with a pump.</summary>
static class PumpBottleModel
{
    /// <summary>Adds a bottle with a pump to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour pump)
    {
        mesh.SetPaint(colour.WithGloss(.9f))
            .AddRevolved(segments: 24, edgeRadius: .09f, new(0, 0), new(.27f, 0), new(.27f, .55f), new(.12f, .68f), new(0, .68f));
        mesh.SetPaint(pump).AddRevolved(new(0, .66f, 0), segments: 16, edgeRadius: .03f,
            new(0, 0), new(.13f, 0), new(.12f, .1f), new(.05f, .12f), new(.05f, .26f), new(0, .26f));
        mesh.AddTube(radius: .06f, segments: 8, new(.08f, .93f, 0), new(-.12f, .93f, 0), new(-.26f, .86f, 0));
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .32f, -.27f), Symbols.CreateDrop(mesh, radius: .08f), thickness: .04f, edgeRadius: .015f);
    }
}
