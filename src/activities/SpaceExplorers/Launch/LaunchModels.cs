namespace Mobbi.SpaceExplorers;

/// <summary>Models of the launch pad, the tower beside it, and the cart.</summary>
static class LaunchModels
{
    const float TowerHeight = 15;

    static readonly Colour steel = new(0x8A93B8);
    static readonly Colour dark = new(0x39405F);
    static readonly Colour concrete = new(0xD9C6B8);

    /// <summary>Height of the launch pad above the ground, in units.</summary>
    public const float PadHeight = .5f;

    /// <summary>Height of the cart's loading bed above the ground, in units.</summary>
    public const float BedHeight = 1.15f;

    public static readonly Toy Pad = new()
    {
        Name = "Launch pad", CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(concrete).AddFlatDisc(5.2f, .3f, edge: .1f, segments: 40);
            using (mesh.PushTransform(0, .25f, 0))
                mesh.SetPaint(new Colour(0xEDE0D2)).AddFlatDisc(4.2f, PadHeight - .25f, edge: .1f, segments: 40);
            for (int i = 0; i < 20; i++)
            {
                // Dark and yellow warning stripes around the edge.
                var direction = Angle.Direction(i * 18);
                mesh.SetPaint((i % 2 == 0 ? Palette.Honey : dark).WithGloss(.3f));
                using (mesh.PushTransform(direction.X * 4.75f, .3f, direction.Y * 4.75f, yaw: -i * 18))
                    mesh.AddBox(new(.7f, .1f, 1.1f), .04f, steps: 1);
            }
            // Blocks under the fins of the shuttle.
            mesh.SetPaint(ShuttleModels.Teal.WithGloss(.4f))
                .ForBothSides(3.35f, x => mesh.AddStandingBox(x, PadHeight - .05f, 0, new(1.6f, .35f, 1.3f), .12f));
        }),
    };

    /// <summary>Model of a metal tower with lamps and a crane arm.</summary>
    public static readonly Toy Tower = new()
    {
        Name = "Tower", CollisionShapes = [CollisionShape.Box(new(2.4f, 13, 2), new(0, 6.5f, 0))],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(new Colour(0xC7505A))
                .ForBothSides(1, x => mesh.ForBothSides(.8f, z => mesh.AddTube(.13f, 7, new(x, 0, z), new(x, TowerHeight, z))));
            for (int i = 0; i < 7; i++)
            {
                float y = i * 2.1f + .6f;
                mesh.SetPaint(new Colour(0xE9A08C)).ForBothSides(.8f, z => mesh.AddTube(.08f, 6, new(-1, y, z), new(1, y + 1.9f, z)));
                mesh.AddBox(0, y, 0, new(2.3f, .14f, 1.9f), .05f, steps: 1);
            }
            mesh.SetPaint(new Colour(0xC7505A)).AddBox(1.4f, 11.8f, 0, new(3.2f, .4f, .8f), .12f);
            mesh.SetPaint(Palette.Poppy.Unlit()).AddSphere(new(0, TowerHeight + .3f, 0), .4f, detail: 5);
            mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(1, x => mesh.AddSphere(new(x, 8.7f, -.9f), .2f, detail: 4));
        }),
    };

    /// <summary>Model of a round carpet on which an astronaut waits.</summary>
    public static readonly Toy WaitingSpot = new()
    {
        Name = "Waiting spot", CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddFlatDisc(1.25f, .08f, edge: .04f, segments: 30);
            using (mesh.PushTransform(0, .05f, 0))
                mesh.SetPaint(ShuttleModels.Orange.WithGloss(.2f)).AddFlatDisc(1, .07f, edge: .03f, segments: 30);
        }),
    };

    /// <summary>Model of the cart without its flag. Its front points along the negative x axis.</summary>
    public static readonly Model Cart = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0x2FB07A).WithGloss(1)).AddStandingBox(1.2f, .55f, 0, new(6, .6f, 2.3f), .25f);
        mesh.AddStandingBox(-2.6f, .5f, 0, new(2, .75f, 2.3f), .3f);
        mesh.AddStandingBox(-3.45f, .7f, 0, new(.8f, 1.1f, 2.1f), .3f, steps: 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f)).AddStandingBox(-1.55f, .9f, 0, new(.4f, 1.9f, 2), .18f);
        mesh.AddBox(-3.95f, .7f, 0, new(.3f, .36f, 2.4f), .14f);
        mesh.SetPaint(Palette.Honey.Unlit()).ForBothSides(.65f, z => mesh.AddSphere(new(-3.86f, 1.3f, z), .24f, detail: 4));
        mesh.SetPaint(dark).AddTube(.06f, 6, new(-3.2f, 1.7f, 0), new(-2.9f, 2.1f, 0));
        using (mesh.PushTransform(new Vector3(-2.9f, 2.12f, 0), roll: -50)) mesh.AddFlatRing(.4f, .07f);
        // Low rim around each slot for an item.
        mesh.SetPaint(Palette.Honey.WithGloss(.7f));
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(SlotX(i), BedHeight, 0)) mesh.AddFlatDisc(.8f, .12f, edge: .05f, segments: 26);
        foreach (float x in stackalloc[] { -2.7f, .2f, 3 })
            mesh.ForBothSides(1.05f, z =>
            {
                using var _ = mesh.PushTransform(new Vector3(x, .62f, z), pitch: 90);
                mesh.SetPaint(dark.WithGloss(.3f)).AddRevolved(24, .14f, new(0, -.22f), new(.62f, -.22f), new(.62f, .22f), new(0, .22f));
                mesh.SetPaint(Palette.Milk.WithGloss(1))
                    .AddRevolved(16, .06f, new(0, -.27f), new(.28f, -.27f), new(.28f, .27f), new(0, .27f));
            });
    });

    public static readonly Model Flag = Model.Create(mesh =>
    {
        mesh.SetPaint(steel).AddTube(.06f, 7, default, new(0, 2.5f, 0));
        mesh.SetPaint(Palette.Honey.Unlit()).AddSphere(new(0, 2.55f, 0), .15f, detail: 4);
        mesh.SetPaint(ShuttleModels.Orange.WithGloss(.3f));
        using (mesh.PushTransform(.78f, 1.95f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.1f, new(-.72f, -.5f), new(.7f, -.38f), new(.5f, .05f), new(.7f, .5f), new(-.72f, .5f)),
                .1f, .04f);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(.55f, 1.98f, 0)) mesh.AddExtruded(Symbols.CreateStar(mesh, .3f), .16f, .04f);
    });

    /// <summary>Returns the x coordinate of a slot on the loading bed. Slots are numbered from 0 on the left.</summary>
    public static float SlotX(int slot) => -.35f + 1.85f * slot;
}
