using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>On two wheels, wide enough to stand alone. Frames run low: figures sit with their legs ahead.</summary>
static class Bicycles
{
    public static Toy Bicycle(Colour frame, Colour trim)
    {
        const float Radius = .72f;
        var toy = Vehicle(builder =>
        {
            builder.Paint = frame;
            builder.Tube(.1f, 9, new(-1.25f, Radius, 0), new(-.62f, .45f, 0), new(.3f, .42f, 0), new(.95f, 1, 0), new(1.12f, 1.75f, 0));
            builder.Tube(.09f, 8, new(-.62f, .5f, 0), new(-.5f, 1.2f, 0));
            builder.Tube(.08f, 8, new(1.32f, Radius, 0), new(1.1f, 1.75f, 0));
            builder.Tube(.08f, 8, new(-1.25f, Radius, 0), new(-.55f, 1.05f, 0));
            builder.Paint = Dark;
            using (builder.At(-.5f, 1.15f, 0)) builder.Block(new(.85f, .2f, .8f), .1f);
            builder.Tube(.07f, 7, new(.7f, 1.98f, -.68f), new(1.05f, 1.92f, -.4f), new(1.08f, 1.9f, .4f), new(.7f, 1.98f, .68f));
            builder.Paint = trim;
            using (builder.At(1.5f, 1.35f, 0))
                builder.Revolve(18, .05f, new(.25f, 0), new(.44f, .62f), new(.38f, .62f), new(.24f, .1f), new(0, .1f));
            builder.Ball(new(.72f, 2.08f, .5f), .13f, 4);
            Stabilisers(builder, -1.25f, .95f);
        });
        AddWheel(toy, Joint.WheelFrontRight, 1.32f, Radius, b => Spoked(b, Radius, trim));
        AddWheel(toy, Joint.WheelBackRight, -1.25f, Radius, b => Spoked(b, Radius, trim));
        return new() { Name = "Bicycle", Puppet = toy, IdleClip = RideClips.Parked, Sockets = [SeatAt(-.5f, 1.32f)] };
    }

    public static Toy Motorbike(Colour body, Colour trim)
    {
        const float Radius = .8f;
        var toy = Vehicle(builder =>
        {
            builder.Paint = body;
            builder.Slab(.95f, .3f, .24f, new(-2, 1.1f), new(-1, .55f), new(.55f, .45f), new(.75f, .8f), new(-.1f, .95f), new(-.3f, 1.3f),
                new(-1.9f, 1.5f));
            // A shield in front of the rider's legs.
            builder.Slab(1.25f, .2f, .14f, new(.72f, .6f), new(.95f, .6f), new(1.35f, 1.5f), new(1.12f, 2.35f), new(.85f, 2.35f),
                new(1.05f, 1.5f));
            builder.Slab(.8f, .1f, .14f,
                [.. Angle.Band(1, 1.18f, 20, 130, builder.Steps(8, 4)).Select(p => p + new Vector2(1.75f, Radius))]);
            builder.Paint = Dark;
            using (builder.At(-1.05f, 1.35f, 0)) builder.Block(new(1.75f, .26f, .95f), .12f);
            builder.Tube(.08f, 8, new(.55f, 2.5f, -.8f), new(.95f, 2.42f, -.4f), new(.95f, 2.42f, .4f), new(.55f, 2.5f, .8f));
            builder.Paint = Metal;
            builder.Tube(.1f, 8, new(1.05f, 2.1f, 0), new(1.75f, Radius, 0));
            foreach (float side in stackalloc[] { -.55f, .55f })
                builder.Tube(8, t => .12f + .06f * t, new(-.2f, .5f, side), new(-1.3f, .5f, side), new(-2.2f, .7f, side));
            builder.Paint = Shining;
            builder.Button(new(1.3f, 2.05f, 0), .27f, .14f);
            builder.Paint = trim;
            using (builder.At(-2.15f, 1.45f, 0)) builder.Box(new(.6f, .55f, .85f), .12f);
        });
        AddWheel(toy, Joint.WheelFrontRight, 1.75f, Radius, b => Fat(b, Radius, trim));
        AddWheel(toy, Joint.WheelBackRight, -1.6f, Radius, b => Fat(b, Radius, trim));
        return new()
        {
            Name = "Motorbike", Puppet = toy, IdleClip = RideClips.Chugging, Sockets = [SeatAt(-.45f, 1.6f)],
        };
    }

