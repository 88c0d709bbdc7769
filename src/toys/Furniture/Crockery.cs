namespace Toybox.Toys.Furniture;

/// <summary>What food is made in, served on and eaten with.</summary>
static class Crockery
{
    internal static readonly Colour Spoonwood = Palette.Straw.Mix(Palette.Carrot, .35f);

    public static void Plate(MeshBuilder b, Colour colour, Colour rim, float radius = .85f)
    {
        b.In(colour).Revolve(36, .035f, new(0, 0), new(radius * .6f, 0), new(radius, .13f), new(radius, .18f), new(radius * .62f, .08f),
            new(0, .08f));
        b.In(rim).Revolve(36, Outline.Soft(new(radius * .98f, .165f), new(radius * .9f, .185f), new(radius * .82f, .145f),
            new(radius * .8f, .12f)));
    }

    public static void Bowl(MeshBuilder b, Colour colour, Colour inside, float radius = .55f)
    {
        using var _ = b.At(Vector3.Zero, scale: radius);
        b.In(colour).Revolve(30, .05f, new(0, 0), new(.5f, 0), new(.52f, .08f), new(.88f, .4f), new(1, .82f), new(.93f, .86f));
        b.In(inside).Revolve(30, .05f, new(.94f, .86f), new(.88f, .82f), new(.76f, .42f), new(.4f, .2f), new(0, .18f));
    }

    /// <summary>A mug with a handle to hook a finger in.</summary>
    public static void Mug(MeshBuilder b, Colour colour, Colour drink, Colour? dots = null)
    {
        b.In(colour).Revolve(24, .05f, new(0, 0), new(.3f, 0), new(.33f, .05f), new(.34f, .68f), new(.28f, .68f), new(.27f, .56f));
        b.In(drink.Shine(.7f)).Turn(new(0, .55f, 0), 20, .01f, new(.29f, 0), new(0, .01f));
        b.In(colour).Tube(.06f, 8, new(.3f, .54f, 0), new(.52f, .54f, 0), new(.6f, .35f, 0), new(.5f, .17f, 0), new(.3f, .17f, 0));
        if (dots is not { } tint || b.Level == DetailLevel.Far) return;
        b.Paint = tint;
        foreach (var (i, way) in Angle.Directions(7).Index()) b.Dot(new(way.X * .335f, i % 2 == 0 ? .22f : .46f, way.Y * .335f),
            new(way.X, 0, way.Y), .075f);
    }

    public static void Teacup(MeshBuilder b, Colour colour, Colour drink)
    {
        b.In(colour.Mix(Palette.Milk, .6f)).Revolve(28, .03f, new(0, 0), new(.3f, 0), new(.54f, .09f), new(.52f, .13f), new(.3f, .06f),
            new(0, .06f));
        using var _ = b.At(0, .06f, 0);
        b.In(colour).Revolve(24, .04f, new(0, 0), new(.17f, 0), new(.18f, .05f), new(.35f, .22f), new(.4f, .45f), new(.34f, .45f),
            new(.32f, .36f));
        b.In(drink.Shine(.7f)).Turn(new(0, .35f, 0), 18, .01f, new(.34f, 0), new(0, .01f));
        b.In(colour).Tube(.045f, 7, new(.36f, .37f, 0), new(.55f, .38f, 0), new(.55f, .2f, 0), new(.3f, .17f, 0));
    }

    public static void Teapot(MeshBuilder b, Colour colour, Colour trim)
    {
        b.In(colour).Revolve(30, b.Bend(new(0, 0), new(.36f, 0), new(.42f, .04f), new(.66f, .3f), new(.7f, .55f), new(.58f, .85f),
            new(.36f, 1), new(0, 1)));
        b.Tube(9, t => .15f - .06f * t, new(-.55f, .4f, 0), new(-.85f, .5f, 0), new(-.95f, .8f, 0), new(-1.12f, .95f, 0));
        b.In(trim).Tube(.075f, 8, new(.58f, .76f, 0), new(.98f, .8f, 0), new(1.02f, .45f, 0), new(.64f, .3f, 0));
        b.Turn(new(0, .97f, 0), 22, .04f, new(0, 0), new(.38f, 0), new(.34f, .08f), new(.1f, .16f), new(0, .16f));
        b.Ball(new(0, 1.2f, 0), .11f, 4);
        if (b.Level == DetailLevel.Far) return;
        b.Paint = trim;
        foreach (var way in Angle.Directions(6, from: 30)) b.Dot(new(way.X * .685f, .52f, way.Y * .685f), new(way.X, 0, way.Y), .1f);
    }

