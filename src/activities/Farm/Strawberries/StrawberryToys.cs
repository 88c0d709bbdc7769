namespace Mobbi.Farm;

/// <summary>Models and particle effects for the strawberry patch.</summary>
static class StrawberryToys
{
    /// <summary>Height of a flower and of a strawberry, in local units. On the plant, both are scaled down to about a tenth.</summary>
    public const float BerryHeight = 7;

    public static readonly Colour Soil = new(0x5C3A28);

    // X coordinate of the left end of the strawberry bed, in toy units.
    const float BedLeft = -7;
    /// <summary>X coordinate of the right end of the strawberry bed, in toy units.</summary>
    const float BedRight = 6.2f;

    public static readonly Model Flower = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f))
            .AddExtruded(Garden.CreatePetals(mesh, 5, inner: 1.5f, outer: 3.2f), thickness: .7f, edgeRadius: .3f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.5f), new Vector3(1.2f, 1.2f, .7f));
    });

    /// <summary>Models of the strawberry after 0, 1 and 2 bites. The pivot is the centre.</summary>
    public static readonly Model[] StrawberryStages = [.. Enumerable.Range(0, 3).Select(bites => Model.Create(mesh =>
    {
        float height = Toy.Strawberry().Model![DetailLevel.Far].Bounds.Max.Y;
        using (mesh.PushTransform(new Vector3(0, -BerryHeight / 2, 0), scale: BerryHeight * 1.1f / height))
            mesh.AddModel(Toy.Strawberry(bites).Model!);
    }))];

    public static readonly Toy Plant = new()
    {
        Name = "Leaves",
        RiggedModel = CreatePlantRig(),
        Controller = StrawberryAnimators.Plant,
        CollisionShapes = [],
    };

    /// <summary>Model of the strawberry bed: three ridges of soil with pebbles, from left to right.</summary>
    public static readonly Toy Bed = new() { Name = "Bed", CollisionShapes = [], Model = Model.Create(DrawBed) };

    public static readonly Toy Scarecrow = new()
    {
        Name = "Scarecrow",
        CollisionShapes = [CollisionShape.Box(new(4, 4, .8f), new(0, 5.2f, 0))],
        Model = Model.Create(DrawScarecrow),
    };

    public static readonly Toy Mound = new()
    {
        Name = "Mound",
        CollisionShapes = [],
        Model = Model.Create(DrawMound),
    };

    public static readonly Toy Can = new()
    {
        Name = "Watering can",
        RiggedModel = FarmToys.CreateTiltingRig(Toy.WateringCan(Palette.Ocean.Mix(Palette.Sky, .35f)), pivotHeight: .5f),
        Controller = StrawberryAnimators.WateringCan,
        CollisionShapes = [CollisionShape.Box(new(2, 1.4f, 1), new(-.1f, .6f, 0))],
        Sockets = [new(SocketKind.Hold, new(-1.15f, .6f, 0), new(0, 0, 34), Joint.Body, CustomName: "Rose")],
    };

    public static readonly ParticleEffect WateringEffect = new("Water", system =>
    {
        ParticleEffect.Fountain.Configure(system);
        system.Prewarms = false;
        system.PlaysOnStart = false;
        system.Rate = 70;
        system.Shape = EmissionShape.Cone(angle: 16, radius: .15f);
        system.Speed = (.5f, .9f);
        system.Size = (.07f, .12f);
        system.Lifetime = .75f;
        system.Gravity = 16;
    });

    /// <summary>
    /// Model of the player's plate, which faces the camera. Its scale in the scene is <see cref="PlatesController.Plate2DMaxSize"/>.
    /// </summary>
    public static readonly Model PlayerPlate = Model.Create(mesh =>
    {
        using var upright = mesh.PushTransform(new Vector3(0, 0, .9f), pitch: -90, scale: 3);
        mesh.AddModel(Toy.Plate(Palette.Milk, Palette.Sky).Model!);
    });

    /// <summary>
    /// Model of the hut at the strawberry patch. Its floor is at a height of 0.9 toy units, and its counter is at the front, at z = 0.
    /// </summary>
    public static readonly Toy Hut = new()
    {
        Name = "Strawberry hut",
        CollisionShapes =
        [
            CollisionShape.Box(new(7, 2.2f, .4f), new(0, 1.1f, 0)),
            CollisionShape.Box(new(7.7f, 1.6f, 3.6f), new(0, 6.3f, .8f)),
            CollisionShape.Sphere(1.3f, new(0, 8.3f, 1)),
        ],
        Model = Model.Create(DrawHut),
    };

    static void DrawBed(MeshBuilder mesh)
    {
        using (mesh.PushScale(y: .42f))
        {
            DrawRidge(mesh, z: 1.5f, radius: 1.05f, shift: .3f);
            DrawRidge(mesh, z: 0, radius: 1.2f, shift: 0);
            DrawRidge(mesh, z: -1.6f, radius: 1.1f, shift: -.3f);
        }

        DrawPebbles(mesh);
    }

    // Adds a ridge of soil in the strawberry bed to the mesh. Its points are closer together at the rounded ends, and its radius varies a
    // little.
    static void DrawRidge(MeshBuilder mesh, float z, float radius, float shift)
    {
        const int PointCount = 33;
        var line = new Vector3[PointCount];
        for (int i = 0; i < PointCount; i++)
        {
            float cosine = MathF.Cos(i / (PointCount - 1f) * MathF.PI);
            line[i] = new(shift + (BedLeft + BedRight - (BedRight - BedLeft) * cosine) / 2, 0, z);
        }

        mesh.Paint = Soil.Mix(Palette.Carrot, .05f + .03f * z).WithGloss(0);
        mesh.AddTube(18, RadiusAt, line);

        float RadiusAt(float t)
        {
            float waviness = 1 + .05f * MathF.Sin(t * 31 + z);
            float roundness = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(2 * t - 1, 8)));
            return radius * waviness * roundness;
        }
    }

    static void DrawPebbles(MeshBuilder mesh)
    {
        const float RowSpacing = 1.55f;
        mesh.Paint = Soil.Mix(Palette.Straw, .3f).WithGloss(0);
        for (int i = 0; i < 26; i++)
        {
            float size = .07f + .0125f * (i * 7 % 5);
            int row = i * 5 % 3;
            float scatter = .25f * MathF.Sin(i * 2.3f);
            float z = row * RowSpacing - 1.8f + scatter;
            mesh.AddSphere(new(BedLeft + 1 + i * .47f, .44f, z), new Vector3(size * 1.5f, size, size), detail: 3);
        }
    }

    static void DrawScarecrow(MeshBuilder mesh)
    {
        var straw = Palette.Straw.Mix(Palette.Honey, .4f);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f)).AddTube(radius: .16f, segments: 8, new(0, 0, 0), new(0, 5, 0));
        DrawLooseStraw(mesh, straw);
        DrawScarecrowClothes(mesh);
        DrawScarecrowFace(mesh);
        DrawStrawHat(mesh, straw);
    }

    // Adds the loose straw of the scarecrow, which sticks out of its sleeves and out of the bottom of its shirt, to the mesh.
    static void DrawLooseStraw(MeshBuilder mesh, Colour straw)
    {
        const float Thickness = .07f;
        mesh.Paint = straw;
        mesh.ForBothSides(2.1f, x =>
        {
            for (int i = -2; i <= 2; i++) mesh.AddTube(Thickness, segments: 5, new(x, 4.75f, 0), new(x * 1.32f, 4.6f + i * .2f, -.05f * i));
        });
        for (int i = -3; i <= 3; i++) mesh.AddTube(Thickness, segments: 5, new(i * .17f, 2.8f, -.1f), new(i * .24f, 2.25f, -.2f));
    }

    static void DrawScarecrowClothes(MeshBuilder mesh)
    {
        Vector2[] shirtProfile = [new(0, 0), new(.95f, 0), new(.75f, 2.1f), new(.3f, 2.5f), new(0, 2.5f)];
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .25f);
        mesh.AddRevolved(new(0, 2.7f, 0), segments: 24, edgeRadius: .08f, shirtProfile);
        mesh.ForBothSides(1, side => mesh.AddTube(10, t => .36f + .1f * t, new(side * .4f, 4.8f, 0), new(side * 2.2f, 4.75f, 0)));

        Vector3 patchSize = new(.6f, .55f, .1f);
        Vector2[] scarfProfile = [new(.3f, 0), new(.62f, 0), new(.55f, .3f), new(.3f, .3f)];
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(.35f, 3.5f, -.84f, patchSize, edgeRadius: .04f);
        mesh.AddRevolved(new(0, 5.05f, 0), segments: 22, edgeRadius: .06f, scarfProfile);
    }

    static void DrawScarecrowFace(MeshBuilder mesh)
    {
        Vector3 eyeSize = new(.12f, .15f, .06f);
        Vector3 cheekSize = new(.16f, .12f, .05f);
        Vector3[] mouth = [new(-.4f, 5.82f, -.84f), new(-.2f, 5.66f, -.87f), new(.2f, 5.66f, -.87f), new(.4f, 5.82f, -.84f)];
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .1f).Mix(Palette.Milk, .5f);
        mesh.AddSphere(new(0, 6.1f, 0), new Vector3(1, .92f, .9f), detail: 8);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.36f, x => mesh.AddSphere(new(x, 6.2f, -.84f), eyeSize, detail: 5));
        mesh.Paint = Palette.Carrot;
        mesh.AddSphere(new(0, 5.98f, -.95f), radius: .13f, detail: 5);
        mesh.Paint = Palette.Cocoa;
        mesh.AddTube(radius: .045f, segments: 6, mouth);
        mesh.Paint = Palette.Blossom;
        mesh.ForBothSides(.6f, x => mesh.AddSphere(new(x, 5.92f, -.72f), cheekSize, detail: 4));
    }

    static void DrawStrawHat(MeshBuilder mesh, Colour straw)
    {
        Vector2[] hatProfile = [new(0, 0), new(1.75f, -.12f), new(1.7f, .08f), new(.95f, .16f), new(.8f, .85f), new(0, 1)];
        Vector2[] ribbonProfile = [new(.9f, 0), new(1, 0), new(.94f, .3f), new(.86f, .3f)];
        using var top = mesh.PushTransform(new Vector3(0, 6.65f, 0), roll: -6);
        mesh.SetPaint(straw).AddRevolved(segments: 26, edgeRadius: .08f, hatProfile);
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, .14f, 0), segments: 26, edgeRadius: .04f, ribbonProfile);
    }

    static void DrawHut(MeshBuilder mesh)
    {
        for (int stripe = -3; stripe <= 3; stripe++) DrawHutStripe(mesh, stripe);
        DrawCounter(mesh);
        DrawHutRoom(mesh);
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(3.4f, x => mesh.AddStandingBox(x, 0, .1f, new(.3f, 6.2f, .3f), edgeRadius: .12f));
        using var sign = mesh.PushTransform(new Vector3(0, 8.1f, 1.4f), roll: 10, scale: .36f);
        mesh.AddModel(StrawberryStages[0]);
    }

    // Adds one red or white stripe of the hut to the mesh: a board of the front, a part of the awning, and the scallop at its edge.
    static void DrawHutStripe(MeshBuilder mesh, int stripe)
    {
        const float AwningStripeWidth = 1.1f;
        float awningX = stripe * AwningStripeWidth;
        mesh.Paint = (stripe % 2 == 0 ? Palette.Poppy : Palette.Milk).WithGloss(.35f);
        mesh.AddStandingBox(stripe, 0, 0, new(1, 2.1f, .3f), edgeRadius: .08f);
        using (mesh.PushTransform(new Vector3(awningX, 6.55f, .8f), pitch: -24))
            mesh.AddBox(new(AwningStripeWidth, .24f, 4), edgeRadius: .1f);
        mesh.AddSphere(new(awningX, 5.7f, -1.05f), new Vector3(.55f, .5f, .12f));
    }

    static void DrawCounter(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 2.1f, 0, new(7.6f, .26f, 1.2f), edgeRadius: .1f);

    // Adds the back wall and the floor of the hut to the mesh.
    static void DrawHutRoom(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom.Mix(Palette.Milk, .6f);
        mesh.AddStandingBox(0, 0, 2.8f, new(7, 7.1f, .2f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 0, 1.4f, new(6.8f, .9f, 2.6f), edgeRadius: .05f);
    }

    static void DrawMound(MeshBuilder mesh) =>
        mesh.SetPaint(Soil.Mix(Palette.Carrot, .12f).WithGloss(0)).AddSphere(default, new Vector3(1.5f, .8f, 1.25f));

    // Creates the rig of the strawberry plant, with one bone and one model for each growth stage.
    static RiggedModel CreatePlantRig()
    {
        var plant = new RiggedModel { UnitSize = 1 };
        AddStage(StrawberryAnimators.Seed, DrawSeed);
        AddStage(StrawberryAnimators.Sprout, DrawSprout);
        AddStage(StrawberryAnimators.Bush, DrawBush);
        return plant;

        void AddStage(Joint stage, Action<MeshBuilder> draw)
        {
            plant.AddBone(stage, Joint.Root, new(0, .3f, 0));
            plant.AddPart(stage, Model.Create(draw));
        }
    }

    static void DrawSeed(MeshBuilder mesh)
    {
        using var seed = mesh.PushTransform(new Vector3(0, .55f, -.2f), roll: 15);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Cocoa, .3f)).AddMetaballs([new(0, 0, 0, .42f), new(0, .55f, 0, .12f)], blendDistance: .35f);
    }

    static void DrawSprout(MeshBuilder mesh) => DrawStalks(mesh, Palette.Lime, length: 1.4f, leafSize: .5f, z: 0, angles: [-48, 0, 48]);

    static void DrawBush(MeshBuilder mesh)
    {
        DrawStalks(mesh, Palette.Leaf.Mix(Palette.Lime, .2f), length: 1.45f, leafSize: .55f, z: .25f, angles: [-76, 76]);
        DrawStalks(mesh, Palette.Leaf, length: 2.3f, leafSize: .62f, z: .4f, angles: [-34, 34]);
        DrawStalks(mesh, Palette.Leaf.Mix(Palette.Lime, .35f), length: 3.1f, leafSize: .62f, z: .6f, angles: [-14, 14]);
    }

    // Adds the stalks of a strawberry plant to the mesh, one for each angle.
    static void DrawStalks(MeshBuilder mesh, Colour green, float length, float leafSize, float z, ReadOnlySpan<float> angles)
    {
        mesh.Paint = green.WithGloss(.35f);
        foreach (float angle in angles)
        {
            using var stalk = mesh.PushTransform(new Vector3(0, 0, z), roll: angle);
            mesh.AddTube(radius: .07f, segments: 6, new(0, 0, 0), new(0, length, 0));
            for (int leaflet = -1; leaflet <= 1; leaflet++) DrawLeaflet(mesh, length, leafSize, leaflet);
        }
    }

    // Adds one of the three leaflets at the end of a strawberry plant's stalk to the mesh.
    static void DrawLeaflet(MeshBuilder mesh, float stalkLength, float size, int index)
    {
        using var leaflet = mesh.PushTransform(new Vector3(0, stalkLength - .1f, -.05f * index), pitch: -15, roll: index * 75);
        mesh.AddSphere(new(0, size * .8f, 0), new Vector3(size * .68f, size, .1f), detail: 4);
    }
}
