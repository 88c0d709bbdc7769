namespace Toybox.Toys.Playthings;

/// <summary>Model of an easel with an unfinished picture.</summary>
static class EaselModel
{
    /// <summary>Draws an easel with an unfinished picture.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame);
        mesh.ForBothSides(.85f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .08f, -.55f), new(x * .6f, 3, .05f)));
        mesh.AddTube(radius: .08f, segments: 8, new(0, .08f, .95f), new(0, 2.9f, .1f));
        mesh.AddBox(0, .95f, -.48f, new(2, .12f, .34f), edgeRadius: .05f);
        DrawUnfinishedPicture(mesh);
        DrawPaintPots(mesh);
    }

    static void DrawUnfinishedPicture(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, 1, -.4f), pitch: 12))
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(new(1.9f, 1.55f, .1f), edgeRadius: .04f);
            mesh.SetPaint(Palette.Sky.WithGloss(.2f)).AddBox(0, 1.05f, -.05f, new(1.7f, .8f, .04f), edgeRadius: .015f, steps: 1);
            mesh.SetPaint(Palette.Lime.WithGloss(.2f)).AddBox(-.2f, .35f, -.05f, new(1.3f, .5f, .04f), edgeRadius: .02f, steps: 1);
            mesh.SetPaint(Palette.Honey).AddSphere(new(.5f, 1.2f, -.08f), new Vector3(.19f, .19f, .03f), detail: 5);
            mesh.SetPaint(Palette.Poppy).AddBox(-.35f, .72f, -.085f, new(.5f, .4f, .03f), edgeRadius: .012f, steps: 1);
            mesh.SetPaint(Palette.Cocoa).AddExtruded(new(0, 0, -.085f),
                mesh.RoundedOutline(.02f, new(-.7f, .9f), new(0, .9f), new(-.35f, 1.2f)), thickness: .03f, edgeRadius: .01f);
        }
    }

    static void DrawPaintPots(MeshBuilder mesh)
    {
        foreach (var (i, colour) in new[] { Palette.Poppy, Palette.Honey, Palette.Ocean }.Index())
            mesh.SetPaint(colour).AddRevolved(new(-.5f + i * .3f, 1, -.56f), segments: 14, edgeRadius: .02f,
                new(0, 0), new(.1f, 0), new(.1f, .14f), new(0, .12f));
    }
}