    public static void Jug(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(28, b.Bend(new(0, 0), new(.33f, 0), new(.37f, .03f), new(.43f, .2f), new(.44f, .38f), new(.39f, .62f),
            new(.36f, .78f), new(.4f, .98f), new(.37f, 1.02f), new(.33f, .98f),
            new(.29f, .76f), new(0, .68f)));
        using (b.At(new Vector3(-.36f, .94f, 0), roll: 25)) b.Ball(default, new Vector3(.17f, .07f, .14f), 4);
        b.Tube(.065f, 8, new(.36f, .9f, 0), new(.68f, .88f, 0), new(.68f, .42f, 0), new(.4f, .28f, 0));
    }

    public static void Pot(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(30, .06f, new(0, 0), new(.6f, 0), new(.62f, .06f), new(.62f, .66f), new(.66f, .7f), new(.56f, .7f),
            new(.55f, .2f), new(0, .16f));
        b.In(Palette.Carrot.Mix(Palette.Poppy, .3f).Shine(.6f)).Turn(new(0, .44f, 0), 24, .01f, new(.56f, 0), new(0, .02f));
        if (b.Level != DetailLevel.Far)
        {
            b.In(Palette.Lime).Ball(new(.2f, .46f, -.15f), new Vector3(.13f, .07f, .13f), 3);
            b.In(Palette.Honey).Ball(new(-.22f, .46f, .05f), new Vector3(.12f, .07f, .12f), 3);
        }
        b.In(Palette.Night);
        b.Both(.62f, x => b.Tube(.07f, 8, new(x, .55f, -.18f), new(x * 1.32f, .57f, -.14f), new(x * 1.32f, .57f, .14f),
            new(x, .55f, .18f)));
    }

    public static void PotLid(MeshBuilder b, Colour colour)
    {
        b.In(colour.Mix(Palette.Milk, .2f)).Revolve(30, .04f, new(0, 0), new(.64f, 0), new(.62f, .07f), new(.2f, .2f), new(0, .2f));
        b.In(Palette.Night).Turn(new(0, .18f, 0), 14, .04f, new(0, 0), new(.07f, 0), new(.13f, .13f), new(0, .16f));
    }

    public static void Pan(MeshBuilder b, Colour colour, Colour handle)
    {
        b.In(colour).Revolve(32, .05f, new(0, 0), new(.6f, 0), new(.74f, .22f), new(.68f, .22f), new(.56f, .08f), new(0, .08f));
        b.In(handle).Tube(9, t => .07f + .03f * t, new(.7f, .17f, 0), new(1.1f, .22f, 0), new(1.65f, .26f, 0));
    }

    public static void Glass(MeshBuilder b, float radius = .27f, float high = .72f) =>
        b.In(Palette.Milk).Revolve(22, .03f, new(0, 0), new(radius * .82f, 0), new(radius, high), new(radius * .9f, high),
            new(radius * .74f, .08f), new(0, .08f));

    // Cutlery lies with its handle to the viewer and is one long

    public static void Spoon(MeshBuilder b, Colour colour)
    {
        Handle(b, colour);
        using (b.At(new Vector3(0, .06f, .38f), pitch: -4))
        {
            b.In(Kitchens.Steel).Ball(default, new Vector3(.15f, .05f, .21f), 6);
            b.In(Palette.Milk.Mix(Palette.Night, .3f)).Ball(new(0, .028f, .01f), new Vector3(.11f, .03f, .165f), 5);
        }
    }

    public static void Fork(MeshBuilder b, Colour colour)
    {
        Handle(b, colour);
        b.In(Kitchens.Steel).Box(0, .06f, .26f, new(.3f, .06f, .14f), .03f);
        for (int i = -1; i < 2; i++) b.Tube(.036f, 6, new(i * .11f, .06f, .28f), new(i * .11f, .07f, .54f));
    }

    public static void Knife(MeshBuilder b, Colour colour)
    {
        Handle(b, colour);
        using (b.At(new Vector3(0, .06f, .34f), pitch: 90))
            b.In(Kitchens.Steel).Extrude(b.Closed(.07f, new(-.08f, -.26f), new(.08f, -.26f), new(.1f, .14f), new(0, .27f), new(-.08f, .2f)),
                .06f, .025f);
    }

