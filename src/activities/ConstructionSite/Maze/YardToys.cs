using Mobbi.Mazes;
using Toybox.Toys.Mazes;
using Toybox.Toys.Scenery;

namespace Mobbi.ConstructionSite;

/// <summary>What lies and stands in the yard.</summary>
static class YardToys
{
    static readonly Colour edge = new(0x2C3468);

    /// <summary>What lies between the floodlit roads is dark and low: earth, puddles and planks, with a thing of the site here and there.</summary>
    public static FilledPieceList[] Themes => field ??=
    [
        MazePlots.Theme("Pipes", Earth(0), Earth(.06f),
            (4, Pipes(new(0x7C92D8)), 1.1f), (6, Puddle, 1.25f), (3, Toy.TrafficCone(Palette.Carrot), 2.2f)),
        MazePlots.Theme("Cones", Asphalt(0), Asphalt(.06f),
            (6, Toy.TrafficCone(Palette.Carrot), 2.2f), (3, Toy.RoadBarrier(Palette.Carrot), 1.5f), (4, Puddle, 1.25f)),
        MazePlots.Theme("Brick piles", Planks(0), Planks(.06f), (7, Bricks(new(0xC0708A)), 1.1f), (4, Toy.RoadBarrier(Palette.Carrot), 1.5f)),
    ];

    /// <summary>Rails of warning stripes around the yard, seen from above.</summary>
    public static Toy Fence { get; } = new()
    {
        Name = "Fence",
        Role = Role.Backdrop,
        Model = Flats.Draw(static b =>
        {
            const int Across = 15, Up = 10;
            const float Stripe = 1.64f;
            for (int i = 0; i < Across; i++) Both(new(i - (Across - 1) / 2f, Up / 2f), new(Stripe, .34f), i);
            for (int i = 0; i < Up; i++) Both(new(Across / 2f, i - (Up - 1) / 2f), new(.34f, Stripe), i);

            void Both(Vector2 at, Vector2 size, int count)
            {
                b.Paint = count % 2 == 0 ? Palette.Carrot : Palette.Milk;
                foreach (int side in stackalloc[] { -1, 1 }) b.Box(side * at.X * Stripe, side * at.Y * Stripe, -.2f, new(size, .4f), .05f, 1);
            }
        }),
    };

