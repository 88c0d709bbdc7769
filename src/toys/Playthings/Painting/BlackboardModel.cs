namespace Toybox.Toys.Playthings;

/// <summary>3D model of a blackboard on a stand.</summary>
static class BlackboardModel
{
    /// <summary>Draws a blackboard with three coloured digits, and two pieces of chalk on its ledge.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame).ForBothSides(1.3f, x => DrawLeg(mesh, x));
        DrawFrame(mesh.SetPaint(frame));
        mesh.SetPaint(Palette.Pine.Mix(Palette.Night, .35f).WithGloss(.05f))
            .AddBox(0, 1.95f, .02f, size: new(2.7f, 1.6f, .1f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(frame).AddBox(0, 1, -.2f, size: new(2.6f, .09f, .3f), edgeRadius: .035f);
        DrawDigit(mesh, '1', x: -.75f, Palette.Milk);
        DrawDigit(mesh, '2', x: 0, Palette.Honey);
        DrawDigit(mesh, '3', x: .75f, Palette.Blossom);
        DrawChalks(mesh);
    }

    static void DrawLeg(MeshBuilder mesh, float x)
    {
        mesh.AddStandingBox(x, 0, 0, size: new(.2f, 2.9f, .2f), edgeRadius: .08f);
        mesh.AddStandingBox(x, 0, 0, size: new(.26f, .12f, 1.1f), edgeRadius: .05f);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        var outside = mesh.CreateRoundedRectangle(radius: .12f, left: -1.5f, bottom: 1, right: 1.5f, top: 2.9f);
        var inside = mesh.CreateRoundedRectangle(radius: .06f, left: -1.32f, bottom: 1.18f, right: 1.32f, top: 2.72f);
        mesh.AddExtruded(outside, thickness: .22f, edgeRadius: .08f, inside);
    }

    static void DrawDigit(MeshBuilder mesh, char digit, float x, Colour chalk)
    {
        mesh.Paint = chalk.WithGloss(0);
        using (mesh.PushTransform(x, 1.55f, -.04f)) mesh.AddGlyph(digit, height: .75f, thickness: .055f);
    }

    static void DrawChalks(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddCrossbar(radius: .035f, left: -.6f, right: -.35f, segments: 6, y: 1.08f, z: -.24f);
        mesh.SetPaint(Palette.Honey).AddTube(radius: .035f, segments: 6, new(-.2f, 1.08f, -.22f), new(0, 1.08f, -.26f));
    }
}
