namespace Mobbi.HomeSweetHome;

/// <summary>Models of the day sub-scene: the house, the car and the clock, in toy units.</summary>
static class DayToys
{
    /// <summary>Half the width of the house.</summary>
    public const float HalfWidth = 6.2f;

    /// <summary>Height of the front wall of the house.</summary>
    public const float Height = 5.8f;

    /// <summary>X coordinate of the front door, relative to the centre of the house.</summary>
    public const float DoorX = 3.2f;

    public const float DoorWidth = 2.3f;
    public const float DoorHeight = 4.3f;

    /// <summary>Radius of the car's wheels.</summary>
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

    /// <summary>Front of the house, with openings for the door and the windows, and a roof with solar panels.</summary>
    public static readonly Model House = Model.Create(static mesh =>
    {
        mesh.In(wall.Shine(.15f)).Extrude(mesh.Closed(.1f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, Height),
            new(-HalfWidth, Height)), .4f, .06f,
            [Symbols.Box(mesh, DoorWidth, DoorHeight, .3f, .02f).At(DoorX, 0),
                .. Windows.Select(hole => Symbols.Box(mesh, hole.Width, hole.Height, .2f).At(hole.X, hole.SillHeight))]);
        mesh.In(trim.Shine(.35f));
        foreach (var (x, sill, width, height) in Windows)
        {
            mesh.Box(x, sill - .1f, -.3f, new(width + .5f, .26f, .6f), .1f);
            mesh.Box(x, sill + height + .1f, -.22f, new(width + .3f, .22f, .3f), .08f);
        }
        mesh.Both(DoorWidth / 2 + .14f, x => mesh.Box(DoorX + x, DoorHeight / 2, -.2f, new(.28f, DoorHeight, .3f), .08f));
        mesh.Box(DoorX, DoorHeight + .12f, -.2f, new(DoorWidth + .7f, .3f, .36f), .1f);
        mesh.In(new Colour(0xE8C9A0)).Block(DoorX, 0, -1, new(DoorWidth + 1, .14f, 1.6f), .06f);
        mesh.In(wall.Mix(Palette.Cocoa, .12f)).Both(HalfWidth - .2f, x => mesh.Block(x, 0, 2.4f, new(.4f, Height, 4.6f), .08f));
        // Roof with solar panels.
        using (mesh.At(new Vector3(0, Height + 1.55f, 1.5f), pitch: 48))
        {
            mesh.In(new Colour(0xC95B4A).Shine(.25f)).AddBox(new Vector3(2 * HalfWidth + 1.6f, 5, .5f), .16f);
            for (int x = 0; x < 5; x++)
                for (int y = 0; y < 2; y++)
                {
                    mesh.In(trim).Box((x - 2) * 2.25f, .95f - y * 1.95f, -.3f, new(2.1f, 1.8f, .14f), .05f);
                    mesh.In(tile.Shine(.9f)).Box((x - 2) * 2.25f, .95f - y * 1.95f, -.36f, new(1.92f, 1.62f, .12f), .04f);
                }
        }
    });

    /// <summary>Interior of the house, which is visible through the openings: the back wall and the floor.</summary>
    public static readonly Model Inside = Model.Create(static mesh =>
    {
        mesh.In(new Colour(0x7C6A86)).Box(0, Height / 2, 0, new(2 * HalfWidth - .6f, Height - .2f, .2f), .05f);
        mesh.In(new Colour(0xB98A63)).Block(0, 0, -2.1f, new(2 * HalfWidth - .6f, .05f, 4.2f), .02f);
    });

    /// <summary>Illuminated back wall of the house, which is shown while the lights are on.</summary>
    public static readonly Model Light = Model.Create(static mesh =>
        mesh.In(new Colour(0xFFD07A).Unlit()).Box(0, Height / 2, 0, new(2 * HalfWidth - .6f, Height - .2f, .2f), .05f));

    /// <summary>Front door. Its origin is the lower left corner, at the hinges.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        mesh.In(Palette.Lagoon.Shine(.45f)).Box(DoorWidth / 2, DoorHeight / 2, 0, new(DoorWidth - .06f, DoorHeight - .06f, .22f), .1f);
        mesh.In(Palette.Lagoon.Mix(Palette.Milk, .25f)).Box(DoorWidth / 2, DoorHeight * .3f, -.12f, new(1.4f, 1.4f, .1f), .06f);
        mesh.In(new Colour(0xFFE9B0)).AddSphere(new(DoorWidth / 2, DoorHeight * .7f, -.1f), new Vector3(.5f, .5f, .06f), 6);
        mesh.In(Palette.Honey).AddSphere(new(DoorWidth - .35f, DoorHeight * .46f, -.2f), .14f, 4);
    });

    /// <summary>Open car with four seats in a row.</summary>
    public static readonly Model Car = Model.Create(static mesh =>
    {
        mesh.In(mint.Shine(.75f)).Block(-.1f, .5f, 0, new(9.4f, .9f, 2.9f), .35f, 4);
        mesh.Block(0, 1.1f, -1.25f, new(9, .75f, .36f), .17f, 4);
        mesh.Block(0, 1.1f, 1.25f, new(9, .75f, .36f), .17f, 4);
        mesh.Block(-4.35f, 1.1f, 0, new(.5f, .95f, 2.8f), .2f, 4);
        mesh.Block(3.95f, 1, 0, new(1.7f, .95f, 2.8f), .4f, 5);
        mesh.In(trim.Shine(.5f)).Block(-.1f, .72f, -1.48f, new(9.1f, .16f, .12f), .05f);
        mesh.In(Palette.Honey).Extrude(Symbols.Star(mesh, .42f).At(-.2f, 1.4f), .1f, .03f);
        mesh.In(new Colour(0xF4F0FF).Emissive(.7f)).Both(.85f, z => mesh.AddSphere(new(4.75f, 1.3f, z), new Vector3(.16f, .28f, .28f), 5));
        mesh.In(new Colour(0xCBEFFF).Shine(.9f));
        using (mesh.At(new Vector3(3.15f, 2.2f, 0), roll: 18)) mesh.Box(default, .1f, 0, new(.12f, 1.3f, 2.5f), .05f);
        foreach (float x in stackalloc[] { -3.25f, -1.45f, .35f, 2.15f })
        {
            mesh.In(Palette.Cocoa.Mix(Palette.Carrot, .35f).Shine(.2f)).Block(x - .1f, 1, 0, new(1.35f, .32f, 2), .12f);
            mesh.Block(x - .78f, 1.1f, 0, new(.26f, 1.15f, 1.9f), .12f);
        }
    });

    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        using (mesh.At(Vector3.Zero, pitch: 90)) mesh.In(Palette.Night.Shine(.2f)).Ring(WheelRadius - .2f, .21f, 26);
        mesh.In(trim.Shine(.5f)).Plaque(WheelRadius - .3f, .24f, .06f, 22);
        mesh.In(mint);
        foreach (var direction in Angle.Directions(5)) mesh.AddSphere(new(direction.X * .26f, direction.Y * .26f, -.16f), .08f, 3);
    });

    /// <summary>Charging station with a cable.</summary>
    public static readonly Model Charger = Model.Create(static mesh =>
    {
        mesh.In(trim.Shine(.4f)).Block(0, 0, 0, new(1, 3.1f, .8f), .25f, 4);
        mesh.In(mint.Unlit()).AddSphere(new(0, 2.4f, -.4f), new Vector3(.28f, .28f, .08f), 5);
        mesh.In(Palette.Night).AddTube(.09f, 8, new(-.45f, 1.9f, 0), new(-1.1f, .7f, -.2f), new(-1.7f, .6f, -.2f), new(-2.2f, 1.5f, -.2f));
    });

    /// <summary>Alarm clock without its hands.</summary>
    public static readonly Model Clock = Model.Create(static mesh =>
    {
        mesh.In(Palette.Honey.Shine(.6f)).Both(.9f, x => mesh.AddSphere(new(x, 3.35f, .1f), new Vector3(.58f, .46f, .5f), 7));
        mesh.In(Palette.Cocoa).AddTube(.09f, 8, new(0, 3.1f, .1f), new(0, 3.85f, .1f));
        mesh.AddSphere(new(0, 3.9f, .1f), .2f, 5);
        mesh.Both(.85f, x => mesh.AddTube(.16f, 8, new(x * .9f, .5f, .1f), new(x * 1.25f, .12f, .1f)));
        using var _ = mesh.At(0, 1.75f, 0);
        mesh.In(Palette.Poppy.Shine(.55f)).Plaque(1.6f, 1, .28f, 40);
        mesh.In(Palette.Milk.Shine(.3f));
        using (mesh.At(0, 0, -.95f)) mesh.Plaque(1.3f, .1f, .04f, 36);
        mesh.In(Palette.Night);
        foreach (var (i, direction) in Angle.Directions(12).Index())
            mesh.AddSphere(new(direction.X * 1.06f, direction.Y * 1.06f, -1.06f), i % 3 == 0 ? .12f : .065f, 3);
    });

    /// <summary>Creates a hand of the clock. Its origin is the point around which it rotates.</summary>
    public static Model Hand(float length, float thickness, Colour colour) => Model.Create(mesh =>
    {
        mesh.In(colour).Box(0, length / 2 - .1f, 0, new(thickness, length, .06f), .04f);
        mesh.AddSphere(default, thickness * .9f, 4);
    });
}
