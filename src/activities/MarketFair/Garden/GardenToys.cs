namespace Mobbi.MarketFair;

/// <summary>Models and particle effects of the garden.</summary>
static class GardenToys
{
    /// <summary>Height of the soil in a raised bed, in units.</summary>
    public const float BedHeight = 1.5f;

    static readonly Colour clay = new(0xC8694A);
    static readonly Colour soil = new(0x5A3A2C);

    /// <summary>Model of a raised bed: a clay trough with dark soil.</summary>
    public static readonly Model Bed = Model.Create(static mesh =>
    {
        AddTrough(mesh);
        AddSoil(mesh);
        AddFlowers(mesh);
    });

    /// <summary>Model of the smiling rain cloud.</summary>
    public static readonly Model Cloud = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0xF4F0FF).WithGloss(.25f));
        Vector4[] puffs =
        [
            new(0, .2f, 0, 1.35f),
            new(-1.5f, -.15f, .1f, 1),
            new(1.55f, -.1f, .1f, 1.05f),
            new(-.75f, .75f, .2f, .95f),
            new(.85f, .8f, .2f, .9f),
            new(-2.35f, -.35f, .2f, .6f),
            new(2.45f, -.3f, .2f, .62f),
        ];
        mesh.AddMetaballs(puffs, blendDistance: .14f, detail: 12);
        AddCloudFace(mesh);
    });

    /// <summary>Animator controller of the rain cloud. In its idle animation, the cloud floats up and down and sways.</summary>
    public static readonly AnimatorController CloudController = CreateCloudController();

    /// <summary>Prefab of a bee with a printed face, whose expression can be changed.</summary>
    public static readonly Toy Bee = CreateBee();

    /// <summary>Model of a smiling seed. It is larger than life, because a small object would be hard to see in flight.</summary>
    public static readonly Model Seed = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .2f).WithGloss(.6f));
        mesh.AddMetaballs([new(0, .42f, 0, .42f), new(0, .85f, 0, .2f)], blendDistance: .3f, detail: 8);
        mesh.SetPaint(Palette.Cocoa).ForBothSides(.14f, x => mesh.AddSphere(new(x, .5f, -.4f), new Vector3(.05f, .08f, .04f), detail: 3));
        // The smile.
        mesh.AddTube(radius: .025f, segments: 5, new(-.09f, .36f, -.41f), new(0, .31f, -.43f), new(.09f, .36f, -.41f));
    });

    /// <summary>Creates a particle effect of steady rain that falls onto the raised beds.</summary>
    /// <param name="area">Width and height of the emission area, in units.</param>
    /// <param name="rate">Emission rate, in drops per second.</param>
    public static ParticleEffect CreateRain(Vector2 area, float rate) => new("Rain", system =>
    {
        ParticleEffect.Rain.Configure(system);
        system.PlaysOnStart = false;
        system.Shape = EmissionShape.Box(new(area.X, area.Y, 0));
        system.Rate = rate;
        system.Size = (.2f, .3f);
        // Each drop disappears when it hits a bed.
        system.Speed = (-5, -4);
        system.Lifetime = 2;
        system.CollisionLayers = 1u << BedLayer;
    });

    static void AddCloudFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).ForBothSides(.46f, x => mesh.AddSphere(new(x, .3f, -1.3f), new Vector3(.12f, .17f, .07f), detail: 5));
        var smile = Angle.DirectionsBetween(215, 325, steps: 8)
            .Select(static direction => new Vector3(direction.X * .34f, .22f + direction.Y * .34f, -1.34f));
        mesh.AddTube(radius: .05f, segments: 6, [.. smile]);
        mesh.SetPaint(Palette.Blossom);
        mesh.ForBothSides(.86f, x => mesh.AddSphere(new(x, .02f, -1.2f), new Vector3(.2f, .14f, .06f), detail: 4));
    }

    static void AddTrough(MeshBuilder mesh)
    {
        mesh.SetPaint(clay.WithGloss(.25f)).AddStandingBox(new(4.9f, BedHeight - .1f, 3.6f), edgeRadius: .3f, steps: 3);
        mesh.SetPaint(clay.Mix(Palette.Milk, .22f).WithGloss(.25f));
        using (mesh.PushTransform(0, BedHeight - .34f, 0)) mesh.AddStandingBox(new(5.2f, .3f, 3.9f), edgeRadius: .14f);
    }

    // Adds a rounded surface of soil with some clods on it to the mesh.
    static void AddSoil(MeshBuilder mesh)
    {
        mesh.SetPaint(soil.WithGloss(.05f));
        using (mesh.PushTransform(0, BedHeight - .06f, 0)) mesh.AddSphere(default, new Vector3(2.3f, .22f, 1.65f), detail: 8);
        foreach (var (i, direction) in Angle.Directions(11, startAngle: 8).Index())
        {
            float distance = 1.5f + i % 3 * .3f;
            float height = BedHeight + .02f - i % 3 * .03f;
            mesh.AddSphere(new(direction.X * distance, height, direction.Y * 1.15f), new Vector3(.2f, .12f, .16f), detail: 3);
        }
    }

    static void AddFlowers(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        foreach (float x in stackalloc[] { -1.5f, 0, 1.5f })
            using (mesh.PushTransform(x, BedHeight * .42f, -1.8f))
                mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .1f, outer: .26f), thickness: .08f, edgeRadius: .03f);
    }

    static AnimatorController CreateCloudController()
    {
        var sway = Clip.Loop("Swaying", seconds: 6, static (pose, t) =>
        {
            pose.Move(Joint.Body, y: .12f * Curves.SineWave(t, 1 / 3f));
            pose.Squash(Joint.Body, .025f * Curves.SineWave(t, 1 / 3f));
            pose.Rotate(Joint.Body, z: 2 * Curves.SineWave(t, 1 / 6f));
        });
        var idleState = AnimatorState.While("isIdle", sway) with { BlendSeconds = .4f };
        return ObjectControllers.Default.With(new AnimatorLayer("Air", idleState) { IsAdditive = true });
    }

    static Toy CreateBee()
    {
        var model = new Bug
        {
            BodyColour = Palette.Honey,
            Pattern = [new(Patterns.Bands(spacing: .4f, fraction: .42f, start: .16f), Palette.Night)],
            Head = new() { Size = .52f, HasPrintedFace = true },
        }.Build();
        var bounds = model.RestBounds;
        return new()
        {
            Name = "Bee",
            RiggedModel = model,
            Controller = AnimalControllers.Animal,
            HasProceduralAnimation = true,
            Voice = Voice.ForAnimal("bee"),
            CollisionShapes = [CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre)],
        };
    }

    /// <summary>Particle effect of golden sparkles, which fall from the sun for a short time when the player taps it.</summary>
    public static readonly ParticleEffect Sunlight = new("Sunlight", static system =>
    {
        ParticleEffect.Sparkles.Configure(system);
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Duration = 1.4f;
        system.Rate = 46;
        system.Shape = EmissionShape.Box(new(4, 2.6f, 4));
        system.Size = (.3f, .75f);
        system.Speed = 0;
        system.Gravity = 2.2f;
        system.Lifetime = (.7f, 1.1f);
    });

    /// <summary>Object layer of the raised beds, used to detect touches, rain and water from the watering can.</summary>
    public const int BedLayer = 24;
}
