namespace Toybox.Toys.Vehicles;

/// <summary>What cars and lorries have in common. All of it is drawn from the right side, as one sees them drive by: x is ahead.</summary>
public static class Bodywork
{
    internal static readonly Paint Shining = Palette.Milk.Emissive(1), Glass = Palette.Sky.Mix(Palette.Milk, .45f).Emissive(.6f);

    internal static readonly Colour Metal = Palette.Milk.Mix(Palette.Night, .22f), Dark = Vehicles.Wheels.Rubber;

    /// <summary>A jointed toy told in units, whose body is drawn from the side.</summary>
    public static RiggedModel Vehicle(Action<MeshBuilder> side, float springs = 0)
    {
        var toy = new RiggedModel { UnitSize = 1 };
        toy.AddBone(Joint.Body, Joint.Root, new(0, springs, 0));
        toy.Add(Joint.Body, FromTheSide(side));
        return toy;
    }

    /// <summary>A jointed toy told in units, to be drawn as it stands.</summary>
    public static RiggedModel Standing()
    {
        var toy = new RiggedModel { UnitSize = 1 };
        toy.AddBone(Joint.Body, Joint.Root, default);
        return toy;
    }

    public static Model FromTheSide(Action<MeshBuilder> draw) => Model.Of(builder =>
    {
        using (builder.At(Vector3.Zero, yaw: -90)) draw(builder);
    });

    /// <summary>Four wheels, or six if there is a middle axle.</summary>
    public static void AddAxles(this RiggedModel toy, float aside, float radius, float thick, Colour rim, float front, float back,
        float? middle = null)
    {
        var wheel = Model.Of(builder => builder.Wheel(radius, thick, rim));
        var left = wheel.Mirrored();
        toy.AddPair(Joint.WheelFrontRight, Joint.Root, new(aside, radius, front), wheel, left: left);
        toy.AddPair(Joint.WheelBackRight, Joint.Root, new(aside, radius, back), wheel, left: left);
        if (middle is { } between) toy.AddPair(Joint.WheelMiddleRight, Joint.Root, new(aside, radius, between), wheel, left: left);
    }

    /// <summary>Sawn across the whole width.</summary>
    public static void Slab(this MeshBuilder builder, float wide, float round, float edge, params ReadOnlySpan<Vector2> corners) =>
        builder.Extrude(builder.Closed(round, corners), wide, edge);

