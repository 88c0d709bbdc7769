namespace Toybox.Toys.Furniture;

/// <summary>What one sits on. Fronts look at the viewer; cushions are .84 above the floor unless a seat says otherwise.</summary>
static class Seats
{
    public const float High = .84f;

    public static void Chair(MeshBuilder b, Colour wood, Colour cushion)
    {
        b.Paint = wood;
        foreach (float z in stackalloc[] { -.58f, .58f })
            b.Both(.62f, x => b.Turn(new(x, 0, z), 12, .05f, new(0, 0), new(.12f, 0), new(.15f, .62f), new(0, .62f)));
        b.Block(0, .58f, 0, new(1.66f, .18f, 1.56f), .08f);
        using (b.At(new Vector3(0, .66f, .68f), pitch: 6))
            b.Extrude(Back(b, .78f, 1.6f), .2f, .08f, Scenery.Symbols.Heart(b, .3f).At(0, 1.05f));
        b.In(cushion.Shine(.2f)).Block(0, .72f, -.04f, new(1.42f, .16f, 1.3f), .08f, 3);
    }

    /// <summary>High enough for a small one to look over the table, with a tray.</summary>
    public static void HighChair(MeshBuilder b, Colour frame, Colour seat)
    {
        b.Paint = frame;
        foreach (float z in stackalloc[] { -1f, 1f })
            b.Both(1, x => b.Tube(.11f, 9, new(x * .95f, .11f, z * .85f), new(x * .66f, 1.5f, z * .55f)));
        b.Box(0, .72f, -.72f, new(1.75f, .16f, .3f), .07f);
        b.In(seat);
        b.Block(0, 1.42f, 0, new(1.62f, .2f, 1.5f), .09f);
        using (b.At(new Vector3(0, 1.5f, .68f), pitch: 6)) b.Extrude(Back(b, .78f, 1.45f), .2f, .08f);
        b.Both(.82f, x => b.Box(x, 1.98f, .05f, new(.16f, .2f, 1.3f), .07f));
        b.In(Palette.Milk);
        b.Box(0, 2.14f, -.78f, new(1.95f, .14f, .95f), .06f);
        b.Box(0, 2.22f, -1.2f, new(1.9f, .12f, .14f), .05f);
    }

    public static void Stool(MeshBuilder b, Colour seat, Colour legs)
    {
        b.Paint = legs;
        foreach (var way in Angle.Directions(4, from: 45))
            b.Tube(.1f, 9, new(way.X * .72f, .1f, way.Y * .72f), new(way.X * .45f, .68f, way.Y * .45f));
        b.In(seat);
        using (b.At(0, .62f, 0)) b.Revolve(28, .1f, new(0, 0), new(.78f, 0), new(.8f, .22f), new(0, .2f));
    }

    /// <summary>For one, two or three.</summary>
    public static void Sofa(MeshBuilder b, int places, Colour cloth, Colour cushions)
    {
        const float Each = 1.72f;
        float inside = places * Each, wide = inside + 1;
        b.Paint = Palette.Cocoa.Shine(.5f);
        foreach (float z in stackalloc[] { -.75f, .75f })
            b.Both(wide / 2 - .3f, x => b.Turn(new(x, 0, z), 10, .04f, new(0, 0), new(.12f, 0), new(.17f, .24f), new(0, .24f)));
        b.Paint = cloth.Shine(.12f);
        b.Block(0, .18f, 0, new(wide - .1f, .42f, 2), .18f, 3);
        using (b.At(new Vector3(0, .3f, .78f), pitch: 5)) b.Block(new(wide - .3f, 1.85f, .6f), .28f, 4);
        b.Both(wide / 2 - .26f, x => b.Block(x, .2f, -.06f, new(.56f, 1.2f, 2.02f), .26f, 4));
        for (int i = 0; i < places; i++)
        {
            float x = (i - (places - 1) / 2f) * Each;
            b.Paint = cloth.Mix(Palette.Milk, .16f).Shine(.12f);
            b.Block(x, .52f, -.18f, new(Each - .03f, .34f, 1.62f), .15f, 3);
            if (places > 1 && i is not 0 && i != places - 1) continue;
            using (b.At(new Vector3(x + (i == 0 ? -.18f : .18f), 1.3f, .3f), pitch: -72, yaw: i == 0 ? 8 : -8)) Cushion(b, cushions, .5f);
        }
    }

    static readonly Model pillow = ShapeMesher.Build(Sdf.Ellipsoid(1.35f, .5f, 1.35f).Within(.35f, Sdf.Block(.95f, .8f, .95f, .3f)),
        Paint.Tinted.Shine(.12f));

    /// <summary>A plump square that lies flat, two wide at the size of 1.</summary>
    public static void Cushion(MeshBuilder b, Colour colour, float size)
    {
        using (b.At(Vector3.Zero, scale: size)) b.Put(pillow, colour);
    }

    public static void BeanBag(MeshBuilder b, Colour cloth)
    {
        b.Paint = cloth.Shine(.15f);
        b.Blob([new(0, .35f, 0, .95f), new(0, .95f, .42f, .68f), new(-.55f, .3f, -.15f, .68f), new(.55f, .3f, -.15f, .68f),
            new(0, .2f, -.4f, .7f)],
            .28f, 11, -.02f);
        b.In(cloth.Mix(Palette.Milk, .35f).Shine(.2f)).Ball(new(0, 1.62f, .45f), new Vector3(.17f, .1f, .17f), 4);
    }

    public static void RockingChair(MeshBuilder b, Colour wood, Colour cushion)
    {
        b.Paint = wood;
        b.Both(.72f, x =>
        {
            b.Tube(.1f, 9, [.. Angle.Fan(-128, -52, 8).Select(way => new Vector3(x, 2.05f + way.Y * 1.95f, way.X * 1.95f))]);
            b.Tube(.08f, 8, new(x, .28f, -.6f), new(x, 1.42f, -.62f));
            b.Tube(.08f, 8, new(x, .28f, .62f), new(x * .96f, 2.5f, .95f));
            b.Tube(.09f, 8, new(x, 1.42f, -.72f), new(x, 1.42f, .72f));
        });
        b.Block(0, .72f, 0, new(1.62f, .16f, 1.4f), .07f);
        using (b.At(new Vector3(0, 2.35f, .9f), pitch: 10)) b.Box(new(1.7f, .42f, .16f), .08f);
        for (int i = -1; i < 2; i++) b.Tube(.06f, 7, new(i * .42f, .86f, .68f), new(i * .42f, 2.3f, .9f));
        b.In(cushion.Shine(.15f)).Block(0, .84f, -.02f, new(1.42f, .18f, 1.2f), .09f, 3);
    }

    static Outline Back(MeshBuilder b, float half, float high) =>
        b.Closed(.3f, new(-half, 0), new(half, 0), new(half * .94f, high - .25f), new(half * .5f, high), new(-half * .5f, high),
            new(-half * .94f, high - .25f));
}
