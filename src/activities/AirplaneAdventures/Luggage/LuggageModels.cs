using static Mobbi.AirplaneAdventures.SceneHelpers;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the luggage scene: luggage, the truck with its carts, the conveyor belt and the hall.</summary>
static class LuggageModels
{
    /// <summary>Colours of luggage and carts, indexed by <see cref="LoadsOfLuggageController.ColorChoice"/>.</summary>
    public static readonly Colour[] Colours =
        [new(0xFF8410), new(0xD82420), new(0xFFDC20), new(0x28A8F4), new(0xFF8CA4), new(0xF4F4F0), new(0x38B440)];

    public const float SlatPitch = .9f;
    public const float BallRadius = 1.02f;

    static readonly Colour dark = new(0x24386E);
    static readonly Colour steel = new(0x5A88D4);
    static readonly Colour pale = new(0xC4DCFA);
    static readonly Colour wood = Palette.Straw.Mix(Palette.Cocoa, .35f);

    public static readonly Model Suitcase = Model.Create(mesh =>
    {
        mesh.AddBlock(new(2, 1.5f, .9f), .26f, 3);
        mesh.In(dark).Both(.58f, x => mesh.Block(x, -.01f, 0, new(.12f, 1.53f, .95f), .05f));
        Handle(mesh, 1.45f);
        mesh.In(Palette.Milk).Both(.45f, z => mesh.Dot(new(0, .8f, z), new(0, 0, z), .22f));
    });

    public static readonly Model Trunk = Model.Create(mesh =>
    {
        mesh.AddBlock(new(1.95f, 1, 1.15f), .1f);
        mesh.Block(0, .7f, 0, new(1.95f, .85f, 1.15f), .4f, 3);
        mesh.In(dark).Box(0, .95f, 0, new(2, .1f, 1.2f), .04f, 1);
        mesh.In(pale).Both(.6f, z => mesh.Box(0, .9f, z, new(.36f, .42f, .12f), .05f));
    });

    public static readonly Model HatBox = Model.Create(mesh =>
    {
        mesh.Coin(.85f, 1.2f, .1f);
        using (mesh.At(0, 1.1f, 0)) mesh.Coin(.95f, .36f, .12f);
        using (mesh.At(0, .5f, 0)) mesh.In(dark).Coin(.87f, .14f, .03f);
        Handle(mesh, 1.42f);
    });

    public static readonly Model Backpack = Model.Create(mesh =>
    {
        mesh.AddBlock(new(1.55f, 1.75f, 1), .45f, 3);
        mesh.Both(.5f, z => mesh.Block(0, .2f, z, new(1, .7f, .4f), .17f));
        mesh.Both(.8f, x => mesh.Block(x, .2f, 0, new(.36f, .75f, .6f), .16f));
        mesh.In(dark).Box(0, 1.2f, 0, new(1.58f, .08f, 1.03f), .03f, 1);
        Handle(mesh, 1.68f);
    });

    /// <summary>
    /// Models of all bags, starting with the standard suitcase. They are stretched vertically, because wider bags would not fit on the
    /// belt.
    /// </summary>
    public static readonly Model[] Bags =
        [.. new[] { Suitcase, Trunk, HatBox, Backpack }.Select(static bag => bag.Flattened(1.03f, 1.25f, 1.2f))];

