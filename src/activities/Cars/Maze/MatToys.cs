using Mobbi.Mazes;

namespace Mobbi.Cars;

/// <summary>The play mat, and what stands on it. Each plot of land fills its cell, so that neighbours grow together to blocks.</summary>
static class MatToys
{
    /// <summary>From so high up one sees both the roofs and the doors.</summary>
    const float Pitch = 52;

    /// <summary>The width of a plot. Its picture is a little wider, so that a crown or a roof may stand over.</summary>
    const float Wide = 4, Window = 1.12f * Wide;

    public static readonly Colour Slate = new(0x64718C);

    static readonly Colour felt = new(0xB4DC96), kerb = new(0xF4EBD2);

    public static FilledPieceList[] Themes => field ??=
    [
        Theme("Village", (20, House(Palette.Poppy)), (15, House(Palette.Ocean)), (15, House(Palette.Carrot)), (20, Trees), (12, Flowers), (10, Pond), (8, Tent)),
        Theme("Park", (30, Trees), (25, Firs), (15, Flowers), (12, Pond), (10, Playground), (8, House(Palette.Plum))),
        Theme("Town", (20, Tower(Palette.Ocean)), (20, Tower(Palette.Poppy)), (15, Tower(Palette.Lagoon)), (15, Bakery), (20, Trees), (10, Flowers)),
    ];

    /// <summary>A cup on a chequered field.</summary>
    public static Picture Finish { get; } = new Portrait
    {
        Yaw = 0,
        Pitch = 32,
        Dress = static on =>
        {
            on.Show("Field", Flats.Draw(static b =>
            {
                for (int i = 0; i < 16; i++)
                    b.In((i % 4 + i / 4) % 2 == 0 ? Palette.Milk : Palette.Night).Box((i % 4 - 1.5f) * .62f, -.1f, (i / 4 - 1.5f) * .62f, new(.62f, .2f, .62f), .01f, 1);
            }));
            on.Scene.Add(Toy.Trophy(), parent: on.Transform, scale: 1.5f);
        },
    }.Take();

    /// <summary>Lies on the floor with its middle at the origin, and is seen from above.</summary>
    public static Toy Mat { get; } = new()
    {
        Name = "Play mat",
        Role = Role.Backdrop,
        Model = Flats.Draw(static b =>
        {
            Sheet(b, Palette.Lagoon, 24.4f, 16.7f, .3f);
            Sheet(b, Palette.Milk, 23.7f, 16, .36f);
            Sheet(b, felt, 23.4f, 15.7f, .42f);
            // A ring road, which shows while no car is parked on it.
            Sheet(b, Slate, 16.6f, 6.6f, .46f, round: 3.3f);
            Sheet(b, felt, 11.6f, 1.9f, .5f, round: .95f);
            b.Paint = Palette.Milk;
            for (int i = 0; i < 9; i++)
                foreach (float y in stackalloc[] { -2.1f, 2.1f }) b.Box((i - 4) * 1.2f, y, -.25f, new(.6f, .12f, .04f), .01f, 1);
        }),
    };

    /// <summary>What stands around the car park, and where.</summary>
    public static IEnumerable<(Toy Toy, float X, float Y)> Village =>
    [
        (Toy.TownHouse(Light(Palette.Poppy, .8f), Light(Palette.Poppy, .3f)), -6, 4.55f),
        (Toy.Tree(), -3.2f, 4.8f),
        (Toy.House(Light(Palette.Ocean, .8f), Light(Palette.Ocean, .3f)), 0, 4.55f),
        (Toy.AppleTree(), 3.4f, 4.8f),
        (Toy.TownHouse(Light(Palette.Lagoon, .8f), Light(Palette.Lagoon, .3f)), 6, 4.55f),
        (Toy.Fir(), -8.2f, -6.8f),
        (Toy.Fir(), -7.1f, -7),
        (Toy.Tree(), -3, -6.8f),
        (Toy.Tent(Palette.Honey), 1.4f, -6.8f),
        (Toy.CherryTree(), 5, -6.8f),
        (Toy.Tree(), 7.6f, -6.8f),
    ];