    /// <summary>What broad tyres leave on a tile of road that runs from left to right.</summary>
    public static Picture Tracks { get; } = Picture.Svg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 150 90'>
        <path stroke='#AEBEF2' stroke-width='7' stroke-linecap='round' d='{string.Concat(Enumerable.Range(0, 10).Select(static i =>
            $"M{4 + 15 * i} 10l6 10M{10 + 15 * i} 70l-6 10"))}'/>
        </svg>
        """, 300, 180);

    /// <summary>A lit garage under a chequered flag.</summary>
    public static Toy Depot { get; } = SiteModels.Still("Depot", b =>
    {
        b.In(Palette.Leaf).Block(new(2.4f, 1.6f, 1.6f), .15f);
        b.In(Palette.Honey.Bright()).Block(0, 0, -.76f, new(1.6f, 1.25f, .2f), .09f);
        b.In(Palette.Milk).Block(0, 1.55f, 0, new(2.7f, .3f, 1.9f), .12f);
        b.Tube(.07f, 8, new(-.7f, 1.7f, 0), new(-.7f, 3.1f, 0));
        for (int i = 0; i < 12; i++)
            b.In((i % 4 + i / 4) % 2 == 0 ? Palette.Milk : Palette.Poppy).Box(-.5f + i % 4 * .36f, 2.2f + i / 4 * .36f, 0, new(.37f, .37f, .08f), .01f, 1);
    });

    /// <summary>Three lit bays in a frame of warning stripes, behind the vehicles of the choice.</summary>
    public static Picture Garage { get; } = Picture.Svg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 188 76'>
        <rect width='188' height='76' rx='5' fill='#FFC83C'/>
        <path fill='#303E84' d='{string.Concat(Enumerable.Range(0, 15).Select(static i => $"M{5 + 12 * i} 5l4 -5h6l-4 5zM{5 + 12 * i} 76l4 -5h6l-4 5z"))}'/>
        <rect x='2' y='5' width='184' height='66' rx='2' fill='#303E84'/>
        {string.Concat(Enumerable.Range(0, 3).Select(static i => Bay(34 + 60 * i)))}
        </svg>
        """, 1128, 456);

    /// <summary>What the lamps of a vehicle that faces right throw on the ground.</summary>
    public static Picture Light { get; } = Picture.Svg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 128 128'>
        <radialGradient id='l' gradientUnits='userSpaceOnUse' cx='72' cy='70' r='56'><stop offset='.2' stop-color='#FFF3B0' stop-opacity='.95'/>
        <stop offset='1' stop-color='#FFE27A' stop-opacity='0'/></radialGradient><path fill='url(#l)' d='M72 66L128 40V100L72 74z'/>
        </svg>
        """, 512, 512);

    public static Toy Floodlight { get; } = SiteModels.Still("Floodlight", b =>
    {
        b.In(Palette.Carrot).Block(new(1.5f, .7f, 1.2f), .15f);
        b.In(SiteModels.Steel).Tube(.11f, 8, new(0, .5f, 0), new(0, 4, 0));
        b.Both(.6f, x =>
        {
            b.In(Palette.Carrot).Box(x, 4.1f, 0, new(1.1f, .9f, .5f), .15f);
            b.In(new Colour(0xFFF2C0).Bright()).Box(x, 4.1f, -.2f, new(.85f, .66f, .2f), .09f);
        });
    });

    /// <summary>Mirrors two lamps.</summary>
    static Toy Puddle { get; } = SiteModels.Still("Puddle", static b =>
    {
        Pool(new(0x5C76CC), 0, 0, 1.45f, .02f);
        Pool(new(0x5C76CC), .9f, .7f, .8f, .02f);
        using (b.Stretched(z: .4f)) Pool(new(0xFFE69A), -.2f, -.6f, .7f, .06f);

        void Pool(Colour colour, float x, float z, float radius, float high)
        {
            using (b.At(x, 0, z)) b.In(colour).Coin(radius, high);
        }
    });

    public static Toy Pipes(Colour colour) => SiteModels.Still("Pipes", b =>
    {
        foreach (var (x, y) in new[] { (-.7f, .66f), (.7f, .66f), (0, 1.84f) })
            using (b.At(new Vector3(x, y, 1.3f), pitch: -90))
            {
                b.In(colour).Turn(20, .04f, new(.4f, 0), new(.66f, 0), new(.66f, 2.6f), new(.4f, 2.6f), new(.4f, 0));
                b.In(Palette.Night).Coin(.45f, 2.5f);
            }
    });

    static Toy Bricks(Colour colour) => SiteModels.Still("Bricks", b =>
    {
        foreach (var (x, y, turn) in new[] { (-.65f, 0f, 90f), (.65f, 0f, 90f), (0, .8f, 0f) })
            using (b.At(new Vector3(x, y, 0), turn, scale: 1.5f)) b.In(y == 0 ? colour.Mix(Palette.Night, .2f) : colour).Brick(2, 1, .53f);
    });

    static Model Earth(float pale) => MazePlots.Plain(new Colour(0x3C4788).Mix(Palette.Milk, pale), edge);

    static Model Asphalt(float pale) => MazePlots.Plain(new Colour(0x4A4688).Mix(Palette.Milk, pale), edge);

    static Model Planks(float pale) => Flats.Draw(b =>
    {
        var wood = new Colour(0x574882).Mix(Palette.Milk, pale);
        float wide = 1.02f * MazePlots.Wide, deep = 1.02f * MazePlots.Deep;
        b.In(edge).Box(0, -.23f, 0, new(wide, .4f, deep), .02f, 1);
        for (int i = 0; i < 3; i++) b.In(wood.Mix(Palette.Night, i % 2 * .08f)).Box(0, -.03f, (i - 1) * deep / 3, new(wide, .06f, deep / 3 - .08f), .01f, 1);
    });

    static string Bay(int x) => $"""
        <rect x='{x - 28}' y='8' width='56' height='60' rx='4' fill='#8FBCEC'/>
        <path fill='#C4E0F8' d='M{x - 5} 12h10l21 40h-52z'/>
        <rect x='{x - 28}' y='46' width='56' height='22' rx='3' fill='#EAD8A8'/>
        <rect x='{x - 7}' y='8' width='14' height='4.5' rx='2' fill='#FFFAEE'/>
        """;
}
