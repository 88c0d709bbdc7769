using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>What lies and stands on the platform.</summary>
static class PlatformThings
{
    /// <summary>How high the newspaper stands.</summary>
    public const float StandHeight = .75f;

    const float Slab = 2 * Grid.Pitch;

    static readonly Colour hay = Palette.Honey.Mix(Palette.Straw, .5f).Mix(Palette.Carrot, .12f),
        paving = Palette.Straw.Mix(Palette.Blossom, .3f).Mix(Palette.Cocoa, .16f);

    /// <summary>On both sides of the rails, with a yellow line along each edge.</summary>
    public static readonly Toy Paving = new()
    {
        Name = "Paving", Role = Role.Backdrop, Model = Model.Of(b =>
        {
            Pave(b, edge: Railway.Rails - 1.6f, way: -1, rows: 6, columns: 24);
            Pave(b, edge: Railway.Rails + 1.6f, way: 1, rows: 2, columns: 18);
        }),
    };

    public static readonly Toy Timetable = new()
    {
        Name = "Timetable", Solids = [Solid.Box(new(2.4f, 3.8f, .5f), new(0, 3.4f, 0))], Model = Model.Of(b =>
        {
            b.In(Palette.Night).Both(.8f, x => b.Tube(.09f, 8, new(x, 0, .1f), new(x, 2.4f, .1f)));
            b.In(Palette.Ocean).Block(0, 2.1f, 0, new(2.3f, 2.3f, .26f), .13f);
            b.In(Palette.Milk.Shine(.3f)).Block(0, 2.27f, -.1f, new(1.96f, 1.96f, .14f), .06f);
            Colour[] trains = [Palette.Poppy, Palette.Leaf, Palette.Carrot];
            for (int i = 0; i < trains.Length; i++)
                using (b.At(0, 3.82f - i * .58f, -.18f)) Departure(b, trains[i], carts: i + 1);
            b.In(Palette.Night).Tube(.07f, 6, new(0, 4.3f, 0), new(0, 4.85f, 0));
            using (b.At(new Vector3(-.25f, 4.9f, .2f), yaw: -50, pitch: -90))
            {
                b.In(Palette.Poppy).Turn(18, .03f, new(0, 0), new(.2f, 0), new(.22f, .4f), new(.5f, .9f), new(.42f, .9f), new(0, .5f));
                b.In(Palette.Honey).Ball(new(0, .7f, 0), .15f, 3);
            }
        }),
    };

    public static readonly Toy HayBale = new()
    {
        Name = "Hay bale", Model = Model.Of(b =>
        {
            b.In(hay.Shine(.05f)).Block(new(2.1f, 1.25f, 1.3f), .3f, 3);
            b.In(Palette.Cocoa.Shine(.2f)).Both(.52f, x => b.Block(x, -.01f, 0, new(.09f, 1.29f, 1.36f), .045f));
            // Stalks lie on its front and its top, and stick out of its ends.
            var dice = new Random(3);
            float Within(float half) => (dice.NextSingle() * 2 - 1) * half;
            for (int i = 0; i < 42; i++)
            {
                b.Paint = hay.Mix(i % 2 == 0 ? Palette.Carrot : Palette.Milk, .4f).Shine(.05f);
                var (from, way) = (i % 3) switch
                {
                    0 => (new Vector3(Within(.65f), .62f + Within(.38f), -.65f), new Vector3(.22f, Within(.07f), 0)),
                    1 => (new Vector3(Within(.65f), 1.25f, Within(.42f)), new Vector3(.22f, Within(.06f), Within(.08f))),
                    _ => (new Vector3(i % 4 < 2 ? -1.08f : 1.08f, .62f + Within(.4f), Within(.45f)),
                        new Vector3(.24f, Within(.14f), Within(.1f))),
                };
                b.Tube(.035f, 4, from - way, from + way);
            }
        }),
    };

    /// <summary>Open, and printed on both sides. It looks along z.</summary>
    public static readonly Toy Newspaper = new()
    {
        Name = "Newspaper", Solids = [], Model = Model.Of(b => b.Both(1, side =>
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

    public static readonly Toy NewspaperStand = new()
    {
        Name = "Newspaper stand", Model = Model.Of(b =>
        {
            b.In(Palette.Night).Both(.6f, x => b.Block(x, 0, 0, new(.16f, .3f, .6f), .05f));
            b.In(Palette.Lagoon).Block(0, .2f, 0, new(1.9f, StandHeight - .2f, .85f), .1f);
            b.Block(0, StandHeight - .1f, -.38f, new(1.9f, .22f, .12f), .05f);
            for (int i = 0; i < 3; i++)
                b.In(Palette.Milk.Shine(.1f)).Box(i % 2 * .06f, .34f + i * .1f, -.4f, new(1.3f, .075f, .14f), .03f, 1);
        }),
    };

    /// <summary>They rise from a sleeper's nose and grow.</summary>
    public static readonly Spray Zs = new("Z's", system =>
    {
        Snoring.Letters.Set(system);
        (system.PlaysOnStart, system.StartColours) = (false, [Palette.Ocean, Palette.Plum]);
    });

    static void Pave(MeshBuilder b, float edge, int way, int rows, int columns)
    {
        const float Kerb = .7f, Top = .03f;
        for (int column = 0; column < columns; column++)
        {
            float x = (column - (columns - 1) / 2f) * Slab;
            using (b.At(x, Top, edge + way * Kerb / 2))
                b.In(Palette.Honey.Mix(Palette.Milk, .35f).Shine(.35f)).Lid(Slab, Kerb, .03f);
            for (int row = 0; row < rows; row++)
            {
                b.Paint = paving.Mix(Palette.Milk, (row + column) % 2 == 0 ? .22f : .08f).Shine(.3f);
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
