namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pair of binoculars.</summary>
static class BinocularsModel
{
    /// <summary>Draws a pair of binoculars on the ground, pointing towards the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.ForBothSides(.24f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, .24f, .38f), pitch: -90)) DrawTube(mesh, colour);
        });
        DrawBridge(mesh, colour);
    }

    static void DrawTube(MeshBuilder mesh, Colour colour)
    {
        Vector2[] tube = [new(0, 0), new(.15f, 0), new(.16f, .3f), new(.23f, .5f), new(.23f, .8f), new(0, .78f)];
        Vector2[] lens = [new(0, 0), new(.19f, 0), new(0, .04f)];
        mesh.SetPaint(colour).AddRevolved(segments: 22, edgeRadius: .03f, tube);
        mesh.SetPaint(Palette.Night).AddCylinder(new(0, -.05f, 0), radius: .17f, height: .12f, edgeRadius: .02f, segments: 20);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f)).AddRevolved(new(0, .78f, 0), segments: 18, edgeRadius: .01f, lens);
    }

    static void DrawBridge(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Night, .3f)).AddBox(0, .28f, .05f, size: new(.3f, .16f, .32f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Honey).AddCylinder(new(0, .38f, .05f), radius: .07f, height: .08f, edgeRadius: .02f, segments: 14);
    }
}