    /// <summary>A pair of boards, one at each side, with the same holes.</summary>
    public static void Sides(this MeshBuilder builder, float wide, float thick, float edge, Outline shape,
        params ReadOnlySpan<Outline> holes)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            using (builder.At(0, 0, side * (wide - thick) / 2)) builder.Extrude(shape, thick, edge, holes);
    }

    /// <summary>The line of a body with arches for wheels in its straight underside. It is told from the back over the top to the
    /// front.</summary>
    public static Outline Arched(this MeshBuilder builder, float round, float low, float radius, ReadOnlySpan<float> wheels,
        params ReadOnlySpan<Vector2> top)
    {
        // Counter-clockwise: from the back along the underside, then back over the top.
        var line = new List<Vector2> { top[0] with { Y = low } };
        foreach (float x in wheels)
            foreach (var way in Angle.Fan(180, 0, builder.Steps(10, 6))) line.Add(new Vector2(x, low) + way * radius);
        line.Add(top[^1] with { Y = low });
        for (int i = top.Length - 1; i >= 0; i--) line.Add(top[i]);
        return builder.Closed(round, [.. line]);
    }

    /// <summary>Two round lamps that look ahead, and a bar to bump with.</summary>
    public static void Face(this MeshBuilder builder, float x, float high, float aside, Colour bumper, float low = .7f, float size = .26f)
    {
        foreach (float side in stackalloc[] { -aside, aside })
        {
            builder.Paint = Metal.Mix(Palette.Night, .3f);
            if (builder.Level != DetailLevel.Far) builder.Button(new(x - .08f, high, side), size * 1.3f, .1f);
            builder.Paint = Shining;
            builder.Button(new(x, high, side), size, .14f);
        }
        if (builder.Level != DetailLevel.Far)
        {
            builder.Paint = Dark;
            using (builder.At(x - .06f, high, 0)) builder.Box(new(.14f, size * .9f, 2 * aside - size * 4.2f), .06f, 1);
        }
        builder.Bumper(x, low, 2 * aside + 1, bumper);
    }

    /// <summary>A low dome that looks ahead.</summary>
    public static void Button(this MeshBuilder builder, Vector3 at, float radius, float thick)
    {
        using (builder.At(at, roll: -90))
            builder.Revolve(20, Outline.Soft(new(radius, -thick), new(radius * .88f, thick * .55f), new(0, thick)));
    }

    public static void Bumper(this MeshBuilder builder, float x, float y, float wide, Colour colour)
    {
        builder.Paint = colour;
        using (builder.At(x, y, 0)) builder.Box(new(.3f, .34f, wide), .14f, builder.Level == DetailLevel.Near ? 2 : 1);
    }

    /// <summary>A grip on each side, below the driver's window.</summary>
    public static void Handles(this MeshBuilder builder, float x, float y, float wide)
    {
        if (builder.Level != DetailLevel.Near) return;
        builder.Paint = Metal;
        foreach (float side in stackalloc[] { -wide / 2, wide / 2 })
            using (builder.At(x, y, side))
                builder.Box(new(.34f, .1f, .12f), .04f, 1);
    }

    public static void TailLamps(this MeshBuilder builder, float x, float y, float aside)
    {
        builder.Paint = Palette.Poppy.Emissive(.8f, coloured: true);
        foreach (float side in stackalloc[] { -aside, aside })
            using (builder.At(x, y, side)) builder.Box(new(.12f, .34f, .3f), .06f, 1);
    }

    /// <summary>A dome that flashes.</summary>
    public static void Beacon(this MeshBuilder builder, float x, float y, float z, Colour colour, float size = .26f)
    {
        builder.Paint = Dark;
        if (builder.Level == DetailLevel.Near)
            using (builder.At(x, y, z))
                builder.Revolve(16, Outline.Soft(new(size * 1.25f, 0), new(size * 1.2f, .1f), new(0, .12f)));
        builder.Paint = colour.Emissive(1, coloured: true);
        using (builder.At(x, y + .08f, z))
            builder.Revolve(16, Outline.Soft(new(size, 0), new(size * .95f, size * .9f), new(size * .6f, size * 1.4f),
                new(0, size * 1.5f)));
    }

    public static void SteeringWheel(this MeshBuilder builder, float x, float y, float lean = 40)
    {
        if (builder.Level == DetailLevel.Far) return;
        builder.Paint = Dark;
        builder.Tube(.05f, 6, new(x + .35f, y - .3f, 0), new(x, y, 0));
        using (builder.At(new Vector3(x, y, 0), roll: lean))
            builder.Revolve(18, Outline.Soft(new(.25f, 0), new(.37f, 0), new(.37f, .09f), new(.25f, .09f), new(.25f, 0)));
    }

    /// <summary>A cushion with a back; whoever sits on it has the height that is told under them.</summary>
    public static void Seat(this MeshBuilder builder, float x, float y, Colour colour, float wide = 1.3f, float back = .9f)
    {
        if (builder.Level == DetailLevel.Far) return;
        builder.Paint = colour.Shine(.4f);
        using (builder.At(x, y - .3f, 0)) builder.Block(new(1, .3f, wide), .12f, 1);
        using (builder.At(x - .56f, y - .3f, 0)) builder.Block(new(.24f, .3f + back, wide), .11f, 1);
    }

    public const float DriverHigh = 1.1f, CabLong = 2.4f, CabHigh = 3.85f, Low = .6f;

    /// <summary>Walls with open windows from the back to a front that leans a little, a floor inside, and a roof if it has a
    /// colour.</summary>
    public static void Coach(this MeshBuilder builder, float back, float front, Colour body, Colour? roof, ReadOnlySpan<float> wheels,
        ReadOnlySpan<(float From, float To)> windows, float wide = 2.6f, float high = CabHigh, float sill = 1.95f,
        bool isOpenBehind = false)
    {
        float Lean(float x, float y) => MathF.Min(x, front - .25f - MathF.Max(y - 1.9f, 0) * .2f);
        var holes = new List<Outline>();
        float top = high - .38f;
        foreach (var (from, to) in windows)
            holes.Add(builder.Closed(.2f, new(from, sill), new(Lean(to, sill), sill), new(Lean(to, top), top), new(from, top)));
        builder.Paint = body;
        builder.Sides(wide, .2f, .08f, builder.Arched(.18f, Low, .9f, wheels, new(back, high), new(front - .42f, high), new(front, 1.9f)),
            [.. holes]);
        builder.Slab(wide - .06f, .16f, .1f, new(front - .3f, Low), new(front + .04f, Low), new(front + .04f, 1.95f),
            new(front - .3f, 1.95f));
        builder.Paint = Dark;
        using (builder.At((back + front) / 2, Low, 0)) builder.Block(new(front - back - .2f, .2f, 1.5f), .05f, 1);
        if (!isOpenBehind)
        {
            builder.Paint = body;
            float half = wide / 2 - .1f;
            var wall = builder.Closed(.1f, new(-half, Low), new(half, Low), new(half, high), new(-half, high));
            var window = builder.Closed(.2f, new(-half + .35f, sill), new(half - .35f, sill), new(half - .35f, top),
                new(-half + .35f, top));
            using (builder.At(new Vector3(back + .1f, 0, 0), yaw: 90)) builder.Extrude(wall, .18f, .07f, window);
        }
        if (roof is not { } colour) return;
        builder.Paint = colour;
        builder.Slab(wide + .1f, .2f, .16f, new(back - .08f, high - .12f), new(front - .3f, high - .12f), new(front - .5f, high + .26f),
            new(back - .08f, high + .26f));
    }

    /// <summary>The front part of a lorry, for one driver.</summary>
    public static void Cab(this MeshBuilder builder, float front, Colour body, Colour roof, Colour bumper, float wide = 2.6f)
    {
        float back = front - CabLong;
        builder.Coach(back, front, body, roof, [front - 1.2f], [(back + .35f, front)], wide, isOpenBehind: true);
        builder.Paint = body;
        using (builder.At(back + .08f, Low, 0)) builder.Block(new(.16f, CabHigh - Low, wide - .3f), .05f, 1);
        builder.Controls(front);
        builder.Face(front + .05f, 1.35f, wide / 2 - .5f, bumper);
    }

    public static void Controls(this MeshBuilder builder, float front)
    {
        builder.Seat(front - 1.55f, DriverHigh, Palette.Night.Mix(Palette.Ocean, .4f));
        builder.SteeringWheel(front - .7f, 1.95f);
        builder.Handles(front - 2.05f, 1.72f, 2.66f);
    }

    /// <summary>Where the driver of a cab sits.</summary>
    public static Socket Driver(float front) => SeatAt(front - 1.5f, DriverHigh);

    public static Socket SeatAt(float ahead, float high, string? called = null) =>
        new(SocketKind.Seat, new(0, high, ahead), ParentJoint: Joint.Body, CustomName: called);

    /// <summary>A picture sawn from thin board, on both sides of a vehicle.</summary>
    public static void Signs(this MeshBuilder builder, float x, float y, float wide, Action<MeshBuilder> draw)
    {
        if (builder.Level == DetailLevel.Far) return;
        using (builder.At(x, y, -wide / 2)) draw(builder);
        using (builder.At(new Vector3(x, y, wide / 2), yaw: 180)) draw(builder);
    }
}
