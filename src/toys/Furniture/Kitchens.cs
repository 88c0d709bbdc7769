using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>What stands side by side along a kitchen wall: three pegs wide, and as high as a figure reaches.</summary>
static class Kitchens
{
    public const float Wide = 3 * Grid.Pitch, High = 1.9f, Deep = 1.8f;

    internal static readonly Paint Steel = Palette.Milk.Mix(Palette.Night, .16f), Water = Palette.Sky.Mix(Palette.Milk, .25f),
        Dark = Palette.Night.Mix(Palette.Cocoa, .2f).Shine(.2f);

    // Water waits in the tap, too small to be seen, until somebody opens it.
    internal const float Hidden = .001f;

    /// <summary>Shows that much of what is hidden at rest.</summary>
    internal static void Show(this Pose pose, Joint joint, float wide, float high) =>
        pose.Size(joint, MathF.Max(wide / Hidden, 1), MathF.Max(high / Hidden, 1), MathF.Max(wide / Hidden, 1));

    /// <summary>A cupboard without a front, and a worktop over it.</summary>
    public static void Shell(MeshBuilder b, float wide, Colour colour, Colour top, bool worktop = true)
    {
        b.Paint = colour;
        b.Both(wide / 2 - .09f, x => b.Block(x, 0, 0, new(.18f, High - .16f, Deep), .06f));
        b.Block(0, .2f, Deep / 2 - .08f, new(wide - .2f, High - .4f, .12f), .03f, 1);
        b.Block(0, 0, 0, new(wide - .1f, .3f, Deep - .1f), .05f);
        b.Block(0, High - .3f, 0, new(wide - .1f, .16f, Deep - .06f), .04f);
        if (worktop) b.In(top).Block(0, High - .18f, -.04f, new(wide, .18f, Deep + .1f), .08f);
    }

    static void Knobs(MeshBuilder b, int count, float y, Colour colour)
    {
        for (int i = 0; i < count; i++)
            using (b.At((i - (count - 1) / 2f) * .42f, y, -Deep / 2 + .02f))
            {
                b.In(colour).Plaque(.13f, .16f, .05f, 16);
                if (b.Level == DetailLevel.Near) b.In(Palette.Milk).Box(0, .05f, -.16f, new(.04f, .12f, .03f), .01f, 1);
            }
    }

