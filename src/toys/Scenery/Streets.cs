using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Roads, rivers and paths in tiles, and what stands beside them.</summary>
public static class Streets
{
    const float Tile = Grid.Tile, Half = Tile / 2, Thick = .07f;

    static readonly Colour asphalt = Palette.Night.Mix(Palette.Milk, .42f);

    public static void Road(MeshBuilder builder, TileShape lay)
    {
        builder.Paint = asphalt.Shine(.25f);
        Bed(builder, lay, Half - .02f, 0, Thick);
        builder.Paint = Palette.Milk.Shine(.4f);
        if (lay == TileShape.Bend)
        {
            Strip(builder, [.. Angle.Band(.2f, .36f, 0, 90, builder.Steps(4, 2))], new(-Half, -Half));
            Strip(builder, [.. Angle.Band(Tile - .36f, Tile - .2f, 0, 90, builder.Steps(12, 5))], new(-Half, -Half));
            for (int i = 0; i < 2; i++)
                Strip(builder, [.. Angle.Band(Half - .09f, Half + .09f, 14 + i * 40, 36 + i * 40, builder.Steps(4, 2))], new(-Half, -Half));
            return;
        }
        if (lay == TileShape.Crossing)
        {
            foreach (float x in stackalloc[] { -1f, 1f })
                foreach (float z in stackalloc[] { -1f, 1f }) Mark(builder, x * (Half - .28f), z * (Half - .28f), .16f, .16f);
            return;
        }
        float end = lay == TileShape.End ? -.08f : Half;
        foreach (float side in stackalloc[] { -1f, 1f }) Mark(builder, (end - Half) / 2, side * (Half - .28f), end + Half, .16f);
        if (lay == TileShape.End) Strip(builder, [.. Angle.Band(Half - .36f, Half - .2f, -90, 90, builder.Steps(16, 6))], new(end, 0));
        if (lay == TileShape.Stripes)
            for (int i = 0; i < 5; i++) Mark(builder, 0, (i - 2) * .62f, 2, .34f);
        else foreach (float x in (ReadOnlySpan<float>)(lay == TileShape.End ? [-Half / 2] : [-Half / 2, Half / 2]))
            Mark(builder, x, 0, 1, .18f);
    }

    public static void River(MeshBuilder builder, TileShape lay, Colour water)
    {
        builder.Paint = Palette.Straw.Mix(Palette.Honey, .1f).Shine(.2f);
        Bed(builder, lay, Half - .02f, 0, .1f);
        builder.Paint = water.Shine(1);
        Bed(builder, lay, Half - .45f, .03f, .1f);
        builder.Paint = water.Mix(Palette.Milk, .5f).Shine(.8f);
        if (lay is TileShape.Straight or TileShape.Stripes)
            foreach (var (x, z, wide) in new[] { (-1f, .7f, .9f), (.8f, .2f, .7f), (-.4f, -.5f, .8f), (1.1f, -.9f, .6f) })
                using (builder.At(x, .13f, z)) builder.Ball(default, new Vector3(wide / 2, .025f, .07f), 3);
        builder.Paint = Palette.Milk.Mix(Palette.Night, .3f).Shine(.3f);
        if (lay is TileShape.Straight or TileShape.Stripes)
            foreach (var (x, z) in new[] { (-1.5f, 1.72f), (.3f, 1.78f), (1.45f, -1.75f), (-.6f, -1.74f) })
                builder.Ball(new(x, .08f, z), new Vector3(.24f, .14f, .17f), 4);
    }

    /// <summary>Flat stones in sand.</summary>
    public static void Path(MeshBuilder builder, TileShape lay, Colour sand)
    {
        builder.Paint = sand.Shine(.15f);
        Bed(builder, lay, 1.15f, 0, .05f);
        var random = new Random(3);
        for (int i = 0; i < 5; i++)
        {
            float share = (i + .5f) / 5;
            var way = Angle.Direction(share * 90);
            Vector2 at = lay == TileShape.Bend ? new Vector2(-Half, -Half) + way * Half
                : new((share - .5f) * Tile * (lay == TileShape.End ? .8f : 1), 0);
            float aside = i % 2 * .6f - .3f;
            builder.Paint = Palette.Milk.Mix(Palette.Night, .16f + random.NextSingle() * .12f).Shine(.3f);
            builder.Ball(new(at.X + (lay == TileShape.Bend ? way.X * aside : 0), .05f,
                at.Y + (lay == TileShape.Bend ? way.Y * aside : aside)), new Vector3(.36f + random.NextSingle() * .08f, .07f, .3f), 5);
        }
    }

