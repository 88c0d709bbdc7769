namespace Mobbi.SpaceExplorers;

/// <summary>3D models of the cargo items for the shuttle, scaled to a common size.</summary>
static class CargoToys
{
    /// <summary>Length of the longest side of each cargo item, in units.</summary>
    const float TargetSize = 1.75f;

    /// <summary>Minimum size of a cargo item's box collider, in units. Makes thin items easier to touch.</summary>
    const float MinTouchSize = 1.2f;

    static readonly Toy hotSauce = new()
    {
        Name = "Hot sauce",
        Model = Model.Create(mesh =>
        {
            DrawBottle(mesh);
            DrawLabelWithFlame(mesh);
        }),
    };

    static readonly Toy fuel = new()
    {
        Name = "Fuel",
        Model = Model.Create(mesh =>
        {
            DrawCanister(mesh);
            DrawCanisterHandle(mesh);
            mesh.SetPaint(Palette.Honey.WithGloss(1)).AddTube(radius: .15f, segments: 10, new(.45f, 1.45f, 0), new(.62f, 1.82f, 0));
        }),
    };

    /// <summary>Adds a cargo item to a scene, with its pivot at the centre.</summary>
    public static SceneObject AddCargo(Scene scene, CargoType type, Vector3 position = default, Transform? parent = null)
    {
        var toy = CreateToy(type);
        var bounds = toy.Bounds;
        var size = bounds.Max - bounds.Min;
        float scale = GetScale(size);
        var sceneObject = scene.Add($"{type}", position, parent: parent);
        sceneObject.Transform.Sizing = Sizing.Toy;
        var visual = sceneObject.AddChild("Look", -bounds.Centre * scale, scale: scale);
        toy.Build(visual);
        foreach (var collider in visual.GetAllInChildren<Collider>(includeInactive: true)) collider.Remove();
        sceneObject.AddTouchArea(Vector3.Max(size * scale, new(MinTouchSize)));
        return sceneObject;
    }

    /// <summary>Returns the height of a cargo item, in units.</summary>
    public static float GetHeight(CargoType type)
    {
        var bounds = CreateToy(type).Bounds;
        var size = bounds.Max - bounds.Min;
        return size.Y * GetScale(size);
    }

    static float GetScale(Vector3 size) => TargetSize / MathF.Max(size.X, MathF.Max(size.Y, size.Z));

    static Toy CreateToy(CargoType type) => type switch
    {
        CargoType.Brush => Toy.PetBrush(),
        CargoType.Camera => Toy.PhotoCamera(),
        CargoType.Cupcakes => Toy.Cupcake(),
        CargoType.Extinguisher => Toy.FireExtinguisher(),
        CargoType.Guitar => Toy.Guitar(),
        CargoType.Hotdog => Toy.HotDog(),
        CargoType.Hotsauce => hotSauce,
        CargoType.Radio => Toy.Radio(),
        CargoType.Suitcase => Toy.Suitcase(),
        CargoType.Teddy => Toy.TeddyBear(),
        CargoType.Wrench => Toy.Spanner(),
        CargoType.Fuel => fuel,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };

    static void DrawBottle(MeshBuilder mesh)
    {
        Vector2[] bottleProfile = [new(0, 0), new(.5f, 0), new(.5f, 1.1f), new(.2f, 1.5f), new(.2f, 1.75f), new(0, 1.75f)];
        mesh.SetPaint(new Colour(0xE2281E).WithGloss(1)).AddRevolved(segments: 20, edgeRadius: .1f, bottleProfile);
        Vector2[] capProfile = [new(0, 0), new(.27f, 0), new(.2f, .45f), new(0, .45f)];
        mesh.SetPaint(Palette.Leaf.WithGloss(1)).AddRevolved(new(0, 1.7f, 0), segments: 16, edgeRadius: .06f, capProfile);
    }

    static void DrawLabelWithFlame(MeshBuilder mesh)
    {
        Vector2[] labelProfile = [new(.4f, 0), new(.53f, 0), new(.53f, .72f), new(.4f, .72f)];
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddRevolved(new(0, .22f, 0), segments: 20, edgeRadius: .03f, labelProfile);
        Vector3 flameRadii = new(.2f, .24f, .07f);
        Vector3 flameTipRadii = new(.08f, .14f, .05f);
        mesh.SetPaint(new Colour(0xFF6A1C));
        mesh.ForBothSides(.5f, z => mesh.AddSphere(new(0, .55f, z), flameRadii, detail: 4));
        mesh.ForBothSides(.5f, z => mesh.AddSphere(new(.03f, .78f, z), flameTipRadii, detail: 3));
    }

    /// <summary>Adds a fuel canister to the mesh, with a raised cross on the front and back.</summary>
    static void DrawCanister(MeshBuilder mesh)
    {
        Vector3 canisterSize = new(1.25f, 1.5f, .6f);
        mesh.SetPaint(new Colour(0x2FA84F).WithGloss(.8f)).AddStandingBox(canisterSize, edgeRadius: .16f);
        mesh.SetPaint(new Colour(0x237F3C)).ForBothSides(.3f, z =>
        {
            mesh.AddTube(radius: .05f, segments: 6, new(-.42f, .25f, z), new(.42f, 1.2f, z));
            mesh.AddTube(radius: .05f, segments: 6, new(.42f, .25f, z), new(-.42f, 1.2f, z));
        });
    }

    static void DrawCanisterHandle(MeshBuilder mesh) =>
        mesh.AddTube(radius: .09f, segments: 8, new(-.35f, 1.48f, 0), new(-.28f, 1.78f, 0), new(.12f, 1.78f, 0), new(.18f, 1.48f, 0));
}
