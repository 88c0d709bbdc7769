namespace Mobbi.Treehouse;

/// <summary>What the skate park is built of, in the units of toys.</summary>
static class SkateToys
{
    const float Edge = 13;

    static readonly Colour plywood = new(0xF2C98A), dark = new(0xC98E4F), steel = new(0xDCE4EA);

    /// <summary>Seen from the side like a slice of cake: the curve, and a deck at each end.</summary>
    public static readonly Model Pipe = Model.Of(static mesh =>
    {
        const float Depth = 2 * (HalfPipe.Back - HalfPipe.Front), Front = 2 * HalfPipe.Front;
        using (mesh.At(0, 0, HalfPipe.Back + HalfPipe.Front))
            mesh.In(plywood.Shine(.25f)).Extrude(Outline.Closed(.05f, 1,
                [new(-Edge, 0), new(Edge, 0), new(Edge, 2 * HalfPipe.Deck), .. Curve(0, 24).Reverse(), new(-Edge, 2 * HalfPipe.Deck)]),
                Depth, .06f);
        // The layers of the wood, and a lip of steel.
        foreach (float below in stackalloc[] { .34f, .7f })
            mesh.In(dark.Mix(plywood, below)).Tube(.055f, 5, [.. Curve(below, 24).Select(static point => new Vector3(point, Front - .02f))]);
        mesh.In(steel.Shine(.8f)).Both(2 * HalfPipe.Lip, x =>
            mesh.Tube(.13f, 8, new(x, 2 * HalfPipe.Deck, Front - .05f), new(x, 2 * HalfPipe.Deck, Front + Depth)));
    });

    /// <summary>The colour of a deck, on its front.</summary>
    public static readonly Model Banner = Model.Of(static mesh => mesh.In(Paint.Tinted.Shine(.3f)).Block(0, 0, 0, new(5.4f, 2.5f, .16f), .1f));

    public static readonly Model Pole = Model.Of(static mesh =>
    {
        mesh.In(Palette.Milk.Shine(.5f)).Turn(default, 12, .03f, new(0, 0), new(.13f, 0), new(.1f, 6.6f), new(0, 6.6f));
        mesh.In(Palette.Honey.Shine(.6f)).Ball(new(0, 6.7f, 0), .26f);
    });

    /// <summary>Hangs at the top of its pole, and waves to the right.</summary>
    public static readonly Model Cloth = Model.Of(static mesh =>
    {
        mesh.Paint = Paint.Tinted.Shine(.3f);
        Vector2[] top = [.. Enumerable.Range(0, 13).Select(static i => new Vector2(.1f + .27f * i, -.05f - .16f * MathF.Sin(i * .55f)))];
        mesh.Extrude(Outline.Closed(.02f, 1, [.. top.Select(static point => point.Add(y: -2.3f + .05f * point.X)), .. top.Reverse()]), .16f,
            .05f);
    });

    /// <summary>Rides along x. Its top is where the feet are.</summary>
    public static readonly Model Board = Model.Of(static mesh =>
    {
        mesh.Paint = Paint.Tinted.Shine(.6f);
        mesh.Extrude(Outline.Closed(.06f, 2, new(-1.75f, .14f), new(-1.2f, -.18f), new(1.2f, -.18f), new(1.75f, .14f), new(1.66f, .26f),
            new(1.12f, 0), new(-1.12f, 0), new(-1.66f, .26f)), 1.3f, .06f);
    }), Wheels = Model.Of(static mesh =>
    {
        mesh.Both(.9f, x =>
        {
            mesh.In(steel).Box(x, -.24f, 0, new(.18f, .16f, .9f), .04f);
            foreach (float z in stackalloc[] { -.5f, .5f })
                using (mesh.At(new(x, -.38f, z), pitch: 90))
                    mesh.In(Palette.Milk.Shine(.5f)).Turn(default, 14, .04f, new(0, -.12f), new(.2f, -.12f), new(.2f, .12f), new(0, .12f));
        });
    });

