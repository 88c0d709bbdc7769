using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Models of the toys on the play mat, which also appear as obstacles in the maze.</summary>
static class PlayMatToys
{
    static readonly Colour wood = new(0xEFC68F);
    static readonly Colour cream = new(0xFFF4DC);
    static readonly Colour leaf = new(0x5DB565);
    static readonly Colour glass = new(0x9FDCEB);
    static readonly Colour roofRed = new(0xE8604C);
    static readonly Colour roofBlue = new(0x4C93D6);
    static readonly Colour roofYellow = new(0xF7B93E);

    /// <summary>
    /// Themes of the car maze, each with its obstacles. Most obstacles are flat flowers, so that the larger ones stay visible.
    /// </summary>
    public static MazeTheme[] Themes => field ??=
    [
        new("Village", Daisies,
            (Weight: 10, Homes), (Weight: 12, FireStations), (Weight: 10, Trees), (Weight: 3, Apples),
            (Weight: 9, Buses), (Weight: 15, Buttercups)),
        new("Park", Daisies,
            (Weight: 12, Ponds), (Weight: 9, Trees), (Weight: 5, Firs), (Weight: 4, Homes),
            (Weight: 10, Trains), (Weight: 10, Slides), (Weight: 15, Buttercups)),
        new("School street", Daisies,
            (Weight: 12, Schools), (Weight: 7, RingStackers), (Weight: 7, SpinningTops), (Weight: 7, Buses),
            (Weight: 8, Trees), (Weight: 7, Homes), (Weight: 15, Buttercups)),
    ];

    /// <summary>Texture of the maze's finish: a golden trophy under a chequered sign.</summary>
    public static Texture Finish { get; } = RenderPicture(CreateProp("Finish", static mesh =>
    {
        mesh.ForBothSides(1.55f, DrawPost);
        mesh.Paint = wood;
        mesh.AddBox(0, 3.5f, .1f, new(3.9f, 1.3f, .34f), edgeRadius: .12f);
        DrawChequers();
        using (mesh.PushTransform(new Vector3(0, 0, -.2f), scale: 1.35f)) mesh.AddModel(Toy.Trophy().Model!);

        void DrawPost(float x)
        {
            const float StripeHeight = .56f;
            for (int i = 0; i < 5; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
                mesh.AddStandingBox(x, .2f + i * StripeHeight, .1f, new(.42f, StripeHeight, .42f), edgeRadius: .08f);
            }
            mesh.Paint = wood;
            mesh.AddStandingBox(x, 0, .1f, new(.95f, .24f, .95f), edgeRadius: .1f);
            mesh.Paint = roofYellow;
            mesh.AddSphere(new(x, 4.35f, .1f), radius: .34f, detail: 6);
        }

        void DrawChequers()
        {
            const int Columns = 7;
            const int Rows = 3;
            for (int i = 0; i < Columns * Rows; i++)
            {
                int column = i % Columns;
                int row = i / Columns;
                mesh.Paint = i % 2 == 0 ? Palette.Milk : Palette.Night;
                mesh.AddBox((column - 3) * .5f, 3.1f + row * .4f, -.1f, new(.5f, .4f, .1f), edgeRadius: .01f, steps: 1);
            }
        }
    }), width: 384, pitch: 24);

    public static Toy House { get; } = CreateProp("House", static mesh => DrawHouse(mesh, x: 0, width: 2.5f, height: 1.7f, roofRed, cream));

    public static Toy TownHouse { get; } = CreateProp("Town house", static mesh =>
    {
        DrawHouse(mesh, x: -.95f, width: 1.9f, height: 2.5f, roofBlue, new(0xFFD98A));
        DrawHouse(mesh, x: 1, width: 2, height: 1.6f, roofRed, cream);
    });

