namespace Mobbi.FireRescue;

/// <summary>
/// The look of the hose board. What lies on a brick is drawn for one that is a unit wide, its middle on the skin of the tile.
/// </summary>
static class HoseArt
{
    public static readonly Colour Hose = new(0xFFC81E), Glaze = new(0x1E8E96), Stone = new(0xF3E4CF);

    const float Thick = .165f, Off = -.14f;

    static readonly Vector3 middle = new(0, 0, Off), left = middle.Add(x: -.5f), right = middle.Add(x: .5f), top = middle.Add(y: .5f),
        bottom = middle.Add(y: -.5f);

    public static readonly Model Horizontal = Piece(left, middle, right), Vertical = Piece(top, middle, bottom);

    public static readonly Model
        BottomRight = Bend(bottom, right), BottomLeft = Bend(bottom, left),
        TopLeft = Bend(top, left), TopRight = Bend(top, right);

    /// <summary>Looks along x, as one sees it from above.</summary>
    public static readonly Model Head = Model.Of(static b => DrawHead(b, isBlinking: false)),
        BlinkingHead = Model.Of(static b => DrawHead(b, isBlinking: true));

    /// <summary>The tiles, a frame around them, and gold plates where the hose may begin and end.</summary>
    public static Model Board(int size, IReadOnlyList<(int X, int Y)> plates) => Model.Of(b =>
    {
        float half = size / 2f;
        var hole = Symbols.Box(b, size + .04f, size + .04f, .1f, -half - .02f);
        b.In(Stone.Shine(.35f)).Extrude(Symbols.Box(b, size + .5f, size + .5f, .3f, -half - .25f), .34f, .1f, hole);
        b.In(Glaze.Mix(Palette.Night, .35f)).Box(0, 0, .1f, new(size + .1f, size + .1f, .1f), .02f);
        for (int i = 0; i < size * size; i++)
        {
            var (x, y) = (i % size, i / size);
            using var _ = b.At(new Vector3(x + .5f - half, half - y - .5f, 0), pitch: -90);
            bool isPlate = plates.Contains((x, y));
            b.In((isPlate ? Glaze.Mix(Palette.Night, .3f) : Glaze.Mix(Palette.Sky, (x + y) % 2 * .22f)).Shine(.6f)).Lid(.94f, .94f, .06f);
            if (isPlate) b.In(Palette.Honey.Mix(Palette.Carrot, .35f).Shine(1)).Ring(.34f, .05f);
            else if ((x + y) % 2 == 1) PaintTile(b, (x + 3 * y) / 2 % 4);
        }
    });

    /// <summary>A brass nozzle that spouts along z, on a bracket.</summary>
    public static readonly Model Nozzle = Model.Of(static b =>
    {
        using var _ = b.At(default, pitch: 90);
        b.In(Palette.Poppy.Shine(.8f)).Revolve(22, .03f, new(0, -.7f), new(.17f, -.7f), new(.17f, -.5f), new(.13f, -.45f), new(0, -.45f));
        b.In(Palette.Honey.Mix(Palette.Carrot, .3f).Shine(1));
        b.Revolve(22, .03f, new(.12f, -.48f), new(.15f, -.3f), new(.1f, -.08f), new(.15f, -.05f), new(.15f, .02f), new(.09f, .02f),
            new(.08f, -.08f));
    });

    /// <summary>The hose that brings the water, from a hydrant to the left side of the board, as far away.</summary>
    public static Model Supply(Vector3 to) => Model.Of(b =>
    {
        float off = Off * .967f;
        Vector3 bend = new(.1f, to.Y - .9f, to.Z + off), end = to.Add(z: off);
        b.In(Hose.Shine(.75f));
        b.Tube(Thick * .967f, 14, Vector3.Zero, new(0, 1.2f, .2f), bend, bend.Add(x: .65f, y: .85f), end.Add(x: -.6f), end.Add(x: .1f));
        b.In(Palette.Poppy.Shine(.8f));
        using (b.At(to.Add(x: -.3f, z: off), roll: 90)) b.Revolve(20, .03f, new(0, -.2f), new(.23f, -.2f), new(.23f, .2f), new(0, .2f));
    });

    /// <summary>From the board to a spout.</summary>
    public static Model Pipe(Vector3 from, Vector3 to) => Model.Of(b =>
        b.In(Palette.Poppy.Shine(.8f)).Tube(.15f, 14, from, Blend.Lerp(from, to, .5f), to));

    /// <summary>Light stones that hold the corner of a house, up to a height.</summary>
    public static Model Quoins(float high) => Model.Of(b =>
    {
        const float Each = .6f;
        b.In(Stone.Shine(.2f));
        for (int i = 0; i * Each < high; i++) b.Box(i % 2 * .1f, (i + .5f) * Each, 0, new(.45f + i % 2 * .2f, Each - .03f, .5f), .05f);
    });

    /// <summary>A glazed door with shutters.</summary>
    public static readonly Model Door = Model.Of(static b =>
    {
        const float High = 2.15f, Half = .62f;
        b.In(Stone.Shine(.3f)).Box(0, High / 2 + .05f, 0, new(2 * Half + .26f, High + .2f, .14f), .05f);
        b.In(new Colour(0x8FC1CF).Shine(.9f));
        b.Both(Half / 2, x => b.Box(x, High / 2, -.06f, new(Half - .1f, High - .12f, .06f), .02f));
        b.In(new Colour(0x9FC9A8).Shine(.3f));
        b.Both(Half + .46f, x =>
        {
            b.Box(x, High / 2, -.04f, new(.58f, High, .12f), .04f);
            for (int i = 0; i < 8; i++) b.Box(x, .22f + i * .245f, -.11f, new(.44f, .13f, .05f), .02f, 1);
        });
    });

