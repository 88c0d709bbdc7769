using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>What pirates look for, and what winners get.</summary>
static class Treasures
{
    internal static readonly Paint Gold = Palette.Honey.Mix(Palette.Carrot, .1f);

    static readonly Colour oak = Palette.Cocoa.Mix(Palette.Carrot, .3f);

    /// <summary>Full of gold and jewels.</summary>
    public static Toy Chest(Colour wood)
    {
        const float Half = .95f, Deep = 1.2f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            for (int i = 0; i < 3; i++)
                using (b.At(0, i * .3f, 0)) Storage.Trough(b.In(wood.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .05f).Shine(.4f)),
                    2 * Half, .31f, Deep, .14f);
            b.In(Gold);
            b.Both(Half - .18f, x => { b.Block(x, 0, -Deep / 2, new(.2f, .92f, .08f), .03f);
                b.Block(x, 0, Deep / 2, new(.2f, .92f, .08f), .03f); });
            b.Box(0, .9f, -Deep / 2, new(2 * Half + .06f, .1f, .09f), .035f);
            b.Block(0, .45f, -Deep / 2 - .05f, new(.36f, .4f, .1f), .04f);
            b.In(Palette.Night).Ball(new(0, .68f, -Deep / 2 - .1f), new Vector3(.055f, .055f, .02f), 3);
            b.Box(0, .58f, -Deep / 2 - .1f, new(.04f, .14f, .02f), .008f, 1);
            if (b.Level == DetailLevel.Far) return;
            b.In(Gold).Ball(new(0, .45f, 0), new Vector3(.85f, .4f, .5f), 6);
            var random = new Random(5);
            for (int i = 0; i < 16; i++)
                using (b.At(new Vector3((i % 6 - 2.5f) * .28f, .78f + random.NextSingle() * .08f, (i / 6 - 1) * .3f),
                    pitch: random.Next(-35, 35), roll: random.Next(-35, 35))) b.In(Gold).Revolve(12, .015f, new(0, 0), new(.15f, 0),
                    new(.15f, .05f), new(0, .05f));
            foreach (var (x, z, colour) in new[] { (-.5f, -.2f, Palette.Poppy), (.45f, -.05f, Palette.Leaf), (0f, .2f, Palette.Ocean) })
                using (b.At(new Vector3(x, .84f, z), roll: 12, scale: .38f)) Gem(b, colour);
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, .93f, Deep / 2 - .02f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            using var _ = b.At(0, 0, .02f - Deep / 2);
            Vector2[] Bow(float radius, float low) => [.. Angle.Fan(0, 180, b.Steps(12, 6)).Select(way =>
                new Vector2(way.X * radius, low + way.Y * radius * .75f))];
            using (b.At(Vector3.Zero, yaw: 90))
            {
                b.In(wood.Shine(.4f)).Extrude(b.Closed(.04f, Bow(Deep / 2, .02f)), 2 * Half, .08f);
                b.In(Gold);
                foreach (float z in stackalloc[] { -Half + .18f, Half - .18f }) using (b.At(0, 0, z)) b.Extrude(b.Closed(.04f,
                    Bow(Deep / 2 + .035f, .0f)), .2f, .04f);
            }
            b.Block(0, -.12f, -Deep / 2 - .06f, new(.26f, .3f, .1f), .04f);
        }));
        return new()
        {
            Name = "Treasure chest", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .8f, (pose, open) =>
                pose.Turn(Joint.Lid, x: 78 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .85f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    public static void Coin(MeshBuilder b, Colour colour)
    {
        using var _ = b.At(0, .5f, .07f);
        b.In(colour.Mix(Palette.Carrot, .1f)).Plaque(.5f, .14f, .05f, 34);
        using (b.At(0, 0, -.15f)) b.In(colour.Mix(Palette.Milk, .25f)).Extrude(Symbols.Star(b, .28f), .05f, .018f);
        b.In(colour.Mix(Palette.Milk, .15f)); using (b.At(0, 0, -.14f)) b.Hoop(.41f, .025f, 28);
    }

    /// <summary>Cut like a diamond; its faces catch the light.</summary>
    public static void Gem(MeshBuilder b, Colour colour)
    {
        const int Sides = 8;
        b.Paint = colour;
        (float Radius, float Y)[] rings = [(0, 0), (.62f, .62f), (.62f, .68f), (.38f, .92f), (0, .92f)];
        for (int row = 1; row < rings.Length; row++)
            for (int i = 0; i < Sides; i++)
            {
                Vector3 At(int which, int side) { var way = Angle.Direction((side + (which > 2 ? .5f : 0)) * 360f / Sides);
                    return new(way.X * rings[which].Radius, rings[which].Y, way.Y * rings[which].Radius); }
                void Face(Vector3 a, Vector3 c, Vector3 d)
                {
                    var normal = Vector3.Cross(c - a, d - a);
                    if (normal.LengthSquared() < 1e-9f) return;
                    normal = Vector3.Normalize(normal);
                    if (Vector3.Dot(normal, (a + c + d) / 3 - new Vector3(0, .6f, 0)) < 0) normal = -normal;
                    b.Paint = colour.Mix(Palette.Milk, (i + row) % 3 * .13f);
                    b.Triangle(b.Add(a, normal), b.Add(c, normal), b.Add(d, normal));
                }
                Face(At(row - 1, i), At(row - 1, i + 1), At(row, i));
                Face(At(row - 1, i + 1), At(row, i), At(row, i + 1));
            }
    }

    public static void Key(MeshBuilder b, Colour colour)
    {
        b.In(colour.Mix(Palette.Carrot, .08f));
        using (b.At(0, 1.2f, 0)) b.Extrude(Garden.Petals(b, 3, .22f, .42f), .15f, .05f, Outline.Circle(new(0, .02f), .1f, b.Steps(16, 8)));
        b.Tube(.07f, 9, new(0, .07f, 0), new(0, 1, 0));
        b.Turn(new(0, .86f, 0), 16, .02f, new(0, 0), new(.12f, 0), new(.12f, .07f), new(0, .07f));
        b.Box(.15f, .14f, 0, new(.26f, .13f, .11f), .04f);
        b.Box(.12f, .34f, 0, new(.2f, .11f, .11f), .04f);
    }

    /// <summary>Its bow springs up.</summary>
    public static Toy Padlock(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour).Extrude(b.Closed(.16f, new(-.48f, 0), new(.48f, 0), new(.48f, .78f), new(-.48f, .78f)), .34f, .1f);
            using (b.At(0, .42f, -.18f))
            {
                b.In(Palette.Night).Ball(new(0, .06f, 0), new Vector3(.1f, .1f, .03f), 4);
                b.Box(0, -.08f, 0, new(.08f, .22f, .05f), .02f);
            }
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(.27f, .7f, 0));
        toy.Add(Joint.Lid, Model.Of(b => b.In(HandTools.Steel).Tube(.075f, 9,
            [new(0, -.1f, 0), new(0, .2f, 0), .. Angle.Fan(20, 160, 5).Select(way =>
            new Vector3(way.X * .27f - .27f, .22f + way.Y * .27f, 0)), new(-.54f, .2f, 0), new(-.54f, -.1f, 0)])));
        return new() { Name = "Padlock", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .5f, (pose, open) =>
            { pose.Move(Joint.Lid, y: .24f * open); pose.Turn(Joint.Lid, y: 120 * MathF.Max(open * 2 - 1, 0)); }) };
    }

    public static void Crown(MeshBuilder b, Colour cloth)
    {
        b.In(cloth.Shine(.15f)).Ball(new(0, .3f, 0), new Vector3(.46f, .29f, .46f), 6);
        b.In(Gold).Revolve(28, .04f, new(.42f, 0), new(.53f, 0), new(.55f, .2f), new(.46f, .22f));
        foreach (var (i, way) in Angle.Directions(7, from: 90).Index())
        {
            b.In(Gold).Tube(8, t => .11f - .05f * t, new(way.X * .5f, .14f, way.Y * .5f), new(way.X * .57f, .5f, way.Y * .57f));
            b.In(i % 2 == 0 ? Palette.Poppy : Palette.Ocean).Ball(new(way.X * .58f, .56f, way.Y * .58f), .08f, 3);
            b.In(i % 2 == 0 ? Palette.Sky : Palette.Lime).Dot(new(way.X * .545f, .11f, way.Y * .545f), new(way.X, 0, way.Y), .06f, 3);
        }
    }

    /// <summary>Rolled out, with the way and the spot.</summary>
    public static void Map(MeshBuilder b)
    {
        var paper = Palette.Straw.Shine(.1f);
        b.In(paper).Block(0, .02f, 0, new(1.9f, .07f, 1.3f), .03f);
        b.Both(1, x => { using (b.At(new Vector3(x, .1f, -.67f), pitch: 90)) b.Revolve(16, .03f, new(0, 0), new(.1f, 0), new(.1f, 1.34f),
            new(0, 1.34f)); });
        using var _ = b.At(0, .1f, 0);
        b.In(Palette.Sky.Mix(Palette.Straw, .25f).Shine(.1f)).Ball(new(-.45f, -.02f, -.3f), new Vector3(.42f, .03f, .25f), 5);
        b.In(Palette.Leaf.Mix(Palette.Straw, .2f).Shine(.1f));
        foreach (var (x, z) in new[] { (-.55f, .28f), (-.38f, .36f), (.2f, .38f) }) b.Ball(new(x, -.01f, z), new Vector3(.1f, .07f, .12f),
            3);
        b.In(Palette.Cocoa);
        foreach (var (x, z) in new[] { (-.65f, .05f), (-.42f, .08f), (-.2f, .02f), (0f, -.1f), (.2f, -.18f),
            (.4f, -.12f) }) using (b.At(new Vector3(x, 0, z), yaw: x * 40)) b.Box(new(.12f, .025f, .045f), .01f, 1);
        b.In(Palette.Poppy);
        foreach (float yaw in stackalloc[] { 45f, -45f }) using (b.At(new Vector3(.62f, .01f, .05f), yaw: yaw)) b.Box(new(.36f, .04f,
            .08f), .015f, 1);
    }

    /// <summary>Its needle swings at "IsWorking".</summary>
    public static Toy Compass(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour).Revolve(34, .06f, new(0, 0), new(.6f, 0), new(.6f, .2f), new(.5f, .24f), new(.48f, .16f), new(0, .15f));
            b.In(Palette.Milk.Shine(.4f)).Turn(new(0, .14f, 0), 30, .01f, new(0, 0), new(.48f, 0), new(.48f, .03f), new(0, .03f));
            b.In(Palette.Night);
            foreach (var way in Angle.Directions(4)) b.Ball(new(way.X * .38f, .175f, way.Y * .38f), new Vector3(.045f, .02f, .045f), 3);
            b.In(colour); using (b.At(0, .12f, .72f)) b.Ring(.13f, .04f, 14);
        }));
        toy.AddBone(Joint.Boom, Joint.Body, new(0, .22f, 0), new(0, 28, 0));
        toy.Add(Joint.Boom, Model.Of(b =>
        {
            b.In(Palette.Poppy); using (b.At(Vector3.Zero, pitch: 90)) b.Extrude(b.Closed(.015f, new(-.07f, 0), new(.07f, 0), new(0, .4f)),
                .05f, .015f);
            b.In(Palette.Ocean); using (b.At(Vector3.Zero, pitch: 90)) b.Extrude(b.Closed(.015f, new(-.07f, 0), new(.07f, 0), new(0, -.4f)),
                .05f, .015f);
            b.In(Gold).Ball(default, .055f, 3);
        }));
        return new() { Name = "Compass", Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked,
            Clip.Loop("Compass", 3, (pose, t) => pose.Turn(Joint.Boom, y: 55 * Swing(t, 1 / 3f) + 14 * Swing(t, 1)))) };
    }

    /// <summary>Three tubes that slide into each other; it looks to the left.</summary>
    public static void Telescope(MeshBuilder b, Colour colour)
    {
        using var _ = b.At(new Vector3(.85f, .24f, 0), roll: 90);
        foreach (var (y, radius, high) in new[] { (0f, .13f, .62f), (.55f, .17f, .6f), (1.08f, .21f, .62f) })
        {
            b.In(colour.Shine(.6f)).Turn(new(0, y, 0), 24, .02f, new(0, 0), new(radius, 0), new(radius, high), new(0, high));
            b.In(Gold).Turn(new(0, y + high - .08f, 0), 24, .02f, new(radius - .05f, 0), new(radius + .03f, 0), new(radius + .03f, .11f),
                new(radius - .05f, .11f));
        }
        b.Turn(new(0, -.03f, 0), 22, .02f, new(0, 0), new(.15f, 0), new(.15f, .08f), new(0, .08f));
        b.In(Palette.Sky.Mix(Palette.Milk, .3f)).Turn(new(0, 1.7f, 0), 20, .01f, new(0, 0), new(.19f, 0), new(0, .04f));
    }

    public static void Trophy(MeshBuilder b, Colour colour)
    {
        var gold = colour.Mix(Palette.Carrot, .1f);
        b.In(Palette.Night).Block(new(.75f, .26f, .75f), .07f, 3);
        b.In(gold).Turn(new(0, .25f, 0), 28, b.Bend(new(0, 0), new(.26f, .01f), new(.2f, .08f), new(.08f, .2f), new(.08f, .38f),
            new(.3f, .52f), new(.46f, .85f), new(.5f, 1.2f), new(.54f, 1.24f), new(.46f, 1.24f), new(.4f, .9f), new(0, .7f)));
        b.Both(1, side => b.Tube(.055f, 8, new(side * .47f, 1.35f, 0), new(side * .78f, 1.36f, 0), new(side * .75f, 1, 0),
            new(side * .42f, .88f, 0)));
        using (b.At(0, 1.12f, -.48f)) b.In(Palette.Milk).Extrude(Symbols.Star(b, .2f), .06f, .02f);
    }

    /// <summary>On its ribbon, which is at the toy's place when it hangs around a neck.</summary>
    public static void Medal(MeshBuilder b, Colour metal, Colour ribbon, char place)
    {
        b.Both(.2f, x => { using (b.At(new Vector3(x, 1.05f, 0), roll: x * 110)) b.In(ribbon.Shine(.2f)).Box(new(.2f, .85f, .05f), .02f,
            1); });
        using var _ = b.At(0, .42f, .03f);
        b.In(metal.Mix(Palette.Carrot, .08f)).Plaque(.42f, .12f, .04f, 30);
        using (b.At(0, -.22f, -.14f)) b.In(metal.Mix(Palette.Milk, .45f)).Glyph(place, .46f, .09f);
    }

    public static void Rosette(MeshBuilder b, Colour colour)
    {
        using var _ = b.At(0, .92f, .1f);
        b.Both(.15f, x => { using (b.At(new Vector3(x * 1.1f, -.58f, .02f), roll: x * 90)) b.In(colour.Shine(.2f)).Extrude(b.Closed(.02f,
            new(-.13f, -.36f), new(0, -.24f), new(.13f, -.36f), new(.13f, .35f), new(-.13f, .35f)), .05f, .018f); });
        b.In(colour.Shine(.2f)).Extrude(Garden.Petals(b, 12, .42f, .52f), .1f, .04f);
        using (b.At(0, 0, -.07f)) b.In(Palette.Milk.Shine(.2f)).Extrude(Garden.Petals(b, 12, .3f, .38f), .08f, .03f);
        using (b.At(0, 0, -.12f)) b.In(Palette.Honey).Extrude(Symbols.Star(b, .22f), .07f, .025f);
    }

    public static void Star(MeshBuilder b, Colour colour)
    {
        using (b.At(0, .6f, 0)) b.In(colour).Extrude(Symbols.Star(b, .8f), .36f, .16f);
    }

    public static void Heart(MeshBuilder b, Colour colour)
    {
        using (b.At(0, .6f, 0)) b.In(colour).Extrude(Symbols.Heart(b, .72f), .42f, .2f);
    }

    /// <summary>On a stick; it flutters.</summary>
    public static Toy Flag(Colour one, Colour two, Colour three, bool upright)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(Palette.Milk).Tube(.05f, 8, new(0, .05f, 0), new(0, 2.3f, 0));
            b.In(Gold).Ball(new(0, 2.36f, 0), .1f, 4);
        }));
        // Three parts that hang on each other wave.
        Joint[] parts = [Joint.Tail, Joint.TailMiddle, Joint.TailTip];
        Colour[] colours = [one, two, three];
        for (int i = 0; i < 3; i++)
        {
            toy.AddBone(parts[i], i == 0 ? Joint.Body : parts[i - 1], i == 0 ? new(.04f, 1.82f, 0) : new(.44f, 0, 0));
            int at = i;
            toy.Add(parts[i], Model.Of(b =>
            {
                if (upright) b.In(colours[at].Shine(.2f)).Box(.22f, 0, 0, new(.47f, .82f, .07f), .03f, 1);
                else for (int row = 0; row < 3; row++) b.In(colours[row].Shine(.2f)).Box(.22f, .273f - row * .273f, 0,
                    new(.47f, .285f, .07f), .03f, 1);
            }));
        }
        return new()
        {
            Name = "Flag", Puppet = toy, IdleClip = Clip.Loop("Flag", 2, (pose, t) =>
                { for (int i = 0; i < 3; i++) pose.Turn(parts[i], y: (9 + 5 * i) * Swing(t, 1, -.22f * i)); }),
            CollisionShapes = [CollisionShape.Box(new(1.4f, .85f, .3f), new(.7f, 1.82f, 0)),
                CollisionShape.Capsule(.12f, 2.4f, new(0, 1.2f, 0))],
        };
    }
}