    public static Toy FireStation { get; } = CreateProp("Fire station", static mesh =>
    {
        const float GarageX = .55f;
        const float TowerX = -1.85f;
        DrawGarage();
        foreach (float x in stackalloc[] { -.28f, 1.38f }) DrawGarageDoor(x);
        DrawTower();
        DrawSign();

        void DrawGarage()
        {
            mesh.Paint = Palette.Poppy.WithGloss(.25f);
            mesh.AddStandingBox(GarageX, 0, 0, new(3.5f, 2.1f, 2), edgeRadius: .14f);
            mesh.Paint = wood;
            mesh.AddStandingBox(GarageX, 2.1f, 0, new(3.8f, .3f, 2.3f), edgeRadius: .1f);
        }

        void DrawGarageDoor(float x)
        {
            mesh.Paint = cream;
            mesh.AddStandingBox(x, 0, -.98f, new(1.4f, 1.6f, .2f), edgeRadius: .1f);
            // The uppermost of the four panels is a window.
            for (int i = 0; i < 4; i++)
            {
                mesh.Paint = i == 3 ? glass : new Colour(0xC9D3E4);
                mesh.AddStandingBox(x, .08f + i * .36f, -1.07f, new(1.16f, .3f, .12f), edgeRadius: .05f);
            }
        }

        // The tower has an alarm bell.
        void DrawTower()
        {
            mesh.Paint = Palette.Poppy.Mix(Palette.Cocoa, .12f).WithGloss(.25f);
            mesh.AddStandingBox(TowerX, 0, .2f, new(1.35f, 3.3f, 1.5f), edgeRadius: .14f);
            mesh.Paint = cream;
            mesh.AddStandingBox(TowerX, 2.25f, -.52f, new(.95f, .8f, .14f), edgeRadius: .1f);
            mesh.Paint = roofYellow;
            mesh.AddSphere(new(TowerX, 2.64f, -.66f), new Vector3(.26f, .28f, .14f), detail: 6);
            mesh.Paint = roofYellow.WithGloss(.25f);
            mesh.AddRevolved(new(TowerX, 3.3f, .2f), segments: 4, edgeRadius: .06f, new(0, 0), new(1.2f, 0), new(0, 1.15f));
        }

        void DrawSign()
        {
            mesh.Paint = cream;
            using (mesh.PushTransform(GarageX, 3.1f, -.3f)) mesh.AddUprightDisc(radius: .78f, thickness: .2f);
            mesh.Paint = Palette.Carrot;
            using (mesh.PushTransform(GarageX, 3.02f, -.55f))
                mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .45f), thickness: .14f, edgeRadius: .05f);
        }
    });

    public static Toy SchoolHouse { get; } = CreateProp("School", static mesh =>
    {
        const float Width = 4.2f;
        const float WallHeight = 1.7f;
        mesh.Paint = new Colour(0xFFC95C).WithGloss(.2f);
        mesh.AddStandingBox(0, 0, 0, new(Width, WallHeight, 1.8f), edgeRadius: .14f);
        DrawRoof(mesh, x: 0, y: WallHeight, Width, height: .9f, roofBlue);
        foreach (float x in stackalloc[] { -1.55f, 1.55f }) DrawSchoolWindow(mesh, x);
        // Entrance in the middle.
        DrawHouse(mesh, x: 0, width: 1.7f, height: 2.3f, roofRed, cream);

        static void DrawSchoolWindow(MeshBuilder mesh, float x)
        {
            mesh.Paint = cream;
            mesh.AddStandingBox(x, .5f, -.93f, new(.85f, .85f, .1f), edgeRadius: .08f);
            mesh.Paint = glass;
            mesh.AddStandingBox(x, .6f, -.98f, new(.64f, .64f, .1f), edgeRadius: .06f);
        }
    });

    public static Toy Tree { get; } = CreateProp("Tree", static mesh => DrawTree(mesh, x: 0, z: 0, size: 1, leaf));

    public static Toy AppleTree { get; } = CreateProp("Apple tree", static mesh =>
    {
        const float CrownHeight = 2.1f;
        const float SquaredCrownRadius = 1.21f;
        DrawTree(mesh, x: 0, z: 0, size: 1, new(0x7CC558));
        mesh.Paint = Palette.Poppy;
        foreach (var (x, y) in new[] { (-.55f, 2.1f), (.3f, 2.5f), (.6f, 1.8f), (-.1f, 1.7f) })
        {
            // The apples hang on the surface of the round crown.
            float squaredDepth = SquaredCrownRadius - x * x - (y - CrownHeight) * (y - CrownHeight);
            mesh.AddSphere(new(x, y, -MathF.Sqrt(MathF.Max(squaredDepth, 0))), radius: .2f, detail: 4);
        }
    });

    public static Toy Grove { get; } = CreateProp("Grove", static mesh =>
    {
        DrawTree(mesh, x: -1.15f, z: .7f, size: 1.05f, leaf);
        DrawTree(mesh, x: 1.1f, z: .6f, size: .9f, new(0x8ACB57));
        DrawFir(mesh, x: -.05f, z: -.6f, size: 1.05f);
    });

    public static Toy Fir { get; } = CreateProp("Fir", static mesh => DrawFir(mesh, x: 0, z: 0, size: 1));

    public static Toy DuckPond { get; } = CreateProp("Pond", static mesh =>
    {
        DrawWater();
        DrawWaves();
        DrawWaterLilies();
        using (mesh.PushTransform(new Vector3(.1f, .1f, 0), yaw: 50, scale: 1.15f)) mesh.AddModel(Toy.RubberDuck().Model!);

        void DrawWater()
        {
            using var _ = mesh.PushScale(x: 1.35f);
            mesh.Paint = cream;
            mesh.AddCylinder(radius: 1.95f, height: .1f, edgeRadius: .05f, segments: 40);
            mesh.Paint = new Colour(0x62BDE8).WithGloss(.6f);
            mesh.AddCylinder(radius: 1.72f, height: .16f, edgeRadius: .05f, segments: 40);
        }

        void DrawWaves()
        {
            mesh.Paint = new Colour(0xBDE8F8).WithGloss(.4f);
            foreach (var (x, z, width) in new[] { (-1.1f, -.9f, .9f), (1.2f, .4f, 1.1f), (.5f, -1.1f, .6f) })
                mesh.AddBox(x, .17f, z, new(width, .03f, .12f), edgeRadius: .01f, steps: 1);
        }

        void DrawWaterLilies()
        {
            foreach (var (x, z) in new[] { (-1.5f, .3f), (-.95f, .75f), (1.4f, -.5f) })
            {
                mesh.Paint = leaf;
                using (mesh.PushTransform(x, .16f, z)) mesh.AddCylinder(radius: .34f, height: .07f);
                mesh.Paint = Palette.Blossom;
                mesh.AddSphere(new(x, .3f, z), radius: .13f, detail: 3);
            }
        }
    });

    /// <summary>Model of the play mat's edge and fringe. The textured surface of the mat is a separate mesh.</summary>
    public static Toy MatEdge { get; } = new()
    {
        Name = "Play mat",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(static mesh =>
        {
            Vector2 half = PlayMatTextures.Size / 2;
            DrawEdge();
            DrawFringe();

            void DrawEdge()
            {
                mesh.Paint = new Colour(0x2F8B9A);
                // The centre is left out, because it is hidden under the textured surface.
                mesh.AddExtruded(CreateOutline(half), thickness: .36f, edgeRadius: .1f, CreateOutline(half - Vector2.One));
            }

            void DrawFringe()
            {
                mesh.Paint = cream;
                for (int i = 0; i < 38; i++)
                {
                    float y = (i - 18.5f) * .44f;
                    mesh.ForBothSides(half.X + .3f, x => mesh.AddBox(x, y, -.02f, new(.75f, .2f, .16f), edgeRadius: .07f, steps: 1));
                }
            }

            Outline CreateOutline(Vector2 corner) =>
                mesh.RoundedOutline(.55f, -corner, new(corner.X, -corner.Y), corner, new(-corner.X, corner.Y));
        }),
    };

    /// <summary>Builds the textured surface of the play mat: a rectangle with round corners.</summary>
    public static void BuildMatSurface(DynamicMesh face)
    {
        const float CornerRadius = .5f;
        var half = PlayMatTextures.Size / 2;
        var innerHalf = half - new Vector2(CornerRadius);
        foreach (var direction in Angle.Directions(48, startAngle: 3))
        {
            var corner = new Vector2(MathF.Sign(direction.X), MathF.Sign(direction.Y)) * innerHalf;
            var point = corner + direction * CornerRadius;
            face.Vertices.Add(new(point, 0));
            face.TextureCoordinates.Add((point + half) / PlayMatTextures.Size);
            face.Normals.Add(-Vector3.UnitZ);
            if (face.Vertices.Count > 2) face.Triangles.AddRange([0, face.Vertices.Count - 1, face.Vertices.Count - 2]);
        }
        face.ApplyChanges();
    }

    static MazeObstacle Daisies => field ??= CreateFlower(0xFFFFF6E0);

    static MazeObstacle Buttercups => field ??= CreateFlower(0xFFFFD65A);

    static MazeObstacle Homes =>
        field ??= new(RenderPicture(House), Sound: "wood_knock") { Large = CreateLarge(TownHouse, sound: "wood_knock") };

    static MazeObstacle Trees =>
        field ??= new(RenderPicture(Tree), Sound: "bush_ontap") { Large = CreateLarge(Grove, sound: "bush_ontap") };

    static MazeObstacle Firs => field ??= new(RenderPicture(Fir), Sound: "bush_ontap") { Large = CreateLarge(Grove, sound: "bush_ontap") };

    static MazeObstacle Apples => field ??= new(RenderPicture(AppleTree), Sound: "bush_ontap");

    static MazeObstacle FireStations => field ??= CreatePinkFlower(large: CreateLarge(FireStation, sound: "sfx_tsg_loader_bell"));

    static MazeObstacle Schools => field ??= CreatePinkFlower(large: CreateLarge(SchoolHouse, sound: "sfx_sd_school_bell"));

    static MazeObstacle Ponds => field ??= CreatePinkFlower(large: CreateLarge(DuckPond, sound: "duck_call", height: 5.8f));

    static MazeObstacle Buses => field ??= CreatePinkFlower(large: CreateLarge(Toy.Bus(Palette.Honey), sound: "truck_horn", yaw: 118));

    static MazeObstacle Trains => field ??= CreatePinkFlower(
        large: CreateLarge(Toy.ToyTrain(), sound: "train_whistle", yaw: 20, height: 5.2f));

    static MazeObstacle Slides => field ??= CreatePinkFlower(large: CreateLarge(Toy.Slide(), sound: "wood_knock", yaw: -50));

    static MazeObstacle RingStackers => field ??= CreatePinkFlower(large: CreateLarge(Toy.StackingRings(), sound: "wood_knock"));

    static MazeObstacle SpinningTops => field ??= CreatePinkFlower(large: CreateLarge(Toy.SpinningTop(), sound: "wood_knock"));

    /// <summary>Renders the textures of a car with its driver for the maze.</summary>
    public static MazeVehicleSprites RenderSprites(Car car) => MazeVehicleSprites.FromPortrait(new(car)
    {
        Width = 512,
        Margin = .05f,
        Customise = sceneObject =>
        {
            var seat = sceneObject.RequireInChildren<ComponentType_Top>().Seat.Transform;
            var driver = CarDrivers.All[CarSelector.GetDriverByTop(car.Top)];
            var person = sceneObject.Scene.Add(Toy.RoundPerson(driver), parent: seat);
            var pose = new Pose();
            FigureClips.Steering.Apply(pose, 0);
            person.Require<RiggedModelRenderer>().ApplyPose(pose);
        },
    });

    /// <summary>Adds a toy house with a gable roof to the mesh. A high house has windows on two floors.</summary>
    static void DrawHouse(MeshBuilder mesh, float x, float width, float height, Colour roof, Colour wall)
    {
        const float MinTwoFloorHeight = 2;
        const float WideHouseWidth = 2.2f;
        mesh.Paint = wall.WithGloss(.2f);
        mesh.AddStandingBox(x, 0, 0, new(width, height, 1.9f), edgeRadius: .12f);
        DrawRoof(mesh, x, y: height, width, height: .42f * width, roof);
        DrawDoor(mesh, x, roof.Mix(Palette.Cocoa, .15f));
        float windowWidth = width > WideHouseWidth ? .5f : .34f;
        mesh.ForBothSides(.32f * width, side => DrawWindow(mesh, x + side, .45f, windowWidth));
        if (height > MinTwoFloorHeight) mesh.ForBothSides(.24f * width, side => DrawWindow(mesh, x + side, 1.5f, width: .5f));
        // Round window in the gable.
        mesh.Paint = glass;
        mesh.AddSphere(new(x, height + .16f * width, -.95f), new Vector3(.2f, .2f, .08f), detail: 5);
    }

    static void DrawDoor(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(x, 0, -.98f, new(.62f, 1.05f, .14f), edgeRadius: .1f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(x + .17f, .5f, -1.07f), radius: .07f, detail: 3);
    }

    static void DrawWindow(MeshBuilder mesh, float x, float y, float width)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(x, y, -.95f, new(width + .14f, .64f, .1f), edgeRadius: .05f);
        mesh.Paint = glass;
        mesh.AddStandingBox(x, y + .07f, -.99f, new(width, .5f, .1f), edgeRadius: .04f);
    }

    /// <summary>Adds a gable of a toy house with a roof on it to the mesh.</summary>
    /// <param name="y">Height of the eaves.</param>
    /// <param name="height">Height of the ridge above the eaves.</param>
    static void DrawRoof(MeshBuilder mesh, float x, float y, float width, float height, Colour colour)
    {
        const float Overhang = .3f;
        mesh.Paint = wood.WithGloss(.15f);
        using (mesh.PushTransform(x, y - .04f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-width / 2, 0), new(width / 2, 0), new(0, height)), thickness: 1.86f,
                edgeRadius: .06f);
        float angle = float.RadiansToDegrees(MathF.Atan2(height, width / 2));
        float length = MathF.Sqrt(height * height + width * width / 4) + Overhang;
        mesh.Paint = colour.WithGloss(.25f);
        foreach (int side in stackalloc[] { -1, 1 })
        {
            var centre = new Vector3(x + side * (width / 4 + .06f), y + height / 2 + .06f, 0);
            using (mesh.PushTransform(centre, roll: -side * angle)) mesh.AddBox(0, 0, 0, new(length, .24f, 2.3f), edgeRadius: .08f);
        }
    }

    static void DrawTree(MeshBuilder mesh, float x, float z, float size, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 0, z), scale: size);
        mesh.Paint = wood;
        mesh.AddCylinder(radius: .7f, height: .16f, edgeRadius: .06f);
        mesh.AddTube(radius: .19f, segments: 10, new(0, .1f, 0), new(0, 1.3f, 0));
        mesh.Paint = colour.WithGloss(.2f);
        mesh.AddSphere(new(0, 2.1f, 0), radius: 1.1f, detail: 9);
        mesh.Paint = colour.Mix(Palette.Milk, .3f).WithGloss(.2f);
        mesh.AddSphere(new(-.32f, 2.5f, -.36f), radius: .62f, detail: 7);
    }

    static void DrawFir(MeshBuilder mesh, float x, float z, float size)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 0, z), scale: size);
        mesh.Paint = wood;
        mesh.AddCylinder(radius: .66f, height: .16f, edgeRadius: .06f);
        mesh.AddTube(radius: .17f, segments: 10, new(0, .1f, 0), new(0, .8f, 0));
        for (int i = 0; i < 3; i++)
        {
            mesh.Paint = new Colour(0x3E9C74).Mix(Palette.Milk, i * .1f).WithGloss(.2f);
            mesh.AddRevolved(new(0, .6f + i * .72f, 0), segments: 28, edgeRadius: .08f, new(0, 0), new(1.05f - i * .22f, 0), new(0, 1.3f));
        }
        mesh.Paint = roofYellow;
        mesh.AddSphere(new(0, 3.35f, 0), radius: .17f, detail: 4);
    }

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };

    static MazeObstacle CreatePinkFlower(MazeObstacle large) => CreateFlower(0xFFF79BB0, large);

    // Creates an obstacle that shows a flower. Where there is enough space in the maze, it is replaced by a larger obstacle.
    static MazeObstacle CreateFlower(uint petals, MazeObstacle? large = null) =>
        new(PlayMatTextures.CreateFlower(petals), Sound: "bush_ontap") { IsFlat = true, Large = large };

    static MazeObstacle CreateLarge(Toy toy, string sound, float yaw = 0, float? height = null) =>
        new(RenderPicture(toy, width: 384, yaw, height: height), sound);

    /// <summary>Renders a toy to a texture for the maze.</summary>
    /// <param name="height">Height of the visible area, in toy units. If null, the picture shows the whole toy. Flat toys need a height, so
    /// that they stand on their shadow.</param>
    static Texture RenderPicture(Toy toy, int width = 192, float yaw = 0, float pitch = 40, float? height = null) => new Portrait(toy)
    {
        Width = width,
        Yaw = yaw,
        Pitch = pitch,
        Crop = height is { } units ? (new(0, .19f * units), units) : null,
    }.CreateTexture();
}
