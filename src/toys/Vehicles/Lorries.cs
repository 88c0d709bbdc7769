using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>A cab in front, and behind it whatever the work asks for.</summary>
static class Lorries
{
    const float Front = 3.6f, Wide = 2.6f, Back = -3.7f, Behind = Front - CabLong - .1f, Rear = -2.35f, Ahead = Front - 1.2f;

    public static Toy Lorry(Colour cab, Colour bed)
    {
        var toy = Truck(cab, Palette.Milk, builder =>
        {
            builder.Paint = bed;
            using (builder.At((Back + Behind) / 2, 1.45f, 0))
            using (builder.At(Vector3.Zero, yaw: 90)) builder.Plate(3, 6);
            builder.Paint = cab;
            using (builder.At(Behind - .12f, 1.45f, 0)) builder.Block(new(.2f, 1.5f, 2.4f), .08f, 1);
        });
        return Named("Lorry", toy, [.. Pegs.CreateGrid(3, 6, new(0, 1.45f + Grid.Plate, (Back + Behind) / 2), Joint.Body)]);
    }

    public static Toy FireEngine(Colour colour)
    {
        var trim = Palette.Milk;
        var toy = Truck(colour, trim, builder =>
        {
            builder.Paint = colour;
            builder.Extrude(builder.Arched(.18f, Low, .9f, [Rear], new(Back, 2.75f), new(Behind, 2.75f)), Wide, .14f);
            builder.Paint = trim;
            builder.Sides(Wide + .06f, .1f, .04f, Rectangle(builder, Back + .1f, Behind - .05f, 1.5f, 1.72f));
            using (builder.At((Back + Behind) / 2, 2.75f, 0)) builder.Block(new(Behind - Back, .16f, Wide + .06f), .07f, 1);
            for (int i = 0; i < 2; i++)
            {
                // Lockers with roller shutters.
                float from = Back + .35f + i * 2.2f;
                builder.Paint = Metal;
                builder.Sides(Wide + .08f, .1f, .04f, Rectangle(builder, from, from + 1.9f, 1.82f, 2.62f));
                if (builder.Level != DetailLevel.Near) continue;
                builder.Paint = Metal.Mix(Palette.Night, .2f);
                for (int line = 0; line < 3; line++)
                    foreach (float side in stackalloc[] { -1f, 1f })
                        using (builder.At(from + .95f, 2.02f + line * .2f, side * (Wide / 2 + .05f)))
                            builder.Box(new(1.7f, .03f, .03f), .01f, 1);
            }
            builder.Paint = Palette.Honey;
            builder.Signs(-.45f, 1.08f, Wide + .02f, b => b.Extrude(Outline.Circle(default, .36f, b.Steps(20, 10)), .2f, .08f,
                Outline.Circle(default, .16f, b.Steps(14, 8))));
            builder.Beacon(2.1f, CabHigh + .24f, -.7f, Palette.Ocean);
            builder.Beacon(2.1f, CabHigh + .24f, .7f, Palette.Ocean);
            builder.TailLamps(Back, 1.2f, 1);
        });
        AddLadder(toy, new(0, 2.9f, -2.5f), trim, colour);
        return Named("Fire engine", toy, [new(SocketKind.Stand, new(0, .15f, 0), ParentJoint: Joint.Scoop, CustomName: "Basket")],
            WorkMoves.Working(RideClips.Chugging, WorkClips.Ladder));
    }

    public static Toy RubbishLorry(Colour colour, Colour bin)
    {
        var toy = Truck(bin, Palette.Milk, builder =>
        {
            builder.Paint = colour;
            builder.Extrude(builder.Arched(.5f, Low + .3f, .75f, [Rear], new(Back + .9f, 3.9f), new(Behind, 3.9f)), Wide, .24f);
            builder.Paint = colour.Mix(Palette.Milk, .25f);
            for (int i = 0; i < 3; i++)
                builder.Sides(Wide + .12f, .14f, .05f, Rectangle(builder, -2.3f + i * 1.15f, -2.1f + i * 1.15f, 1.9f, 3.7f));
            builder.Signs(-.65f, 2.8f, Wide + .06f, b =>
            {
                b.Paint = Palette.Milk;
                b.Extrude(Garden.Petals(b, 5, .2f, .42f), .12f, .05f);
            });
            builder.Beacon(Behind - .5f, 3.88f, 0, Palette.Carrot);
        });
        // The mouth at the back opens upward.
        toy.AddBone(Joint.Lid, Joint.Body, new(0, 3.7f, Back + 1));
        toy.Add(Joint.Lid, FromTheSide(builder =>
        {
            builder.Paint = bin;
            builder.Slab(Wide - .1f, .35f, .2f, new(.1f, -2.6f), new(-1, -2.6f), new(-1.15f, -1.7f), new(-.45f, .15f), new(.1f, .15f));
            builder.Paint = Dark;
            using (builder.At(-1.02f, -1.5f, 0)) builder.Box(new(.2f, .9f, Wide - .8f), .08f, 1);
            builder.TailLamps(-1.1f, -2.2f, 1);
        }));
        return Named("Rubbish lorry", toy, [new(SocketKind.Hold, new(0, 1.3f, Back - .6f), CustomName: "Bin")],
            WorkMoves.Opening(RideClips.Chugging, 1.1f, (pose, open) => pose.Turn(Joint.Lid, x: 62 * open)));
    }