    /// <summary>A car park for three, behind the choice.</summary>
    public static Picture CarPark { get; } = Picture.Svg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 188 76'>
        <rect width='188' height='76' rx='9' fill='#F4EBD2'/>
        <rect x='2.5' y='2.5' width='183' height='71' rx='7' fill='#64718C'/>
        <path stroke='#FFFAEE' stroke-width='1.8' stroke-linecap='round' fill='none' d='M9 9v58M64 9v58M124 9v58M179 9v58M9 67h170'/>
        </svg>
        """, 1128, 456);

    /// <summary>The car with its driver, on its way to the right.</summary>
    public static Picture Portray(Car car) => new Portrait(car)
    {
        Width = 512,
        Yaw = 108,
        Pitch = 22,
        Dress = thing =>
        {
            var seat = thing.GetBelow<ComponentType_Top>()!.Seat.Transform;
            var person = thing.Scene.Add(Toy.RoundPerson(CarDrivers.All[CarSelector.GetDriverByTop(car.Top)]), parent: seat);
            var pose = new Pose();
            FigureClips.Steering.Apply(pose, 0);
            person.Get<PuppetRenderer>()!.Show(pose);
        },
    }.Take();

    static Picture Trees { get; } = Plot((Toy.Tree(Palette.Leaf), -.75f, .5f, .55f, 0), (Toy.AppleTree(), .85f, -.7f, .5f, 40));

    static Picture Firs { get; } = Plot((Toy.Fir(), -.8f, .7f, .55f, 0), (Toy.Fir(), .9f, .2f, .45f, 0), (Toy.Fir(), -.2f, -1, .4f, 0));

    static Picture Flowers { get; } = Plot((Toy.Bush(), -.7f, .6f, 1, 0), (Toy.Bush(Palette.Blossom, 1), .8f, -.4f, .9f, 0));

    static Picture Pond { get; } = Plot((Toy.Pond(5, 4), 0, 0, .65f, 0));

    static Picture Tent { get; } = Plot((Toy.Tent(Palette.Honey), 0, 0, .55f, 25));

    static Picture Playground { get; } = Plot((Toy.Slide(), 0, 0, .55f, -40));

    static Picture Bakery { get; } = Plot((Toy.Bakery(), 0, -.4f, .4f, 0));

    static Picture House(Colour roof) => Plot((Toy.House(Light(roof, .8f), Light(roof, .3f)), 0, -.45f, .43f, 0));

    static Picture Tower(Colour roof) => Plot((Toy.TownHouse(Light(roof, .8f), Light(roof, .3f)), 0, -.45f, .45f, 0));

    // Pale houses leave the stage to the cars.
    static Colour Light(Colour colour, float milk) => colour.Mix(Palette.Milk, milk);

    static readonly Model lawn = Flats.Draw(static b =>
    {
        // A hair wider than its cell: between neighbours no road may shine through.
        float wide = 1.02f * Wide, deep = wide / MathF.Sin(float.DegreesToRadians(Pitch));
        b.In(kerb.Shine(.1f)).Box(0, -.23f, 0, new(wide, .4f, deep), .02f, 1);
        b.In(felt.Shine(.1f)).Box(0, -.03f, 0, new(wide, .06f, deep), .01f, 1);
    });

    // With corners rounder than a mould would make them.
    static void Sheet(MeshBuilder b, Colour colour, float wide, float high, float thick, float round = 1.2f)
    {
        var corner = new Vector2(wide, high) / 2 - new Vector2(round);
        b.Paint = colour.Shine(.1f);
        b.Cutout(b.Closed(0, [.. Angle.Around(48, from: 3).Select(way => new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y)) * corner + way * round)]), thick, .06f);
    }

    static FilledPieceList Theme(string name, params (int Weight, Picture Plot)[] plots) => new()
    {
        Name = name,
        FilledPieces = [.. plots.Select(static plot => new WeightedObstacle(plot.Weight, plot.Plot))],
    };

    static Picture Plot(params (Toy Toy, float X, float Z, float Size, float Yaw)[] things) => new Portrait
    {
        Width = 160,
        Yaw = 0,
        Pitch = Pitch,
        Window = (Vector2.Zero, Window),
        Dress = land =>
        {
            land.Show("Lawn", lawn);
            foreach (var (toy, x, z, size, yaw) in things) land.Scene.Add(toy, new(x, 0, z), yaw, size, land.Transform);
        },
    }.Take();
}
