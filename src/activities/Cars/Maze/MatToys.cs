using Mobbi.Mazes;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>The play mat, and what stands on it.</summary>
static class MatToys
{
    public static readonly Colour Slate = new(0x64718C);

    static readonly Colour felt = new(0xB4DC96), kerb = new(0xF4EBD2), cream = new(0xFBF0DC), terracotta = new(0xE59A78), slates = new(0x8FB4C9);

    /// <summary>Mostly lawns in two greens, which grow together to quiet blocks: what stands out is the road, and the car on it.</summary>
    public static FilledPieceList[] Themes => field ??=
    [
        Theme("Village", felt, (9, Toy.House(cream, terracotta), .8f), (9, Toy.AppleTree(), 1.1f)),
        Theme("Park", new(0xA8D99B), (6, Toy.Pond(5, 4), .8f), (12, Toy.Tree(), 1.1f)),
        Theme("Town", new(0xC3DB8E), (10, Toy.TownHouse(cream, slates), .8f), (7, Toy.CherryTree(), 1.1f)),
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
            // The nearest come first, so that what they cover is not painted.
            b.Paint = Palette.Milk;
            for (int i = 0; i < 9; i++)
                foreach (float y in stackalloc[] { -2.1f, 2.1f }) b.Box((i - 4) * 1.2f, y, -.25f, new(.6f, .12f, .04f), .01f, 1);
            // A ring road, which shows while no car is parked on it.
            Sheet(b, felt, 11.6f, 1.9f, .5f, round: .95f);
            Sheet(b, Slate, 16.6f, 6.6f, .46f, round: 3.3f);
            Sheet(b, felt, 23.4f, 15.7f, .42f);
            Sheet(b, Palette.Milk, 23.7f, 16, .36f);
            Sheet(b, Palette.Lagoon, 24.4f, 16.7f, .3f);
        }),
    };

    /// <summary>What stands around the car park, and where.</summary>
    public static IEnumerable<(Toy Toy, float X, float Y)> Village =>
    [
        (Toy.TownHouse(cream, terracotta), -6, 4.55f),
        (Toy.Tree(), -3.2f, 4.8f),
        (Toy.House(cream, slates), 0, 4.55f),
        (Toy.AppleTree(), 3.4f, 4.8f),
        (Toy.TownHouse(cream, terracotta), 6, 4.55f),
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
        Margin = .05f,
        Rim = 14,
        Dress = thing =>
        {
            var seat = thing.GetBelow<ComponentType_Top>()!.Seat.Transform;
            var person = thing.Scene.Add(Toy.RoundPerson(CarDrivers.All[CarSelector.GetDriverByTop(car.Top)]), parent: seat);
            var pose = new Pose();
            FigureClips.Steering.Apply(pose, 0);
            person.Get<PuppetRenderer>()!.Show(pose);
        },
    }.Take();

    // With corners rounder than a mould would make them.
    static void Sheet(MeshBuilder b, Colour colour, float wide, float high, float thick, float round = 1.2f)
    {
        var corner = new Vector2(wide, high) / 2 - new Vector2(round);
        b.Paint = colour.Shine(.1f);
        b.Cutout(b.Closed(0, [.. Angle.Around(48, from: 3).Select(way => new Vector2(MathF.Sign(way.X), MathF.Sign(way.Y)) * corner + way * round)]), thick, .06f);
    }

    static FilledPieceList Theme(string name, Colour green, params (int Weight, Toy Toy, float Size)[] landmarks) =>
        MazePlots.Theme(name, MazePlots.Plain(green, kerb), MazePlots.Plain(green.Mix(Palette.Leaf, .16f), kerb), landmarks);
}
