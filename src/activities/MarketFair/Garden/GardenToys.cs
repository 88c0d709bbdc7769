namespace Mobbi.MarketFair;

/// <summary>3D models of small objects in the garden, such as the bee and the seeds, and the sun's particle effect.</summary>
static class GardenToys
{
    /// <summary>Bee with changeable facial expressions.</summary>
    public static readonly Toy Bee = CreateBee();

    /// <summary>3D model of a smiling seed. Oversized, so that the player can see it in flight.</summary>
    public static readonly Model Seed = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .2f).WithGloss(.6f));
        mesh.AddMetaballs([new(0, .42f, 0, .42f), new(0, .85f, 0, .2f)], blendDistance: .3f, detail: 8);
        mesh.SetPaint(Palette.Cocoa).ForBothSides(.14f, x => mesh.AddSphere(new(x, .5f, -.4f), new Vector3(.05f, .08f, .04f), detail: 3));
        // The smile.
        mesh.AddTube(radius: .025f, segments: 5, new(-.09f, .36f, -.41f), new(0, .31f, -.43f), new(.09f, .36f, -.41f));
    });

    /// <summary>Particle effect for the golden sparkles that rain down from the sun when tapped.</summary>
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
}