    /// <summary>To stand on and push.</summary>
    public static Toy Scooter(Colour deck, Colour trim)
    {
        const float Radius = .36f;
        var toy = Vehicle(builder =>
        {
            builder.Paint = deck;
            using (builder.At(-.15f, .42f, 0)) builder.Box(new(2.2f, .2f, 1), .09f);
            builder.Tube(.11f, 9, new(.85f, .42f, 0), new(1.2f, .6f, 0), new(1.1f, 2.35f, 0));
            builder.Paint = trim;
            builder.Tube(.09f, 8, new(1.05f, 2.35f, -.65f), new(1.1f, 2.35f, .65f));
            builder.Paint = Dark;
            using (builder.At(-.2f, .53f, 0)) builder.Box(new(1.6f, .04f, .7f), .02f, 1);
            foreach (float side in stackalloc[] { -.62f, .62f }) builder.Ball(new(1.06f, 2.35f, side), new Vector3(.13f, .13f, .2f), 4);
        });
        AddWheel(toy, Joint.WheelFrontRight, 1.25f, Radius, b => Fat(b, Radius, trim, .4f));
        AddWheel(toy, Joint.WheelBackRight, -1.25f, Radius, b => Fat(b, Radius, trim, .4f));
        return new() { Name = "Scooter", Puppet = toy, IdleClip = RideClips.Parked,
            Sockets = [new(SocketKind.Stand, new(0, .54f, -.15f), ParentJoint: Joint.Body)] };
    }

    /// <summary>Four small wheels under a board.</summary>
    public static Toy Skateboard(Colour deck, Colour wheels)
    {
        var toy = Vehicle(builder =>
        {
            builder.Paint = deck;
            builder.Slab(1.1f, .05f, .08f, new(-1.6f, .62f), new(-1.05f, .42f), new(1.05f, .42f), new(1.6f, .62f), new(1.55f, .78f),
                new(1, .58f), new(-1, .58f), new(-1.55f, .78f));
            builder.Paint = Metal;
            foreach (float x in stackalloc[] { -.85f, .85f }) using (builder.At(x, .32f, 0)) builder.Box(new(.2f, .24f, .7f), .06f, 1);
        });
        toy.AddAxles(.42f, .23f, .22f, wheels, .85f, -.85f);
        return new() { Name = "Skateboard", Puppet = toy, IdleClip = RideClips.Parked,
            Sockets = [new(SocketKind.Stand, new(0, .58f, 0), ParentJoint: Joint.Body)] };
    }

    static void AddWheel(RiggedModel toy, Joint joint, float ahead, float radius, Action<MeshBuilder> wheel)
    {
        toy.AddBone(joint, Joint.Root, new(0, radius, ahead));
        toy.Add(joint, Model.Of(wheel));
    }

    // Seen from both sides.
    static void Fat(MeshBuilder builder, float radius, Colour rim, float thick = .5f)
    {
        using (builder.At(Vector3.Zero, roll: -90))
        {
            builder.Paint = Dark.Shine(.35f);
            float half = thick / 2;
            builder.Revolve(26, .14f * radius, new(0, -half * .7f), new(radius * .6f, -half), new(radius, -half), new(radius, half),
                new(radius * .6f, half), new(0, half * .7f));
            builder.Paint = rim;
            foreach (float side in stackalloc[] { -1f, 1f })
                builder.Revolve(20, Outline.Soft(new(radius * .56f, side * half * .8f), new(radius * .45f, side * (half + .04f)),
                    new(0, side * (half + .06f))));
        }
    }

    static void Spoked(MeshBuilder builder, float radius, Colour trim)
    {
        void Hoop(float size, float thick) =>
            builder.Tube(thick, 7, [.. Angle.Fan(0, 360, 10).Select(way => new Vector3(0, way.X, way.Y) * size)]);
        builder.Paint = Dark.Shine(.35f);
        Hoop(radius - .11f, .11f);
        builder.Paint = trim;
        builder.Ball(default, new Vector3(.2f, .14f, .14f), 4);
        if (builder.Level == DetailLevel.Far) return;
        foreach (var way in Angle.Directions(6, from: 17))
            builder.Tube(.03f, 4, default, new(0, way.X * (radius - .15f), way.Y * (radius - .15f)));
    }

    // Small wheels at the sides: nobody falls over.
    static void Stabilisers(MeshBuilder builder, float x, float aside)
    {
        foreach (float side in stackalloc[] { -aside, aside })
        {
            builder.Paint = Metal;
            builder.Tube(.05f, 6, new(x, .72f, 0), new(x, .3f, side * .85f));
            builder.Paint = Dark;
            using (builder.At(new Vector3(x, .2f, side * .9f), pitch: 90))
                builder.Revolve(16, .04f, new(0, -.07f), new(.2f, -.07f), new(.2f, .07f), new(0, .07f));
        }
    }
}
