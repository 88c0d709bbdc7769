namespace Mobbi.TrainSetGo;

/// <summary>What the rail station has of its own, besides the luggage.</summary>
static class RailStationShapes
{
    const float ClockRadius = 1.5f;

    /// <summary>Terracotta slabs on both sides of the rails, with a pale line along each edge.</summary>
    public static readonly Toy Paving = new()
    {
        Name = "Paving", Role = Role.Backdrop, Model = Model.Later(b =>
        {
            Pave(b, edge: Railway.Rails - 1.6f, way: -1, rows: 8, columns: 24);
            Pave(b, edge: Railway.Rails + 1.6f, way: 1, rows: 2, columns: 24);
        }),
    };

    /// <summary>It looks along z, around its own middle.</summary>
    public static readonly Toy Clock = new()
    {
        Name = "Station clock", Solids = [Solid.Box(new(2 * ClockRadius + .8f, 2 * ClockRadius + .8f, .8f), default)], Model = Model.Later(b =>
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

    static Model Hand(float length, float half, Colour colour) => Model.Later(b => b.In(colour).Cutout(
        b.Closed(.05f, new(-half * .6f, -.22f), new(half * .6f, -.22f), new(half, length * .7f), new(0, length + .08f),
            new(-half, length * .7f)), .09f, .03f));

    /// <summary>Hangs on a wall, with the loudspeaker over it.</summary>
    public static readonly Toy Timetable = new()
    {
        Name = "Timetable", Model = Model.Later(b =>
        {
            b.In(Palette.Ocean).Block(0, 0, 0, new(2.3f, 2.3f, .26f), .13f);
            b.In(Palette.Milk.Shine(.3f)).Block(0, .17f, -.1f, new(1.96f, 1.96f, .14f), .06f);
            Colour[] trains = [Palette.Poppy, Palette.Leaf, Palette.Carrot];
            for (int i = 0; i < trains.Length; i++)
                using (b.At(0, 1.72f - i * .58f, -.18f)) Departure(b, trains[i], carts: i + 1);
            using (b.At(new Vector3(0, 2.5f, .2f), yaw: -50, pitch: -90))
                b.In(Palette.Poppy).Turn(18, .03f, new(0, 0), new(.2f, 0), new(.22f, .4f), new(.5f, .9f), new(.42f, .9f), new(0, .5f));
        }),
    };

    /// <summary>Open, and printed on both sides. It looks along z.</summary>
    public static readonly Toy Newspaper = new()
    {
        Name = "Newspaper", Solids = [], Model = Model.Later(b => b.Both(1, side =>
        {
            using var fold = b.At(new Vector3(0, 0, .12f), yaw: side * 16);
            using var page = b.At(side * .42f, 0, 0);
            b.In(Palette.Milk.Shine(.1f)).Block(new(.86f, 1.15f, .06f), .03f);
            b.In(Palette.Night.Shine(.1f)).Box(0, .98f, 0, new(.66f, .13f, .08f), .02f, 1);
            for (int line = 0; line < (side < 0 ? 5 : 2); line++)
                b.In(Palette.Night.Mix(Palette.Milk, .5f).Shine(.1f)).Box(0, .15f + line * .155f, 0, new(.66f, .06f, .08f), .02f, 1);
            if (side < 0) return;
            b.In(Palette.Sky.Shine(.1f)).Box(0, .62f, 0, new(.66f, .44f, .08f), .02f, 1);
            b.In(Palette.Honey).Ball(new(.14f, .68f, 0), new Vector3(.11f, .11f, .06f), 3);
            b.In(Palette.Leaf).Ball(new(-.08f, .5f, 0), new Vector3(.24f, .1f, .06f), 3);
        })),
    };

    static void Pave(MeshBuilder b, float edge, int way, int rows, int columns)
    {
        const float Slab = 2 * Grid.Pitch, Kerb = .7f, Top = .03f;
        for (int column = 0; column < columns; column++)
        {
            float x = (column - (columns - 1) / 2f) * Slab;
            using (b.At(x, Top, edge + way * Kerb / 2)) b.In(Palette.Honey.Mix(Palette.Milk, .5f).Shine(.35f)).Lid(Slab, Kerb, .03f);
            for (int row = 0; row < rows; row++)
            {
                b.In(Palette.Carrot.Mix(Palette.Cocoa, .3f).Mix(Palette.Milk, (row + column) % 2 == 0 ? .42f : .34f).Shine(.3f));
                using (b.At(x, Top, edge + way * (Kerb + (row + .5f) * Slab))) b.Lid(Slab, Slab, .03f);
            }
        }
    }

    // A line of the timetable: a train that runs to the right.
    static void Departure(MeshBuilder b, Colour colour, int carts)
    {
        b.In(colour).Box(.58f, 0, 0, new(.5f, .2f, .06f), .03f, 1);
        b.Box(.44f, .09f, 0, new(.22f, .34f, .06f), .03f, 1);
        b.Box(.72f, .13f, 0, new(.09f, .16f, .06f), .02f, 1);
        for (int cart = 0; cart <= carts; cart++)
        {
            float x = cart == 0 ? .58f : .5f - cart * .39f;
            if (cart > 0) b.In(Palette.Sky).Box(x, .01f, 0, new(.33f, .22f, .06f), .03f, 1);
            b.In(Palette.Night).Both(.1f, aside => b.Dot(new(x + aside, -.13f, -.03f), -Vector3.UnitZ, .06f, 2));
        }
    }
}
