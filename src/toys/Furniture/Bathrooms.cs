using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>Where one gets wet on purpose.</summary>
static class Bathrooms
{
    static readonly Model tub = ShapeMesher.Build(Sdf.Block(2.25f, .95f, 1.2f, .55f).At(0, .95f, 0).Within(.15f,
        Sdf.HalfSpace(Vector3.UnitY, 1.35f)).With(.12f, Sdf.Block(2.32f, .11f, 1.27f, .1f).At(0, 1.35f, 0))
        .Without(.15f, Sdf.Block(1.95f, 1.1f, .92f, .5f).At(0, 1.45f, 0)), Paint.Tinted, null, .15f);

    /// <summary>On golden feet. Water runs while it is open.</summary>
    public static Toy Bath(Colour colour, bool full)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            using (b.At(0, .12f, 0)) b.Put(tub, colour);
            b.In(Palette.Honey);
            foreach (float z in stackalloc[] { -.75f, .75f })
                b.Both(1.6f, x => { b.Ball(new(x, .14f, z), .2f, 5); b.Ball(new(x * .96f, .32f, z * .92f), .22f, 5); });
            if (!full) return;
            b.In(Palette.Milk.Shine(.5f));
            var random = new Random(6);
            for (int i = 0; i < 26; i++)
            {
                var way = Angle.Direction(i * 137.5f);
                float reach = i < 18 ? .98f : .55f, size = .13f + random.NextSingle() * .15f;
                if (way.Y * reach > .3f && MathF.Abs(way.X) < .4f) continue;
                b.Ball(new(way.X * reach * 1.72f, 1.12f + random.NextSingle() * .12f, way.Y * reach * .72f), size, 3);
            }
        }));
        Kitchens.AddTap(toy, new(1.2f, 1.5f, 1.1f), .85f, .62f, full ? .95f : 1.25f);
        return new()
        {
            Name = "Bath", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .5f, Kitchens.Turned),
            Pieces = full ? [new(Sheet(1.9f, .88f), new(0, 1.12f, 0))] : [],
            Sockets = [new(SocketKind.Seat, new(-.55f, .58f, 0), new(0, 180, 0), Joint.Body)],
        };
    }

    /// <summary>Water with round corners, to see through.</summary>
    static Toy Sheet(float half, float deep) => new()
    {
        Name = "Water", Role = RenderRole.Transparent, Opacity = .6f, Colour = Palette.Sky.Mix(Palette.Milk, .25f), CollisionShapes = [],
        Model = Model.Of(b => { using (b.At(Vector3.Zero, pitch: 90)) b.Extrude(b.Closed(.45f, new(-half, -deep), new(half, -deep),
            new(half, deep), new(-half, deep)), .04f, .015f); }),
    };

    /// <summary>Rains while it is open.</summary>
    public static Toy Shower(Colour tray, Colour curtain)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Storage.Trough(b.In(Palette.Milk), 2.7f, .4f, 2.5f, .22f);
            b.In(tray).Block(0, .05f, 0, new(2.3f, .2f, 2.1f), .05f);
            b.In(Kitchens.Steel).Tube(.08f, 9, new(0, .4f, 1.1f), new(0, 4.2f, 1.1f), new(0, 4.6f, .85f), new(0, 4.65f, .2f),
                new(0, 4.45f, .05f));
            b.In(Palette.Honey).Turn(new(0, 4.1f, .05f), 26, .05f, new(0, 0), new(.55f, 0), new(.5f, .14f), new(.12f, .36f), new(0, .36f));
            b.In(Palette.Night);
            if (b.Level == DetailLevel.Near) foreach (var (i, way) in Angle.Directions(10).Index()) b.Ball(new(way.X * .38f, 4.1f,
                .05f + way.Y * .38f), .035f, 2);
            b.In(Kitchens.Steel).Tube(.06f, 8, new(-1.3f, 4.35f, 1.15f), new(-1.3f, 4.35f, -1.1f), new(1.3f, 4.35f, -1.1f));
            b.Tube(.06f, 8, new(1.3f, 4.35f, -1.1f), new(1.3f, 4.35f, 1.15f));
            b.In(Kitchens.Steel).Tube(.07f, 8, new(-1.3f, .3f, 1.15f), new(-1.3f, 4.35f, 1.15f));
            b.Tube(.07f, 8, new(1.3f, .3f, 1.15f), new(1.3f, 4.35f, 1.15f));
            using (b.At(new Vector3(-1.28f, 4.3f, -.2f), yaw: 90)) b.Curtain(1.75f, 3.6f, curtain, 5);
        }));
        foreach (var (joint, x, colour) in new[] { (Joint.HandLeft, -.3f, Palette.Poppy), (Joint.HandRight, .3f, Palette.Ocean) })
        {
            toy.AddBone(joint, Joint.Body, new(x, 1.9f, 1.1f));
            toy.Add(joint, Model.Of(b => { b.In(colour).Plaque(.17f, .2f, .05f, 18);
                b.In(Palette.Milk).Box(0, 0, -.22f, new(.24f, .06f, .06f), .025f, 1); }));
        }
        toy.AddBone(Joint.Scoop, Joint.Body, new(0, 4.1f, .05f), size: new(Kitchens.Hidden));
        toy.Add(Joint.Scoop, Model.Of(b =>
        {
            b.Paint = Kitchens.Water;
            foreach (var (i, way) in Angle.Directions(9).Index())
                for (int k = 0; k < 5; k++)
                    b.Ball(new(way.X * (.34f + k * .07f), -.35f - k * .75f - i % 3 * .22f, way.Y * (.34f + k * .07f)),
                        new Vector3(.045f, .15f, .045f), 3);
        }));
        return new()
        {
            Name = "Shower", Puppet = toy, Sockets = [new(SocketKind.Stand, new(0, .26f, 0), new(0, 180, 0), Joint.Body)],
            // Open to the front: a finger gets at whoever stands in it.
            CollisionShapes = [CollisionShape.Box(new(2.7f, .4f, 2.5f), new(0, .2f, 0)),
                CollisionShape.Box(new(2.7f, 4.7f, .3f), new(0, 2.35f, 1.1f))],
            Controller = WorkMoves.Opening(RideClips.Parked, .5f, (pose, open) =>
            {
                pose.TurnBoth(Joint.HandRight, z: 90 * open);
                pose.Show(Joint.Scoop, open, open);
            }),
        };
    }

    public static Toy Basin(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour).Revolve(26, .08f, new(0, 0), new(.55f, 0), new(.5f, .14f), new(.26f, .35f), new(.24f, 1), new(.4f, 1.2f),
                new(0, 1.2f));
            using (b.Stretched(x: 1.3f))
                b.Turn(new(0, 1.1f, -.05f), 34, .06f, new(0, 0), new(.35f, 0), new(.72f, .4f), new(.78f, .55f), new(.66f, .58f),
                    new(.55f, .4f), new(.2f, .22f), new(0, .2f));
            b.Block(0, 1.42f, .62f, new(1.7f, .27f, .5f), .11f, 3);
        }));
        Kitchens.AddTap(toy, new(0, 1.66f, .66f), .6f, .52f, .68f);
        return new()
        {
            Name = "Wash basin", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .5f, Kitchens.Turned),
            Sockets = [new(SocketKind.Hold, new(0, 1.35f, -.05f), ParentJoint: Joint.Body, CustomName: "Basin"),
                new(SocketKind.Hold, new(.68f, 1.69f, .6f), ParentJoint: Joint.Body, CustomName: "Soap")],
        };
    }

    public static Toy Toilet(Colour colour, Colour seat)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            using (b.Stretched(z: 1.18f))
            {
                b.In(colour).Turn(new(0, 0, -.1f), 32, .07f, new(0, 0), new(.52f, 0), new(.48f, .15f), new(.42f, .4f), new(.72f, .74f),
                    new(.76f, .86f), new(.55f, .88f), new(.4f, .62f), new(0, .5f));
                b.In(Kitchens.Water).Turn(new(0, .56f, -.1f), 20, .01f, new(.42f, 0), new(0, .02f));
                b.In(seat);
                using (b.At(0, .93f, -.1f)) using (b.Stretched(y: .45f)) b.Ring(.63f, .16f, 30);
            }
            b.In(colour).Block(0, 0, .72f, new(.8f, .9f, .6f), .14f, 3);
            b.Block(0, .85f, .95f, new(1.5f, 1.2f, .6f), .15f, 3);
            b.Block(0, 2, .95f, new(1.62f, .18f, .72f), .08f);
            b.In(Palette.Honey).Turn(new(0, 2.16f, .95f), 16, .04f, new(0, 0), new(.16f, 0), new(.15f, .09f), new(0, .1f));
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, 1.02f, .56f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            using var _ = b.At(new Vector3(0, .05f, -.7f), pitch: 90);
            b.In(seat.Mix(Palette.Milk, .12f)).Extrude(Outline.Curve([.. Angle.Directions(b.Steps(32, 14)).Select(way =>
                new Vector2(way.X * .78f, way.Y * .92f + (way.Y > 0 ? -.08f * way.Y : 0)))]), .12f, .055f);
        }));
        return new()
        {
            Name = "Toilet", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .6f, (pose, open) =>
                pose.Turn(Joint.Lid, x: 98 * open)),
            Sockets = [new(SocketKind.Seat, new(0, .98f, -.1f), new(0, 180, 0), Joint.Body)],
        };
    }

    public static void Potty(MeshBuilder b, Colour colour)
    {
        b.In(colour).Revolve(30, .07f, new(0, 0), new(.62f, 0), new(.52f, .2f), new(.56f, .5f), new(.68f, .6f), new(.64f, .68f),
            new(.44f, .62f), new(.4f, .2f), new(0, .16f));
        using (b.At(new Vector3(0, .55f, .55f), pitch: 14)) b.Extrude(b.Closed(.25f, new(-.5f, 0), new(.5f, 0), new(.4f, .62f),
            new(-.4f, .62f)), .16f, .07f, Symbols.Heart(b, .14f).At(0, .36f));
    }

    /// <summary>With clothes behind its round window, which whirl.</summary>
    public static Toy WashingMachine(Colour colour)
    {
        const float Wide = Kitchens.Wide, High = Kitchens.High, Deep = Kitchens.Deep;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour);
            using (b.At(0, 0, -Deep / 2 + .12f)) b.Extrude(b.Closed(.1f, new(-Wide / 2, .04f), new(Wide / 2, .04f), new(Wide / 2, High),
                new(-Wide / 2, High)), .24f, .08f, Outline.Circle(new(0, .86f), .64f, b.Steps(32, 14)));
            b.Block(0, .04f, .2f, new(Wide - .04f, High - .06f, Deep - .4f), .08f);
            b.In(Palette.Milk.Mix(Palette.Sky, .35f)).Block(0, High - .4f, -Deep / 2 - .01f, new(Wide - .14f, .32f, .1f), .04f);
            using (b.At(.72f, High - .24f, -Deep / 2 - .06f)) b.In(Palette.Poppy).Plaque(.13f, .12f, .04f, 18);
            b.In(Palette.Honey);
            for (int i = 0; i < 3; i++) b.Ball(new(-.85f + i * .22f, High - .24f, -Deep / 2 - .06f), .06f, 3);
            using (b.At(0, .86f, -Deep / 2 + .26f)) b.In(Kitchens.Dark).Plaque(.66f, .04f, .01f, 24);
        }));
        toy.AddBone(Joint.Rotor, Joint.Body, new(0, .86f, -Deep / 2 + .14f));
        toy.Add(Joint.Rotor, Model.Of(b =>
        {
            Colour[] clothes = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Milk, Palette.Blossom];
            foreach (var (i, way) in Angle.Directions(5).Index())
                b.In(clothes[i].Shine(.1f)).Blob([new(way.X * .34f, way.Y * .34f, 0, .2f),
                    new(way.X * .34f + .13f, way.Y * .34f - .05f, 0, .13f), new(way.X * .34f - .08f, way.Y * .34f + .12f, 0, .13f)], .1f,
                    5);
        }));
        toy.AddBone(Joint.DoorRight, Joint.Body, new(.74f, .86f, -Deep / 2 - .03f));
        toy.Add(Joint.DoorRight, Model.Of(b =>
        {
            using var _ = b.At(-.74f, 0, 0);
            b.In(Kitchens.Steel).Hoop(.66f, .11f, 32);
            b.In(Palette.Ocean).Box(-.72f, 0, -.08f, new(.16f, .34f, .14f), .06f);
        }));
        return new()
        {
            Name = "Washing machine", Puppet = toy,
            Sockets = [new(SocketKind.Hold, new(0, .5f, -.5f), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, High, 0), ParentJoint: Joint.Body, CustomName: "Top")],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Washing machine", 2, (pose, t) =>
                { pose.Turn(Joint.Rotor, z: 180 * t); pose.Turn(Joint.Body, z: .6f * Curves.Swing(t, 6)); })),
        };
    }

    /// <summary>A mirror with shelves behind it, for the wall.</summary>
    public static Toy Cabinet(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour);
            b.Both(.88f, x => b.Block(x, 0, 0, new(.14f, 2.1f, .6f), .06f));
            foreach (float y in stackalloc[] { 0, .98f, 1.96f }) b.Block(0, y, 0, new(1.9f, .14f, .6f), .06f);
            b.Block(0, .05f, .25f, new(1.8f, 2, .1f), .03f, 1);
            foreach (var (x, y, high, tint) in new[] { (-.5f, .14f, .5f, Palette.Poppy), (-.05f, .14f, .35f, Palette.Honey),
                (.45f, .14f, .6f, Palette.Sky), (-.4f, 1.12f, .45f, Palette.Lime), (.25f, 1.12f, .55f, Palette.Blossom) })
                b.In(tint).Turn(new(x, y, 0), 14, .05f, new(0, 0), new(.15f, 0), new(.15f, high), new(0, high));
        }));
        toy.AddBone(Joint.DoorRight, Joint.Body, new(.92f, .04f, -.33f));
        toy.Add(Joint.DoorRight, Model.Of(b =>
        {
            using var _ = b.At(-.92f, 0, 0);
            Outline Leaf(float inset) => b.Closed(.12f, new(-.92f + inset, inset), new(.92f - inset, inset),
                new(.92f - inset, 2.02f - inset), new(-.92f + inset, 2.02f - inset));
            b.In(colour).Extrude(Leaf(0), .14f, .05f, Leaf(.2f));
            b.In(Palette.Sky.Mix(Palette.Milk, .62f)).Extrude(Leaf(.16f), .06f, .02f);
            b.In(Palette.Milk.Shine(.3f));
            foreach (var (x, length) in new[] { (-.25f, .5f), (0f, .75f) }) using (b.At(new Vector3(x, 1.25f, -.035f),
                roll: -35)) b.Box(new(.08f, length, .02f), .008f, 1);
            b.In(Palette.Honey).Ball(new(-.82f, 1, -.1f), .08f, 4);
        }));
        return new()
        {
            Name = "Bathroom cabinet", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) =>
                pose.Turn(Joint.DoorRight, y: -110 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .14f, 0), ParentJoint: Joint.Body, CustomName: "Low shelf"),
                new(SocketKind.Hold, new(0, 1.12f, 0), ParentJoint: Joint.Body, CustomName: "High shelf")],
        };
    }
}