    /// <summary>A cooker: the oven opens downwards, and four pots fit on top.</summary>
    public static Toy Cooker(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Shell(b, Wide, colour, Palette.Night);
            b.In(colour).Block(0, High - .52f, -Deep / 2 + .08f, new(Wide, .4f, .2f), .07f);
            Knobs(b, 5, High - .3f, Palette.Honey);
            b.In(colour).Block(0, High - .1f, Deep / 2 - .02f, new(Wide, .55f, .14f), .06f);
            foreach (var (x, z, size) in new[] { (-.55f, -.42f, .36f), (.55f, -.42f, .42f), (-.55f, .4f, .42f), (.55f, .4f, .36f) })
                using (b.At(x, High, z))
                {
                    b.In(Steel).Ring(size, .05f, 20);
                    b.In(Palette.Poppy.Emissive(.8f, coloured: true)).Revolve(16, Outline.Soft(new(size * .6f, 0), new(size * .5f, .03f),
                        new(0, .035f)));
                }
            b.In(Dark).Block(0, .28f, Deep / 2 - .2f, new(Wide - .36f, 1.1f, .08f), .02f, 1);
            if (b.Level == DetailLevel.Far) return;
            b.In(Steel);
            for (int i = 0; i < 7; i++) b.Tube(.03f, 5, new((i - 3) * .3f, .72f, -.75f), new((i - 3) * .3f, .72f, .7f));
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, .3f, -Deep / 2 + .04f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            b.In(colour).Extrude(b.Closed(.12f, new(-1.06f, 0), new(1.06f, 0), new(1.06f, 1.06f), new(-1.06f, 1.06f)), .2f, .07f,
                b.Closed(.14f, new(-.74f, .22f), new(.74f, .22f), new(.74f, .74f), new(-.74f, .74f)));
            b.In(Palette.Carrot.Mix(Palette.Cocoa, .35f).Emissive(.9f)).Box(0, .5f, .02f, new(1.56f, .64f, .08f), .02f, 1);
            b.In(Palette.Milk).Tube(.06f, 8, new(-.7f, .9f, -.1f), new(-.66f, .9f, -.24f), new(.66f, .9f, -.24f), new(.7f, .9f, -.1f));
        }));
        return new()
        {
            Name = "Cooker", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) =>
                pose.Turn(Joint.Lid, x: -86 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .75f, 0), ParentJoint: Joint.Body, CustomName: "Oven"),
                .. new[] { (-.55f, -.42f), (.55f, -.42f), (-.55f, .4f), (.55f, .4f) }
                    .Select((at, i) => new Socket(SocketKind.Hold, new(at.Item1, High + .06f, at.Item2), ParentJoint: Joint.Body,
                        CustomName: $"Hob {i + 1}")),
            ],
        };
    }

    /// <summary>Cold things behind a round door, ice behind a small one.</summary>
    public static Toy Fridge(Colour colour)
    {
        const float W = 2.5f, Top = 4.5f, D = 1.9f, Split = 3.2f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour);
            b.Both(W / 2 - .1f, x => b.Block(x, .1f, 0, new(.22f, Top - .15f, D), .1f));
            b.Block(0, .1f, D / 2 - .1f, new(W - .2f, Top - .2f, .18f), .05f);
            foreach (float y in stackalloc[] { .1f, Split - .05f, Top - .3f }) b.Block(0, y, 0, new(W - .04f, .24f, D), .1f);
            b.In(Palette.Milk).Block(0, .3f, D / 2 - .26f, new(W - .4f, Split - .3f, .06f), .02f, 1);
            b.Both(W / 2 - .3f, x => b.In(Dark).Block(x, 0, -.6f, new(.3f, .14f, .3f), .05f, 1));
            if (b.Level == DetailLevel.Far) return;
            b.In(Steel);
            foreach (float y in stackalloc[] { 1.2f, 2.15f }) b.Box(0, y, .05f, new(W - .4f, .07f, D - .45f), .03f, 1);
            // A milk bottle, a melon, cheese and juice.
            b.In(Palette.Milk).Turn(new(-.65f, 1.24f, -.1f), 14, .05f, new(0, 0), new(.2f, 0), new(.2f, .45f), new(.1f, .62f),
                new(0, .62f));
            b.In(Palette.Leaf).Ball(new(.25f, 1.55f, 0), .32f, 5);
            b.In(Palette.Honey).Block(-.45f, 2.19f, 0, new(.6f, .35f, .5f), .07f);
            b.In(Palette.Carrot).Turn(new(.4f, 2.19f, 0), 14, .05f, new(0, 0), new(.18f, 0), new(.18f, .52f), new(0, .52f));
            b.In(Palette.Poppy);
            for (int i = 0; i < 4; i++) b.Ball(new(-.6f + i * .4f, .52f, i % 2 * .2f - .2f), .2f, 4);
        }));
        void Door(Joint joint, float low, float high)
        {
            toy.AddBone(joint, Joint.Body, new(W / 2 - .06f, low, -D / 2 - .02f));
            toy.Add(joint, Model.Of(b =>
            {
                using var _ = b.At(.06f - W / 2, 0, 0);
                b.In(colour.Mix(Palette.Milk, .1f)).Block(new(W - .04f, high - low, .36f), .16f, 4);
                b.In(Palette.Milk).Tube(.07f, 8, new(-W / 2 + .32f, (high - low) * .3f, -.14f),
                    new(-W / 2 + .32f, (high - low) * .34f, -.32f),
                    new(-W / 2 + .32f, (high - low) * .66f, -.32f), new(-W / 2 + .32f, (high - low) * .7f, -.14f));
                if (joint == Joint.DoorRight)
                    using (b.At(.35f, 1.9f, -.2f)) b.In(Palette.Poppy).Extrude(Symbols.Heart(b, .2f), .08f, .03f);
            }));
        }
        Door(Joint.DoorRight, .22f, Split - .03f);
        Door(Joint.DoorLeft, Split + .03f, Top - .04f);
        return new()
        {
            Name = "Fridge", Puppet = toy,
            Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) => { pose.Turn(Joint.DoorRight, y: -108 * open);
                pose.Turn(Joint.DoorLeft, y: -70 * open); }),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .35f, 0), ParentJoint: Joint.Body, CustomName: "Low shelf"),
                    new(SocketKind.Hold, new(0, 1.24f, 0), ParentJoint: Joint.Body, CustomName: "Middle shelf"),
                new(SocketKind.Hold, new(0, 2.19f, 0), ParentJoint: Joint.Body, CustomName: "High shelf"),
                    new(SocketKind.Hold, new(0, Top, 0), ParentJoint: Joint.Body, CustomName: "Top"),
            ],
        };
    }

    /// <summary>Water runs while it is open.</summary>
    public static Toy Sink(Colour colour, Colour doors)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Shell(b, Wide, colour, Palette.Milk, worktop: false);
            b.In(doors);
            b.Both(.58f, x => b.Block(x, .24f, -Deep / 2, new(1.08f, 1.32f, .14f), .06f));
            b.In(Palette.Honey);
            b.Both(.16f, x => b.Ball(new(x, 1.15f, -Deep / 2 - .12f), .09f, 4));
            Worktop(b, Wide, .82f, .52f);
        }));
        AddTap(toy, new(0, High, .68f), .95f, .62f);
        return new()
        {
            Name = "Sink", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .5f, Turned),
            Sockets = [new(SocketKind.Hold, new(0, High - .5f, -.1f), ParentJoint: Joint.Body, CustomName: "Basin")],
        };
    }

    // A board with a basin sunk into it.
    static void Worktop(MeshBuilder b, float wide, float half, float deep)
    {
        using (b.At(new Vector3(0, High - .09f, -.04f), pitch: 90))
        {
            float w = wide / 2, d = Deep / 2 + .05f;
            b.In(Palette.Straw.Mix(Palette.Milk, .35f)).Extrude(b.Closed(.08f, new(-w, -d), new(w, -d), new(w, d), new(-w, d)), .18f, .07f,
                b.Closed(.22f, new(-half, -deep - .1f), new(half, -deep - .1f), new(half, deep - .1f), new(-half, deep - .1f)));
        }
        b.In(Steel);
        b.Both(half, x => b.Block(x, High - .6f, -.14f, new(.08f, .6f, 2 * deep + .06f), .03f, 1));
        foreach (float z in stackalloc[] { -deep, deep }) b.Block(0, High - .6f, z - .14f, new(2 * half + .06f, .6f, .08f), .03f, 1);
        b.Block(0, High - .64f, -.14f, new(2 * half, .08f, 2 * deep), .02f, 1);
        b.In(Dark).Turn(new(0, High - .57f, -.14f), 16, .01f, new(.12f, 0), new(.1f, .02f), new(0, .02f));
    }

    /// <summary>A bent tap, two handles and the water that it gives.</summary>
    public static void AddTap(RiggedModel toy, Vector3 at, float high, float reach, float drop = .9f)
    {
        toy.Add(Joint.Body, Model.Of(b =>
        {
            using var _ = b.At(at);
            b.In(Steel).Revolve(18, .04f, new(0, 0), new(.19f, 0), new(.15f, .14f), new(0, .16f));
            b.Tube(.085f, 10, new(0, .05f, 0), new(0, high * .7f, 0), new(0, high, -reach * .35f), new(0, high * .95f, -reach * .85f),
                new(0, high * .72f, -reach));
        }));
        foreach (var (joint, x, colour) in new[] { (Joint.HandLeft, -.38f, Palette.Poppy), (Joint.HandRight, .38f, Palette.Ocean) })
        {
            toy.AddBone(joint, Joint.Body, at + new Vector3(x, 0, 0));
            toy.Add(joint, Model.Of(b =>
            {
                b.In(Steel).Revolve(14, .03f, new(0, 0), new(.11f, 0), new(.08f, .2f), new(0, .2f));
                b.In(colour).Tube(.055f, 7, new(-.17f, .24f, 0), new(.17f, .24f, 0));
                b.Tube(.055f, 7, new(0, .24f, -.17f), new(0, .24f, .17f));
                b.Ball(new(0, .27f, 0), new Vector3(.1f, .06f, .1f), 3);
            }));
        }
        toy.AddBone(Joint.Scoop, Joint.Body, at + new Vector3(0, high * .72f, -reach), size: new(Hidden));
        toy.Add(Joint.Scoop, Model.Of(b => b.In(Water).Tube(9, t => .06f + .03f * t, new(0, -.02f, 0), new(0, -drop * .6f, 0),
            new(0, -drop, 0))));
    }

    /// <summary>The handles turn, and the water comes.</summary>
    public static void Turned(Pose pose, float open)
    {
        pose.Turn(Joint.HandLeft, y: 130 * open);
        pose.Turn(Joint.HandRight, y: -130 * open);
        pose.Show(Joint.Scoop, MathF.Min(open * 3, 1), open);
    }

    /// <summary>A worktop with two doors, or one for the wall above it.</summary>
    public static Toy Cupboard(Colour colour, Colour doors, bool onWall)
    {
        float high = onWall ? 1.9f : High, deep = onWall ? 1.1f : Deep;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            if (!onWall) Shell(b, Wide, colour, Palette.Straw.Mix(Palette.Milk, .35f));
            else
            {
                b.In(colour);
                b.Both(Wide / 2 - .09f, x => b.Block(x, 0, 0, new(.18f, high, deep), .07f));
                foreach (float y in stackalloc[] { 0, .9f, high - .18f }) b.Block(0, y, 0, new(Wide - .1f, .18f, deep), .07f);
                b.Block(0, 0, deep / 2 - .08f, new(Wide - .2f, high, .12f), .03f, 1);
            }
            if (b.Level == DetailLevel.Far) return;
            // Jars and a stack of bowls.
            foreach (var (x, y, tint) in new[] { (-.7f, .28f, Palette.Poppy), (-.2f, .28f, Palette.Honey), (.6f, .28f, Palette.Sky) })
                b.In(tint).Turn(new(x, y, 0), 14, .05f, new(0, 0), new(.2f, 0), new(.2f, .42f), new(0, .42f));
        }));
        float leaf = Wide / 2 - .03f, from = onWall ? .03f : .22f, tall = onWall ? high - .06f : high - .45f;
        var right = Model.Of(b => Front(b, leaf, tall, doors));
        toy.AddPair(Joint.DoorRight, Joint.Body, new(Wide / 2 - .02f, from, -deep / 2 - .02f), right, left: right.Mirrored());
        return new()
        {
            Name = onWall ? "Wall cupboard" : "Kitchen cupboard", Puppet = toy,
            Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) => pose.TurnBoth(Joint.DoorRight, y: -110 * open)),
            Sockets = [new(SocketKind.Hold, new(0, onWall ? .18f : .3f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, high, 0), ParentJoint: Joint.Body, CustomName: "Top")],
        };
    }

    static void Front(MeshBuilder b, float wide, float high, Colour colour)
    {
        using var _ = b.At(-wide / 2, 0, 0);
        b.In(colour).Block(new(wide - .02f, high, .14f), .06f);
        b.In(colour.Mix(Palette.Milk, .25f)).Block(0, .18f, -.06f, new(wide - .42f, high - .36f, .08f), .035f);
        b.In(Palette.Honey).Ball(new(-wide / 2 + .14f, high * .55f, -.14f), .09f, 4);
    }

    /// <summary>Its plate turns while it works.</summary>
    public static Toy Microwave(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour);
            b.Both(.95f, x => b.Block(x, 0, 0, new(x > 0 ? .5f : .16f, 1.15f, 1.1f), .07f));
            foreach (float y in stackalloc[] { 0, 1f }) b.Block(0, y, 0, new(2.06f, .16f, 1.1f), .07f);
            b.In(Palette.Honey.Mix(Palette.Milk, .4f).Emissive(.8f)).Block(0, .05f, .48f, new(1.9f, 1.05f, .1f), .02f, 1);
            foreach (var (y, dial) in new[] { (.82f, Palette.Poppy), (.42f, Palette.Ocean) })
                using (b.At(.95f, y, -.53f)) b.In(dial).Plaque(.13f, .1f, .04f, 16);
        }));
        toy.AddBone(Joint.Rotor, Joint.Body, new(-.12f, .17f, -.02f));
        toy.Add(Joint.Rotor, Model.Of(b =>
        {
            b.In(Palette.Milk).Revolve(22, .02f, new(0, 0), new(.46f, 0), new(.46f, .05f), new(0, .05f));
            b.In(Palette.Sky).Revolve(16, .04f, new(0, .05f), new(.2f, .05f), new(.32f, .28f), new(.26f, .28f), new(0, .22f));
        }));
        toy.AddBone(Joint.DoorRight, Joint.Body, new(.66f, .05f, -.56f));
        toy.Add(Joint.DoorRight, Model.Of(b =>
        {
            using var _ = b.At(-.83f, 0, 0);
            b.In(colour.Mix(Palette.Milk, .2f)).Extrude(b.Closed(.1f, new(-.83f, 0), new(.83f, 0), new(.83f, 1.05f), new(-.83f, 1.05f)),
                .12f, .05f,
                b.Closed(.12f, new(-.56f, .22f), new(.62f, .22f), new(.62f, .83f), new(-.56f, .83f)));
            b.In(Palette.Milk).Tube(.045f, 7, new(-.7f, .25f, -.1f), new(-.7f, .8f, -.1f));
        }));
        return new()
        {
            Name = "Microwave", Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked,
                Clip.Loop("Microwave", 4, (pose, t) => pose.Turn(Joint.Rotor, y: 90 * t))),
            Sockets = [new(SocketKind.Hold, new(-.12f, .23f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, 1.16f, 0), ParentJoint: Joint.Body, CustomName: "Top")],
        };
    }

    /// <summary>Two slices sink in and jump out.</summary>
    public static Toy Toaster(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour).Block(0, .06f, 0, new(1.35f, .85f, .85f), .2f, 4);
            b.In(Dark);
            foreach (float z in stackalloc[] { -.18f, .18f }) b.Box(0, .91f, z, new(1, .04f, .2f), .015f, 1);
            b.Block(0, 0, 0, new(1.15f, .1f, .7f), .04f, 1);
            using (b.At(.3f, .35f, -.42f)) b.In(Palette.Honey).Plaque(.12f, .08f, .03f, 16);
        }));
        toy.AddBone(Joint.Stick, Joint.Body, new(0, .55f, 0));
        toy.Add(Joint.Stick, Model.Of(b =>
        {
            foreach (float z in stackalloc[] { -.18f, .18f })
                using (b.At(new Vector3(0, 0, z), scale: .42f)) Breads.Slice(b, Breads.Crust, Breads.Toasted);
            b.In(Palette.Milk).Box(-.72f, .12f, 0, new(.16f, .1f, .26f), .04f);
        }));
        return new()
        {
            Name = "Toaster", Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked,
                Clip.Loop("Toaster", 3, (pose, t) => pose.Move(Joint.Stick,
                y: Curves.Keys(t, 0, 0, .3f, -.38f, 2, -.38f, 2.12f, .75f, 2.4f, -.05f, 2.5f, .06f, 2.6f, 0)))),
        };
    }

    /// <summary>Its head lifts, its whisk whirls, and the bowl is its scoop.</summary>
    public static Toy Mixer(Colour colour, Colour bowl)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(colour).Block(0, 0, 0, new(1, .22f, 1.7f), .1f, 3);
            b.Block(0, .1f, .6f, new(.62f, 1.35f, .5f), .2f, 4);
        }));
        toy.AddBone(Joint.Scoop, Joint.Body, new(0, .2f, -.3f));
        toy.Add(Joint.Scoop, Model.Of(b =>
        {
            b.In(bowl).Revolve(26, .05f, new(0, 0), new(.3f, 0), new(.3f, .05f), new(.52f, .4f), new(.6f, .72f), new(.54f, .72f),
                new(.44f, .36f),
                new(0, .3f));
            b.In(Palette.Blossom.Shine(.4f)).Turn(new(0, .5f, 0), 20, .03f, new(.5f, 0), new(.3f, .06f), new(0, .1f));
        }));
        toy.AddBone(Joint.Lid, Joint.Body, new(0, 1.48f, .62f));
        toy.Add(Joint.Lid, Model.Of(b =>
        {
            using (b.At(0, .05f, -.6f)) b.In(colour).Box(new(.72f, .58f, 1.9f), .28f, 4);
            using (b.At(0, .05f, -1.55f)) b.In(Palette.Milk).Plaque(.16f, .06f, .03f, 16);
            b.In(Palette.Milk).Tube(.05f, 7, new(-.37f, .05f, -1.4f), new(-.37f, .05f, .1f));
            b.Tube(.05f, 7, new(.37f, .05f, -1.4f), new(.37f, .05f, .1f));
        }));
        toy.AddBone(Joint.Rotor, Joint.Lid, new(0, -.2f, -.92f));
        toy.Add(Joint.Rotor, Model.Of(b => { using (b.At(Vector3.Zero, roll: 180)) Crockery.Whisks(b, .62f, .2f); }));
        var works = WorkMoves.Working(RideClips.Parked, Clip.Loop("Mixer", 1, (pose, t) =>
        {
            pose.Turn(Joint.Rotor, y: 1080 * t % 360);
            pose.Squash(Joint.Body, .008f * Curves.Swing(t, 8));
        }));
        return new()
        {
            Name = "Mixer", Puppet = toy, Controller = Lifting(works, (pose, open) => pose.Turn(Joint.Lid, x: 52 * open)),
        };
    }

    /// <summary>Gives a machine that works a way of its own to open.</summary>
    public static AnimatorController Lifting(AnimatorController works, Action<Pose, float> gape)
    {
        var opens = WorkMoves.Opening(RideClips.Parked, .7f, gape).Layers[0].States.ToDictionary(state => state.Name);
        return works with
        {
            Layers = [works.Layers[0] with
            {
                States = [.. works.Layers[0].States.Select(row => row.Name is "Open" or "Close" or "Opened"
                    ? row with { Clip = opens[row.Name].Clip } : row)],
            }],
        };
    }
}
