using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Models of the toys on the play mat, which also appear as obstacles in the maze.</summary>
static class MatToys
{
    static readonly Colour wood = new(0xEFC68F);
    static readonly Colour cream = new(0xFFF4DC);
    static readonly Colour leaf = new(0x5DB565);
    static readonly Colour glass = new(0x9FDCEB);
    static readonly Colour roofRed = new(0xE8604C);
    static readonly Colour roofBlue = new(0x4C93D6);
    static readonly Colour roofYellow = new(0xF7B93E);

    /// <summary>Themes of the maze. Most obstacles are flat flowers, so that the larger ones stay visible.</summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Village", Daisies, (10, Homes), (12, Fire), (10, Trees), (3, Apples), (9, Bus), (15, Buttercups)),
        new("Park", Daisies, (12, Pond), (9, Trees), (5, Firs), (4, Homes), (10, Train), (10, Slide), (15, Buttercups)),
        new("School street", Daisies, (12, School), (7, Rings), (7, Top), (7, Bus), (8, Trees), (7, Homes), (15, Buttercups)),
    ];

    /// <summary>Picture of the finish: a golden trophy under a chequered sign.</summary>
    public static Texture Finish { get; } = Take(CreateProp("Finish", static mesh =>
    {
        mesh.ForBothSides(1.55f, x =>
        {
            for (int i = 0; i < 5; i++)
                mesh.SetPaint(i % 2 == 0 ? Palette.Poppy : Palette.Milk).AddStandingBox(x, .2f + i * .56f, .1f,
                    new(.42f, .56f, .42f), .08f);
            mesh.SetPaint(wood).AddStandingBox(x, 0, .1f, new(.95f, .24f, .95f), .1f);
            mesh.SetPaint(roofYellow).AddSphere(new(x, 4.35f, .1f), .34f, detail: 6);
        });
        mesh.SetPaint(wood).AddBox(0, 3.5f, .1f, new(3.9f, 1.3f, .34f), .12f);
        for (int i = 0; i < 21; i++)
            mesh.SetPaint(i % 2 == 0 ? Palette.Milk : Palette.Night).AddBox((i % 7 - 3) * .5f, 3.1f + i / 7 * .4f, -.1f,
                new(.5f, .4f, .1f), .01f, steps: 1);
        using (mesh.PushTransform(new Vector3(0, 0, -.2f), scale: 1.35f)) mesh.AddModel(Toy.Trophy().Model!);
    }), width: 384, pitch: 24);

    public static Toy House { get; } = CreateProp("House", static mesh => AddHouse(mesh, 0, 2.5f, 1.7f, roofRed, cream));

    public static Toy TownHouse { get; } = CreateProp("Town house", static mesh =>
    {
        AddHouse(mesh, -.95f, 1.9f, 2.5f, roofBlue, new(0xFFD98A));
        AddHouse(mesh, 1, 2f, 1.6f, roofRed, cream);
    });

    public static Toy FireStation { get; } = CreateProp("Fire station", static mesh =>
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.25f)).AddStandingBox(.55f, 0, 0, new(3.5f, 2.1f, 2), .14f);
        mesh.SetPaint(wood).AddStandingBox(.55f, 2.1f, 0, new(3.8f, .3f, 2.3f), .1f);
        foreach (float x in stackalloc[] { -.28f, 1.38f })
        {
            mesh.SetPaint(cream).AddStandingBox(x, 0, -.98f, new(1.4f, 1.6f, .2f), .1f);
            for (int i = 0; i < 4; i++)
                mesh.SetPaint(i == 3 ? glass : new Colour(0xC9D3E4)).AddStandingBox(x, .08f + i * .36f, -1.07f,
                    new(1.16f, .3f, .12f), .05f);
        }
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Cocoa, .12f).WithGloss(.25f)).AddStandingBox(-1.85f, 0, .2f, new(1.35f, 3.3f, 1.5f), .14f);
        mesh.SetPaint(cream).AddStandingBox(-1.85f, 2.25f, -.52f, new(.95f, .8f, .14f), .1f);
        mesh.SetPaint(roofYellow).AddSphere(new(-1.85f, 2.64f, -.66f), new Vector3(.26f, .28f, .14f), detail: 6);
        mesh.SetPaint(roofYellow.WithGloss(.25f)).AddRevolved(new(-1.85f, 3.3f, .2f), 4, .06f, new(0, 0), new(1.2f, 0), new(0, 1.15f));
        using (mesh.PushTransform(new Vector3(.55f, 3.1f, -.3f))) mesh.SetPaint(cream).AddUprightDisc(.78f, .2f);
        using (mesh.PushTransform(new Vector3(.55f, 3.02f, -.55f)))
            mesh.SetPaint(Palette.Carrot).AddExtruded(Symbols.CreateDrop(mesh, .45f), .14f, .05f);
    });

    public static Toy SchoolHouse { get; } = CreateProp("School", static mesh =>
    {
        mesh.SetPaint(new Colour(0xFFC95C).WithGloss(.2f)).AddStandingBox(0, 0, 0, new(4.2f, 1.7f, 1.8f), .14f);
        Roof(mesh, 0, 4.2f, 1.7f, .9f, roofBlue);
        foreach (float x in stackalloc[] { -1.55f, 1.55f })
        {
            mesh.SetPaint(cream).AddStandingBox(x, .5f, -.93f, new(.85f, .85f, .1f), .08f);
            mesh.SetPaint(glass).AddStandingBox(x, .6f, -.98f, new(.64f, .64f, .1f), .06f);
        }
        AddHouse(mesh, 0, 1.7f, 2.3f, roofRed, cream);
    });

    public static Toy Tree { get; } = CreateProp("Tree", static mesh => AddCrown(mesh, 0, 0, 1, leaf));

    public static Toy AppleTree { get; } = CreateProp("Apple tree", static mesh =>
    {
        AddCrown(mesh, 0, 0, 1, new(0x7CC558));
        foreach (var (x, y) in new[] { (-.55f, 2.1f), (.3f, 2.5f), (.6f, 1.8f), (-.1f, 1.7f) })
            mesh.SetPaint(Palette.Poppy)
                .AddSphere(new(x, y, -MathF.Sqrt(MathF.Max(1.21f - x * x - (y - 2.1f) * (y - 2.1f), 0))), .2f, detail: 4);
    });

    public static Toy Grove { get; } = CreateProp("Grove", static mesh =>
    {
        AddCrown(mesh, -1.15f, .7f, 1.05f, leaf);
        AddCrown(mesh, 1.1f, .6f, .9f, new(0x8ACB57));
        AddCone(mesh, -.05f, -.6f, 1.05f);
    });

    public static Toy Fir { get; } = CreateProp("Fir", static mesh => AddCone(mesh, 0, 0, 1));

    public static Toy DuckPond { get; } = CreateProp("Pond", static mesh =>
    {
        using (mesh.PushScale(x: 1.35f))
        {
            mesh.SetPaint(cream).AddFlatDisc(1.95f, .1f, edge: .05f, segments: 40);
            mesh.SetPaint(new Colour(0x62BDE8).WithGloss(.6f)).AddFlatDisc(1.72f, .16f, edge: .05f, segments: 40);
        }
        mesh.SetPaint(new Colour(0xBDE8F8).WithGloss(.4f));
        foreach (var (x, z, width) in new[] { (-1.1f, -.9f, .9f), (1.2f, .4f, 1.1f), (.5f, -1.1f, .6f) })
            mesh.AddBox(x, .17f, z, new(width, .03f, .12f), .01f, steps: 1);
        foreach (var (x, z) in new[] { (-1.5f, .3f), (-.95f, .75f), (1.4f, -.5f) })
        {
            using (mesh.PushTransform(x, .16f, z)) mesh.SetPaint(leaf).AddFlatDisc(.34f, .07f);
            mesh.SetPaint(Palette.Blossom).AddSphere(new(x, .3f, z), .13f, detail: 3);
        }
        using (mesh.PushTransform(new Vector3(.1f, .1f, 0), yaw: 50, scale: 1.15f)) mesh.AddModel(Toy.RubberDuck().Model!);
    });

    /// <summary>The edge and the fringe of the mat. The textured surface is a separate mesh.</summary>
    public static Toy Underlay { get; } = new()
    {
        Name = "Play mat",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(static mesh =>
        {
            Vector2 half = MatArt.Size / 2;
            // The centre is left out, because it is hidden under the textured surface.
            mesh.SetPaint(new Colour(0x2F8B9A)).AddExtruded(Sheet(half), .36f, .1f, Sheet(half - Vector2.One));

            Outline Sheet(Vector2 to) => mesh.RoundedOutline(.55f, -to, new(to.X, -to.Y), to, new(-to.X, to.Y));

            mesh.SetPaint(cream);
            for (int i = 0; i < 38; i++)
                mesh.ForBothSides(half.X + .3f, x => mesh.AddBox(x, (i - 18.5f) * .44f, -.02f, new(.75f, .2f, .16f), .07f, steps: 1));
        }),
    };

    /// <summary>Builds the textured surface of the mat: a rectangle with round corners.</summary>
    public static void BuildFace(DynamicMesh face)
    {
        const float CornerRadius = .5f;
        var half = MatArt.Size / 2;
        var innerHalf = half - new Vector2(CornerRadius);
        foreach (var direction in Angle.Directions(48, from: 3))
        {
            var corner = new Vector2(MathF.Sign(direction.X), MathF.Sign(direction.Y)) * innerHalf;
            var point = corner + direction * CornerRadius;
            face.Vertices.Add(new(point, 0));
            face.TextureCoordinates.Add((point + half) / MatArt.Size);
            face.Normals.Add(-Vector3.UnitZ);
            if (face.Vertices.Count > 2) face.Triangles.AddRange([0, face.Vertices.Count - 1, face.Vertices.Count - 2]);
        }
        face.Upload();
    }

    static MazeObstacle Daisies => field ??= CreateFlower(0xFFFFF6E0);

    static MazeObstacle Buttercups => field ??= CreateFlower(0xFFFFD65A);

    static MazeObstacle Homes => field ??= new(Take(House), "wood_knock") { Large = Big(TownHouse, "wood_knock") };

    static MazeObstacle Trees => field ??= new(Take(Tree), "bush_ontap") { Large = Big(Grove, "bush_ontap") };

    static MazeObstacle Firs => field ??= new(Take(Fir), "bush_ontap") { Large = Big(Grove, "bush_ontap") };

    static MazeObstacle Apples => field ??= new(Take(AppleTree), "bush_ontap");

    static MazeObstacle Fire => field ??= CreateFlower(0xFFF79BB0, Big(FireStation, "sfx_tsg_loader_bell"));

    static MazeObstacle School => field ??= CreateFlower(0xFFF79BB0, Big(SchoolHouse, "sfx_sd_school_bell"));

    static MazeObstacle Pond => field ??= CreateFlower(0xFFF79BB0, Big(DuckPond, "duck_call", height: 5.8f));

    static MazeObstacle Bus => field ??= CreateFlower(0xFFF79BB0, Big(Toy.Bus(Palette.Honey), "truck_horn", yaw: 118));

    static MazeObstacle Train => field ??= CreateFlower(0xFFF79BB0, Big(Toy.ToyTrain(), "train_whistle", yaw: 20, height: 5.2f));

    static MazeObstacle Slide => field ??= CreateFlower(0xFFF79BB0, Big(Toy.Slide(), "wood_knock", yaw: -50));

    static MazeObstacle Rings => field ??= CreateFlower(0xFFF79BB0, Big(Toy.StackingRings(), "wood_knock"));

    static MazeObstacle Top => field ??= CreateFlower(0xFFF79BB0, Big(Toy.SpinningTop(), "wood_knock"));

    /// <summary>Renders the pictures of a car with its driver for the maze.</summary>
    public static MazeVehicleSprites RenderSprites(Car car) => MazeVehicleSprites.FromPortrait(new(car)
    {
        Width = 512,
        Margin = .05f,
        Customise = sceneObject =>
        {
            var seat = sceneObject.RequireInChildren<ComponentType_Top>().Seat.Transform;
            var person = sceneObject.Scene.Add(Toy.RoundPerson(CarDrivers.All[CarSelector.GetDriverByTop(car.Top)]), parent: seat);
            var pose = new Pose();
            FigureClips.Steering.Apply(pose, 0);
            person.Require<RiggedModelRenderer>().ApplyPose(pose);
        },
    });

    // Adds a house with a gable roof and windows.
    static void AddHouse(MeshBuilder mesh, float x, float width, float height, Colour roof, Colour wall)
    {
        mesh.SetPaint(wall.WithGloss(.2f)).AddStandingBox(x, 0, 0, new(width, height, 1.9f), .12f);
        Roof(mesh, x, width, height, .42f * width, roof);
        mesh.SetPaint(roof.Mix(Palette.Cocoa, .15f)).AddStandingBox(x, 0, -.98f, new(.62f, 1.05f, .14f), .1f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(x + .17f, .5f, -1.07f), .07f, detail: 3);
        mesh.ForBothSides(.32f * width, side => Window(mesh, x + side, .45f, width > 2.2f ? .5f : .34f));
        if (height > 2) mesh.ForBothSides(.24f * width, side => Window(mesh, x + side, 1.5f, .5f));
        mesh.SetPaint(glass).AddSphere(new(x, height + .16f * width, -.95f), new Vector3(.2f, .2f, .08f), detail: 5);
    }

    static void Window(MeshBuilder mesh, float x, float y, float width)
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(x, y, -.95f, new(width + .14f, .64f, .1f), .05f);
        mesh.SetPaint(glass).AddStandingBox(x, y + .07f, -.99f, new(width, .5f, .1f), .04f);
    }

    static void Roof(MeshBuilder mesh, float x, float width, float y, float height, Colour colour)
    {
        using (mesh.PushTransform(x, y - .04f, 0))
            mesh.SetPaint(wood.WithGloss(.15f))
                .AddExtruded(mesh.RoundedOutline(.06f, new(-width / 2, 0), new(width / 2, 0), new(0, height)), 1.86f, .06f);
        float angle = float.RadiansToDegrees(MathF.Atan2(height, width / 2));
        float length = MathF.Sqrt(height * height + width * width / 4) + .3f;
        mesh.SetPaint(colour.WithGloss(.25f));
        foreach (int side in stackalloc[] { -1, 1 })
            using (mesh.PushTransform(new Vector3(x + side * (width / 4 + .06f), y + height / 2 + .06f, 0), roll: -side * angle))
                mesh.AddBox(0, 0, 0, new(length, .24f, 2.3f), .08f);
    }

    static void AddCrown(MeshBuilder mesh, float x, float z, float size, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 0, z), scale: size);
        mesh.SetPaint(wood).AddFlatDisc(.7f, .16f, edge: .06f);
        mesh.AddTube(.19f, 10, new(0, .1f, 0), new(0, 1.3f, 0));
        mesh.SetPaint(colour.WithGloss(.2f)).AddSphere(new(0, 2.1f, 0), 1.1f, detail: 9);
        mesh.SetPaint(colour.Mix(Palette.Milk, .3f).WithGloss(.2f)).AddSphere(new(-.32f, 2.5f, -.36f), .62f, detail: 7);
    }

    static void AddCone(MeshBuilder mesh, float x, float z, float size)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 0, z), scale: size);
        mesh.SetPaint(wood).AddFlatDisc(.66f, .16f, edge: .06f);
        mesh.AddTube(.17f, 10, new(0, .1f, 0), new(0, .8f, 0));
        for (int i = 0; i < 3; i++)
        {
            mesh.SetPaint(new Colour(0x3E9C74).Mix(Palette.Milk, i * .1f).WithGloss(.2f));
            mesh.AddRevolved(new(0, .6f + i * .72f, 0), 28, .08f, new(0, 0), new(1.05f - i * .22f, 0), new(0, 1.3f));
        }
        mesh.SetPaint(roofYellow).AddSphere(new(0, 3.35f, 0), .17f, detail: 4);
    }

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };

    // Returns an obstacle that shows a flower. Where there is enough space, it is replaced by a larger obstacle.
    static MazeObstacle CreateFlower(uint petals, MazeObstacle? large = null) =>
        new(MatArt.Flower(petals), "bush_ontap") { IsFlat = true, Large = large };

    static MazeObstacle Big(Toy toy, string sound, float yaw = 0, float? height = null) =>
        new(Take(toy, width: 384, yaw, height: height), sound);

    /// <summary>Renders a picture of a toy.</summary>
    /// <param name="height">Height of the visible area, in toy units. If null, the picture shows the whole toy. Flat toys need a height, so
    /// that they stand on their shadow.</param>
    static Texture Take(Toy toy, int width = 192, float yaw = 0, float pitch = 40, float? height = null) => new Portrait(toy)
    {
        Width = width,
        Yaw = yaw,
        Pitch = pitch,
        Crop = height is { } units ? (new(0, .19f * units), units) : null,
    }.CreateTexture();
}
