using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>Furniture that opens and has contents.</summary>
static class Storage
{
    static readonly Joint[] drawers = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    public static RiggedModel Chest(float width, float height, float depth, Colour wood, Colour fronts, int count)
    {
        var model = Bodywork.CreateStandingRig();
        float drawerHeight = (height - .3f) / count;
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.In(wood).AddBlock(new(width, height, depth), .12f);
            mesh.Block(0, height - .05f, -.06f, new(width + .3f, .26f, depth + .3f), .1f);
            mesh.Both(width / 2 - .2f, x => mesh.Block(x, -.02f, -depth / 2 + .1f, new(.34f, .2f, .34f), .08f));
        }));
        for (int i = 0; i < count; i++)
        {
            model.AddBone(drawers[i], Joint.Body, new(0, .22f + (i + .5f) * drawerHeight, -depth / 2));
            int drawerIndex = i;
            model.Add(drawers[i], Model.Create(mesh =>
                Drawer(mesh, width - .4f, drawerHeight - .16f, depth - .3f, wood, fronts, drawerIndex)));
        }
        return model;
    }

    /// <summary>Pulls out the drawers of a chest. Each drawer slides out less far than the drawer below it.</summary>
    public static void SlideDrawers(Pose pose, float open)
    {
        for (int i = 0; i < drawers.Length; i++) pose.Move(drawers[i], z: -open * (1 - i * .28f));
    }

    static void Drawer(MeshBuilder mesh, float width, float height, float depth, Colour wood, Colour front, int index)
    {
        mesh.In(front).Box(0, 0, -.02f, new(width, height, .2f), .08f);
        mesh.In(Palette.Honey).Both(width > 2.2f ? width * .28f : 0, x => mesh.AddSphere(new(x, 0, -.2f), .13f, 5));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = wood.Mix(Palette.Cocoa, .15f).Shine(.3f);
        mesh.Both(width / 2 - .08f, x => mesh.Box(x, -.04f, depth / 2, new(.1f, height - .14f, depth), .03f, 1));
        mesh.Box(0, -height / 2 + .1f, depth / 2, new(width - .1f, .1f, depth), .03f, 1);
        // Folded clothes.
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < 3; i++)
            mesh.In(clothes[(i + index) % 4].Shine(.08f))
                .Box((i - 1) * width * .28f, height * .1f, .45f, new(width * .26f, height * .62f, .6f), .12f);
    }

    public static Toy Wardrobe(Colour wood, Colour doors)
    {
        const float Width = 3.3f;
        const float Height = 4.7f;
        const float Depth = 1.7f;
        const float LeafWidth = Width / 2 - .16f;
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = wood;
            mesh.Both(Width / 2 - .1f, x => mesh.Block(x, .1f, 0, new(.2f, Height - .2f, Depth), .08f));
            mesh.Block(0, .1f, Depth / 2 - .1f, new(Width - .2f, Height - .2f, .16f), .05f);
            mesh.Block(0, .1f, 0, new(Width, .4f, Depth), .09f);
            mesh.Block(0, Height - .3f, -.05f, new(Width + .3f, .32f, Depth + .2f), .13f, 3);
            mesh.Both(Width / 2 - .35f, x => mesh.Turn(new(x, 0, -.5f), 12, .04f, new(0, 0), new(.14f, 0), new(.2f, .16f), new(0, .16f)));
            if (mesh.Level == DetailLevel.Far) return;
            mesh.In(Palette.Milk).AddTube(.06f, 7, new(-Width / 2 + .2f, Height - .75f, 0), new(Width / 2 - .2f, Height - .75f, 0));
            for (int i = 0; i < 4; i++)
                using (mesh.At(new Vector3((i - 1.5f) * .68f, Height - .8f, 0), yaw: 16)) DrawClothes(mesh, i);
            mesh.In(Palette.Poppy).Block(-.7f, .5f, -.1f, new(.42f, .26f, .75f), .12f);
            mesh.Block(-.2f, .5f, -.1f, new(.42f, .26f, .75f), .12f);
        }));
        model.AddPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .14f, .5f, -Depth / 2 + .06f), CreateLeaf(left: false),
            left: CreateLeaf(left: true));
        return new()
        {
            Name = "Wardrobe", Puppet = model,
            Controller = WorkMoves.Opening(RideClips.Parked, .8f, (pose, open) => pose.TurnBoth(Joint.DoorRight, y: -112 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .5f, -.1f), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        Model CreateLeaf(bool left) => Model.Create(mesh =>
        {
            using var _ = mesh.Scaled(left ? -1 : 1);
            using var __ = mesh.At(-LeafWidth / 2, 0, 0);
            mesh.In(doors).AddBlock(new(LeafWidth, Height - .85f, .2f), .08f);
            mesh.In(doors.Mix(Palette.Milk, .3f));
            mesh.Block(0, .3f, -.1f, new(LeafWidth - .5f, 1.1f, .1f), .05f);
            mesh.Block(0, 1.7f, -.1f, new(LeafWidth - .5f, 1.8f, .1f), .05f);
            mesh.In(Palette.Honey).AddSphere(new(-LeafWidth / 2 + .2f, 1.75f, -.2f), .13f, 5);
        });
    }

    // Draws a dress or a coat on a hanger.
    static void DrawClothes(MeshBuilder mesh, int kind)
    {
        Colour colour = new[] { Palette.Blossom, Palette.Ocean, Palette.Honey, Palette.Leaf }[kind];
        mesh.In(Palette.Straw).AddTube(.04f, 6, new(0, .1f, 0), new(0, -.12f, 0));
        float bottom = kind % 2 == 0 ? -2.3f : -1.7f;
        float width = kind % 2 == 0 ? .52f : .4f;
        var outline = mesh.Closed(.1f, new(-width, bottom), new(width, bottom), new(.26f, -.75f), new(.42f, -.36f), new(.1f, -.12f),
            new(-.1f, -.12f), new(-.42f, -.36f), new(-.26f, -.75f));
        mesh.In(colour.Shine(.1f)).Extrude(outline, .3f, .1f);
    }

    public static void Bookcase(MeshBuilder mesh, float width, int shelves, Colour wood)
    {
        const float ShelfHeight = 1.85f, Depth = 1.3f;
        float height = shelves * ShelfHeight + .3f;
        mesh.Paint = wood;
        mesh.Both(width / 2, x => mesh.Block(x, 0, 0, new(.22f, height + .1f, Depth), .09f));
        mesh.Block(0, 0, Depth / 2 - .08f, new(width, height, .14f), .05f);
        mesh.Block(0, height - .08f, 0, new(width + .4f, .24f, Depth + .12f), .1f);
        for (int i = 0; i < shelves; i++)
            using (mesh.At(0, .12f + i * ShelfHeight, -.02f)) mesh.BookShelf(width - .15f, wood, i + 2);
    }

    /// <summary>Creates a chest full of bricks, with a lid that opens.</summary>
    public static Toy ToyChest(Colour colour, Colour trim)
    {
        const float Width = 3.2f;
        const float Height = 1.5f;
        const float Depth = 1.9f;
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            OpenBox(mesh.In(colour), Width, Height, Depth, .2f);
            mesh.In(trim);
            mesh.Both(Width / 2 - .1f, x => mesh.Box(x, Height, 0, new(.34f, .2f, Depth + .14f), .09f));
            foreach (float z in stackalloc[] { -Depth / 2 + .1f, Depth / 2 - .1f })
                mesh.Box(0, Height, z, new(Width + .14f, .2f, .34f), .09f);
            using (mesh.At(0, .74f, -Depth / 2 - .02f)) mesh.Extrude(Garden.Petals(mesh, 5, .2f, .46f), .14f, .05f);
            if (mesh.Level == DetailLevel.Far) return;
            var random = new Random(8);
            Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Blossom, Palette.Lime];
            for (int i = 0; i < 10; i++)
            {
                var position = new Vector3(-1.05f + i % 4 * .7f, .62f + i / 4 * .2f, -.45f + i / 4 * .45f);
                using (mesh.At(position, random.Next(-30, 30), random.Next(-25, 25), random.Next(-30, 30), .62f))
                    mesh.In(colours[i % colours.Length]).Brick(i % 4 == 1 ? 2 : 1, 1);
            }
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, Height + .1f, Depth / 2));
        model.Add(Joint.Lid, Model.Create(mesh =>
        {
            using (mesh.At(0, 0, -Depth / 2)) mesh.In(colour.Mix(trim, .25f)).AddBlock(new(Width + .16f, .32f, Depth + .16f), .15f, 3);
        }));
        return new()
        {
            Name = "Toy chest", Puppet = model,
            Controller = WorkMoves.Opening(RideClips.Parked, .7f, (pose, open) => pose.Turn(Joint.Lid, x: 104 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .6f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };
    }

    /// <summary>Draws a box without a lid.</summary>
    public static void OpenBox(MeshBuilder mesh, float width, float height, float depth, float thickness)
    {
        float edge = thickness * .45f;
        mesh.Both((width - thickness) / 2, x => mesh.Block(x, 0, 0, new(thickness, height, depth), edge));
        foreach (float z in stackalloc[] { -1f, 1f }) mesh.Block(0, 0, z * (depth - thickness) / 2, new(width, height, thickness), edge);
        mesh.Block(0, 0, 0, new(width - thickness, thickness, depth - thickness), .02f, 1);
    }

    public static void CoatStand(MeshBuilder mesh, Colour wood)
    {
        mesh.In(wood).Revolve(20, .08f, new(0, 0), new(.75f, 0), new(.7f, .16f), new(.14f, .3f), new(.1f, 3.7f), new(0, 3.7f));
        mesh.AddSphere(new(0, 3.8f, 0), .2f, 5);
        foreach (var direction in Angle.Directions(4, from: 20))
            mesh.AddTube(.08f, 8, new(direction.X * .08f, 3.1f, direction.Y * .08f), new(direction.X * .5f, 3.15f, direction.Y * .5f),
                new(direction.X * .62f, 3.42f, direction.Y * .62f));
        mesh.In(Palette.Poppy.Shine(.1f)).AddTube(10, t => .2f - .05f * t, new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f),
            new(-.5f, 2.1f, -.3f));
        mesh.In(Palette.Sky).Turn(new(.62f, 3.34f, -.1f), 20, .05f, new(.62f, 0), new(.62f, .1f), new(.36f, .14f), new(.32f, .42f),
            new(0, .46f));
    }
}
