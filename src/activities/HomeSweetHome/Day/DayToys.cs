namespace Mobbi.HomeSweetHome;

/// <summary>Models of the day sub-scene: the house, the car and the clock, in toy units.</summary>
static class DayToys
{
    /// <summary>Half the width of the house, in toy units.</summary>
    public const float HalfWidth = 6.2f;

    /// <summary>Height of the front wall of the house, in toy units.</summary>
    public const float Height = 5.8f;

    /// <summary>X coordinate of the front door, relative to the centre of the house.</summary>
    public const float DoorX = 3.2f;

    public const float DoorWidth = 2.3f;
    public const float DoorHeight = 4.3f;

    /// <summary>Radius of the car's wheels, in toy units.</summary>
    public const float WheelRadius = .72f;

    /// <summary>
    /// Windows of the house from left to right. X is the X coordinate of the centre, relative to the centre of the house.
    /// </summary>
    public static readonly (float X, float SillHeight, float Width, float Height)[] Windows =
        [(-3.6f, 1.6f, 3, 2.6f), (-.2f, 1.9f, 1.9f, 2.1f)];

    static readonly Colour wall = new(0xFFE3B0);
    static readonly Colour trim = new(0xFFF8EC);
    static readonly Colour tile = new(0x5C86B8);
    static readonly Colour mint = new(0x5CC9B4);

