namespace Toybox.Toys.Tools;

/// <summary>3D model of a spray bottle.</summary>
static class SprayBottleModel
{
    /// <summary>Adds a spray bottle to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour bottle, Colour trigger)
    {
        mesh.Paint = bottle.WithGloss(.9f);
        mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, 0), new(.26f, 0), new(.26f, .42f), new(.1f, .68f), new(0, .68f));
        DrawHead(mesh, trigger);
        mesh.AddExtruded(new(0, .25f, -.26f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawHead(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddCylinder(new(0, .66f, 0), radius: .12f, height: .12f, edgeRadius: .02f, segments: 16);
        var head = mesh.RoundedOutline(radius: .06f, new(-.2f, .76f), new(.2f, .76f), new(.24f, .96f), new(-.3f, .96f), new(-.3f, .84f));
        mesh.AddExtruded(head, thickness: .2f, edgeRadius: .07f);
        mesh.AddTube(radius: .04f, segments: 7, new(-.14f, .8f, 0), new(-.22f, .62f, 0), new(-.18f, .5f, 0));
        mesh.Paint = Palette.Milk;
        mesh.AddBox(-.33f, .9f, 0, size: new(.08f, .1f, .1f), edgeRadius: .03f);
    }
}
