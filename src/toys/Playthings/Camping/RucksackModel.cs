namespace Toybox.Toys.Playthings;

/// <summary>3D model of a rucksack with a rolled mat.</summary>
static class RucksackModel
{
    /// <summary>Draws an upright rucksack with its front pocket towards the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(0, .02f, 0, size: new(1.1f, 1.35f, .7f), edgeRadius: .3f, steps: 4);
        DrawPocketAndFlap(mesh.SetPaint(trim.WithGloss(.2f)));
        DrawBuckleAndZip(mesh.SetPaint(Palette.Honey));
        DrawStraps(mesh.SetPaint(trim.Mix(Palette.Night, .2f).WithGloss(.2f)));
        DrawRolledMat(mesh.SetPaint(Palette.Lime.WithGloss(.1f)));
    }

    static void DrawPocketAndFlap(MeshBuilder mesh)
    {
        mesh.AddStandingBox(0, .12f, -.3f, size: new(.82f, .55f, .34f), edgeRadius: .15f, steps: 3);
        using (mesh.PushTransform(new Vector3(0, 1.08f, -.12f), pitch: 8))
            mesh.AddBox(new(1.08f, .42f, .78f), edgeRadius: .18f, steps: 3);
    }

    static void DrawBuckleAndZip(MeshBuilder mesh)
    {
        mesh.AddBox(0, .88f, -.5f, size: new(.13f, .2f, .06f), edgeRadius: .025f);
        mesh.AddBox(0, .5f, -.49f, size: new(.5f, .05f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawStraps(MeshBuilder mesh)
    {
        mesh.ForBothSides(.34f, x => mesh.AddTube(radius: .075f, segments: 7,
            new(x, 1.2f, .28f), new(x * 1.15f, .95f, .55f), new(x * 1.15f, .5f, .55f), new(x, .2f, .3f)));
        Vector3[] carryingLoop = [new(-.14f, 1.3f, .2f), new(-.1f, 1.5f, .2f), new(.1f, 1.5f, .2f), new(.14f, 1.3f, .2f)];
        mesh.AddTube(radius: .05f, segments: 7, carryingLoop);
    }

    static void DrawRolledMat(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(-.62f, 1.52f, .05f), roll: -90))
            mesh.AddCylinder(radius: .19f, height: 1.24f, edgeRadius: .08f, segments: 20);
    }
}
