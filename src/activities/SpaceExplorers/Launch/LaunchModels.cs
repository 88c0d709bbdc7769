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
            mesh.In(concrete).Coin(5.2f, .3f, .1f, 40);
            using (mesh.At(0, .25f, 0)) mesh.In(new Colour(0xEDE0D2)).Coin(4.2f, PadHeight - .25f, .1f, 40);
            for (int i = 0; i < 20; i++)
            {
                // Dark and yellow warning stripes around the edge.
                var direction = Angle.Direction(i * 18);
                mesh.In((i % 2 == 0 ? Palette.Honey : dark).Shine(.3f));
                using (mesh.At(direction.X * 4.75f, .3f, direction.Y * 4.75f, yaw: -i * 18)) mesh.AddBox(new(.7f, .1f, 1.1f), .04f, 1);
            }
            // Blocks under the fins of the shuttle.
            mesh.In(ShuttleModels.Teal.Shine(.4f)).Both(3.35f, x => mesh.Block(x, PadHeight - .05f, 0, new(1.6f, .35f, 1.3f), .12f));
        }),
    };

    /// <summary>Metal tower with lamps and a crane arm.</summary>
    public static readonly Toy Tower = new()
    {
        Name = "Tower", CollisionShapes = [CollisionShape.Box(new(2.4f, 13, 2), new(0, 6.5f, 0))],
        Model = Model.Create(mesh =>
        {
            mesh.In(new Colour(0xC7505A)).Both(1, x => mesh.Both(.8f, z =>
                mesh.AddTube(.13f, 7, new(x, 0, z), new(x, TowerHeight, z))));
            for (int i = 0; i < 7; i++)
            {
                float y = i * 2.1f + .6f;
                mesh.In(new Colour(0xE9A08C)).Both(.8f, z => mesh.AddTube(.08f, 6, new(-1, y, z), new(1, y + 1.9f, z)));
                mesh.Box(0, y, 0, new(2.3f, .14f, 1.9f), .05f, 1);
            }
            mesh.In(new Colour(0xC7505A)).Box(1.4f, 11.8f, 0, new(3.2f, .4f, .8f), .12f);
            mesh.In(Palette.Poppy.Unlit()).AddSphere(new(0, TowerHeight + .3f, 0), .4f, 5);
            mesh.In(Palette.Honey.Unlit()).Both(1, x => mesh.AddSphere(new(x, 8.7f, -.9f), .2f, 4));
        }),
    };

    /// <summary>Round carpet on which an astronaut waits.</summary>
    public static readonly Toy Spot = new()
    {
        Name = "Waiting spot", CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.In(Palette.Milk.Shine(.2f)).Coin(1.25f, .08f, .04f, 30);
            using (mesh.At(0, .05f, 0)) mesh.In(ShuttleModels.Orange.Shine(.2f)).Coin(1, .07f, .03f, 30);
        }),
    };

    /// <summary>Cart without its flag. Its front points along the negative x axis.</summary>
    public static readonly Model Cart = Model.Create(mesh =>
    {
        mesh.In(new Colour(0x2FB07A).Shine(1)).Block(1.2f, .55f, 0, new(6, .6f, 2.3f), .25f);
        mesh.Block(-2.6f, .5f, 0, new(2, .75f, 2.3f), .3f);
        mesh.Block(-3.45f, .7f, 0, new(.8f, 1.1f, 2.1f), .3f, 3);
        mesh.In(Palette.Milk.Shine(.6f)).Block(-1.55f, .9f, 0, new(.4f, 1.9f, 2), .18f);
        mesh.Box(-3.95f, .7f, 0, new(.3f, .36f, 2.4f), .14f);
        mesh.In(Palette.Honey.Unlit()).Both(.65f, z => mesh.AddSphere(new(-3.86f, 1.3f, z), .24f, 4));
        mesh.In(dark).AddTube(.06f, 6, new(-3.2f, 1.7f, 0), new(-2.9f, 2.1f, 0));
        using (mesh.At(new Vector3(-2.9f, 2.12f, 0), roll: -50)) mesh.Ring(.4f, .07f);
        // Low rim around each slot for an item.
        mesh.In(Palette.Honey.Shine(.7f));
        for (int i = 0; i < 3; i++)
            using (mesh.At(SlotX(i), BedHeight, 0)) mesh.Coin(.8f, .12f, .05f, 26);
        foreach (float x in stackalloc[] { -2.7f, .2f, 3 })
            mesh.Both(1.05f, z =>
            {
                using var _ = mesh.At(new Vector3(x, .62f, z), pitch: 90);
                mesh.In(dark.Shine(.3f)).Revolve(24, .14f, new(0, -.22f), new(.62f, -.22f), new(.62f, .22f), new(0, .22f));
                mesh.In(Palette.Milk.Shine(1)).Revolve(16, .06f, new(0, -.27f), new(.28f, -.27f), new(.28f, .27f), new(0, .27f));
            });
    });

    public static readonly Model Flag = Model.Create(mesh =>
    {
        mesh.In(steel).AddTube(.06f, 7, default, new(0, 2.5f, 0));
        mesh.In(Palette.Honey.Unlit()).AddSphere(new(0, 2.55f, 0), .15f, 4);
        mesh.In(ShuttleModels.Orange.Shine(.3f));
        using (mesh.At(.78f, 1.95f, 0))
            mesh.Extrude(mesh.Closed(.1f, new(-.72f, -.5f), new(.7f, -.38f), new(.5f, .05f), new(.7f, .5f), new(-.72f, .5f)), .1f, .04f);
        mesh.In(Palette.Milk);
        using (mesh.At(.55f, 1.98f, 0)) mesh.Extrude(Symbols.Star(mesh, .3f), .16f, .04f);
    });

    /// <summary>Returns the x coordinate of a slot on the loading bed. Slots are numbered from 0 on the left.</summary>
    public static float SlotX(int slot) => -.35f + 1.85f * slot;
}
