namespace Toybox.Toys.Furniture;

/// <summary>3D model of a fireplace with a brick arch and flickering flames.</summary>
static class FireplaceModel
{
    /// <summary>Height at which the arch of the fireplace starts to curve, in units.</summary>
    const float ArchHeight = 1.35f;

    /// <summary>Creates the rigged model of a fireplace with a brick arch and flickering flames.</summary>
    public static RiggedModel Create(Colour stone, Colour shelf)
    {
        var model = ToyRig.Create(mesh => DrawHearth(mesh, stone, shelf));
        model.AddMovingPart(FlameModel.Flames, new(0, .68f, .06f), mesh => FlameModel.Draw(mesh, size: .85f));
        return model;
    }

    static void DrawHearth(MeshBuilder mesh, Colour stone, Colour shelf)
    {
        const float ArchRadius = 1.05f;
        var arc = mesh.GetArc(centre: new(0, ArchHeight), radii: new(ArchRadius), from: 0, to: 180, steps: 12, min: 6);
        var opening = mesh.RoundedOutline(radius: .1f, [new(ArchRadius, .3f), .. arc, new(-ArchRadius, .3f)]);
        var wall = mesh.CreateRoundedRectangle(.12f, left: -2, bottom: 0, right: 2, top: 3);
        mesh.SetPaint(stone.WithGloss(.35f)).AddExtruded(wall, thickness: 1.2f, edgeRadius: .1f, opening);
        mesh.SetPaint(Palette.Night.WithGloss(0)).AddStandingBox(0, .1f, .55f, size: new(2.6f, 2.6f, .12f), edgeRadius: .02f, steps: 1);
        DrawBrickArch(mesh, stone);
        mesh.SetPaint(shelf).AddStandingBox(0, 2.95f, -.08f, size: new(4.5f, .28f, 1.6f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 0, -.2f, size: new(4.4f, .24f, 1.9f), edgeRadius: .1f);
        DrawLogs(mesh);
    }

    static void DrawBrickArch(MeshBuilder mesh, Colour stone)
    {
        const float BrickAngle = 20, Gap = 1;
        if (mesh.Level == DetailLevel.Far) return;
        using var _ = mesh.PushTransform(0, ArchHeight, -.64f);
        for (int i = 0; i < 180 / BrickAngle; i++)
        {
            float start = i * BrickAngle;
            mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Poppy, .28f).WithGloss(.35f);
            var brick = Angle.RingSector(inner: 1.1f, outer: 1.5f, start + Gap, start + BrickAngle - Gap, mesh.GetStepCount(3));
            mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, brick), thickness: .16f, edgeRadius: .05f);
        }
    }

    static void DrawLogs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)).AddTube(radius: .17f, segments: 9, new(-.6f, .42f, -.1f), new(.6f, .42f, -.02f));
        mesh.AddTube(radius: .17f, segments: 9, new(-.5f, .44f, .28f), new(.55f, .44f, .2f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.3f))
            .AddTube(radius: .15f, segments: 9, new(-.45f, .7f, .2f), new(.4f, .68f, -.1f));
    }
}
