namespace Mobbi.FireRescue;

/// <summary>3D models of the rescue helicopter, facing along the z axis.</summary>
static class HelicopterModels
{
    public const float SeatHeight = 1.35f;

    /// <summary>Local position of the main rotor on the helicopter.</summary>
    public static readonly Vector3 RotorPosition = new(0, 5.35f, .1f);

    /// <summary>Local position of the water tank on the helicopter.</summary>
    public static readonly Vector3 TankPosition = new(0, .95f, .2f);

    /// <summary>Local position of the tail rotor on the helicopter.</summary>
    public static readonly Vector3 TailRotorPosition = new(.3f, 4.2f, -5);

    static readonly Colour red = new(0xE23A2C);
    static readonly Colour cream = Palette.Milk;
    static readonly Colour yellow = Palette.Honey;
    static readonly Colour metal = Palette.Milk.Mix(Palette.Night, .25f);

    static readonly Shape skin = Sdf.Ellipsoid(1.75f, 1.95f, 2.3f).At(0, 3, .35f)
        .IntersectedWith(blendDistance: .3f, Sdf.Above(1.25f))
        .UnionWith(.7f, Sdf.Capsule(new(0, 3.7f, -1.2f), new(0, 4.15f, -5), radius: .72f, endRadius: .3f));

    // Openings in the helicopter's cockpit, through which the pilot is visible from the sides and the front.
    static readonly Shape doorOpenings = Sdf.Box(4, 1.05f, 1.1f, cornerRadius: .7f).At(0, 3.45f, -.2f);
    static readonly Shape windscreenOpening = Sdf.Box(1.15f, .95f, 2, cornerRadius: .65f).At(0, 3.5f, 3.55f);

    static readonly Shape cabin = skin.Inflated(-.28f)
        .IntersectedWith(blendDistance: .1f, Sdf.Above(1.6f))
        .IntersectedWith(blendDistance: .1f, Sdf.HalfSpace(-Vector3.UnitZ, height: 1.7f));

    public static readonly Model Body = ShapeMesher.Build(skin.SubtractedBy(blendDistance: .05f, cabin)
        .SubtractedBy(blendDistance: .14f, Sdf.SmoothUnion(0, doorOpenings, windscreenOpening)), red.WithGloss(1),
        [
            new(Sdf.Below(2.1f), cream.WithGloss(1)),
            new(Sdf.HalfSpace(Vector3.UnitZ, height: -4.2f), yellow.WithGloss(1)),
            new(doorOpenings.Inflated(.15f), cream.WithGloss(1)),
            new(windscreenOpening.Inflated(.15f), cream.WithGloss(1)),
        ], cellSize: .1f);

    public static readonly Model FinsAndSkids = Model.Create(static mesh =>
    {
        DrawTailFins(mesh);
        DrawSkid(mesh, -1.3f);
        DrawSkid(mesh, 1.3f);
        DrawEngine(mesh);
        DrawHeadlight(mesh);
        DrawBackrest(mesh);
    });

