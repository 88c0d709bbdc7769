using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Parts;

/// <summary>Bricks with a shape or a task of their own. They fill whole cells of the grid like all others.</summary>
static class SpecialBricks
{
    const float One = Grid.Pitch - Grid.Gap, High = Grid.Brick - Grid.Gap;

    /// <summary>From the middle of a door to its hinge.</summary>
    public const float DoorHalf = .95f;

    public static void Roof(MeshBuilder b, int wide)
    {
        float half = Span(2) / 2;
        using (b.At(Vector3.Zero, yaw: -90))
            b.Extrude(b.Closed(Grid.Edge, new(-half, 0), new(half, 0), new(half, .24f), new(.12f, High), new(-.12f, High),
                new(-half, .24f)), Span(wide), Grid.Edge);
    }

    public static void Bow(MeshBuilder b, int wide)
    {
        float half = Span(2) / 2, high = High - .24f;
        Vector2[] side = [new(-half, 0), new(half, 0),
            .. Angle.Fan(0, 90, b.Steps(10, 5)).Select(way => new Vector2(half - .14f,
                .24f) + new Vector2(-(2 * half - .14f) * (1 - way.X), high * way.Y))];
        // The bow falls toward the viewer.
        using (b.At(Vector3.Zero, yaw: 90)) b.Extrude(b.Closed(.08f, side), Span(wide), Grid.Edge);
    }

    public static void Dome(MeshBuilder b, int wide)
    {
        float radius = Span(wide) / 2;
        b.Revolve(12 + 8 * wide, Outline.Soft([new(0, 0), new(radius - .05f, 0), new(radius, .05f),
            .. Angle.Fan(0, 90, b.Steps(9, 4)).Select(way => new Vector2(radius * MathF.Max(way.X, 0), .16f + (High - .16f) * way.Y))]));
    }

    public static void Pillar(MeshBuilder b, int bricks)
    {
        float top = bricks * Grid.Brick - Grid.Gap;
        foreach (float y in stackalloc[] { 0, top - .3f })
            using (b.At(0, y, 0)) b.Block(new(One, .3f, One), .09f);
        b.Revolve(20, .05f, new(.3f, .25f), new(.27f, .4f), new(.25f, top / 2), new(.27f, top - .4f), new(.3f, top - .25f));
        b.Pegs(1, 1, bricks * Grid.Brick);
    }

    public static void Stairs(MeshBuilder b, int wide)
    {
        float step = Grid.Pitch, rise = Grid.Layer * 4 / 3;
        using (b.At(Vector3.Zero, yaw: 90))
        {
            float half = Span(3) / 2, top = 4 * Grid.Layer - Grid.Gap;
            b.Extrude(b.Closed(.08f, new(-half, 0), new(half, 0), new(half, rise), new(half - step, rise), new(half - step, 2 * rise),
                new(half - 2 * step, 2 * rise), new(half - 2 * step, top), new(-half, top)), Span(wide), .09f);
        }
    }

    public static void Fence(MeshBuilder b, int wide)
    {
        for (int i = 0; i < wide; i++)
            using (b.At((i - (wide - 1) / 2f) * Grid.Pitch, 0, 0)) b.Block(new(.34f, High, .34f), .1f);
        foreach (float y in stackalloc[] { 0, .5f })
            using (b.At(0, y, 0)) b.Block(new(Span(wide), .2f, .24f), .08f);
        b.Pegs(wide, 1, Grid.Brick);
    }

    public static void Ladder(MeshBuilder b)
    {
        float top = 6 * Grid.Layer - Grid.Gap;
        b.Both(Span(2) / 2 - .13f, x => { using (b.At(x, 0, 0)) b.Block(new(.26f, top, .3f), .1f); });
        for (int i = 0; i < 5; i++) b.Tube(.1f, 9, new(-.6f, .36f + i * .54f, 0), new(.6f, .36f + i * .54f, 0));
    }

    public static void Window(MeshBuilder b, int wide)
    {
        float half = Span(wide) / 2, top = 4 * Grid.Layer - Grid.Gap;
        Outline Frame(float inset) => b.Closed(.11f, new(-half + inset, inset), new(half - inset, inset), new(half - inset, top - inset),
            new(-half + inset, top - inset));
        b.Extrude(Frame(0), One, Grid.Edge, Frame(.24f));
        b.Pegs(wide, 1, 4 * Grid.Layer);
        b.In(WindowsAndDoors.Pane);
        using (b.At(0, top / 2, .08f)) b.Box(new(2 * half - .44f, top - .44f, .1f), .03f, 1);
        b.In(Palette.Milk);
        using (b.At(0, top / 2, -.02f))
        {
            b.Box(new(.13f, top - .4f, .16f), .05f);
            b.Box(new(2 * half - .4f, .13f, .16f), .05f);
        }
    }