    // The ground of a lane, so wide to both sides of its middle.
    static void Bed(MeshBuilder builder, TileShape lay, float aside, float low, float thick)
    {
        using var _ = builder.At(new Vector3(0, low + thick / 2, 0), pitch: 90);
        void Board(params ReadOnlySpan<Vector2> corners) => builder.Extrude(Outline.Closed(.01f, 0, corners), thick, .02f);
        switch (lay)
        {
            case TileShape.Bend:
                Board([.. Angle.Band(MathF.Max(Half - aside, .02f), Half + aside, 0, 90, builder.Steps(14, 6)).Select(p =>
                    p - new Vector2(Half))]);
                break;
            case TileShape.End:
                Board([new(-Half, -aside), .. Angle.Fan(-90, 90, builder.Steps(12, 5)).Select(way =>
                    way * aside + new Vector2(Half - aside - .1f, 0)), new(-Half, aside)]);
                break;
            case TileShape.Crossing:
                Board(new(-Half, -aside), new(-aside, -aside), new(-aside, -Half), new(aside, -Half), new(aside, -aside), new(Half, -aside),
                    new(Half, aside), new(aside, aside), new(aside, Half), new(-aside, Half), new(-aside, aside), new(-Half, aside));
                break;
            default:
                Board(new(-Half, -aside), new(Half, -aside), new(Half, aside), new(-Half, aside));
                break;
        }
    }

    static void Mark(MeshBuilder builder, float x, float z, float wide, float deep)
    {
        using (builder.At(x, Thick, z)) builder.Box(new(wide, .03f, deep), .012f, 1);
    }

    static void Strip(MeshBuilder builder, Vector2[] shape, Vector2 at)
    {
        using (builder.At(new Vector3(at.X, Thick, at.Y), pitch: 90)) builder.Extrude(Outline.Closed(.01f, 0, shape), .03f, .012f);
    }