    static void Handle(MeshBuilder b, Colour colour)
    {
        b.In(colour).Tube(12, t => .085f - .03f * t, new(0, .085f, -.5f), new(0, .075f, -.3f), new(0, .07f, -.1f), new(0, .06f, .05f));
        b.In(Kitchens.Steel).Tube(.04f, 7, new(0, .06f, 0), new(0, .06f, .24f));
    }

    // Kitchen tools stand on their handles

    public static void WoodenSpoon(MeshBuilder b)
    {
        b.In(Spoonwood.Shine(.4f)).Tube(.06f, 8, new(0, .06f, 0), new(0, 1.05f, 0));
        b.Ball(new(0, 1.2f, 0), new Vector3(.17f, .25f, .08f), 6);
        b.In(Spoonwood.Mix(Palette.Cocoa, .25f).Shine(.3f)).Ball(new(0, 1.21f, -.045f), new Vector3(.12f, .19f, .05f), 5);
    }

    public static void Spatula(MeshBuilder b, Colour colour)
    {
        b.In(colour).Tube(8, t => .08f - .03f * t, new(0, .08f, 0), new(0, .55f, 0));
        b.In(Kitchens.Steel).Tube(.035f, 6, new(0, .5f, 0), new(0, .95f, 0));
        var slots = Enumerable.Range(-1, 3).Select(i => b.Closed(.03f, new(i * .13f - .03f, 1.02f), new(i * .13f + .03f, 1.02f),
            new(i * .13f + .03f, 1.3f), new(i * .13f - .03f, 1.3f)));
        b.Extrude(b.Closed(.07f, new(-.2f, .9f), new(.2f, .9f), new(.27f, 1.4f), new(-.27f, 1.4f)), .05f, .018f,
            [.. b.Level == DetailLevel.Far ? [] : slots]);
    }

    public static void Whisk(MeshBuilder b, Colour colour)
    {
        b.In(colour).Tube(8, t => .09f - .03f * t, new(0, .09f, 0), new(0, .55f, 0));
        using (b.At(0, .55f, 0)) Whisks(b, .72f, .2f);
    }

    /// <summary>Loops of wire that open upwards.</summary>
    public static void Whisks(MeshBuilder b, float high, float radius)
    {
        b.In(Kitchens.Steel).Tube(.05f, 7, default, new(0, high * .2f, 0));
        for (int i = 0; i < 3; i++)
            using (b.At(Vector3.Zero, yaw: i * 60))
                b.Tube(.022f, 5, new(-.03f, high * .15f, 0), new(-radius * .8f, high * .5f, 0), new(-radius * .85f, high * .8f, 0),
                    new(0, high, 0),
                    new(radius * .85f, high * .8f, 0), new(radius * .8f, high * .5f, 0), new(.03f, high * .15f, 0));
    }

    /// <summary>Lies along x.</summary>
    public static void RollingPin(MeshBuilder b, Colour grips)
    {
        using var _ = b.At(new Vector3(-1, .2f, 0), roll: -90);
        b.In(Spoonwood.Shine(.45f)).Revolve(24, .07f, new(0, .35f), new(.2f, .35f), new(.2f, 1.65f), new(0, 1.65f));
        b.In(grips).Revolve(16, Outline.Soft(new(0, 0), new(.09f, .02f), new(.12f, .1f), new(.08f, .28f), new(.06f, .36f)));
        b.Revolve(16, Outline.Soft(new(.06f, 1.64f), new(.08f, 1.72f), new(.12f, 1.9f), new(.09f, 1.98f), new(0, 2)));
    }

    public static void ChoppingBoard(MeshBuilder b)
    {
        using (b.At(new Vector3(0, .07f, 0), pitch: 90))
            b.In(Spoonwood.Shine(.35f)).Extrude(b.Closed(.2f, new(-.95f, -.6f), new(.85f, -.6f), new(.85f, -.2f), new(1.25f, -.16f),
                new(1.25f, .16f), new(.85f, .2f), new(.85f, .6f),
                new(-.95f, .6f)), .14f, .05f, Outline.Circle(new(1.06f, 0), .08f, b.Steps(12, 6)));
        b.In(Spoonwood.Mix(Palette.Cocoa, .2f).Shine(.3f));
        if (b.Level != DetailLevel.Far) foreach (float z in stackalloc[] { -.3f, 0, .3f })
            b.Box(-.05f, .142f, z, new(1.5f, .01f, .03f), .004f, 1);
    }

