namespace Toybox.Toys.Furniture;

/// <summary>3D model of a pump bottle, for example for liquid soap.</summary>
static class PumpBottleModel
{
    /// <summary>Adds a pump bottle to the mesh, for example for liquid soap.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour pump)
    {
        const float Radius = .27f, Height = .68f, SpoutY = .93f;
        Vector2[] bottle = [new(0, 0), new(Radius, 0), new(Radius, .55f), new(.12f, Height), new(0, Height)];
        Vector2[] collarAndStem = [new(0, 0), new(.13f, 0), new(.12f, .1f), new(.05f, .12f), new(.05f, .26f), new(0, .26f)];
        Vector3[] spout = [new(.08f, SpoutY, 0), new(-.12f, SpoutY, 0), new(-.26f, SpoutY - .07f, 0)];
        mesh.SetPaint(colour.WithGloss(.9f)).AddRevolved(segments: 24, edgeRadius: .09f, bottle);
        mesh.SetPaint(pump).AddRevolved(new(0, Height - .02f, 0), segments: 16, edgeRadius: .03f, collarAndStem);
        mesh.AddTube(radius: .06f, segments: 8, spout);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new Vector3(0, .32f, -Radius), Symbols.CreateDrop(mesh, radius: .08f), thickness: .04f, edgeRadius: .015f);
    }
}
