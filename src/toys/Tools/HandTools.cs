using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>For small builders. What a hand holds stands on its handle.</summary>
static class HandTools
{
    internal static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .24f);

    static void Handle(MeshBuilder b, Colour colour, float high, float thick = .1f)
    {
        b.In(colour).Revolve(16, b.Bend(new(0, 0), new(thick * .8f, .01f), new(thick * 1.15f, .1f), new(thick * .85f, high * .4f),
            new(thick * .95f, high * .8f), new(thick * .7f, high)));
        b.In(Palette.Milk.Mix(colour, .15f)).Turn(new(0, high * .12f, 0), 16, .01f, new(thick * .9f, 0), new(thick * 1.17f, 0),
            new(thick * 1.12f, .04f), new(thick * .9f, .04f));
    }

    public static void Hammer(MeshBuilder b, Colour handle)
    {
        Handle(b, handle, .95f);
        using (b.At(new Vector3(-.36f, 1.02f, 0), roll: -90))
            b.In(Steel).Revolve(20, .045f, new(0, 0), new(.17f, 0), new(.17f, .16f), new(.11f, .22f), new(.11f, .52f), new(0, .52f));
        b.Box(.02f, 1.02f, 0, new(.24f, .26f, .24f), .07f);
        foreach (float z in stackalloc[] { -.07f, .07f }) b.Tube(8, t => .065f - .03f * t, new(.1f, 1.03f, z * .6f), new(.3f, 1.06f, z),
            new(.44f, .93f, z * 1.3f));
    }

    public static void Spanner(MeshBuilder b, Colour colour)
    {
        Outline Ring(float y, float radius) => Outline.Circle(new(0, y), radius, b.Steps(24, 12));
        b.Paint = colour;
        using (b.At(0, .02f, 0))
        {
            b.Extrude(Ring(.24f, .24f), .14f, .05f, Outline.Circle(new(0, .24f), .12f, 6));
            b.Extrude(b.Closed(.05f, new(-.11f, .35f), new(.11f, .35f), new(.11f, .9f), new(-.11f, .9f)), .13f, .05f);
            b.Extrude(b.Closed(.07f, new(-.12f, .82f), new(.12f, .82f), new(.29f, 1), new(.31f, 1.2f), new(.15f, 1.35f), new(.14f, 1.1f),
                new(-.14f, 1.1f), new(-.15f, 1.35f), new(-.31f, 1.2f), new(-.29f, 1)), .14f, .05f);
        }
    }

    public static void Screwdriver(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(18, b.Bend(new(0, 0), new(.12f, .02f), new(.16f, .14f), new(.13f, .3f), new(.155f, .42f), new(.1f, .54f),
            new(.07f, .58f)));
        b.In(Palette.Milk);
        foreach (var way in Angle.Directions(5)) if (b.Level != DetailLevel.Far)
            b.Box(way.X * .145f, .2f, way.Y * .145f, new(.035f, .22f, .035f), .015f, 1);
        b.In(Steel).Tube(.045f, 8, new(0, .5f, 0), new(0, 1.05f, 0));
        b.Box(0, 1.1f, 0, new(.13f, .12f, .05f), .02f, 1);
    }

    /// <summary>Lies on its back, its teeth to the ground.</summary>
    public static void Saw(MeshBuilder b, Colour handle)
    {
        const int Teeth = 9;
        var edge = new List<Vector2> { new(-.55f, .62f), new(-.55f, .12f) };
        for (int i = 0; i < Teeth; i++) edge.AddRange([new(-.5f + i * .155f, .12f), new(-.42f + i * .155f, .02f)]);
        edge.AddRange([new(.92f, .13f), new(.92f, .4f)]);
        b.In(Steel).Extrude(Outline.Closed(.012f, b.Steps(1, 0), [.. edge]), .06f, .02f);
        b.In(handle).Extrude(b.Closed(.14f, new(-1.02f, .02f), new(-.5f, .08f), new(-.42f, .62f), new(-.62f, .74f), new(-1.1f, .66f)), .18f,
            .07f, b.Closed(.09f, new(-.88f, .2f), new(-.64f, .22f), new(-.62f, .52f), new(-.9f, .5f)));
    }

    /// <summary>Its bit whirls.</summary>
    public static Toy Drill(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(Palette.Night).Block(.12f, 0, 0, new(.42f, .2f, .34f), .06f);
            b.In(colour).Tube(10, t => .14f - .01f * t, new(.13f, .22f, 0), new(.08f, .6f, 0));
            using (b.At(new Vector3(.42f, .78f, 0), roll: 90)) b.Revolve(24, .07f, new(0, 0), new(.22f, 0), new(.25f, .3f), new(.24f, .62f),
                new(.15f, .72f), new(0, .72f));
            b.In(Palette.Night).Box(-.07f, .52f, 0, new(.08f, .16f, .1f), .03f);
            foreach (float x in stackalloc[] { .25f, .35f }) b.Box(x, .78f, 0, new(.035f, .3f, .49f), .015f, 1);
        }));
        toy.AddBone(Joint.Rotor, Joint.Body, new(-.3f, .78f, 0));
        toy.Add(Joint.Rotor, Model.Of(b =>
        {
            using var _ = b.At(Vector3.Zero, roll: 90);
            b.In(Palette.Night).Revolve(16, .03f, new(0, -.02f), new(.13f, -.02f), new(.09f, .16f), new(0, .16f));
            b.In(Steel).Revolve(12, .02f, new(0, .1f), new(.045f, .1f), new(.045f, .45f), new(0, .55f));
            b.In(Palette.Milk).Tube(.018f, 4, [.. Enumerable.Range(0, 13).Select(i =>
                new Vector3(.045f * MathF.Cos(i * .9f), .16f + i * .025f, .045f * MathF.Sin(i * .9f)))]);
        }));
        return new()
        {
            Name = "Drill", Puppet = toy, Sockets = [new(SocketKind.Hold, new(.1f, .42f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Drill", 1, (pose, t) =>
                { pose.Turn(Joint.Rotor, x: 1440 * t % 360); pose.Squash(Joint.Body, .01f * Curves.Swing(t, 9)); })),
        };
    }

    public static void Pliers(MeshBuilder b, Colour colour)
    {
        b.Both(1, side =>
        {
            b.In(colour).Tube(9, t => .07f - .012f * t, new(side * .2f, .07f, 0), new(side * .26f, .35f, 0), new(side * .06f, .72f, 0));
            using (b.At(0, .78f, 0)) b.In(Steel).Extrude(b.Closed(.04f, new(side * -.02f, -.1f), new(side * .13f, -.02f),
                new(side * .15f, .14f), new(side * .07f, .42f), new(side * .015f, .42f), new(side * .02f, .1f)), .13f, .04f);
        });
        using (b.At(0, .77f, .09f)) b.In(Steel).Plaque(.12f, .18f, .03f, 16);
    }

    public static void Paintbrush(MeshBuilder b, Colour paint, Colour handle)
    {
        b.In(handle).Revolve(16, b.Bend(new(0, 0), new(.07f, .02f), new(.09f, .16f), new(.065f, .4f), new(.11f, .58f), new(.1f, .62f)));
        b.In(Steel).Box(0, .72f, 0, new(.44f, .24f, .16f), .04f);
        b.In(Palette.Straw.Shine(.1f)).Box(0, .92f, 0, new(.4f, .22f, .13f), .03f);
        b.In(paint.Shine(.8f)).Extrude(b.Closed(.07f, new(-.205f, .92f), new(-.07f, .97f), new(.06f, .9f), new(.205f, .96f),
            new(.18f, 1.18f), new(0, 1.25f), new(-.18f, 1.18f)), .16f, .07f);
    }

    public static void PaintRoller(MeshBuilder b, Colour paint, Colour handle)
    {
        Handle(b, handle, .42f, .09f);
        b.In(Steel).Tube(.03f, 6, new(0, .38f, 0), new(0, .66f, 0), new(.42f, .7f, 0), new(.42f, .98f, 0), new(.3f, .98f, 0));
        using (b.At(new Vector3(.33f, .98f, 0), roll: 90))
        {
            b.In(paint.Shine(.25f)).Revolve(22, .05f, new(0, 0), new(.17f, 0), new(.17f, .68f), new(0, .68f));
            b.In(Palette.Milk).Turn(new(0, .66f, 0), 14, .01f, new(0, 0), new(.08f, 0), new(.08f, .05f), new(0, .05f));
        }
    }

    /// <summary>An open tin, with paint that ran over.</summary>
    public static void PaintPot(MeshBuilder b, Colour paint)
    {
        b.In(Steel).Revolve(28, .04f, new(0, 0), new(.45f, 0), new(.45f, .78f), new(.49f, .8f), new(.49f, .86f), new(.4f, .86f),
            new(.39f, .7f));
        b.In(paint.Shine(.9f)).Turn(new(0, .74f, 0), 24, .01f, new(.42f, 0), new(0, .02f));
        b.Turn(new(0, .3f, 0), 28, .02f, new(.42f, 0), new(.462f, 0), new(.462f, .24f), new(.42f, .24f));
        foreach (var (turn, length) in new[] { (-95f, .34f), (-78f, .2f), (-60f, .28f), (-112f, .16f) })
        {
            var way = Angle.Direction(turn);
            b.Tube(.055f, 7, new(way.X * .44f, .87f, way.Y * .44f), new(way.X * .5f, .8f, way.Y * .5f),
                new(way.X * .475f, .8f - length, way.Y * .475f));
        }
        b.In(Palette.Milk).Tube(.028f, 6, new(-.47f, .74f, 0), new(-.44f, 1.1f, .14f), new(0, 1.3f, .2f), new(.44f, 1.1f, .14f),
            new(.47f, .74f, 0));
    }

    /// <summary>For the bricks that one cannot reach.</summary>
    public static void Ladder(MeshBuilder b, int rungs, Colour colour)
    {
        float high = rungs * .62f + .3f;
        b.In(colour);
        b.Both(.62f, x => b.Block(x, 0, 0, new(.2f, high, .24f), .07f));
        b.In(Palette.Milk);
        for (int i = 0; i < rungs; i++) b.Tube(.085f, 8, new(-.6f, .42f + i * .62f, 0), new(.6f, .42f + i * .62f, 0));
    }

    public static void StepLadder(MeshBuilder b, Colour colour)
    {
        b.In(colour);
        b.Both(.72f, x =>
        {
            b.Tube(.1f, 9, new(x, .1f, -.85f), new(x * .82f, 2.5f, -.05f));
            b.Tube(.08f, 9, new(x, .08f, .9f), new(x * .82f, 2.42f, .12f));
        });
        b.In(Palette.Milk);
        for (int i = 0; i < 3; i++) b.Box(0, .55f + i * .62f, -.68f + i * .205f, new(1.28f - i * .08f, .12f, .4f), .05f);
        b.In(Palette.Honey).Box(0, 2.5f, .02f, new(1.42f, .15f, .75f), .07f);
    }

    /// <summary>It shines; its light falls ahead of it.</summary>
    public static void Torch(MeshBuilder b, Colour colour)
    {
        using var _ = b.At(new Vector3(.5f, .24f, 0), roll: 90);
        b.In(colour).Revolve(22, .04f, new(0, 0), new(.13f, 0), new(.13f, .6f), new(.24f, .78f), new(.24f, .98f), new(0, .95f));
        b.In(Palette.Night).Turn(new(0, .04f, 0), 22, .02f, new(.1f, 0), new(.145f, 0), new(.145f, .1f), new(.1f, .1f));
        b.In(Palette.Honey.Mix(Palette.Milk, .5f).Emissive(1)).Turn(new(0, .94f, 0), 20, .02f, new(.2f, 0), new(.16f, .06f), new(0, .08f));
        b.In(Palette.Honey).Box(0, .38f, -.13f, new(.08f, .14f, .06f), .025f);
    }

    /// <summary>A coil with its end free.</summary>
    public static void Rope(MeshBuilder b, Colour colour)
    {
        b.Paint = colour.Shine(.15f);
        for (int i = 0; i < 4; i++)
            using (b.At(i % 2 * .04f, .09f + i * .15f, 0)) b.Ring(.55f - i % 2 * .03f, .09f, 24);
        b.Tube(.09f, 9, new(.45f, .54f, -.3f), new(.62f, .3f, -.55f), new(.85f, .09f, -.6f), new(1.15f, .09f, -.45f));
        b.In(colour.Mix(Palette.Cocoa, .35f).Shine(.15f)).Tube(.1f, 8, new(1.08f, .1f, -.48f), new(1.2f, .1f, -.42f));
    }

    public static Toy ToolBox(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Storage.Trough(b.In(colour), 1.9f, .75f, .95f, .12f);
            b.In(Palette.Honey).Both(.5f, x => b.Box(x, .66f, -.5f, new(.16f, .26f, .08f), .03f));
            using (b.At(new Vector3(.2f, .3f, .1f), roll: 76, scale: .72f)) Hammer(b, Palette.Honey);
            using (b.At(new Vector3(.65f, .45f, -.15f), roll: 80, scale: .7f)) Screwdriver(b, Palette.Ocean);
            using (b.At(new Vector3(-.1f, .45f, .15f), roll: -74, scale: .6f)) Spanner(b, Palette.Lagoon);
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, .76f, .44f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            using var _ = b.At(0, 0, -.44f);
            b.In(colour.Mix(Palette.Milk, .12f)).Block(new(1.96f, .28f, 1.02f), .12f, 3);
            b.In(Palette.Night).Tube(.06f, 8, new(-.4f, .26f, 0), new(-.34f, .5f, 0), new(.34f, .5f, 0), new(.4f, .26f, 0));
        }));
        return new()
        {
            Name = "Tool box", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) =>
                pose.Turn(Joint.Lid, x: 106 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .5f, -.44f), ParentJoint: Joint.Lid, CustomName: "Grip")],
        };
    }

    /// <summary>A table with a vice and a saw on the wall behind it.</summary>
    public static void Workbench(MeshBuilder b, Colour wood, Colour trim)
    {
        b.Paint = wood.Shine(.4f);
        foreach (float z in stackalloc[] { -.7f, .7f }) b.Both(1.7f, x => b.Block(x, 0, z, new(.3f, 1.5f, .3f), .08f));
        b.Block(0, .4f, 0, new(3.4f, .14f, 1.5f), .05f);
        b.Block(0, 1.42f, 0, new(3.9f, .26f, 1.9f), .1f);
        b.In(trim).Block(0, 1.6f, .86f, new(3.8f, 1.5f, .14f), .06f);
        using (b.At(new Vector3(-1.05f, 2.2f, .72f), scale: .8f)) Saw(b, Palette.Honey);
        using (b.At(new Vector3(.35f, 1.95f, .72f), scale: .8f)) Hammer(b, Palette.Poppy);
        using (b.At(new Vector3(1.05f, 1.95f, .72f), scale: .75f)) Spanner(b, Palette.Ocean);
        b.In(Steel).Block(-1.45f, 1.66f, -.75f, new(.5f, .3f, .3f), .07f);
        b.Block(-1.45f, 1.66f, -1.15f, new(.5f, .3f, .18f), .06f);
        b.Tube(.05f, 7, new(-1.45f, 1.78f, -.8f), new(-1.45f, 1.78f, -1.5f));
        b.Tube(.035f, 6, new(-1.65f, 1.78f, -1.48f), new(-1.25f, 1.78f, -1.48f));
        b.In(Palette.Straw.Mix(Palette.Milk, .2f).Shine(.3f)).Block(.7f, 1.68f, -.3f, new(1.3f, .14f, .34f), .04f);
    }

    public static void Screw(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(18, .02f, new(0, 0), new(.03f, .04f), new(.11f, .22f), new(.11f, .62f), new(0, .62f));
        b.Tube(.035f, 6, [.. Enumerable.Range(0, 26).Select(i => new Vector3(.115f * MathF.Cos(i * .9f), .2f + i * .016f,
            .115f * MathF.Sin(i * .9f)) * new Vector3(i < 4 ? .8f : 1, 1, i < 4 ? .8f : 1))]);
        b.Turn(new(0, .62f, 0), 20, .04f, new(0, 0), new(.12f, 0), new(.26f, .08f), new(.24f, .17f), new(0, .2f));
        b.In(colour.Mix(Palette.Night, .5f)).Box(0, .81f, 0, new(.3f, .035f, .06f), .012f, 1);
    }

    public static void Nut(MeshBuilder b, Colour colour)
    {
        using var _ = b.At(new Vector3(0, .12f, 0), pitch: 90);
        b.In(colour).Extrude(b.Closed(.05f, [.. Angle.Directions(6, from: 30).Select(way => way * .36f)]), .24f, .05f,
            Outline.Circle(default, .14f, b.Steps(20, 10)));
    }

    /// <summary>Lies flat, or is put on an axle; its teeth fit the others of any size.</summary>
    public static void Gear(MeshBuilder b, int teeth, Colour colour)
    {
        float radius = teeth * .1f;
        var rim = new List<Vector2>();
        for (int i = 0; i < teeth; i++)
            foreach (var (at, reach) in new[] { (-.3f, -.09f), (-.18f, .09f), (.18f, .09f),
                (.3f, -.09f) }) rim.Add(Angle.Direction((i + at) * 360f / teeth) * (radius + reach));
        int holes = teeth > 9 ? 5 : 0;
        b.In(colour).Extrude(b.Closed(.04f, [.. rim]), .28f, .06f,
            [.. Enumerable.Range(0, b.Level == DetailLevel.Far ? 0 : holes).Select(i =>
                Outline.Circle(Angle.Direction(i * 72) * radius * .58f, radius * .19f, b.Steps(16, 8))),
                Outline.Circle(default, .11f, b.Steps(16, 8))]);
        b.In(colour.Mix(Palette.Milk, .35f));
        using (b.At(0, 0, .17f)) b.Extrude(Outline.Circle(default, .22f, b.Steps(18, 10)), .01f, .004f,
            Outline.Circle(default, .11f, b.Steps(16, 8)));
    }

    public static void Magnet(MeshBuilder b, Colour colour)
    {
        Vector2[] Bow(float inner, float outer) => [.. Angle.Fan(0, 180, b.Steps(16, 8)).Select(way => way * outer),
            .. Angle.Fan(180, 0, b.Steps(16, 8)).Select(way => way * inner)];
        using (b.At(0, .5f, 0)) b.In(colour).Extrude(b.Closed(.03f, [new(.5f, -.2f), .. Bow(.24f, .5f).Take(b.Steps(16, 8) + 1),
            new(-.5f, -.2f), new(-.24f, -.2f), .. Bow(.24f, .5f).Skip(b.Steps(16, 8) + 1), new(.24f, -.2f)]), .28f, .06f);
        b.Both(.37f, x => b.In(Steel).Block(x, 0, 0, new(.27f, .32f, .29f), .05f));
    }

    public static void MagnifyingGlass(MeshBuilder b, Colour rim)
    {
        Handle(b, rim, .55f, .085f);
        using var _ = b.At(0, .95f, 0);
        b.In(rim.Mix(Palette.Milk, .2f)).Hoop(.4f, .07f, 28);
    }

    public static void Lens(MeshBuilder b) => b.Ball(new(0, .95f, 0), new Vector3(.38f, .38f, .07f), 8);

    public static void TapeMeasure(MeshBuilder b, Colour colour)
    {
        b.In(colour).Extrude(b.Closed(.22f, new(-.36f, 0), new(.36f, 0), new(.36f, .45f), new(.1f, .7f), new(-.36f, .62f)), .34f, .1f);
        using (b.At(0, .34f, -.17f)) b.In(Palette.Milk).Plaque(.19f, .05f, .02f, 20);
        b.In(Palette.Honey.Mix(Palette.Milk, .3f)).Box(-.82f, .06f, 0, new(1, .035f, .2f), .012f, 1);
        b.In(Palette.Night);
        if (b.Level != DetailLevel.Far) for (int i = 0; i < 8; i++) b.Box(-.48f - i * .11f, .082f, -.04f,
            new(.02f, .012f, i % 4 == 0 ? .16f : .08f), .005f, 1);
        b.In(Steel).Box(-1.32f, .1f, 0, new(.05f, .14f, .22f), .02f, 1);
    }

    public static void Battery(MeshBuilder b, Colour colour)
    {
        b.In(Palette.Night).Revolve(26, .06f, new(0, 0), new(.3f, 0), new(.3f, .6f), new(0, .6f));
        b.In(colour).Turn(new(0, .56f, 0), 26, .06f, new(0, 0), new(.305f, 0), new(.3f, .32f), new(0, .32f));
        b.In(Steel).Turn(new(0, .86f, 0), 16, .03f, new(0, 0), new(.12f, 0), new(.12f, .1f), new(0, .1f));
        using (b.At(0, .32f, -.3f)) b.In(Palette.Honey).Extrude(b.Closed(.015f, new(-.13f, -.02f), new(.01f, -.02f), new(-.05f, -.2f),
            new(.14f, .05f), new(0, .05f), new(.07f, .22f)), .05f, .015f);
    }
}
