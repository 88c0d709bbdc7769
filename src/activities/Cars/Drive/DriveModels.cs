namespace Mobbi.Cars;

/// <summary>What stands at the stations, in the units of toys.</summary>
static class DriveModels
{
    public const float CounterHigh = 1.2f;

    static readonly Colour steel = new(0xC6CCDC), rubber = new(0x3A4166), mint = new(0x5FD0A8), cream = new(0xFFF3DA);

    /// <summary>A cart with striped sides, on two wheels. One serves over its front edge at z -.9.</summary>
    public static readonly Toy HotDogCart = Still("Hot dog cart", static b =>
    {
        for (int i = 0; i < 8; i++)
            b.In(i % 2 == 0 ? Palette.Poppy : cream).Block((i - 3.5f) * .48f, .45f, 0, new(.5f, CounterHigh - .55f, 1.6f), .04f, 1);
        b.In(Palette.Honey).Block(0, CounterHigh - .14f, 0, new(4.2f, .16f, 1.9f), .07f);
        b.In(steel).Block(.9f, CounterHigh, .15f, new(1.7f, .14f, 1.1f), .05f);
        foreach (float x in stackalloc[] { -1.3f, 1.3f })
            using (b.At(new Vector3(x, .55f, -.9f), pitch: -90))
            {
                b.In(rubber).Coin(.55f, .18f);
                b.In(Palette.Honey).Coin(.3f, .24f);
            }
        Bottle(b, new(-1.7f, CounterHigh, .2f), Palette.Poppy);
        Bottle(b, new(-1.25f, CounterHigh, .35f), Palette.Honey);
    }, CollisionShape.Box(new(4.2f, CounterHigh, 1.9f), new(0, CounterHigh / 2, 0)));

    public static readonly Toy Parasol = Still("Parasol", static b =>
    {
        b.In(cream).Tube(.07f, 8, default, new(0, 1.25f, 0));
        b.Panels(40, b.Bend(new(0, .3f), new(2.35f, .1f), new(2.4f, .22f), new(1.4f, .85f), new(0, 1.1f)),
            Palette.Poppy, cream, Palette.Honey, cream, Palette.Poppy, cream, Palette.Honey, cream);
    });

    /// <summary>Round and friendly, with a bolt for a heart and a roof that catches the sun.</summary>
    public static readonly Toy ChargingPost = Still("Charging post", static b =>
    {
        b.In(cream).Block(new(2.2f, .2f, 1.8f), .08f);
        b.In(mint).Block(0, .15f, 0, new(1.5f, 3.6f, 1), .42f, 3);
        b.In(cream).Block(0, .15f, 0, new(1.56f, .7f, 1.06f), .3f);
        using (b.At(0, 2.75f, -.5f))
        {
            b.In(cream).Plaque(.56f, .14f, .05f);
            b.In(Palette.Honey.Emissive(.9f, coloured: true));
            using (b.At(0, 0, -.1f)) b.Extrude(Bolt(b, .8f), .1f, .03f);
        }
        for (int i = 0; i < 3; i++)
            b.In(new[] { Palette.Poppy, Palette.Honey, Palette.Lime }[i].Unlit())
                .Ball(new(-.36f + .36f * i, 1.75f, -.5f), new Vector3(.11f, .11f, .06f));
        b.In(steel).Tube(.13f, 8, new(0, 3.6f, 0), new(0, 4.5f, .1f));
        using (b.At(new Vector3(0, 4.6f, .1f), pitch: -32))
        {
            b.In(cream).Box(new(3.5f, .14f, 2.1f), .06f);
            for (int x = -1; x <= 1; x++)
                foreach (float z in stackalloc[] { -.48f, .48f })
                    b.In(Palette.Ocean.Shine(.9f)).Box(x * 1.1f, .07f, z, new(1.02f, .06f, .88f), .03f, 1);
        }
        b.In(rubber).Block(.8f, 1.3f, 0, new(.24f, .5f, .5f), .08f);
    });

    /// <summary>It is held by its handle at the origin, and points ahead.</summary>
    public static readonly Toy Nozzle = Still("Nozzle", static b =>
    {
        b.In(mint).Tube(.15f, 10, new(0, -.1f, -.3f), new(0, 0, .15f));
        b.In(rubber).Tube(.2f, 12, new(0, 0, .1f), new(0, 0, .5f));
        b.In(steel).Both(.08f, x => b.Tube(.045f, 6, new(x, 0, .5f), new(x, 0, .72f)));
    });

    /// <summary>A board between two posts, and a sign above it. Tools hang at z -.2.</summary>
    public static readonly Toy ToolWall = Still("Tool wall", static b =>
    {
        b.In(Palette.Milk).Both(1.9f, x => b.Tube(.11f, 8, new(x, 0, 0), new(x, 4.1f, 0)));
        b.In(Palette.Lagoon).Box(0, 2.1f, 0, new(3.9f, 2.3f, .16f), .08f);
        b.In(Palette.Honey).Box(0, 4.1f, -.02f, new(4.4f, 1.1f, .2f), .1f);
    });

