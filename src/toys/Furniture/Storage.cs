using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>Models of storage furniture that opens and has contents, such as wardrobes and chests.</summary>
static class Storage
{
    static readonly Joint[] drawerJoints = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    public static RiggedModel CreateChest(float width, float height, float depth, Colour wood, Colour fronts, int drawerCount)
    {
        var model = Bodywork.CreateStandingRig();
        float drawerHeight = (height - .3f) / drawerCount;
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(wood).AddStandingBox(new(width, height, depth), edgeRadius: .12f);
            mesh.AddStandingBox(0, height - .05f, -.06f, new(width + .3f, .26f, depth + .3f), edgeRadius: .1f);
            mesh.ForBothSides(width / 2 - .2f,
                x => mesh.AddStandingBox(x, -.02f, -depth / 2 + .1f, new(.34f, .2f, .34f), edgeRadius: .08f));
        }));
        for (int i = 0; i < drawerCount; i++) AddDrawer(i);
        return model;

        void AddDrawer(int index)
        {
            var joint = drawerJoints[index];
            model.AddBone(joint, Joint.Body, new(0, .22f + (index + .5f) * drawerHeight, -depth / 2));
            model.AddPart(joint,
                Model.Create(mesh => DrawDrawer(mesh, width - .4f, drawerHeight - .16f, depth - .3f, wood, fronts, index)));
        }
    }

    /// <summary>Pulls out the drawers of a chest of drawers. Each drawer slides out less far than the drawer below it.</summary>
    public static void SlideDrawers(Pose pose, float open)
    {
        for (int i = 0; i < drawerJoints.Length; i++) pose.Move(drawerJoints[i], z: -open * (1 - i * .28f));
    }

    static void DrawDrawer(MeshBuilder mesh, float width, float height, float depth, Colour wood, Colour front, int index)
    {
        mesh.SetPaint(front).AddBox(0, 0, -.02f, new(width, height, .2f), edgeRadius: .08f);
        bool hasTwoKnobs = width > 2.2f;
        float knobX = hasTwoKnobs ? width * .28f : 0;
        mesh.SetPaint(Palette.Honey).ForBothSides(knobX, x => mesh.AddSphere(new(x, 0, -.2f), radius: .13f, detail: 5));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = wood.Mix(Palette.Cocoa, .15f).WithGloss(.3f);
        mesh.ForBothSides(width / 2 - .08f,
            x => mesh.AddBox(x, -.04f, depth / 2, new(.1f, height - .14f, depth), edgeRadius: .03f, steps: 1));
        mesh.AddBox(0, -height / 2 + .1f, depth / 2, new(width - .1f, .1f, depth), edgeRadius: .03f, steps: 1);
        DrawFoldedClothes(mesh, width, height, index);
    }

    static void DrawFoldedClothes(MeshBuilder mesh, float width, float height, int index)
    {
        Colour[] clothes = [Palette.Sky, Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < 3; i++)
            mesh.SetPaint(clothes[(i + index) % clothes.Length].WithGloss(.08f))
                .AddBox((i - 1) * width * .28f, height * .1f, .45f, new(width * .26f, height * .62f, .6f), edgeRadius: .12f);
    }

    public static Toy CreateWardrobe(Colour wood, Colour doors)
    {
        const float Width = 3.3f;
        const float Height = 4.7f;
        const float Depth = 1.7f;
        const float LeafWidth = Width / 2 - .16f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .14f, .5f, -Depth / 2 + .06f), CreateLeaf(left: false),
            leftModel: CreateLeaf(left: true));
        return new()
        {
            Name = "Wardrobe",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .8f,
                (pose, open) => pose.RotatePair(Joint.DoorRight, y: -112 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .5f, -.1f), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        Model CreateLeaf(bool left) => Model.Create(mesh =>
        {
            using var mirroring = mesh.PushScale(left ? -1 : 1);
            using var hinge = mesh.PushTransform(-LeafWidth / 2, 0, 0);
            mesh.SetPaint(doors).AddStandingBox(new(LeafWidth, Height - .85f, .2f), edgeRadius: .08f);
            mesh.SetPaint(doors.Mix(Palette.Milk, .3f));
            mesh.AddStandingBox(0, .3f, -.1f, new(LeafWidth - .5f, 1.1f, .1f), edgeRadius: .05f);
            mesh.AddStandingBox(0, 1.7f, -.1f, new(LeafWidth - .5f, 1.8f, .1f), edgeRadius: .05f);
            mesh.SetPaint(Palette.Honey).AddSphere(new(-LeafWidth / 2 + .2f, 1.75f, -.2f), radius: .13f, detail: 5);
        });

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = wood;
            mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, .1f, 0, new(.2f, Height - .2f, Depth), edgeRadius: .08f));
            mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, new(Width - .2f, Height - .2f, .16f), edgeRadius: .05f);
            mesh.AddStandingBox(0, .1f, 0, new(Width, .4f, Depth), edgeRadius: .09f);
            mesh.AddStandingBox(0, Height - .3f, -.05f, new(Width + .3f, .32f, Depth + .2f), edgeRadius: .13f, steps: 3);
            mesh.ForBothSides(Width / 2 - .35f, x =>
                mesh.AddRevolved(new(x, 0, -.5f), segments: 12, edgeRadius: .04f, new(0, 0), new(.14f, 0), new(.2f, .16f), new(0, .16f)));
            if (mesh.Level != DetailLevel.Far) DrawContents(mesh);
        }

        void DrawContents(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk)
                .AddTube(radius: .06f, segments: 7, new(-Width / 2 + .2f, Height - .75f, 0), new(Width / 2 - .2f, Height - .75f, 0));
            for (int i = 0; i < 4; i++)
                using (mesh.PushTransform(new Vector3((i - 1.5f) * .68f, Height - .8f, 0), yaw: 16))
                    DrawClothes(mesh, i);
            mesh.SetPaint(Palette.Poppy).AddStandingBox(-.7f, .5f, -.1f, new(.42f, .26f, .75f), edgeRadius: .12f);
            mesh.AddStandingBox(-.2f, .5f, -.1f, new(.42f, .26f, .75f), edgeRadius: .12f);
        }
    }

    // Draws a dress or a coat on a hanger, for a wardrobe.
    static void DrawClothes(MeshBuilder mesh, int kind)
    {
        Colour colour = new[] { Palette.Blossom, Palette.Ocean, Palette.Honey, Palette.Leaf }[kind];
        mesh.SetPaint(Palette.Straw).AddTube(radius: .04f, segments: 6, new(0, .1f, 0), new(0, -.12f, 0));
        float bottom = kind % 2 == 0 ? -2.3f : -1.7f;
        float width = kind % 2 == 0 ? .52f : .4f;
        var outline = mesh.RoundedOutline(.1f,
            new(-width, bottom), new(width, bottom), new(.26f, -.75f), new(.42f, -.36f), new(.1f, -.12f), new(-.1f, -.12f),
            new(-.42f, -.36f), new(-.26f, -.75f));
        mesh.SetPaint(colour.WithGloss(.1f)).AddExtruded(outline, thickness: .3f, edgeRadius: .1f);
    }

    public static void DrawBookcase(MeshBuilder mesh, float width, int shelves, Colour wood)
    {
        const float ShelfHeight = 1.85f, Depth = 1.3f;
        float height = shelves * ShelfHeight + .3f;
        mesh.Paint = wood;
        mesh.ForBothSides(width / 2, x => mesh.AddStandingBox(x, 0, 0, new(.22f, height + .1f, Depth), edgeRadius: .09f));
        mesh.AddStandingBox(0, 0, Depth / 2 - .08f, new(width, height, .14f), edgeRadius: .05f);
        mesh.AddStandingBox(0, height - .08f, 0, new(width + .4f, .24f, Depth + .12f), edgeRadius: .1f);
        for (int i = 0; i < shelves; i++)
            using (mesh.PushTransform(0, .12f + i * ShelfHeight, -.02f)) mesh.AddBookShelf(width - .15f, wood, i + 2);
    }

    /// <summary>Creates a chest full of bricks, with a lid that opens.</summary>
    public static Toy CreateToyChest(Colour colour, Colour trim)
    {
        const float Width = 3.2f;
        const float Height = 1.5f;
        const float Depth = 1.9f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddBone(Joint.Lid, Joint.Body, new(0, Height + .1f, Depth / 2));
        model.AddPart(Joint.Lid, Model.Create(DrawLid));
        return new()
        {
            Name = "Toy chest",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 104 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .6f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
        };

        void DrawBody(MeshBuilder mesh)
        {
            DrawOpenBox(mesh.SetPaint(colour), Width, Height, Depth, thickness: .2f);
            mesh.SetPaint(trim);
            mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddBox(x, Height, 0, new(.34f, .2f, Depth + .14f), edgeRadius: .09f));
            foreach (float z in stackalloc[] { -Depth / 2 + .1f, Depth / 2 - .1f })
                mesh.AddBox(0, Height, z, new(Width + .14f, .2f, .34f), edgeRadius: .09f);
            using (mesh.PushTransform(0, .74f, -Depth / 2 - .02f))
                mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .2f, outer: .46f), thickness: .14f, edgeRadius: .05f);
            if (mesh.Level != DetailLevel.Far) DrawBricks(mesh);
        }

        void DrawLid(MeshBuilder mesh)
        {
            using (mesh.PushTransform(0, 0, -Depth / 2))
                mesh.SetPaint(colour.Mix(trim, .25f)).AddStandingBox(new(Width + .16f, .32f, Depth + .16f), edgeRadius: .15f, steps: 3);
        }
    }

    static void DrawBricks(MeshBuilder mesh)
    {
        var random = new Random(8);
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Carrot, Palette.Plum, Palette.Blossom, Palette.Lime];
        for (int i = 0; i < 10; i++)
        {
            int column = i % 4;
            int row = i / 4;
            var position = new Vector3(-1.05f + column * .7f, .62f + row * .2f, -.45f + row * .45f);
            using (mesh.PushTransform(position, random.Next(-30, 30), random.Next(-25, 25), random.Next(-30, 30), scale: .62f))
                mesh.SetPaint(colours[i % colours.Length]).AddBrick(width: column == 1 ? 2 : 1, depth: 1);
        }
    }

    /// <summary>Draws a box without a lid.</summary>
    public static void DrawOpenBox(MeshBuilder mesh, float width, float height, float depth, float thickness)
    {
        float edge = thickness * .45f;
        mesh.ForBothSides((width - thickness) / 2, x => mesh.AddStandingBox(x, 0, 0, new(thickness, height, depth), edge));
        foreach (float z in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(0, 0, z * (depth - thickness) / 2, new(width, height, thickness), edge);
        mesh.AddStandingBox(0, 0, 0, new(width - thickness, thickness, depth - thickness), edgeRadius: .02f, steps: 1);
    }

    public static void DrawCoatStand(MeshBuilder mesh, Colour wood)
    {
        mesh.SetPaint(wood).AddRevolved(segments: 20, edgeRadius: .08f, new(0, 0), new(.75f, 0), new(.7f, .16f), new(.14f, .3f),
            new(.1f, 3.7f), new(0, 3.7f));
        mesh.AddSphere(new(0, 3.8f, 0), radius: .2f, detail: 5);
        foreach (var direction in Angle.Directions(4, startAngle: 20))
            mesh.AddTube(radius: .08f, segments: 8,
                new(direction.X * .08f, 3.1f, direction.Y * .08f), new(direction.X * .5f, 3.15f, direction.Y * .5f),
                new(direction.X * .62f, 3.42f, direction.Y * .62f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddTube(segments: 10, t => .2f - .05f * t,
            new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f), new(-.5f, 2.1f, -.3f));
        mesh.SetPaint(Palette.Sky).AddRevolved(new(.62f, 3.34f, -.1f), segments: 20, edgeRadius: .05f,
            new(.62f, 0), new(.62f, .1f), new(.36f, .14f), new(.32f, .42f), new(0, .46f));
    }
}