    public static readonly Model Rotor = Model.Create(static mesh =>
    {
        mesh.Paint = yellow.WithGloss(1);
        mesh.AddSphere(default, new Vector3(.42f, .42f, .26f), detail: 6);
        const int BladeCount = 4;
        for (int i = 0; i < BladeCount; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: 45 + 360 / BladeCount * i)) DrawBlade(mesh);
    });

    public static readonly Model TailRotor = Model.Create(static mesh =>
    {
        mesh.Paint = yellow.WithGloss(1);
        mesh.AddSphere(default, new Vector3(.16f, .2f, .2f), detail: 5);
        mesh.Paint = cream.WithGloss(.8f);
        const int BladeCount = 3;
        for (int i = 0; i < BladeCount; i++)
            using (mesh.PushTransform(new Vector3(.12f, 0, 0), pitch: i * 360 / BladeCount))
            using (mesh.PushTransform(0, .55f, 0))
                mesh.AddBox(new(.08f, 1, .3f), edgeRadius: .035f, steps: 1);
    });

    /// <summary>3D model of the helicopter's water tank, with a blue band.</summary>
    public static readonly Model Tank = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = yellow.WithGloss(1);
        mesh.AddRevolved(segments: 18, edgeRadius: .16f, new(0, -.95f), new(.62f, -.95f), new(.62f, .95f), new(0, .95f));
        mesh.Paint = Palette.Ocean.WithGloss(1);
        mesh.AddRevolved(segments: 18, edgeRadius: .05f, new(0, -.3f), new(.67f, -.3f), new(.67f, .3f), new(0, .3f));
    });

    /// <summary>3D model of the helicopter's water nozzle, pointing along the z axis.</summary>
    public static readonly Model Nozzle = Model.Create(static mesh =>
    {
        mesh.Paint = metal.WithGloss(1);
        mesh.AddSphere(default, radius: .34f, detail: 6);
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = yellow.WithGloss(1);
        mesh.AddRevolved(segments: 14, edgeRadius: .06f, new(0, .1f), new(.2f, .1f), new(.34f, 1.15f), new(.2f, 1.2f),
            new(.16f, .9f), new(0, .9f));
    });

    // Adds a blade of the main rotor. The blade points along the x axis and has a red tip.
    static void DrawBlade(MeshBuilder mesh)
    {
        mesh.Paint = cream.WithGloss(.8f);
        mesh.AddBox(new Vector3(2.1f, 0, 0), new(3.6f, .58f, .12f), edgeRadius: .055f);
        mesh.Paint = red.WithGloss(.8f);
        mesh.AddBox(new Vector3(3.75f, 0, 0), new(.75f, .6f, .14f), edgeRadius: .06f);
    }

    static void DrawTailFins(MeshBuilder mesh)
    {
        mesh.Paint = red.WithGloss(1);
        var fin = mesh.RoundedOutline(.25f, new(-.75f, 1.5f), new(-.1f, 1.5f), new(.75f, 0), new(.3f, -.6f), new(-.45f, -.6f));
        using (mesh.PushTransform(TailRotorPosition with { X = 0 }, yaw: -90)) mesh.AddExtruded(fin, thickness: .3f, edgeRadius: .12f);
        using (mesh.PushTransform(0, 3.95f, -3.9f)) mesh.AddBox(new(2.5f, .18f, .75f), edgeRadius: .08f);
    }

    static void DrawSkid(MeshBuilder mesh, float x)
    {
        mesh.Paint = yellow.WithGloss(1);
        mesh.AddTube(radius: .17f, segments: 8, new(x, .62f, 2.9f), new(x, .3f, 2.55f), new(x, .17f, 2.1f), new(x, .17f, -1.5f));
        mesh.Paint = metal.WithGloss(1);
        foreach (float strutZ in stackalloc[] { 1.45f, -.8f })
            mesh.AddTube(radius: .12f, segments: 7, new(x, .2f, strutZ), new(x * .72f, 1.5f, strutZ));
    }

    static void DrawEngine(MeshBuilder mesh)
    {
        mesh.Paint = yellow.WithGloss(1);
        using (mesh.PushTransform(0, 4.72f, -.2f)) mesh.AddStandingBox(new(1.1f, .42f, 1.7f), edgeRadius: .2f);
        mesh.Paint = metal.WithGloss(1);
        mesh.AddTube(radius: .18f, segments: 9, new(0, 4.9f, RotorPosition.Z), RotorPosition);
    }

    static void DrawHeadlight(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(1);
        mesh.AddSphere(new(0, 2.2f, 2.42f), new Vector3(.26f, .26f, .14f), detail: 6);
    }

    static void DrawBackrest(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Ocean.WithGloss(.4f);
        using (mesh.PushTransform(0, SeatHeight - .1f, -.75f)) mesh.AddStandingBox(new(1.3f, 1.9f, .35f), edgeRadius: .16f);
    }

    static void AddBox(this MeshBuilder mesh, Vector3 position, Vector3 size, float edgeRadius)
    {
        using (mesh.PushTransform(position)) mesh.AddBox(size, edgeRadius, steps: 1);
    }
}