    public static readonly Toy Tyres = Still("Tyres", static b =>
    {
        for (int i = 0; i < 3; i++)
            using (b.At(.12f * (i % 2), .3f + .56f * i, .08f * (i % 2)))
            {
                b.In(rubber).Ring(.62f, .29f);
                b.In(new[] { Palette.Honey, Palette.Poppy, Palette.Sky }[i]).Coin(.4f, .1f);
            }
    });

    /// <summary>Upright, and out of breath.</summary>
    public static readonly Toy FlatTyre = Still("Flat tyre", static b =>
    {
        using (b.At(Vector3.Zero, pitch: -90))
        {
            b.In(rubber).Ring(.75f, .34f);
            b.In(Palette.Honey).Coin(.5f, .12f);
        }
        b.In(rubber).Block(0, -1.15f, 0, new(1.9f, .4f, .6f), .18f);
    });

    /// <summary>The round board on a pole; the pole's foot is at the origin.</summary>
    public static readonly Toy Pole = Still("Pole", static b =>
    {
        for (int i = 0; i < 8; i++)
            b.In(i % 2 == 0 ? Palette.Milk : Palette.Poppy).Tube(.075f, 8, new(0, i * .46f, 0), new(0, (i + 1) * .46f, 0));
    });

    /// <summary>A red face with a hand to the viewer, a green one with an arrow away from him.</summary>
    public static readonly Toy Lollipop = Still("Lollipop", static b =>
    {
        using (b.At(0, 0, -.05f)) Face(b, Palette.Poppy, () => Hand(b));
        using (b.At(new Vector3(0, 0, .05f), yaw: 180)) Face(b, Palette.Leaf, () => b.Extrude(Arrow(b), .08f, .03f));
    });

    /// <summary>A paw on a yellow square that stands on its corner.</summary>
    public static readonly Toy PawSign = Still("Paw sign", static b =>
    {
        b.In(Palette.Milk).Tube(.09f, 8, default, new(0, 3, 0));
        using (b.At(new Vector3(0, 3.3f, -.1f), roll: 45))
        {
            b.In(Palette.Milk).Box(new(1.75f, 1.75f, .12f), .06f);
            b.In(Palette.Honey).Box(0, 0, -.06f, new(1.5f, 1.5f, .1f), .05f);
        }
        b.In(Palette.Night);
        using (b.At(0, 3.3f, -.22f)) Paw(b, .5f);
    });

    /// <summary>A crossing over the road, in units of the world.</summary>
    public static readonly Model Stripes = BackdropParts.Draw(static b =>
    {
        b.Paint = Palette.Milk.Shine(.15f);
        for (int i = -2; i <= 2; i++)
            using (b.At(0, 0, i * .62f)) b.Box(new(1.5f, .02f, .34f), .01f, 1);
    });

    static Toy Still(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Of(draw), CollisionShapes = solids.Length > 0 ? solids : null };

    static void Bottle(MeshBuilder b, Vector3 at, Colour colour)
    {
        b.In(colour).Turn(at, 14, .05f, new(0, 0), new(.18f, 0), new(.18f, .45f), new(.05f, .58f), new(.04f, .8f), new(0, .82f));
        b.In(cream).Turn(at, 14, .01f, new(.17f, .12f), new(.195f, .12f), new(.195f, .34f), new(.17f, .34f));
    }

    static void Face(MeshBuilder b, Colour colour, Action sign)
    {
        b.In(Palette.Milk).Plaque(.95f, .08f, .03f);
        using (b.At(0, 0, -.05f)) b.In(colour).Plaque(.82f, .06f, .02f);
        using (b.At(0, 0, -.1f))
        {
            b.In(Palette.Milk);
            sign();
        }
    }

    static void Hand(MeshBuilder b)
    {
        b.Extrude(b.Closed(.12f, new(-.3f, -.5f), new(.26f, -.5f), new(.32f, .05f), new(-.32f, .05f)), .08f, .03f);
        for (int i = 0; i < 4; i++)
            b.Tube(.075f, 8, new(-.245f + .165f * i, 0, 0), new(-.26f + .175f * i, .36f + (i is 1 or 2 ? .12f : 0), 0));
        b.Tube(.08f, 8, new(.26f, -.25f, 0), new(.52f, .02f, 0));
    }

    static void Paw(MeshBuilder b, float size)
    {
        b.Ball(new Vector3(0, -.3f, 0) * size, new Vector3(.55f, .45f, .12f) * size);
        for (int i = 0; i < 4; i++)
        {
            float x = (i - 1.5f) * .42f;
            b.Ball(new Vector3(x, .42f - .35f * x * x, 0) * size, new Vector3(.19f, .26f, .12f) * size);
        }
    }

    static Outline Arrow(MeshBuilder b) =>
        b.Closed(.06f, new(-.16f, -.5f), new(.16f, -.5f), new(.16f, .02f), new(.45f, .02f), new(0, .55f), new(-.45f, .02f),
            new(-.16f, .02f));

    static Outline Bolt(MeshBuilder b, float high)
    {
        Vector2[] corners = [new(-.12f, -.5f), new(.3f, .1f), new(.06f, .1f), new(.16f, .5f), new(-.3f, -.06f), new(-.05f, -.06f)];
        return b.Closed(.04f, [.. corners.Select(corner => corner * high)]);
    }
}