    /// <summary>Its lamps are parts 1 to 3, from red to green: play code paints them.</summary>
    public static Toy TrafficLight()
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(builder =>
        {
            builder.Paint = Bodywork.Dark;
            builder.Revolve(16, .06f, new(0, 0), new(.45f, 0), new(.4f, .2f), new(.13f, .35f), new(.13f, 2.2f), new(0, 2.2f));
            builder.Paint = Palette.Honey;
            using (builder.At(0, 2, 0)) builder.Block(new(1.15f, 3.05f, .75f), .22f);
            builder.Paint = Bodywork.Dark;
            using (builder.At(0, 2.15f, -.36f)) builder.Block(new(.9f, 2.75f, .12f), .05f);
            foreach (float y in stackalloc[] { 2.65f, 3.52f, 4.4f })
                using (builder.At(0, y, -.45f))
                    builder.Extrude(builder.Closed(.02f, Angle.Band(.36f, .44f, 10, 170, builder.Steps(10, 4))), .45f, .03f);
        }));
        Colour[] colours = [Palette.Poppy, Palette.Carrot.Mix(Palette.Honey, .4f), Palette.Lime];
        for (int i = 0; i < 3; i++)
        {
            float y = 4.38f - i * .88f;
            toy.Add(Joint.Body, Model.Of(builder =>
            {
                builder.Paint = Paint.Tinted.Emissive(1, coloured: true);
                using (builder.At(new Vector3(0, y, -.42f), pitch: -90))
                    builder.Revolve(20, Outline.Soft(new(.35f, 0), new(.3f, .1f), new(0, .16f)));
            }), colours[i]);
        }
        return new() { Name = "Traffic light", Puppet = toy, Lamps = [(new(0, 3.5f, -1), 1.2f)] };
    }

    /// <summary>A bar that lifts, with lamps that warn.</summary>
    public static Toy Barrier()
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(builder =>
        {
            builder.Paint = Palette.Milk;
            builder.Block(new(.7f, 1.9f, .7f), .16f);
            builder.Paint = Palette.Poppy.Emissive(1, coloured: true);
            using (builder.At(0, 1.88f, 0)) builder.Revolve(16, Outline.Soft(new(.24f, 0), new(.22f, .2f), new(0, .34f)));
        }));
        toy.AddBone(Joint.Boom, Joint.Body, new(0, 1.45f, -.45f));
        toy.Add(Joint.Boom, Model.Of(builder =>
        {
            for (int i = 0; i < 6; i++)
            {
                builder.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
                using (builder.At(.35f + i * .72f, 0, 0)) builder.Box(new(.73f, .3f, .2f), .08f);
            }
            builder.Paint = Bodywork.Dark;
            using (builder.At(-.45f, 0, 0)) builder.Box(new(.75f, .6f, .3f), .1f);
        }));
        return new() { Name = "Barrier", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .9f, (pose, open) =>
            pose.Turn(Joint.Boom, z: 82 * open)) };
    }

    /// <summary>A fence section whose two leaves open.</summary>
    public static Toy Gate(Colour colour)
    {
        const float Post = 1.75f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(builder =>
        {
            builder.Paint = colour;
            foreach (float x in stackalloc[] { -Post, Post })
            {
                using (builder.At(x, 0, 0)) builder.Revolve(14, .12f, new(.26f, 0), new(.26f, 1.75f), new(0, 1.85f));
                builder.Ball(new(x, 1.95f, 0), .24f, 5);
            }
        }));
        var leaf = Model.Of(builder =>
        {
            builder.Paint = colour;
            foreach (float y in stackalloc[] { .45f, 1.05f }) using (builder.At(-.72f, y, 0)) builder.Box(new(1.42f, .2f, .14f), .06f, 1);
            for (int i = 0; i < 3; i++)
                using (builder.At(-.25f - i * .47f, .12f, -.06f))
                    builder.Block(new(.3f, 1.25f + .1f * i, .14f), .06f);
        });
        toy.AddPair(Joint.DoorRight, Joint.Body, new(Post - .26f, 0, 0), leaf, left: leaf.Mirrored());
        return new()
        {
            Name = "Gate", Puppet = toy, IdleClip = RideClips.Parked,
            CollisionShapes = [CollisionShape.Capsule(.3f, 2.1f, new(-Post, 1.05f, 0)),
                CollisionShape.Capsule(.3f, 2.1f, new(Post, 1.05f, 0))],
        };
    }

    /// <summary>A post with a plate; what is on it needs no reading.</summary>
    public static void Sign(MeshBuilder builder, Action<MeshBuilder> plate)
    {
        builder.Paint = Palette.Milk;
        builder.Revolve(14, .05f, new(0, 0), new(.32f, 0), new(.26f, .16f), new(.1f, .25f), new(.1f, 2.6f), new(0, 2.6f));
        using (builder.At(0, 2.9f, -.16f)) plate(builder);
    }

    /// <summary>Eight corners and a hand.</summary>
    public static void StopPlate(MeshBuilder builder)
    {
        Vector2[] Corners(float size) => [.. Angle.Directions(8, from: 22.5f).Select(way => way * size)];
        builder.Paint = Palette.Milk;
        builder.Extrude(builder.Closed(.08f, Corners(.95f)), .14f, .05f);
        builder.Paint = Palette.Poppy;
        builder.Extrude(builder.Closed(.07f, Corners(.84f)), .2f, .05f);
        builder.Paint = Palette.Milk;
        using var _ = builder.At(0, -.05f, -.12f);
        builder.Extrude(builder.Closed(.12f, new(-.26f, -.4f), new(.24f, -.4f), new(.32f, .1f), new(-.3f, .1f)), .1f, .04f);
        for (int i = 0; i < 4; i++)
            builder.Tube(.075f, 6, new(-.23f + i * .155f, 0, 0), new(-.25f + i * .165f, .42f - MathF.Abs(i - 1.4f) * .08f, 0));
        builder.Tube(.08f, 6, new(.24f, -.15f, 0), new(.46f, .08f, 0));
    }

    public static void ArrowPlate(MeshBuilder builder, Colour colour, float turn)
    {
        builder.Paint = colour;
        builder.Extrude(Outline.Circle(default, .95f, builder.Steps(28, 12)), .16f, .06f);
        builder.Paint = Palette.Milk;
        using (builder.At(new Vector3(0, 0, -.1f), roll: turn))
            builder.Extrude(builder.Closed(.07f, new(-.6f, -.15f), new(0, -.15f), new(0, -.45f), new(.62f, 0), new(0, .45f), new(0, .15f),
                new(-.6f, .15f)), .1f, .04f);
    }

    /// <summary>Boards with points, one to each side.</summary>
    public static void Signpost(MeshBuilder builder, ReadOnlySpan<Colour> boards)
    {
        builder.Paint = Palette.Cocoa.Shine(.4f);
        builder.Revolve(14, .08f, new(.2f, 0), new(.17f, 3.6f), new(0, 3.7f));
        for (int i = 0; i < boards.Length; i++)
            using (builder.At(new Vector3(0, 3.1f - i * .8f, -.2f), yaw: i % 2 * 180 + 8 - i * 5))
            {
                builder.Paint = boards[i];
                using (builder.At(0, 0, i % 2 == 0 ? 0 : -.4f))
                    builder.Extrude(builder.Closed(.1f, new(-.5f, -.3f), new(1.3f, -.3f), new(1.75f, 0), new(1.3f, .3f), new(-.5f, .3f)),
                        .18f, .07f);
            }
    }

    /// <summary>A humpback of stones over a round opening. It runs along x and one walks over it.</summary>
    public static void Bridge(MeshBuilder builder, Colour stone, float length = 9, float deep = 3.4f)
    {
        const float Rise = 2.1f;
        float half = length / 2;
        float At(float x) => Rise * (.5f + .5f * MathF.Cos(x / half * MathF.PI)) + .12f;
        int parts = builder.Steps(20, 10);
        Vector2[] top = [.. Enumerable.Range(0, parts + 1).Select(i => half - length * i / parts).Select(x => new Vector2(x, At(x)))];
        float radius = 1.55f;
        Vector2[] opening = [.. Angle.Fan(180, 0, builder.Steps(12, 6)).Select(way => way * new Vector2(radius, radius))];
        builder.Paint = stone.Shine(.3f);
        builder.Extrude(builder.Closed(.02f, [new(-half, 0), .. opening, new(half, 0), .. top]), deep - .5f, .05f);
        builder.Paint = stone.Mix(Palette.Milk, .3f).Shine(.3f);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (builder.At(0, 0, side * (deep - .35f) / 2))
            {
                builder.Extrude(builder.Closed(.04f,
                    [.. top.Select(p => p + new Vector2(0, .62f)), .. top.Reverse().Select(p => p - new Vector2(0, .1f))]), .42f, .12f);
                int stones = builder.Level == DetailLevel.Far ? 3 : 9;
                for (int i = 0; i < stones; i++)
                {
                    builder.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .14f).Shine(.3f);
                    builder.Extrude(Outline.Closed(.05f, 1, Angle.Band(radius, radius + .42f, 180f * i / stones, 180f * (i + 1) / stones,
                        builder.Steps(3))), .5f, .07f);
                }
                builder.Paint = stone.Mix(Palette.Milk, .3f).Shine(.3f);
            }
        builder.Paint = Palette.Straw.Mix(Palette.Cocoa, .1f).Shine(.2f);
        builder.Extrude(builder.Closed(.02f,
            [.. top.Select(p => p + new Vector2(0, .05f)), .. top.Reverse().Select(p => p - new Vector2(0, .1f))]), deep - 1, .03f);
    }

    /// <summary>Planks on ropes that sag between two posts at each end; along x.</summary>
    public static void RopeBridge(MeshBuilder builder, float length = 9)
    {
        const float Wide = 1.9f;
        float half = length / 2;
        float At(float x) => 1.2f - .75f * (1 - x * x / half / half);
        int planks = (int)(length / .5f);
        for (int i = 0; i < planks; i++)
        {
            float x = (i + .5f - planks / 2f) * length / planks;
            builder.Paint = Palette.Cocoa.Mix(Palette.Carrot, .2f + i % 3 * .1f).Shine(.35f);
            using (builder.At(new Vector3(x, At(x), 0), roll: float.RadiansToDegrees(1.5f * x / half / half)))
                builder.Box(new(length / planks - .07f, .14f, Wide), .05f, 1);
        }
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            float z = side * Wide / 2;
            builder.Paint = Palette.Straw.Shine(.1f);
            Vector3[] Rope(float lift) =>
                [.. Enumerable.Range(0, 9).Select(i => half * (i / 4f - 1)).Select(x => new Vector3(x, At(x) + lift, z))];
            builder.Tube(.07f, 6, Rope(1.25f));
            if (builder.Level != DetailLevel.Far)
                for (int i = 1; i < 8; i++)
                    builder.Tube(.035f, 4, new(half * (i / 4f - 1), At(half * (i / 4f - 1)), z),
                        new(half * (i / 4f - 1), At(half * (i / 4f - 1)) + 1.25f, z));
            builder.Paint = Palette.Cocoa;
            foreach (float x in stackalloc[] { -half, half })
                using (builder.At(x, 0, z))
                    builder.Revolve(14, .1f, new(.22f, 0), new(.2f, 2.8f), new(0, 2.9f));
        }
    }
}
