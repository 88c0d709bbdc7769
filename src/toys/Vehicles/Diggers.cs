using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>What works on a building site: a house that turns on caterpillar tracks, and an arm for each task.</summary>
static class Diggers
{
    const float Floor = 1.45f;

    static readonly Socket driver = new(SocketKind.Seat, new(-.1f, .55f, .3f), ParentJoint: Joint.Turret);

    public static Toy Digger(Colour body, Colour arm)
    {
        var toy = Base(body, 0);
        toy.AddBone(Joint.Boom, Joint.Turret, new(1.05f, .75f, 1));
        toy.Add(Joint.Boom, FromTheSide(builder =>
        {
            builder.Paint = arm;
            builder.Slab(.5f, .2f, .12f, new(-.3f, -.3f), new(.3f, -.3f), new(1.2f, 2.05f), new(3.05f, 2.35f), new(3.05f, 2.85f),
                new(.85f, 2.65f));
            builder.Hinge(0, 0, .7f);
            builder.Paint = Metal;
            builder.Tube(.1f, 8, new(.75f, .35f, 0), new(2, 2.2f, 0));
        }));
        toy.AddBone(Joint.Stick, Joint.Boom, new(0, 2.6f, 2.85f));
        toy.Add(Joint.Stick, FromTheSide(builder =>
        {
            builder.Paint = arm;
            builder.Slab(.42f, .18f, .1f, new(-.5f, .4f), new(.25f, .25f), new(.45f, -1.9f), new(.12f, -1.95f), new(-.25f, -.1f));
            builder.Hinge(0, 0, .64f);
        }));
        toy.AddBone(Joint.Scoop, Joint.Stick, new(0, -1.85f, .28f));
        toy.Add(Joint.Scoop, FromTheSide(builder =>
        {
            builder.Paint = Metal.Mix(Palette.Night, .25f);
            var side = builder.Closed(.2f, new(.15f, .1f), new(.3f, -.6f), new(-.15f, -1.15f), new(-.95f, -1.05f), new(-.3f, .05f));
            builder.Sides(1.35f, .14f, .06f, side);
            builder.Slab(1.3f, .1f, .06f, new(.1f, .12f), new(.32f, -.6f), new(-.12f, -1.2f), new(-.95f, -1.08f), new(-.92f, -.95f),
                new(-.2f, -1), new(.12f, -.55f), new(-.1f, .1f));
            builder.Hinge(0, 0, .6f);
            for (int i = 0; i < 4; i++)
                using (builder.At(new Vector3(-1.08f, -1.02f, (i - 1.5f) * .36f), roll: 10)) builder.Box(new(.3f, .13f, .16f), .05f, 1);
        }));
        return new()
        {
            Name = "Digger", Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked, WorkClips.Digging),
            Sockets = [driver, new(SocketKind.Hold, new(0, -.95f, -.35f), ParentJoint: Joint.Scoop, CustomName: "Scoop")],
        };
    }

    /// <summary>A crane whose hook hangs on a rope; <see cref="Joint.Stick"/> is where the rope hangs.</summary>
    public static Toy Crane(Colour body, Colour arm) => Hoist("Crane", body, arm, WorkClips.Hoisting, builder =>
    {
        builder.Paint = Palette.Poppy;
        using (builder.At(0, -.35f, 0)) builder.Box(new(.6f, .55f, .5f), .15f);
        builder.Paint = Metal;
        builder.Tube(.09f, 8, new(0, -.6f, 0), new(.05f, -.85f, 0), new(.32f, -1, 0), new(.3f, -1.32f, 0), new(0, -1.42f, 0),
            new(-.25f, -1.25f, 0));
    }, new(0, -1.3f, 0));

    public static Toy WreckingBall(Colour body, Colour arm) => Hoist("Wrecking ball", body, arm, WorkClips.Wrecking, builder =>
    {
        builder.Paint = Palette.Night.Mix(Palette.Milk, .12f);
        builder.Ball(new(0, -.95f, 0), 1, 9);
        builder.Paint = Metal;
        builder.Tube(.1f, 8, [.. Angle.Fan(0, 360, 8).Select(way => new Vector3(way.X, way.Y, 0) * .2f + new Vector3(0, .16f, 0))]);
    }, new(0, -2, 0));

    public static Toy Bulldozer(Colour body, Colour blade)
    {
        var toy = new RiggedModel { UnitSize = 1 };
        Crawler(toy, 2.6f);
        toy.AddBone(Joint.Body, Joint.Root, new(0, .95f, 0));
        toy.Add(Joint.Body, FromTheSide(builder =>
        {
            builder.Paint = body;
            builder.Slab(1.9f, .3f, .22f, new(.2f, 0), new(2.5f, 0), new(2.45f, 1.25f), new(.2f, 1.5f));
            builder.Slab(2.1f, .2f, .16f, new(-1.9f, 0), new(.4f, 0), new(.4f, .5f), new(-1.9f, .75f));
            builder.Paint = Dark;
            builder.Tube(.13f, 9, new(1.7f, 1.2f, .55f), new(1.7f, 2.2f, .55f));
            for (int i = 0; i < 3; i++) using (builder.At(2.46f, .35f + i * .26f, 0)) builder.Box(new(.12f, .12f, 1.2f), .05f, 1);
            builder.Paint = Palette.Milk;
            foreach (float x in stackalloc[] { -1.75f, .2f })
                foreach (float z in stackalloc[] { -.85f, .85f }) builder.Tube(.09f, 8, new(x, .4f, z), new(x, 3.45f, z));
            builder.Paint = body;
            using (builder.At(-.77f, 3.5f, 0)) builder.Box(new(2.5f, .32f, 2.2f), .15f);
            builder.Seat(-.85f, .85f, Palette.Night);
            builder.SteeringWheel(-.05f, 1.6f);
            builder.Beacon(-.77f, 3.65f, 0, Palette.Carrot);
        }));
        toy.AddBone(Joint.Boom, Joint.Body, new(0, .25f, .6f));
        toy.Add(Joint.Boom, FromTheSide(builder =>
        {
            builder.Paint = blade;
            var curve = Angle.Fan(150, 215, builder.Steps(8, 3)).Select(way => new Vector2(4.35f, .1f) + way * 1.45f);
            var back = Angle.Fan(215, 150, builder.Steps(8, 3)).Select(way => new Vector2(4.35f, .1f) + way * 1.7f);
            builder.Slab(4.1f, .06f, .08f, [.. curve, .. back]);
            builder.Paint = Metal;
            foreach (float side in stackalloc[] { -1.66f, 1.66f })
                using (builder.At(1.4f, -.1f, side))
                    builder.Box(new(2.9f, .26f, .2f), .09f);
        }));
        return new()
        {
            Name = "Bulldozer", Puppet = toy, Controller = WorkMoves.Working(RideClips.Chugging, WorkClips.Pushing),
            Sockets = [new(SocketKind.Seat, new(0, .85f, -.8f), ParentJoint: Joint.Body)],
        };
    }

    static Toy Hoist(string name, Colour body, Colour arm, Clip work, Action<MeshBuilder> load, Vector3 hold)
    {
        const float Rope = 3.3f;
        var toy = Base(body, .55f);
        var tip = new Vector2(3.3f, 5.2f);
        toy.AddBone(Joint.Boom, Joint.Turret, new(1, .5f, .9f));
        toy.Add(Joint.Boom, FromTheSide(builder => Lattice(builder, tip, arm)));
        toy.AddBone(Joint.Stick, Joint.Boom, new(0, tip.Y, tip.X + .1f));
        toy.Add(Joint.Stick, FromTheSide(builder =>
        {
            builder.Paint = Dark;
            builder.Tube(.05f, 6, default, new(0, -Rope, 0));
            using (builder.At(0, -Rope, 0)) load(builder);
        }));
        return new()
        {
            Name = name, Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked, work),
            Sockets = [driver, new(SocketKind.Hold, hold - new Vector3(0, Rope, 0), ParentJoint: Joint.Stick, CustomName: "Hook")],
        };
    }

    // Two rails that meet at the tip, with struts between them.
    static void Lattice(MeshBuilder builder, Vector2 tip, Colour colour)
    {
        builder.Paint = colour;
        Vector2 along = Vector2.Normalize(tip), aside = new(-along.Y, along.X);
        float length = tip.Length();
        Vector3 At(float share, float side, float z) => new(tip * share + aside * side * (.42f - .2f * share), z);
        foreach (float side in stackalloc[] { -1f, 1f }) builder.Tube(.14f, 8, At(0, side, 0), At(1, side, 0));
        for (int i = 0; i < 7; i++)
            builder.Tube(.08f, 6, At((i + .2f) / 7, i % 2 * 2 - 1, 0), At((i + 1.2f) / 7, 1 - i % 2 * 2, 0));
        builder.Hinge(0, 0, .8f);
        builder.Paint = Palette.Poppy;
        using (builder.At(new Vector3(tip, 0), pitch: 90))
            builder.Revolve(20, .06f, new(0, -.16f), new(.36f, -.16f), new(.36f, .16f), new(0, .16f));
    }

    static RiggedModel Base(Colour body, float counterweight)
    {
        var toy = new RiggedModel { UnitSize = 1 };
        Crawler(toy, 2.3f);
        toy.AddBone(Joint.Body, Joint.Root, new(0, Floor, 0));
        toy.AddBone(Joint.Turret, Joint.Body, default);
        toy.Add(Joint.Turret, FromTheSide(builder =>
        {
            builder.Paint = Dark;
            builder.Revolve(22, .05f, new(1, -.3f), new(1, .05f), new(0, .05f));
            builder.Paint = body;
            builder.Slab(3, .25f, .16f, new(-1.9f - counterweight, .05f), new(1.3f, .05f), new(1.3f, .4f), new(-1.9f - counterweight, .4f));
            builder.Slab(2.9f, .35f, .25f, new(-2 - counterweight, .3f), new(-.75f, .3f), new(-.75f, 1.85f),
                new(-1.9f - counterweight, 1.6f));
            builder.Paint = Dark;
            builder.Tube(.13f, 9, new(-1.4f, 1.5f, -.9f), new(-1.4f, 2.4f, -.9f));
            // The cab stands beside the arm.
            builder.Paint = body;
            var wall = builder.Closed(.2f, new(-.85f, .2f), new(1.25f, .2f), new(1.25f, 1.2f), new(.95f, 3.1f), new(-.85f, 3.1f));
            var window = builder.Closed(.18f, new(-.6f, 1.05f), new(1.02f, 1.05f), new(.75f, 2.8f), new(-.6f, 2.8f));
            using (builder.At(0, 0, .32f)) builder.Sides(2.05f, .17f, .07f, wall, window);
            builder.Paint = Palette.Milk;
            using (builder.At(0, 0, .32f))
                builder.Slab(2.15f, .16f, .12f, new(-1, 3.02f), new(1.1f, 3.02f), new(.95f, 3.32f), new(-.95f, 3.32f));
            builder.Beacon(-.4f, 3.3f, .32f, Palette.Carrot);
            builder.Paint = Shining;
            builder.Button(new(1.34f, .75f, .85f), .2f, .1f);
        }));
        return toy;
    }

    // Belts around wheels. Only the wheels turn.
    static void Crawler(RiggedModel toy, float half)
    {
        const float Radius = .62f;
        toy.Add(Joint.Root, FromTheSide(builder =>
        {
            builder.Paint = Dark.Shine(.35f);
            float end = half - Radius;
            Vector2[] belt =
            [
                .. Angle.Fan(-90, 90, builder.Steps(10, 4)).Select(way => way * Radius + new Vector2(end, Radius)),
                .. Angle.Fan(90, 270, builder.Steps(10, 4)).Select(way => way * Radius + new Vector2(-end, Radius)),
            ];
            foreach (float side in stackalloc[] { -1.25f, 1.25f })
            {
                using (builder.At(0, 0, side)) builder.Extrude(builder.Closed(.05f, belt), .8f, .12f);
                if (builder.Level == DetailLevel.Far) continue;
                int treads = (int)(half * 3.4f);
                for (int i = 0; i < treads; i++)
                    foreach (float y in stackalloc[] { .06f, 2 * Radius - .02f })
                        using (builder.At((i + .5f - treads / 2f) * 2 * end / treads, y, side)) builder.Box(new(.2f, .12f, .84f), .05f, 1);
            }
            using (builder.At(0, .4f, 0)) builder.Block(new(1.8f, .7f, 1.9f), .1f, 1);
        }));
        var wheel = Model.Of(builder =>
        {
            using var _ = builder.At(Vector3.Zero, roll: -90);
            builder.Paint = Palette.Honey;
            builder.Revolve(20, .05f, new(.44f, 0), new(.42f, .1f), new(.24f, .1f), new(.2f, .05f), new(0, .05f));
        });
        var left = wheel.Mirrored();
        toy.AddPair(Joint.WheelFrontRight, Joint.Root, new(1.64f, Radius, half - Radius), wheel, left: left);
        toy.AddPair(Joint.WheelMiddleRight, Joint.Root, new(1.64f, Radius, 0), wheel, left: left);
        toy.AddPair(Joint.WheelBackRight, Joint.Root, new(1.64f, Radius, Radius - half), wheel, left: left);
    }

    static void Hinge(this MeshBuilder builder, float x, float y, float wide)
    {
        builder.Paint = Metal;
        using (builder.At(new Vector3(x, y, 0), pitch: 90))
            builder.Revolve(16, .05f, new(0, -wide / 2), new(.2f, -wide / 2), new(.2f, wide / 2), new(0, wide / 2));
    }
}