    /// <summary>Ball with dots. The pivot is its centre.</summary>
    public static readonly Model DottedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, 8);
        mesh.Paint = dark;
        foreach (var direction in Sdf.PointsOnSphere(9)) mesh.Dot(direction * (BallRadius - .03f), direction, .18f);
    });

    /// <summary>Ball with stripes. The pivot is its centre.</summary>
    public static readonly Model StripedBall = Model.Create(mesh =>
    {
        mesh.AddSphere(default, BallRadius, 8);
        mesh.In(dark).Ring(BallRadius - .02f, .05f);
        using (mesh.At(0, 0, 0, yaw: 90)) mesh.Hoop(BallRadius - .02f, .05f);
    });

    /// <summary>Teapot with its spout pointing to the right.</summary>
    public static readonly Model Teapot = Model.Create(mesh =>
    {
        mesh.AddSphere(new(0, .66f, 0), new Vector3(.8f, .68f, .72f), 8);
        mesh.AddTube(9, static t => .22f - .1f * t, new(.6f, .5f, 0), new(.98f, .75f, 0), new(1.2f, 1.25f, 0));
        mesh.AddTube(.1f, 8, new(-.6f, 1, 0), new(-1.1f, 1, 0), new(-1.1f, .55f, 0), new(-.65f, .35f, 0));
        using (mesh.At(0, 1.24f, 0)) mesh.In(dark).Ring(.38f, .05f);
        mesh.AddSphere(new(0, 1.45f, 0), .17f, 4);
    });

    public static readonly Model Cart = Model.Create(mesh =>
    {
        mesh.Block(0, .5f, 0, new(3.4f, .5f, 2.1f), .16f);
        AddChassis(mesh);
    });

    public static readonly Model Crate = Model.Create(mesh =>
    {
        for (int row = 0; row < 2; row++)
        {
            float y = row * .56f;
            mesh.Both(.95f, z => mesh.Block(0, y, z, new(3.1f, .52f, .18f), .08f));
            mesh.Both(1.48f, x => mesh.Block(x, y, 0, new(.18f, .52f, 2), .08f));
        }
        mesh.In(wood).Both(1.48f, x => mesh.Both(.95f, z => mesh.Block(x, 0, z, new(.28f, 1.2f, .28f), .08f)));
    });

    public static readonly Model Truck = Model.Create(mesh =>
    {
        // Dark enough to be distinguished from a white cart.
        mesh.In(steel.Mix(pale, .4f)).Block(0, .5f, 0, new(3.5f, .7f, 2.1f), .25f);
        mesh.Block(-1.2f, .9f, 0, new(1.2f, 1, 2), .4f, 3);
        mesh.In(dark).Block(1.35f, 1, 0, new(.4f, 1.6f, 1.8f), .18f);
        mesh.AddTube(.06f, 6, new(-.9f, 1.8f, 0), new(-.55f, 2.15f, 0));
        using (mesh.At(new Vector3(-.55f, 2.15f, 0), roll: -50)) mesh.Ring(.4f, .07f);
        mesh.AddTube(.06f, 6, new(1.5f, 2.4f, .6f), new(1.5f, 3.6f, .6f));
        mesh.Box(-1.78f, .7f, 0, new(.3f, .36f, 2.3f), .14f);
        for (int i = 0; i < 4; i++) mesh.Box(-.2f + i * .32f - .35f, .95f, -1.05f, new(.16f, .22f, .05f), .02f, 1);
        mesh.In(Palette.Honey.Unlit()).AddSphere(new(1.5f, 3.75f, .6f), .26f, 4);
        mesh.In(Palette.Milk.Unlit()).Both(.7f, z => mesh.AddSphere(new(-1.72f, 1.4f, z), .24f, 4));
        AddChassis(mesh);
    });

    public static readonly Model CrateLight = Model.Create(mesh => mesh.In(Palette.Milk.Unlit()).AddBlock(new(2.7f, 1.9f, 1.7f), .3f));

    public static readonly Model CrateRim = Model.Create(mesh =>
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Honey, .3f).Unlit();
        mesh.Both(1.1f, z => mesh.AddTube(.11f, 7, new(-1.62f, 1.25f, z), new(1.62f, 1.25f, z)));
        mesh.Both(1.62f, x => mesh.AddTube(.11f, 7, new(x, 1.25f, -1.1f), new(x, 1.25f, 1.1f)));
    });

    /// <summary>
    /// Conveyor belt, with an entry hatch and a slide on the left, and an exit hatch on the right. The pivot is on the top surface of the
    /// belt.
    /// </summary>
    public static readonly Toy Belt = Prop("Belt", mesh =>
    {
        mesh.In(dark.Shine(.2f)).Block(3, -.5f, 0, new(19, .48f, 2.3f), .2f);
        mesh.In(pale).Both(1.25f, z => mesh.Block(3, -.75f, z, new(19.4f, .72f, .24f), .11f));
        for (float x = -5.5f; x < 11; x += 3.2f)
        {
            mesh.In(steel).Both(1, z => mesh.Block(x, -3.7f, z, new(.4f, 3.1f, .4f), .1f, 1));
            mesh.In(dark).Dot(new(x, -.4f, -1.37f), -Vector3.UnitZ, .18f);
        }
        using (mesh.At(0, 0, 0))
            mesh.In(pale).Extrude(mesh.Closed(.3f, new(-11.5f, -3.7f), new(-6.2f, -3.7f), new(-6.2f, -.02f), new(-9.2f, 3.06f),
                new(-11.5f, 3.06f)), 2.3f, .1f);
        mesh.In(steel).Both(1.2f,
            z => mesh.AddTube(.16f, 8, new(-11.3f, 3.2f, z), new(-9.4f, 3.2f, z), new(-8.6f, 2.6f, z), new(-6.6f, .45f, z),
            new(-5.8f, .1f, z)));
        AddHatch(mesh, -13.3f, 6.1f, 1);
        AddHatch(mesh, 12.2f, 3, -1);
        // Ledge onto which animals jump when they leave the belt.
        mesh.In(steel.Mix(dark, .4f)).Block(1.5f, -3.7f, -5.4f, new(64, 1.08f, 1.7f), .16f);
    }, []);

    public static readonly Model Slats = Model.Create(mesh =>
    {
        mesh.Paint = steel.Shine(.2f);
        for (float x = -6.9f; x < 11; x += SlatPitch) mesh.Block(x, -.06f, 0, new(.22f, .07f, 2.1f), .03f, 1);
    });

    public static readonly Toy Lamp = Prop("Hall lamp", mesh =>
    {
        mesh.In(dark).AddTube(.05f, 6, new(0, .6f, 0), new(0, 6, 0));
        mesh.In(Palette.Straw).Revolve(20, Outline.SmoothOpen(new(0, 0), new(1.1f, 0), new(.75f, .55f), new(0, .85f)));
        mesh.In(new Colour(0xFFEDB8).Unlit()).AddSphere(default, .42f, 5);
    }, [CollisionShape.Sphere(1.1f, default)]);

    /// <summary>Cone of light below a lamp.</summary>
    public static readonly Model Beam =
        Model.Create(mesh =>
        mesh.In(new Colour(0xFFA838).Unlit()).Revolve(20, .01f, new(0, -9.4f), new(3.1f, -9.4f), new(.9f, 0), new(0, 0)))
            .Flattened(1, 1, .4f);

    /// <summary>Apron on which planes are parked, with a row of lamps along its far side.</summary>
    public static readonly Toy Apron = Prop("Apron", mesh =>
    {
        mesh.In(new Colour(0x5C7CCC)).Block(0, -1, 2, new(60, 1, 12), .05f, 1);
        for (int i = -6; i <= 6; i++) mesh.In((i % 2 == 0 ? Palette.Honey : Palette.Milk).Unlit()).AddSphere(new(i * 2.4f, .15f, 7),
            .2f, 3);
    }, []);

    /// <summary>Floor markings on both sides of the lane on which the luggage train drives.</summary>
    public static readonly Toy Lane = Prop("Lane", mesh =>
    {
        mesh.Paint = Palette.Straw.Shine(.1f);
        for (int i = -7; i <= 7; i++) mesh.Both(2.1f, z => mesh.Block(i * 2.6f, 0, z, new(1.6f, .04f, .34f), .02f, 1));
    }, []);

    public static readonly Toy Flag = Prop("Flag", mesh =>
    {
        mesh.In(pale).AddTube(.08f, 7, default, new(0, 2.7f, 0));
        mesh.AddSphere(new(0, 2.75f, 0), .17f, 4);
        for (int i = 0; i < 12; i++)
            mesh.In((i + i / 4) % 2 == 0 ? Palette.Milk : Palette.Night)
                .Box(-.3f - i % 4 * .42f, 2.35f - i / 4 * .42f, 0, new(.43f, .43f, .08f), .02f, 1);
    }, [CollisionShape.Sphere(1.5f, new(0, 1.6f, 0))]);

    static void Handle(MeshBuilder mesh, float y) =>
        mesh.In(dark).AddTube(.09f, 7, new(-.34f, y, 0), new(-.25f, y + .32f, 0), new(.25f, y + .32f, 0), new(.34f, y, 0));

    static void AddChassis(MeshBuilder mesh)
    {
        mesh.In(dark).Box(0, .62f, 0, new(4, .16f, .3f), .06f, 1);
        mesh.Both(1.05f, x => mesh.Both(1, z => mesh.AddSideWheel(new(x, .45f, z), .45f, pale)));
    }

    // Adds a hatch with a rubber strip curtain on one side.
    static void AddHatch(MeshBuilder mesh, float x, float top, float side)
    {
        mesh.In(steel).Block(x, -3.7f, 0, new(4.2f, top + 3.7f, 3), .35f);
        mesh.In(pale).Block(x, top - .2f, 0, new(4.5f, .4f, 3.3f), .18f);
        for (int i = 0; i < 4; i++)
            mesh.In(dark.Shine(.2f)).Block(x + side * 2.1f, top - 2.95f, (i - 1.5f) * .6f, new(.12f, 2.6f, .54f), .05f, 1);
        for (int i = 0; i < 4; i++) mesh.Box(x, top - 1 - i * .4f, -1.5f, new(2.6f, .14f, .1f), .04f, 1);
    }
}
