namespace Mobbi.TrainSetGo;

/// <summary>
/// The station house: two wings, and a tower that lifts its clock above every train. Its front lies at z 0. It is plain and pale as high up
/// as train and luggage reach, for they are seen against it.
/// </summary>
static class StationBuilding
{
    public const float ClockHeight = 7.75f, ClockRadius = 1.55f, TowerFront = -.6f, Eaves = 5 * Grid.Brick, Ridge = Eaves + 1.75f;

    const float TowerHalf = 2.15f, TowerHigh = 9.2f, Wing = 9.4f, Deep = 4, WindowsApart = 2.9f;

    static readonly Paint walls = Palette.Straw.Mix(Palette.Milk, .3f).Mix(Palette.Blossom, .12f).Shine(.15f),
        stone = Palette.Straw.Mix(Palette.Milk, .7f).Shine(.25f), roof = Palette.Lagoon.Mix(Palette.Milk, .3f).Shine(.35f);

    public static readonly Toy House = new()
    {
        Name = "Station house", Solids = [], Model = Model.Of(b =>
        {
            b.Both(TowerHalf + Wing / 2, x => { using (b.At(x, 0, 0)) DrawWing(b, MathF.Sign(x)); });
            DrawTower(b);
        }),
    };

    public static readonly Toy Door = new()
    {
        Name = "Station door", Model = Model.Of(b => b.Door(3, 4, Palette.Lagoon.Mix(Palette.Milk, .5f), Palette.Milk)),
    };

    /// <summary>It looks along z, around its own middle.</summary>
    public static readonly Toy Clock = new()
    {
        Name = "Station clock", Solids = [Solid.Box(new(2 * ClockRadius + .8f, 2 * ClockRadius + .8f, .8f), default)], Model = Model.Of(b =>
        {
            b.In(Palette.Honey).Hoop(ClockRadius, .17f, 36);
            b.In(Palette.Milk.Shine(.3f)).Cutout(Outline.Circle(default, ClockRadius, b.Steps(36, 16)), .16f, .03f);
            int hour = 0;
            foreach (var way in Angle.Around(12))
            {
                bool isQuarter = hour++ % 3 == 0;
                b.In(isQuarter ? Palette.Ocean : Palette.Sky)
                    .Dot(new(way * ClockRadius * .76f, .08f), Vector3.UnitZ, isQuarter ? .16f : .1f);
            }
            b.In(Palette.Honey).Ball(new(0, 0, .3f), .17f, 4);
        }),
    };

    public static readonly Model HourHand = Hand(.78f, .15f, Palette.Night), MinuteHand = Hand(1.15f, .11f, Palette.Poppy);

    static Model Hand(float length, float half, Colour colour) => Model.Of(b => b.In(colour).Cutout(
        b.Closed(.05f, new(-half * .6f, -.22f), new(half * .6f, -.22f), new(half, length * .7f), new(0, length + .08f),
            new(-half, length * .7f)), .09f, .03f));

    static void DrawWing(MeshBuilder b, int side)
    {
        b.In(walls).Block(0, 0, Deep / 2, new(Wing, Eaves, Deep), .1f);
        b.In(stone).Block(side * .1f, 0, .2f, new(Wing + .1f, .7f, .7f), .1f);
        for (int i = -1; i <= 1; i++)
        {
            using (b.At(i * WindowsApart, 1.5f, 0)) Window(b);
            using (b.At(i * WindowsApart, Eaves + .75f, .5f)) Dormer(b);
        }

        Vector2[] slope = [new(-.5f, Eaves - .1f), new(Deep + .5f, Eaves - .1f), new(Deep - 1.3f, Ridge), new(1.3f, Ridge)];
        using (b.At(new Vector3(side * .3f, 0, 0), yaw: -90)) b.In(roof).Cutout(b.Closed(.3f, slope), Wing + .7f, .28f);
        b.In(walls).Block(side * 2.6f, Ridge - .3f, 2.2f, new(.8f, 1.2f, .8f), .1f);
        b.In(stone).Block(side * 2.6f, Ridge + .8f, 2.2f, new(1.05f, .28f, 1.05f), .1f);
    }

    static void Window(MeshBuilder b)
    {
        const float Half = .62f, Spring = 1.5f;
        b.In(stone).Cutout(Arch(.17f), .2f, .06f);
        b.Block(0, -.2f, -.1f, new(2 * Half + .6f, .2f, .3f), .07f, 1);
        b.In(Openings.Pane).Cutout(Arch(0), .24f, .02f);

        Outline Arch(float grow) => b.Closed(.03f, [new(-Half - grow, 0), new(Half + grow, 0),
            .. Enumerable.Range(0, 9).Select(i => new Vector2(0, Spring) + (Half + grow) * Angle.Way(i * 22.5f))]);
    }

    static void Dormer(MeshBuilder b)
    {
        b.In(roof).Cutout(Outline.Circle(default, .56f, b.Steps(20, 10)), 1.3f, .12f);
        using (b.At(0, 0, -.63f)) b.In(Openings.Pane).Plaque(.34f, .08f, .03f, 16);
    }

    static void DrawTower(MeshBuilder b)
    {
        const float Peak = TowerHigh + 1.5f, Depth = 3.4f;
        using (b.At(0, 0, TowerFront + Depth / 2))
        {
            b.In(stone).Cutout(b.Closed(.12f, new(-TowerHalf, 0), new(TowerHalf, 0), new(TowerHalf, TowerHigh), new(0, Peak),
                new(-TowerHalf, TowerHigh)), Depth, .12f);
            b.In(roof).Both(TowerHalf + .5f, x =>
            {
                Vector2 foot = new(x, TowerHigh - .4f), top = new(0, Peak - .05f), up = new(0, .5f);
                b.Cutout(b.Closed(.12f, foot, top, top + up, foot + up), Depth + .8f, .14f);
            });
            b.In(Palette.Milk).Block(0, 5.5f, 0, new(2 * TowerHalf + .35f, .3f, Depth + .35f), .12f);
        }
        b.In(Palette.Honey).Ball(new(0, Peak + .55f, TowerFront), .28f);
        using (b.At(0, 4.75f, TowerFront - .06f)) Sign(b);
    }

    // Nobody has to read: a little engine says what house this is.
    static void Sign(MeshBuilder b)
    {
        b.In(roof).Box(new(2.3f, 1.05f, .16f), .08f);
        b.In(Palette.Milk).Box(.15f, -.03f, -.08f, new(1, .36f, .1f), .05f, 1);
        b.Box(-.42f, .08f, -.08f, new(.44f, .6f, .1f), .05f, 1);
        b.Box(.42f, .22f, -.08f, new(.18f, .3f, .1f), .04f, 1);
        foreach (float x in stackalloc[] { -.42f, .05f, .45f }) b.Dot(new(x, -.26f, -.14f), -Vector3.UnitZ, .15f);
    }
}