    /// <summary>A slab with a low rail, so wide; who stands there stands at its height.</summary>
    public static Model Balcony(float wide, Colour rail) => Model.Of(b =>
    {
        const float Front = -.85f, Deep = 1.75f;
        b.In(Stone.Shine(.3f)).Box(0, -.12f, Front + Deep / 2, new(wide, .24f, Deep), .07f);
        b.Both(wide / 2 - .4f, x => b.Box(x, -.36f, .3f, new(.2f, .34f, 1), .07f));
        b.In(rail.Shine(.6f));
        b.Tube(.045f, 8, new(-wide / 2 + .08f, .32f, .8f), new(-wide / 2 + .08f, .32f, Front + .1f));
        b.Tube(.045f, 8, new(wide / 2 - .08f, .32f, .8f), new(wide / 2 - .08f, .32f, Front + .1f));
        b.Tube(.045f, 8, new(-wide / 2 + .08f, .32f, Front + .1f), new(wide / 2 - .08f, .32f, Front + .1f));
        int bars = (int)(wide / .36f);
        for (int i = 0; i <= bars; i++)
        {
            float x = (wide - .16f) * (i / (float)bars - .5f);
            b.Tube(.025f, 6, new(x, 0, Front + .1f), new(x, .32f, Front + .1f));
        }
    });

    /// <summary>What a potter has painted on a tile, a shade lighter than its glaze.</summary>
    static void PaintTile(MeshBuilder b, int motif)
    {
        using var _ = b.At(new Vector3(0, .06f, 0), pitch: 90, scale: 1.4f);
        b.In(Glaze.Mix(Palette.Milk, .45f).Shine(.5f));
        switch (motif)
        {
            case 0:
                Print(Symbols.Drop(b, .15f).At(0, -.07f));
                break;

            case 1:
                // A fish, with its tail.
                Print(Outline.Curve(new(-.2f, 0), new(-.02f, -.13f), new(.19f, -.06f), new(.24f, 0), new(.19f, .06f), new(-.02f, .13f)));
                Print(b.Closed(.02f, new(-.29f, -.12f), new(-.15f, 0), new(-.29f, .12f)));
                break;

            case 2:
                foreach (float y in (float[])[-.1f, .1f])
                    b.Tube(.032f, 6, [.. Angle.Fan(0, 720, 24).Select((way, i) => new Vector3(-.24f + .02f * i, y + .045f * way.Y, 0))]);
                break;

            default:
                Print(Symbols.Star(b, .2f));
                break;
        }

        void Print(Outline shape) => b.Extrude(shape, .03f, .01f);
    }

    static void DrawHead(MeshBuilder b, bool isBlinking)
    {
        Colour ink = new(0x4A2A24);
        // Thicker than its neck.
        using var _ = b.At(middle.Add(z: -.06f), scale: 1.35f);
        using (b.At(Vector3.Zero, roll: -90))
        {
            b.In(Palette.Poppy.Shine(.8f)).Revolve(24, .03f, new(0, -.12f), new(.23f, -.12f), new(.23f, .04f), new(0, .04f));
            b.In(Palette.Honey.Mix(Palette.Carrot, .3f).Shine(1));
            b.Revolve(24, b.Bend(new(.2f, .38f), new(.16f, .5f), new(.19f, .6f), new(.15f, .64f), new(.11f, .6f), new(0, .56f)));
        }
        b.In(Hose.Shine(.75f)).Ball(new(.24f, 0, 0), new Vector3(.29f, .3f, .24f), 8);
        b.Both(.15f, y =>
        {
            Vector3 eye = new(.24f, y, -.2f);
            if (isBlinking)
            {
                b.In(ink).Tube(.02f, 5, eye.Add(y: -.08f, z: -.05f), eye.Add(x: -.03f, z: -.09f), eye.Add(y: .08f, z: -.05f));
                return;
            }
            b.In(Palette.Milk.Shine(.8f)).Ball(eye, .125f, 6);
            b.In(ink.Shine(1)).Ball(eye.Add(x: .035f, z: -.085f), .066f, 5);
            b.In(Palette.Milk.Unlit()).Ball(eye.Add(x: .055f, y: .03f, z: -.145f), .02f, 3);
        });
    }

    static Model Bend(Vector3 from, Vector3 to)
    {
        // A quarter of a circle around the corner that both sides share.
        var corner = (from + to) with { Z = Off };
        Vector3 first = from - corner, second = to - corner;
        return Piece([.. Angle.Fan(0, 90, 6).Select(way => corner + first * way.X + second * way.Y)]);
    }

    static Model Piece(params Vector3[] line) => Model.Of(b =>
    {
        b.In(Hose.Shine(.75f)).Tube(Thick, 14, line);
        // A red thread along the middle, as fire hoses have.
        b.In(Palette.Poppy).Tube(.035f, 6, [.. line.Select(static at => at with { Z = Off - Thick + .01f })]);
    });
}
