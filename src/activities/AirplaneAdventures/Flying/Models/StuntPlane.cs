namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the player's small plane and its moving parts. The nose points along the positive x axis.</summary>
static class StuntPlane
{
    static readonly Model hull = CreateHull();

    /// <summary>3D model of the plane without its front wheels and propeller. The renderer's tint sets the main colour.</summary>
    public static readonly Model Body = Model.Create(mesh =>
    {
        mesh.AddModel(hull);
        AddWingsAndTail(mesh);
        AddStarBadges(mesh);
        AddWindscreen(mesh);
        AddWheelStruts(mesh);
        mesh.AddSideWheel(new(-2.85f, .1f, 0), radius: .2f, Palette.Milk);
    });

    public static readonly Model Wheel = Model.Create(mesh =>
    {
        mesh.AddSideWheel(default, radius: .42f, Palette.Milk);
        mesh.SetPaint(Palette.Poppy).ForBothSides(.2f, z => mesh.AddSphere(new(.14f, 0, z), radius: .06f, detail: 2));
    });

    /// <summary>3D model of a propeller that rotates about the z axis.</summary>
    public static readonly Model Propeller = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(.32f, .32f, .45f), detail: 5);
        mesh.Paint = Palette.Milk.Mix(Palette.Cocoa, .35f);
        foreach (var direction in Angle.Directions(3))
            mesh.AddTube(segments: 7, static t => .07f + .11f * t, default, new(direction * 1.05f, 0));
    });

    static Model CreateHull()
    {
        var nose = Sdf.Ellipsoid(1.7f, .92f, .95f).At(.65f, 0, 0);
        var tail = Sdf.Capsule(new(-.4f, .05f, 0), new(-2.8f, .5f, 0), radius: .8f, endRadius: .26f);
        var cockpit = Sdf.Ellipsoid(.85f, 1.1f, .7f).At(.05f, .75f, 0);
        PaintRegion nosePaint = new(Sdf.HalfSpace(-Vector3.UnitX, height: -1.85f), Palette.Milk.WithGloss(1));
        PaintRegion tailStripe = new(Sdf.Box(.16f, 2, 2, cornerRadius: .01f).At(-1.75f, 0, 0), Palette.Milk.WithGloss(1));
        return ShapeMesher.Build(nose.UnionWith(.6f, tail).SubtractedBy(.1f, cockpit), Paint.Tinted,
            [nosePaint, tailStripe], cellSize: .1f);
    }

    static void AddWingsAndTail(MeshBuilder mesh)
    {
        // The nose of the shared parts points along negative x.
        using var _ = mesh.PushTransform(0, 0, 0, yaw: 180);
        mesh.SetPaint(Palette.Milk).AddWings(-.7f, -.35f, halfSpan: 3.1f, chord: 1.5f, sweep: .15f);
        mesh.AddWings(2.6f, .5f, halfSpan: 1.3f, chord: .85f, sweep: .2f);
        mesh.Paint = Paint.Tinted;
        // Coloured bands across the plane's wings.
        mesh.ForBothSides(2.45f, z => mesh.AddBox(-.55f, -.35f, z, new(1.3f, .35f, .4f), edgeRadius: .14f));
        using (mesh.PushTransform(new Vector3(2.55f, .5f, 0), scale: .55f)) mesh.AddFin(0, 0);
    }

    static void AddStarBadges(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .2f)).ForBothSides(.74f, z =>
        {
            using (mesh.PushTransform(-1.05f, .15f, z))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .32f), thickness: .14f, edgeRadius: .05f);
        });
    }

    static void AddWindscreen(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(1.05f, 1.05f, 0), roll: 25))
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .4f)).AddBox(new(.1f, .65f, 1.1f), edgeRadius: .05f);
    }

    static void AddWheelStruts(MeshBuilder mesh) => mesh.SetPaint(PlaneParts.Metal)
        .ForBothSides(1, z => mesh.AddTube(radius: .08f, segments: 6, new(.5f, -.4f, .6f * z), new(.1f, -.92f, .85f * z)));
}
