namespace Toybox.Toys.Playthings;

/// <summary>Model of a blackboard with digits and chalks.</summary>
static class BlackboardModel
{
    /// <summary>Draws a blackboard with digits and chalks.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        DrawFrame(mesh, frame);
        mesh.SetPaint(Palette.Pine.Mix(Palette.Night, .35f).WithGloss(.05f))
            .AddBox(0, 1.95f, .02f, new(2.7f, 1.6f, .1f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(frame).AddBox(0, 1, -.2f, new(2.6f, .09f, .3f), edgeRadius: .035f);
        DrawDigits(mesh);
        DrawChalks(mesh);
    }

    static void DrawFrame(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(1.3f, x =>
        {
            mesh.AddStandingBox(x, 0, 0, new(.2f, 2.9f, .2f), edgeRadius: .08f);
            mesh.AddStandingBox(x, 0, 0, new(.26f, .12f, 1.1f), edgeRadius: .05f);
        });
        mesh.AddExtruded(
            mesh.CreateRoundedRectangle(.12f, -1.5f, 1, 1.5f, 2.9f),
            thickness: .22f, edgeRadius: .08f,
            mesh.CreateRoundedRectangle(.06f, -1.32f, 1.18f, 1.32f, 2.72f));
    }

    static void DrawDigits(MeshBuilder mesh)
    {
        foreach (var (x, digit, chalk) in new[] { (-.75f, '1', Palette.Milk), (0f, '2', Palette.Honey), (.75f, '3', Palette.Blossom) })
        {
            mesh.SetPaint(chalk.WithGloss(0));
            using (mesh.PushTransform(x, 1.55f, -.04f)) mesh.AddGlyph(digit, height: .75f, thickness: .055f);
        }
    }

    static void DrawChalks(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(radius: .035f, segments: 6, new(-.6f, 1.08f, -.24f), new(-.35f, 1.08f, -.24f));
        mesh.SetPaint(Palette.Honey).AddTube(radius: .035f, segments: 6, new(-.2f, 1.08f, -.22f), new(0, 1.08f, -.26f));
    }
}
