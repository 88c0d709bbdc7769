namespace Toybox.Toys.Furniture;

/// <summary>Models of storage furniture that opens and has contents, such as wardrobes and chests.</summary>
static class Storage
{
    static readonly Joint[] drawerJoints = [Joint.Lid, Joint.Boom, Joint.Stick, Joint.Scoop];

    public static RiggedModel CreateChest(float width, float height, float depth, Colour wood, Colour fronts, int drawerCount)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            mesh.SetPaint(wood).AddStandingBox(new(width, height, depth), edgeRadius: .12f);
            mesh.AddStandingBox(0, height - .05f, -.06f, new(width + .3f, .26f, depth + .3f), edgeRadius: .1f);
            mesh.ForBothSides(width / 2 - .2f,
                x => mesh.AddStandingBox(x, -.02f, -depth / 2 + .1f, new(.34f, .2f, .34f), edgeRadius: .08f));
        });
        float drawerSpacing = (height - .3f) / drawerCount;
        Vector3 drawerSize = new(width - .4f, drawerSpacing - .16f, depth - .3f);
        for (int i = 0; i < drawerCount; i++)
        {
            int drawer = i;
            model.AddMovingPart(drawerJoints[drawer], new(0, .22f + (drawer + .5f) * drawerSpacing, -depth / 2), mesh =>
            {
                DrawDrawerFront(mesh.SetPaint(fronts), drawerSize);
                if (mesh.Level == DetailLevel.Far) return;
                DrawDrawerBox(mesh.SetPaint(wood.Mix(Palette.Cocoa, .15f).WithGloss(.3f)), drawerSize);
                DrawFoldedClothes(mesh, drawerSize, firstColour: drawer);
            });
        }
        return model;
    }

    /// <summary>Pulls out the drawers of a chest of drawers. Each drawer slides out less far than the drawer below it.</summary>
    public static void SlideDrawers(Pose pose, float open)
    {
        for (int i = 0; i < drawerJoints.Length; i++) pose.Move(drawerJoints[i], z: -open * (1 - i * .28f));
    }

    static void DrawDrawerFront(MeshBuilder mesh, Vector3 size)
    {
        mesh.AddBox(0, 0, -.02f, new(size.X, size.Y, .2f), edgeRadius: .08f);
        bool hasTwoKnobs = size.X > 2.2f;
        float knobX = hasTwoKnobs ? size.X * .28f : 0;
        mesh.SetPaint(Palette.Honey).ForBothSides(knobX, x => mesh.AddSphere(new(x, 0, -.2f), radius: .13f, detail: 5));
    }

    static void DrawDrawerBox(MeshBuilder mesh, Vector3 size)
    {
        mesh.ForBothSides(size.X / 2 - .08f,
            x => mesh.AddBox(x, -.04f, size.Z / 2, new(.1f, size.Y - .14f, size.Z), edgeRadius: .03f, steps: 1));
        mesh.AddBox(0, -size.Y / 2 + .1f, size.Z / 2, new(size.X - .1f, .1f, size.Z), edgeRadius: .03f, steps: 1);
    }

    static void DrawFoldedClothes(MeshBuilder mesh, Vector3 drawerSize, int firstColour)
    {
        Colour[] colours = [Palette.Sky, Palette.Poppy, Palette.Honey, Palette.Lime];
        Vector3 size = new(drawerSize.X * .26f, drawerSize.Y * .62f, .6f);
        for (int i = 0; i < 3; i++)
            mesh.SetPaint(colours[(firstColour + i) % colours.Length].WithGloss(.08f))
                .AddBox((i - 1) * drawerSize.X * .28f, drawerSize.Y * .1f, .45f, size, edgeRadius: .12f);
    }

    public static Toy CreateWardrobe(Colour wood, Colour doors)
    {
        const float Width = 3.3f;
        const float Height = 4.7f;
        const float Depth = 1.7f;
        const float LeafWidth = Width / 2 - .16f;
        var model = Bodywork.CreateStandingRig(DrawBody);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(Width / 2 - .14f, .5f, -Depth / 2 + .06f), CreateLeaf(left: false),
            leftModel: CreateLeaf(left: true));
        return new()
        {
            Name = "Wardrobe",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .8f,
                (pose, open) => pose.RotatePair(Joint.DoorRight, y: -112 * open)),
            Sockets = [Socket.Hold("Inside", new(0, .5f, -.1f))],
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
            AddClothes(x: -1.02f, Palette.Blossom, DrawDress);
            AddClothes(x: -.34f, Palette.Ocean, DrawCoat);
            AddClothes(x: .34f, Palette.Honey, DrawDress);
            AddClothes(x: 1.02f, Palette.Leaf, DrawCoat);
            mesh.SetPaint(Palette.Poppy).AddStandingBox(-.7f, .5f, -.1f, new(.42f, .26f, .75f), edgeRadius: .12f);
            mesh.AddStandingBox(-.2f, .5f, -.1f, new(.42f, .26f, .75f), edgeRadius: .12f);

            void AddClothes(float x, Colour colour, Action<MeshBuilder> draw)
            {
                using var _ = mesh.PushTransform(new Vector3(x, Height - .8f, 0), yaw: 16);
                mesh.SetPaint(Palette.Straw).AddTube(radius: .04f, segments: 6, new(0, .1f, 0), new(0, -.12f, 0));
                draw(mesh.SetPaint(colour.WithGloss(.1f)));
            }
        }
    }

    static void DrawDress(MeshBuilder mesh) => DrawGarment(mesh, length: 2.3f, hemHalfWidth: .52f);

    static void DrawCoat(MeshBuilder mesh) => DrawGarment(mesh, length: 1.7f, hemHalfWidth: .4f);

    /// <summary>Draws a piece of clothing that hangs down from the origin.</summary>
    static void DrawGarment(MeshBuilder mesh, float length, float hemHalfWidth)
    {
        var outline = mesh.RoundedOutline(.1f,
            new(-hemHalfWidth, -length), new(hemHalfWidth, -length), new(.26f, -.75f), new(.42f, -.36f), new(.1f, -.12f),
            new(-.1f, -.12f), new(-.42f, -.36f), new(-.26f, -.75f));
        mesh.AddExtruded(outline, thickness: .3f, edgeRadius: .1f);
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
        var model = Bodywork.CreateStandingRig(DrawBody);
        model.AddMovingPart(Joint.Lid, new(0, Height + .1f, Depth / 2), DrawLid);
        return new()
        {
            Name = "Toy chest",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 104 * open)),
            Sockets = [Socket.Hold("Inside", new(0, .6f, 0))],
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
                (direction * .08f).AtHeight(3.1f), (direction * .5f).AtHeight(3.15f), (direction * .62f).AtHeight(3.42f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddTube(segments: 10, t => .2f - .05f * t,
            new(-.55f, 3.36f, -.3f), new(-.62f, 2.9f, -.38f), new(-.5f, 2.1f, -.3f));
        mesh.SetPaint(Palette.Sky).AddRevolved(new(.62f, 3.34f, -.1f), segments: 20, edgeRadius: .05f,
            new(.62f, 0), new(.62f, .1f), new(.36f, .14f), new(.32f, .42f), new(0, .46f));
    }
}