    public static void Tray(MeshBuilder b, Colour colour)
    {
        b.In(colour).Block(new(2.3f, .1f, 1.5f), .04f);
        foreach (float z in stackalloc[] { -.72f, .72f }) b.Block(0, 0, z, new(2.3f, .24f, .12f), .05f);
        b.Both(1.1f, x =>
        {
            using (b.At(new Vector3(x, 0, 0), yaw: 90))
                b.Extrude(b.Closed(.1f, new(-.76f, 0), new(.76f, 0), new(.76f, .2f), new(.4f, .42f), new(-.4f, .42f), new(-.76f, .2f)),
                    .12f, .05f,
                    b.Closed(.05f, new(-.26f, .2f), new(.26f, .2f), new(.26f, .31f), new(-.26f, .31f)));
        });
    }

    public static void BakingTray(MeshBuilder b)
    {
        b.In(Palette.Night.Mix(Palette.Milk, .3f)).Block(new(1.9f, .08f, 1.4f), .03f);
        foreach (float z in stackalloc[] { -.68f, .68f }) b.Block(0, 0, z, new(1.9f, .17f, .08f), .035f);
        b.Both(.93f, x => b.Block(x, 0, 0, new(.08f, .17f, 1.4f), .035f));
    }

    public static void CakeStand(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(30, .05f, new(0, 0), new(.5f, 0), new(.44f, .1f), new(.12f, .22f), new(.1f, .5f), new(.3f, .62f),
            new(0, .62f));
        using (b.At(0, .6f, 0)) b.Revolve(36, .04f, new(0, 0), new(1, 0), new(1.02f, .12f), new(.96f, .12f), new(.94f, .06f), new(0, .06f));
        b.Paint = colour.Mix(Palette.Milk, .5f);
        if (b.Level != DetailLevel.Far) foreach (var way in Angle.Directions(18)) b.Ball(new(way.X * .99f, .62f, way.Y * .99f), .08f, 2);
    }

    public static void Jar(MeshBuilder b, Colour inside, Colour lid)
    {
        b.In(inside.Shine(.8f)).Revolve(24, .1f, new(0, .03f), new(.38f, .03f), new(.38f, .62f), new(0, .62f));
        b.In(Palette.Milk).Box(0, .32f, -.37f, new(.4f, .28f, .06f), .025f);
        using (b.At(0, .32f, -.41f)) b.In(inside).Extrude(Symbols.Heart(b, .1f), .03f, .01f);
        b.In(lid).Turn(new(0, .58f, 0), 24, .04f, new(0, 0), new(.37f, 0), new(.37f, .17f), new(0, .17f));
    }

    public static void OvenGlove(MeshBuilder b, Colour colour)
    {
        b.In(colour.Shine(.1f)).Extrude(b.Closed(.22f, new(-.35f, 0), new(.35f, 0), new(.4f, .5f), new(.68f, .56f), new(.76f, .78f),
            new(.42f, .98f), new(.42f, 1.25f),
            new(.2f, 1.5f), new(-.2f, 1.5f), new(-.42f, 1.25f)), .34f, .15f);
        b.In(Palette.Milk.Shine(.1f)).Box(0, .1f, 0, new(.8f, .22f, .4f), .09f);
        using (b.At(0, .9f, -.17f)) b.Extrude(Symbols.Heart(b, .2f), .06f, .02f);
    }

    public static void Colander(MeshBuilder b, Colour colour)
    {
        Bowl(b, colour, colour.Mix(Palette.Night, .1f), .68f);
        b.In(colour);
        b.Both(.66f, x => b.Tube(.05f, 7, new(x, .5f, -.15f), new(x * 1.25f, .53f, 0), new(x, .5f, .15f)));
        if (b.Level != DetailLevel.Near) return;
        b.In(Palette.Night);
        foreach (var (i, way) in Angle.Directions(24).Index())
        {
            var (radius, y) = i % 2 == 0 ? (.625f, .37f) : (.53f, .22f);
            b.Dot(new(way.X * radius, y, way.Y * radius), new(way.X, -.8f, way.Y), .035f, 2);
        }
    }
}