    /// <summary>Model of the front of the house, with openings for the door and the windows, and a roof with solar panels.</summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        mesh.SetPaint(wall.WithGloss(.15f)).AddExtruded(mesh.RoundedOutline(.1f, new(-HalfWidth, 0), new(HalfWidth, 0),
            new(HalfWidth, Height),
            new(-HalfWidth, Height)), .4f, .06f,
            [Symbols.CreateBox(mesh, DoorWidth, DoorHeight, round: .3f, low: .02f).At(DoorX, 0),
                .. Windows.Select(hole => Symbols.CreateBox(mesh, hole.Width, hole.Height, round: .2f).At(hole.X, hole.SillHeight))]);
        mesh.SetPaint(trim.WithGloss(.35f));
        foreach (var (x, sill, width, height) in Windows)
        {
            mesh.AddBox(x, sill - .1f, -.3f, new(width + .5f, .26f, .6f), .1f);
            mesh.AddBox(x, sill + height + .1f, -.22f, new(width + .3f, .22f, .3f), .08f);
        }
        mesh.ForBothSides(DoorWidth / 2 + .14f, x => mesh.AddBox(DoorX + x, DoorHeight / 2, -.2f, new(.28f, DoorHeight, .3f), .08f));
        mesh.AddBox(DoorX, DoorHeight + .12f, -.2f, new(DoorWidth + .7f, .3f, .36f), .1f);
        mesh.SetPaint(new Colour(0xE8C9A0)).AddStandingBox(DoorX, 0, -1, new(DoorWidth + 1, .14f, 1.6f), .06f);
        mesh.SetPaint(wall.Mix(Palette.Cocoa, .12f)).ForBothSides(HalfWidth - .2f,
            x => mesh.AddStandingBox(x, 0, 2.4f, new(.4f, Height, 4.6f), .08f));
        // Roof with solar panels.
        using (mesh.PushTransform(new Vector3(0, Height + 1.55f, 1.5f), pitch: 48))
        {
            mesh.SetPaint(new Colour(0xC95B4A).WithGloss(.25f)).AddBox(new Vector3(2 * HalfWidth + 1.6f, 5, .5f), .16f);
            for (int x = 0; x < 5; x++)
                for (int y = 0; y < 2; y++)
                {
                    mesh.SetPaint(trim).AddBox((x - 2) * 2.25f, .95f - y * 1.95f, -.3f, new(2.1f, 1.8f, .14f), .05f);
                    mesh.SetPaint(tile.WithGloss(.9f)).AddBox((x - 2) * 2.25f, .95f - y * 1.95f, -.36f, new(1.92f, 1.62f, .12f), .04f);
                }
        }
    });

    /// <summary>Model of the interior of the house, which is visible through the openings: the back wall and the floor.</summary>
    public static readonly Model Inside = Model.Create(static mesh =>
    {
        mesh.SetPaint(new Colour(0x7C6A86)).AddBox(0, Height / 2, 0, new(2 * HalfWidth - .6f, Height - .2f, .2f), .05f);
        mesh.SetPaint(new Colour(0xB98A63)).AddStandingBox(0, 0, -2.1f, new(2 * HalfWidth - .6f, .05f, 4.2f), .02f);
    });

    /// <summary>Model of the illuminated back wall of the house, which is shown while the lights are on.</summary>
    public static readonly Model Light = Model.Create(static mesh =>
        mesh.SetPaint(new Colour(0xFFD07A).Unlit()).AddBox(0, Height / 2, 0, new(2 * HalfWidth - .6f, Height - .2f, .2f), .05f));

    /// <summary>Model of the front door. Its origin is the lower left corner, at the hinges.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon.WithGloss(.45f)).AddBox(DoorWidth / 2, DoorHeight / 2, 0,
            new(DoorWidth - .06f, DoorHeight - .06f, .22f), .1f);
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .25f)).AddBox(DoorWidth / 2, DoorHeight * .3f, -.12f, new(1.4f, 1.4f, .1f), .06f);
        mesh.SetPaint(new Colour(0xFFE9B0)).AddSphere(new(DoorWidth / 2, DoorHeight * .7f, -.1f), new Vector3(.5f, .5f, .06f), detail: 6);
        mesh.SetPaint(Palette.Honey).AddSphere(new(DoorWidth - .35f, DoorHeight * .46f, -.2f), .14f, detail: 4);
    });

    /// <summary>Model of an open car with four seats in a row.</summary>
    public static readonly Model Car = Model.Create(static mesh =>
    {
        mesh.SetPaint(mint.WithGloss(.75f)).AddStandingBox(-.1f, .5f, 0, new(9.4f, .9f, 2.9f), .35f, steps: 4);
        mesh.AddStandingBox(0, 1.1f, -1.25f, new(9, .75f, .36f), .17f, steps: 4);
        mesh.AddStandingBox(0, 1.1f, 1.25f, new(9, .75f, .36f), .17f, steps: 4);
        mesh.AddStandingBox(-4.35f, 1.1f, 0, new(.5f, .95f, 2.8f), .2f, steps: 4);
        mesh.AddStandingBox(3.95f, 1, 0, new(1.7f, .95f, 2.8f), .4f, steps: 5);
        mesh.SetPaint(trim.WithGloss(.5f)).AddStandingBox(-.1f, .72f, -1.48f, new(9.1f, .16f, .12f), .05f);
        mesh.SetPaint(Palette.Honey).AddExtruded(Symbols.CreateStar(mesh, .42f).At(-.2f, 1.4f), .1f, .03f);
        mesh.SetPaint(new Colour(0xF4F0FF).WithGlow(.7f))
            .ForBothSides(.85f, z => mesh.AddSphere(new(4.75f, 1.3f, z), new Vector3(.16f, .28f, .28f), detail: 5));
        mesh.SetPaint(new Colour(0xCBEFFF).WithGloss(.9f));
        using (mesh.PushTransform(new Vector3(3.15f, 2.2f, 0), roll: 18)) mesh.AddBox(default, .1f, 0, new(.12f, 1.3f, 2.5f), .05f);
        foreach (float x in stackalloc[] { -3.25f, -1.45f, .35f, 2.15f })
        {
            mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .35f).WithGloss(.2f)).AddStandingBox(x - .1f, 1, 0, new(1.35f, .32f, 2), .12f);
            mesh.AddStandingBox(x - .78f, 1.1f, 0, new(.26f, 1.15f, 1.9f), .12f);
        }
    });

    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.SetPaint(Palette.Night.WithGloss(.2f)).AddFlatRing(WheelRadius - .2f, .21f, segments: 26);
        mesh.SetPaint(trim.WithGloss(.5f)).AddUprightDisc(WheelRadius - .3f, .24f, edge: .06f, segments: 22);
        mesh.SetPaint(mint);
        foreach (var direction in Angle.Directions(5)) mesh.AddSphere(new(direction.X * .26f, direction.Y * .26f, -.16f), .08f, detail: 3);
    });

    /// <summary>Model of a charging station with a cable.</summary>
    public static readonly Model Charger = Model.Create(static mesh =>
    {
        mesh.SetPaint(trim.WithGloss(.4f)).AddStandingBox(0, 0, 0, new(1, 3.1f, .8f), .25f, steps: 4);
        mesh.SetPaint(mint.Unlit()).AddSphere(new(0, 2.4f, -.4f), new Vector3(.28f, .28f, .08f), detail: 5);
        mesh.SetPaint(Palette.Night).AddTube(.09f, 8, new(-.45f, 1.9f, 0), new(-1.1f, .7f, -.2f), new(-1.7f, .6f, -.2f),
            new(-2.2f, 1.5f, -.2f));
    });

    /// <summary>Model of an alarm clock without its hands.</summary>
    public static readonly Model Clock = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f))
            .ForBothSides(.9f, x => mesh.AddSphere(new(x, 3.35f, .1f), new Vector3(.58f, .46f, .5f), detail: 7));
        mesh.SetPaint(Palette.Cocoa).AddTube(.09f, 8, new(0, 3.1f, .1f), new(0, 3.85f, .1f));
        mesh.AddSphere(new(0, 3.9f, .1f), .2f, detail: 5);
        mesh.ForBothSides(.85f, x => mesh.AddTube(.16f, 8, new(x * .9f, .5f, .1f), new(x * 1.25f, .12f, .1f)));
        using var _ = mesh.PushTransform(0, 1.75f, 0);
        mesh.SetPaint(Palette.Poppy.WithGloss(.55f)).AddUprightDisc(1.6f, 1, edge: .28f, segments: 40);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        using (mesh.PushTransform(0, 0, -.95f)) mesh.AddUprightDisc(1.3f, .1f, edge: .04f, segments: 36);
        mesh.SetPaint(Palette.Night);
        foreach (var (i, direction) in Angle.Directions(12).Index())
            mesh.AddSphere(new(direction.X * 1.06f, direction.Y * 1.06f, -1.06f), i % 3 == 0 ? .12f : .065f, detail: 3);
    });

    /// <summary>Creates a hand of the clock. Its origin is the point around which it rotates.</summary>
    public static Model Hand(float length, float thickness, Colour colour) => Model.Create(mesh =>
    {
        mesh.SetPaint(colour).AddBox(0, length / 2 - .1f, 0, new(thickness, length, .06f), .04f);
        mesh.AddSphere(default, thickness * .9f, detail: 4);
    });
}
