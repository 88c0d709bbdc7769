using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Food;

/// <summary>What one takes along, and what pets get.</summary>
static class Picnics
{
    static readonly Colour wicker = Palette.Straw.Mix(Palette.Cocoa, .3f);

    /// <summary>Woven, with a cloth that peeps out and two lids.</summary>
    public static Toy Basket(Colour cloth)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            for (int row = 0; row < 5; row++)
            {
                b.Paint = wicker.Mix(row % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).Shine(.3f);
                using (b.At(0, row * .2f, 0)) Storage.Trough(b, 1.55f + row * .05f, .21f, .95f + row * .05f, .12f);
            }
            b.In(Palette.Poppy).Ball(new(-.45f, .7f, .05f), .24f, 5);
            b.In(Breads.Golden).Tube(.15f, 9, new(.05f, .72f, .1f), new(.6f, .8f, .05f));
            b.In(wicker.Shine(.3f)).Tube(.075f, 8, [.. Angle.Fan(180, 0, 10).Select(way =>
                new Vector3(0, .85f + way.Y * 1.05f, way.X * .56f))]);
        }));
        foreach (var (joint, side) in new[] { (Joint.ArmLeft, -1f), (Joint.ArmRight, 1f) })
        {
            toy.AddBone(joint, Joint.Body, new(side * .1f, 1, 0));
            toy.Add(joint, Model.Of(b =>
            {
                b.In(wicker.Mix(Palette.Cocoa, .1f).Shine(.3f)).Box(side * .42f, .04f, 0, new(.82f, .12f, 1.12f), .05f);
                b.In(cloth.Shine(.1f)).Box(side * .44f, -.03f, 0, new(.9f, .06f, 1.18f), .025f);
            }));
        }
        return new()
        {
            Name = "Picnic basket", Puppet = toy,
            Sockets = [new(SocketKind.Hold, new(0, .3f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, 1.9f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) => { pose.Turn(Joint.ArmLeft, z: -76 * open);
                pose.Turn(Joint.ArmRight, z: 76 * open); }),
        };
    }

    public static void Blanket(MeshBuilder b, Colour one, Colour other)
    {
        const int Count = 6;
        const float Each = .62f;
        for (int x = 0; x < Count; x++)
            for (int z = 0; z < Count; z++)
            {
                b.Paint = (x % 2 == 0 && z % 2 == 0 ? one : x % 2 == 0 || z % 2 == 0 ? one.Mix(other, .5f) : other).Shine(.05f);
                b.Block((x - 2.5f) * Each, 0, (z - 2.5f) * Each, new(Each + .01f, .08f, Each + .01f), .03f, 1);
            }
    }

    public static Toy LunchBox(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Storage.Trough(b.In(colour), 1.5f, .55f, 1, .1f);
            b.In(colour.Mix(Palette.Milk, .4f)).Block(.12f, .08f, 0, new(.06f, .38f, .85f), .02f, 1);
            b.In(Breads.Crumb).Block(-.32f, .1f, -.02f, new(.66f, .16f, .7f), .05f);
            b.In(Palette.Lime).Block(-.32f, .25f, -.02f, new(.7f, .07f, .74f), .03f);
            b.In(Breads.Crumb).Block(-.32f, .31f, -.02f, new(.66f, .16f, .7f), .05f);
            b.In(Palette.Poppy).Ball(new(.43f, .32f, .16f), .21f, 5);
            b.In(Palette.Carrot).Tube(.09f, 8, new(.3f, .24f, -.3f), new(.56f, .26f, -.24f));
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, .56f, .46f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            using var _ = b.At(0, 0, -.46f);
            b.In(colour.Mix(Palette.Milk, .15f)).Block(new(1.54f, .22f, 1.04f), .09f, 3);
            b.In(Palette.Milk).Tube(.05f, 7, new(-.25f, .2f, 0), new(-.22f, .36f, 0), new(.22f, .36f, 0), new(.25f, .2f, 0));
        }));
        return new()
        {
            Name = "Lunch box", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) =>
                pose.Turn(Joint.Lid, x: 108 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .1f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .9f, 0), ParentJoint: Joint.Lid, CustomName: "Grip")],
        };
    }

    public static void Flask(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(24, .06f, new(0, 0), new(.25f, 0), new(.25f, .8f), new(.2f, .88f), new(0, .88f));
        b.In(Kitchens.Steel).Turn(new(0, .12f, 0), 24, .02f, new(.24f, 0), new(.265f, 0), new(.265f, .07f), new(.24f, .07f));
        b.In(Palette.Milk).Turn(new(0, .84f, 0), 22, .04f, new(0, 0), new(.21f, 0), new(.19f, .3f), new(0, .3f));
        b.Tube(.035f, 7, new(.19f, 1.06f, 0), new(.32f, 1.04f, 0), new(.32f, .93f, 0), new(.2f, .9f, 0));
    }

    // For pets

    public static void PetBowl(MeshBuilder b, Colour bowl, Colour food)
    {
        b.In(bowl).Revolve(30, .06f, new(0, 0), new(.68f, 0), new(.5f, .36f), new(.44f, .36f), new(.4f, .28f), new(0, .26f));
        using (b.At(new Vector3(0, .19f, -.58f), pitch: 26, scale: .13f)) Bone(b, Palette.Milk);
        if (food == Palette.Sky)
        {
            b.In(Kitchens.Water).Turn(new(0, .3f, 0), 24, .01f, new(.45f, 0), new(0, .02f));
            return;
        }
        var random = new Random(2);
        foreach (var way in Sdf.Spread(b.Level == DetailLevel.Near ? 22 : 10, .1f))
        {
            b.Paint = food.Mix(Palette.Cocoa, random.NextSingle() * .35f).Shine(.2f);
            b.Ball(new(way.X * .36f, .26f + way.Y * .17f, way.Z * .36f), new Vector3(.085f, .065f, .085f), 2);
        }
        b.Ball(new(0, .27f, 0), new Vector3(.38f, .13f, .38f), 4);
    }

    /// <summary>Stands upright across the view, two wide.</summary>
    public static void Bone(MeshBuilder b, Colour colour)
    {
        b.In(colour.Shine(.4f)).Tube(14, t => .2f + .12f * MathF.Pow(2 * t - 1, 4), new(-.85f, 0, 0), new(0, 0, 0), new(.85f, 0, 0));
        b.Both(.9f, x => { foreach (float y in stackalloc[] { -.22f, .22f }) b.Ball(new(x, y, 0), .29f, 5); });
    }

    public static void SeedBall(MeshBuilder b)
    {
        b.In(Palette.Straw.Mix(Palette.Cocoa, .3f).Shine(.2f)).Ball(new(0, .3f, 0), .3f, 6);
        Colour[] seeds = [Palette.Honey, Palette.Cocoa, Palette.Milk, Palette.Night];
        if (b.Level != DetailLevel.Far) foreach (var (i, way) in Sdf.Spread(46).Index()) b.In(seeds[i % 4]).Dot(new Vector3(0, .3f,
            0) + way * .3f, way, .045f, 2);
        b.In(Palette.Leaf).Tube(.02f, 5, new(0, .58f, 0), new(.03f, .85f, 0), new(0, 1.05f, 0));
    }
}
