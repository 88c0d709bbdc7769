namespace Toybox.Toys.Playthings;

/// <summary>3D model of an easel with an unfinished picture.</summary>
static class EaselModel
{
    /// <summary>Draws an easel with a painting of a house, and paint pots on its ledge.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        DrawStand(mesh.SetPaint(frame));
        using (mesh.PushTransform(new Vector3(0, 1, -.4f), pitch: 12)) DrawPainting(mesh);
        DrawPaintPot(mesh.SetPaint(Palette.Poppy), x: -.5f);
        DrawPaintPot(mesh.SetPaint(Palette.Honey), x: -.2f);
        DrawPaintPot(mesh.SetPaint(Palette.Ocean), x: .1f);
    }

    static void DrawStand(MeshBuilder mesh)
    {
        mesh.ForBothSides(.85f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .08f, -.55f), new(x * .6f, 3, .05f)));
        mesh.AddTube(radius: .08f, segments: 8, new(0, .08f, .95f), new(0, 2.9f, .1f));
        mesh.AddBox(0, .95f, -.48f, size: new(2, .12f, .34f), edgeRadius: .05f);
    }

    static void DrawPainting(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(new(1.9f, 1.55f, .1f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Sky.WithGloss(.2f)).AddBox(0, 1.05f, -.05f, size: new(1.7f, .8f, .04f), edgeRadius: .015f, steps: 1);
        mesh.SetPaint(Palette.Lime.WithGloss(.2f)).AddBox(-.2f, .35f, -.05f, size: new(1.3f, .5f, .04f), edgeRadius: .02f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.5f, 1.2f, -.08f), radii: new(.19f, .19f, .03f), detail: 5);
        DrawPaintedHouse(mesh);
    }

    static void DrawPaintedHouse(MeshBuilder mesh)
    {
        const float MiddleX = -.35f, EavesY = .9f, FrontZ = -.085f;
        var roof = mesh.RoundedOutline(radius: .02f, new(-.7f, EavesY), new(0, EavesY), new(MiddleX, 1.2f));
        mesh.SetPaint(Palette.Poppy).AddBox(MiddleX, .72f, FrontZ, size: new(.5f, .4f, .03f), edgeRadius: .012f, steps: 1);
        mesh.SetPaint(Palette.Cocoa).AddExtruded(new(0, 0, FrontZ), roof, thickness: .03f, edgeRadius: .01f);
    }

    static void DrawPaintPot(MeshBuilder mesh, float x) => mesh.AddRevolved(new(x, 1, -.56f), segments: 14, edgeRadius: .02f,
        new(0, 0), new(.1f, 0), new(.1f, .14f), new(0, .12f));
}