    public static void DoorFrame(MeshBuilder b)
    {
        float half = Span(3) / 2, top = 8 * Grid.Layer - Grid.Gap;
        b.Extrude(b.Closed(.1f, new(-half, 0), new(half, 0), new(half, top), new(-half, top)), One, Grid.Edge,
            b.Closed(.1f, new(-DoorHalf, .2f), new(DoorHalf, .2f), new(DoorHalf, top - .25f), new(-DoorHalf, top - .25f)));
        b.Pegs(3, 1, 8 * Grid.Layer);
    }

    public static void DoorLeaf(MeshBuilder b, Colour leaf)
    {
        float wide = 2 * DoorHalf - .04f, high = 8 * Grid.Layer - .5f;
        using var _ = b.At(-wide / 2, 0, 0);
        b.In(leaf).Extrude(b.Closed(.1f, new(-wide / 2, 0), new(wide / 2, 0), new(wide / 2, high), new(-wide / 2, high)), .24f, .08f,
            Outline.Circle(new(0, high * .7f), .42f, b.Steps(20, 10)));
        b.In(WindowsAndDoors.Pane);
        using (b.At(0, high * .7f, 0)) b.Box(new(.9f, .9f, .08f), .02f, 1);
        b.In(leaf.Mix(Palette.Milk, .25f));
        using (b.At(0, high * .26f, -.1f)) b.Box(new(wide - .5f, high * .3f, .1f), .04f);
        b.In(Palette.Milk).Ball(new(-wide / 2 + .26f, high * .46f, -.2f), .13f, 5);
    }

    public static void Eye(MeshBuilder b, Colour iris)
    {
        b.Brick(1, 1);
        using var _ = b.At(0, High / 2, -One / 2 + .03f);
        b.In(Palette.Milk).Plaque(.33f, .1f);
        using (b.At(.03f, 0, -.07f)) b.In(iris).Plaque(.2f, .07f, .03f, 20);
        b.In(Palette.Milk).Ball(new(-.04f, .08f, -.14f), .055f, 3);
    }

    public static void Flower(MeshBuilder b)
    {
        Paint tint = b.Paint;
        b.In(Palette.Leaf).Revolve(18, .06f, new(0, 0), new(.32f, 0), new(.32f, .16f), new(.09f, .2f), new(.08f, .85f), new(0, .85f));
        b.Both(.3f, x => b.Ball(new(x, .48f, 0), new Vector3(.26f, .08f, .13f), 4));
        using (b.At(new Vector3(0, 1.05f, -.04f), pitch: 22))
        {
            b.In(tint).Extrude(Garden.Petals(b, 5, .24f, .5f), .2f, .09f);
            b.In(Palette.Honey).Ball(new(0, 0, -.1f), new Vector3(.17f, .17f, .1f), 4);
        }
    }

    public static void Flag(MeshBuilder b)
    {
        Paint tint = b.Paint;
        b.In(Palette.Milk).Revolve(18, .06f, new(0, 0), new(.34f, 0), new(.34f, .2f), new(.07f, .24f), new(.06f, 1.9f), new(0, 1.9f));
        b.Ball(new(0, 1.95f, 0), .11f, 4);
        using (b.At(.42f, 1.5f, 0))
            b.In(tint).Extrude(b.Closed(.08f, new(-.4f, -.34f), new(.42f, -.28f), new(.3f, 0), new(.42f, .3f), new(-.4f, .34f)), .1f, .04f);
    }

    public static Toy Wheels(Colour colour, Colour rims)
    {
        const float Radius = .42f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b => { using (b.At(0, .3f, 0)) b.In(colour).Plate(2, 4); }));
        toy.AddAxles(.86f, Radius, .3f, rims, .95f, -.95f);
        return new()
        {
            Name = "Wheel brick", Puppet = toy, IdleClip = RideClips.Parked,
            Sockets = [.. Pegs.CreateGrid(2, 4, new(0, .3f + Grid.Layer, 0), Joint.Body)],
        };
    }

    public static void Propeller(MeshBuilder b, Colour blades)
    {
        b.In(blades);
        for (int i = 0; i < 3; i++)
            using (b.At(Vector3.Zero, roll: i * 120))
            using (b.At(new Vector3(0, .42f, -.12f), yaw: 22)) b.Ball(default, new Vector3(.17f, .4f, .06f), 5);
        b.In(Palette.Honey).Ball(new(0, 0, -.12f), new Vector3(.17f, .17f, .2f), 5);
    }

    static float Span(int pegs) => pegs * Grid.Pitch - Grid.Gap;
}