    /// <summary>The trees on both sides, and their leaves over the picture.</summary>
    public static readonly Model Trees = Model.Of(static mesh =>
    {
        mesh.Both(9.6f, x => mesh.Trunk(new(x, 0, 9), new(x * .97f, 15, 9), 1.5f, TreeToys.Bark.Mix(TreeToys.Plank, .25f)));
        mesh.Leaves(new(0x62B865), new(0x9ADB7C), new(-12.5f, 12.4f, 9, 3.4f), new(-8.2f, 13.6f, 8.4f, 3), new(-4.6f, 14.6f, 9, 2.3f),
            new(-11.5f, 17, 10, 4.6f), new(-6, 17.6f, 10, 3.6f), new(12.5f, 12.4f, 9, 3.4f), new(8.2f, 13.6f, 8.4f, 3),
            new(4.6f, 14.6f, 9, 2.3f), new(11.5f, 17, 10, 4.6f), new(6, 17.6f, 10, 3.6f));
        mesh.In(TreeToys.Bark).Tube(.09f, 6, new(-8.6f, 11.4f, 8.6f), new(0, 9.9f, 8.6f), new(8.6f, 11.4f, 8.6f));
    });

    public const float HutHigh = 3.4f, WindowWide = 2.2f, WindowHigh = 1.9f;

    /// <summary>A cabin on a post, with a window in the middle and a ledge below it.</summary>
    public static readonly Model Hut = Model.Of(static mesh =>
    {
        Colour wall = new(0xF7DDB0), roof = new(0xEE7D62);
        mesh.Trunk(new(0, -4.6f, 1.4f), new(0, .2f, 1.4f), .8f, TreeToys.Bark.Mix(TreeToys.Plank, .25f));
        mesh.Wall(Outline.Closed(.1f, 2, new(-2.3f, 0), new(2.3f, 0), new(2.1f, HutHigh), new(0, HutHigh + 1.5f), new(-2.1f, HutHigh)), wall,
            TreeToys.Rectangle(-WindowWide / 2, .9f, WindowWide / 2, .9f + WindowHigh));
        mesh.In(new Colour(0x7B5B46)).Box(0, 1.9f, 1.5f, new(4.2f, 3.8f, .2f), .05f);
        mesh.In(wall.Mix(TreeToys.Bark, .3f)).Both(2.1f, x => mesh.Block(x, 0, .8f, new(.25f, HutHigh, 1.5f), .05f));
        mesh.Frame(-WindowWide / 2, .9f, WindowWide / 2, .9f + WindowHigh, -.05f, Palette.Milk);
        mesh.Planks(new(0, -.1f, -.2f), 5.8f, 2.4f, TreeToys.Plank);
        mesh.In(roof.Shine(.35f)).Both(1, side => mesh.Tube(.28f, 8, new(0, HutHigh + 1.75f, .4f), new(side * 2.75f, HutHigh - .15f, .4f)));
        mesh.Both(1, side =>
        {
            using (mesh.At(new(side * 1.35f, HutHigh + .8f, .7f), roll: -side * 35)) mesh.Box(new(3.4f, .26f, 2.6f), .1f);
        });
    });

    /// <summary>Hangs at its left edge.</summary>
    public static readonly Model Shutter = Model.Of(static mesh =>
    {
        mesh.In(new Colour(0x35B6A6).Shine(.4f)).Box(WindowWide / 2, WindowHigh / 2, 0, new(WindowWide, WindowHigh, .18f), .1f);
        using (mesh.At(WindowWide / 2, WindowHigh / 2, -.14f)) mesh.In(Palette.Milk).Plaque(.42f, .08f);
    });

    // The curve, so far below its surface.
    static IEnumerable<Vector2> Curve(float below, int steps)
    {
        for (int i = 0; i <= steps; i++)
        {
            var (feet, lean) = HalfPipe.At(2f * i / steps - 1);
            var up = new Vector2(-MathF.Sin(float.DegreesToRadians(lean)), MathF.Cos(float.DegreesToRadians(lean)));
            yield return 2 * (feet - up * HalfPipe.Board) - up * below;
        }
    }
}
