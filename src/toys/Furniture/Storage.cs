using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>What opens, and has something in it.</summary>
static class Storage
{
    static readonly Joint[] drawers = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    public static RiggedModel Chest(float wide, float high, float deep, Colour wood, Colour fronts, int count)
    {
        var toy = Bodywork.Standing();
        float each = (high - .3f) / count;
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(wood).Block(new(wide, high, deep), .12f);
            b.Block(0, high - .05f, -.06f, new(wide + .3f, .26f, deep + .3f), .1f);
            b.Both(wide / 2 - .2f, x => b.Block(x, -.02f, -deep / 2 + .1f, new(.34f, .2f, .34f), .08f));
        }));
        for (int i = 0; i < count; i++)
        {
            toy.AddBone(drawers[i], Joint.Body, new(0, .22f + (i + .5f) * each, -deep / 2));
            int number = i;
            toy.Add(drawers[i], Model.Of(b => Drawer(b, wide - .4f, each - .16f, deep - .3f, wood, fronts, number)));
        }
        return toy;
    }

    /// <summary>One after the other, as a child would.</summary>
    public static void Pull(Pose pose, float open)
    {
        for (int i = 0; i < drawers.Length; i++) pose.Move(drawers[i], z: -open * (1 - i * .28f));
    }

    static void Drawer(MeshBuilder b, float wide, float high, float deep, Colour wood, Colour front, int number)
    {
        b.In(front).Box(0, 0, -.02f, new(wide, high, .2f), .08f);
        b.In(Palette.Honey).Both(wide > 2.2f ? wide * .28f : 0, x => b.Ball(new(x, 0, -.2f), .13f, 5));
        if (b.Level == DetailLevel.Far) return;
        b.Paint = wood.Mix(Palette.Cocoa, .15f).Shine(.3f);
        b.Both(wide / 2 - .08f, x => b.Box(x, -.04f, deep / 2, new(.1f, high - .14f, deep), .03f, 1));
        b.Box(0, -high / 2 + .1f, deep / 2, new(wide - .1f, .1f, deep), .03f, 1);
        // Something soft in every drawer.
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < 3; i++)
            b.In(clothes[(i + number) % 4].Shine(.08f)).Box((i - 1) * wide * .28f, high * .1f, .45f, new(wide * .26f, high * .62f, .6f),
                .12f);
    }

    public static Toy Wardrobe(Colour wood, Colour doors)
    {
        const float Wide = 3.3f, High = 4.7f, Deep = 1.7f, Leaf = Wide / 2 - .16f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.Paint = wood;
            b.Both(Wide / 2 - .1f, x => b.Block(x, .1f, 0, new(.2f, High - .2f, Deep), .08f));
            b.Block(0, .1f, Deep / 2 - .1f, new(Wide - .2f, High - .2f, .16f), .05f);
            b.Block(0, .1f, 0, new(Wide, .4f, Deep), .09f);
            b.Block(0, High - .3f, -.05f, new(Wide + .3f, .32f, Deep + .2f), .13f, 3);
            b.Both(Wide / 2 - .35f, x => b.Turn(new(x, 0, -.5f), 12, .04f, new(0, 0), new(.14f, 0), new(.2f, .16f), new(0, .16f)));
            if (b.Level == DetailLevel.Far) return;
            b.In(Palette.Milk).Tube(.06f, 7, new(-Wide / 2 + .2f, High - .75f, 0), new(Wide / 2 - .2f, High - .75f, 0));
            for (int i = 0; i < 4; i++)
                using (b.At(new Vector3((i - 1.5f) * .68f, High - .8f, 0), yaw: 16)) Hung(b, i);
            b.In(Palette.Poppy).Block(-.7f, .5f, -.1f, new(.42f, .26f, .75f), .12f);
            b.Block(-.2f, .5f, -.1f, new(.42f, .26f, .75f), .12f);
        }));
        toy.AddPair(Joint.DoorRight, Joint.Body, new(Wide / 2 - .14f, .5f, -Deep / 2 + .06f), Leaf1(left: false), left: Leaf1(left: true));
        return new()
        {
            Name = "Wardrobe", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .8f, (pose, open) =>
                pose.TurnBoth(Joint.DoorRight, y: -112 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .5f, -.1f), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        Model Leaf1(bool left) => Model.Of(b =>
        {
            using var _ = b.Stretched(left ? -1 : 1);
            using var __ = b.At(-Leaf / 2, 0, 0);
            b.In(doors).Block(new(Leaf, High - .85f, .2f), .08f);
            b.In(doors.Mix(Palette.Milk, .3f));
            b.Block(0, .3f, -.1f, new(Leaf - .5f, 1.1f, .1f), .05f);
            b.Block(0, 1.7f, -.1f, new(Leaf - .5f, 1.8f, .1f), .05f);
            b.In(Palette.Honey).Ball(new(-Leaf / 2 + .2f, 1.75f, -.2f), .13f, 5);
        });
    }

    // A dress or a coat on its hanger, seen from the side of the rail.
    static void Hung(MeshBuilder b, int kind)
    {
        Colour colour = new[] { Palette.Blossom, Palette.Ocean, Palette.Honey, Palette.Leaf }[kind];
        b.In(Palette.Straw).Tube(.04f, 6, new(0, .1f, 0), new(0, -.12f, 0));
        float low = kind % 2 == 0 ? -2.3f : -1.7f, wide = kind % 2 == 0 ? .52f : .4f;
        b.In(colour.Shine(.1f)).Extrude(b.Closed(.1f, new(-wide, low), new(wide, low), new(.26f, -.75f), new(.42f, -.36f), new(.1f, -.12f),
            new(-.1f, -.12f), new(-.42f, -.36f), new(-.26f, -.75f)), .3f, .1f);
    }

    public static void Bookcase(MeshBuilder b, float wide, int shelves, Colour wood)
    {
        const float Each = 1.85f, Deep = 1.3f;
        float high = shelves * Each + .3f;
        b.Paint = wood;
        b.Both(wide / 2, x => b.Block(x, 0, 0, new(.22f, high + .1f, Deep), .09f));
        b.Block(0, 0, Deep / 2 - .08f, new(wide, high, .14f), .05f);
        b.Block(0, high - .08f, 0, new(wide + .4f, .24f, Deep + .12f), .1f);
        for (int i = 0; i < shelves; i++)
            using (b.At(0, .12f + i * Each, -.02f)) b.BookShelf(wide - .15f, wood, i + 2);
    }

    /// <summary>Full of bricks.</summary>
    public static Toy ToyChest(Colour colour, Colour trim)
    {
        const float Wide = 3.2f, High = 1.5f, Deep = 1.9f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Trough(b.In(colour), Wide, High, Deep, .2f);
            b.In(trim);
            b.Both(Wide / 2 - .1f, x => b.Box(x, High, 0, new(.34f, .2f, Deep + .14f), .09f));
            foreach (float z in stackalloc[] { -Deep / 2 + .1f, Deep / 2 - .1f }) b.Box(0, High, z, new(Wide + .14f, .2f, .34f), .09f);
            using (b.At(0, .74f, -Deep / 2 - .02f)) b.Extrude(Garden.Petals(b, 5, .2f, .46f), .14f, .05f);
            if (b.Level == DetailLevel.Far) return;
            var random = new Random(8);
            Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Blossom, Palette.Lime];
            for (int i = 0; i < 10; i++)
                using (b.At(new Vector3(-1.05f + i % 4 * .7f, .62f + i / 4 * .2f, -.45f + i / 4 * .45f), random.Next(-30, 30),
                    random.Next(-25, 25),
                    random.Next(-30, 30), .62f))
                    b.In(colours[i % colours.Length]).Brick(i % 4 == 1 ? 2 : 1, 1);
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, High + .1f, Deep / 2));
        toy.Add(Joint.Lid,
            Model.Of(b => { using (b.At(0, 0, -Deep / 2)) b.In(colour.Mix(trim, .25f)).Block(new(Wide + .16f, .32f, Deep + .16f), .15f, 3);
            }));
        return new()
        {
            Name = "Toy chest", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) =>
                pose.Turn(Joint.Lid, x: 104 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .6f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    /// <summary>Four walls and a floor.</summary>
    public static void Trough(MeshBuilder b, float wide, float high, float deep, float thick)
    {
        float edge = thick * .45f;
        b.Both((wide - thick) / 2, x => b.Block(x, 0, 0, new(thick, high, deep), edge));
        foreach (float z in stackalloc[] { -1f, 1f }) b.Block(0, 0, z * (deep - thick) / 2, new(wide, high, thick), edge);
        b.Block(0, 0, 0, new(wide - thick, thick, deep - thick), .02f, 1);
    }

    public static void CoatStand(MeshBuilder b, Colour wood)
    {
        b.In(wood).Revolve(20, .08f, new(0, 0), new(.75f, 0), new(.7f, .16f), new(.14f, .3f), new(.1f, 3.7f), new(0, 3.7f));
        b.Ball(new(0, 3.8f, 0), .2f, 5);
        foreach (var way in Angle.Directions(4, from: 20))
            b.Tube(.08f, 8, new(way.X * .08f, 3.1f, way.Y * .08f), new(way.X * .5f, 3.15f, way.Y * .5f),
                new(way.X * .62f, 3.42f, way.Y * .62f));
        b.In(Palette.Poppy.Shine(.1f)).Tube(10, t => .2f - .05f * t, new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f),
            new(-.5f, 2.1f, -.3f));
        b.In(Palette.Sky).Turn(new(.62f, 3.34f, -.1f), 20, .05f, new(.62f, 0), new(.62f, .1f), new(.36f, .14f), new(.32f, .42f),
            new(0, .46f));
    }
}