    public static Toy Dumper(Colour colour, Colour bed)
    {
        var toy = Truck(colour, colour, builder =>
        {
            builder.Beacon(1.8f, CabHigh + .24f, 0, Palette.Carrot);
        }, radius: .95f);
        toy.AddBone(Joint.Lid, Joint.Body, new(0, 1.45f, Back + .7f));
        toy.Add(Joint.Lid, FromTheSide(builder =>
        {
            float length = Behind - Back - .7f;
            builder.Paint = bed;
            builder.Sides(Wide + .5f, .26f, .1f,
                builder.Closed(.22f, new(-.4f, 0), new(length - .1f, 0), new(length + .05f, 1.9f), new(-1.1f, 1.5f)));
            using (builder.At(length / 2 - .3f, 0, 0)) builder.Block(new(length + .4f, .3f, Wide + .1f), .1f);
            // Over the wheels, which are higher than its floor.
            foreach (float side in stackalloc[] { -1.14f, 1.14f })
                using (builder.At(Rear - Back - .7f, .27f, side)) builder.Block(new(1.6f, .55f, .75f), .1f);
            using (builder.At(new Vector3(length - .05f, .95f, 0), roll: -3)) builder.Box(new(.26f, 1.9f, Wide + .1f), .1f);
            builder.Slab(Wide + .5f, .12f, .1f, new(length - .1f, 1.7f), new(length + .1f, 1.7f), new(length + .1f, 2.05f),
                new(length - .1f, 2.05f));
            builder.Paint = bed.Mix(Palette.Night, .14f);
            for (int i = 0; i < 3; i++)
                builder.Sides(Wide + .66f, .14f, .05f, Rectangle(builder, .25f + i * 1.25f, .5f + i * 1.25f, .12f, 1.5f));
        }));
        return Named("Dumper", toy, [new(SocketKind.Hold, new(0, .32f, 1.7f), ParentJoint: Joint.Lid, CustomName: "Load")],
            WorkMoves.Opening(RideClips.Chugging, 1.6f, (pose, open) => pose.Turn(Joint.Lid, x: -44 * open)));
    }

    static Toy Named(string name, RiggedModel toy, Socket[] more, AnimatorController? moves = null) =>
        new() { Name = name, Puppet = toy, IdleClip = RideClips.Chugging, Controller = moves, Sockets = [Driver(Front), .. more] };

    static RiggedModel Truck(Colour cab, Colour roof, Action<MeshBuilder> load, float radius = .76f)
    {
        var toy = Vehicle(builder =>
        {
            builder.Paint = Dark;
            using (builder.At((Back + Behind) / 2, .95f, 0)) builder.Block(new(Behind - Back + .2f, .5f, 1.3f), .1f, 1);
            builder.Cab(Front, cab, roof, Palette.Milk);
            load(builder);
        });
        toy.AddAxles(1.14f, radius, .56f, Palette.Honey, Ahead, Rear);
        return toy;
    }

    static Outline Rectangle(MeshBuilder builder, float from, float to, float low, float high) =>
        builder.Closed(.08f, new(from, low), new(to, low), new(to, high), new(from, high));

    static void AddLadder(RiggedModel toy, Vector3 foot, Colour rails, Colour trim)
    {
        toy.AddBone(Joint.Turret, Joint.Body, foot);
        toy.Add(Joint.Turret, Model.Of(builder =>
        {
            builder.Paint = Dark;
            builder.Revolve(24, .06f, new(1.05f, 0), new(1.05f, .22f), new(0, .22f));
            builder.Paint = trim.Mix(Palette.Night, .1f);
            foreach (float side in stackalloc[] { -.62f, .62f })
                using (builder.At(side, .2f, -.1f)) builder.Block(new(.24f, .95f, .9f), .1f);
        }));
        toy.AddBone(Joint.Boom, Joint.Turret, new(0, .95f, -.1f), lean: new(-7, 0, 0));
        toy.Add(Joint.Boom, Model.Of(builder => Ladder(builder, 5, 1, rails)));
        toy.AddBone(Joint.Stick, Joint.Boom, new(0, .2f, 0));
        toy.Add(Joint.Stick, Model.Of(builder =>
        {
            Ladder(builder, 4.7f, .72f, Palette.Honey);
        }));
        // The basket stays level, however the ladder stands.
        toy.AddBone(Joint.Scoop, Joint.Stick, new(0, .05f, 4.75f), lean: new(7, 0, 0));
        toy.Add(Joint.Scoop, Model.Of(builder =>
        {
            builder.Paint = trim;
            builder.Block(new(1.7f, .14f, 1.2f), .06f, 1);
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                using (builder.At(side * .8f, 0, 0)) builder.Block(new(.14f, .75f, 1.2f), .06f, 1);
                using (builder.At(0, 0, side * .55f)) builder.Block(new(1.7f, .75f, .14f), .06f, 1);
            }
        }));
    }

    /// <summary>Lies along z, flat on the builder's place.</summary>
    internal static void Ladder(MeshBuilder builder, float length, float wide, Colour colour)
    {
        builder.Paint = colour;
        foreach (float side in stackalloc[] { -wide / 2, wide / 2 })
            using (builder.At(side, .1f, length / 2)) builder.Box(new(.14f, .2f, length), .06f, 1);
        if (builder.Level == DetailLevel.Far) return;
        int rungs = (int)(length / .5f);
        for (int i = 0; i < rungs; i++)
            using (builder.At(0, .1f, (i + .5f) * length / rungs)) builder.Box(new(wide, .1f, .1f), .04f, 1);
    }
}
