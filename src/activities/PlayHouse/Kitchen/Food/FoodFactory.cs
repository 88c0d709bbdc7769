namespace Mobbi.PlayHouse;

/// <summary>Creates the food prefabs for the kitchen, which the fridge, the oven and other places instantiate.</summary>
sealed class FoodFactory(KitchenController room)
{
    /// <summary>Diameter of round food, in units. Large enough to touch easily. Elongated food is longer.</summary>
    const float Size = 1.3f;

    static readonly ParticleEffect flakes = new("Frost", static system =>
    {
        system.Model = ParticleArt.Sparkle;
        system.StartColourChoices = [RgbaColour.White, new Colour(0xCFEEFF)];
        system.Rate = 0;
        system.Speed = 0;
        system.Gravity = .4f;
        system.Lifetime = 2;
        system.Size = (.14f, .4f);
        system.RotationSpeed = (-45, 45);
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.15f, 1), (.6f, 1), (1, 0));
    });

    static readonly FoodKind[] cupboardFood = [new(Toy.Banana, Palette.Honey, Palette.Milk), new(Toy.Peach, Palette.Carrot, Palette.Honey)];

    static readonly FoodKind[] ovenFood =
    [
        new(Toy.Muffin, Palette.Cocoa, Palette.Straw), new(Toy.Croissant, Palette.Carrot, Palette.Straw),
        new(static bites => Toy.Cupcake(bites: bites), Palette.Blossom, Palette.Straw),
    ];

    static readonly FoodKind[] fridgeFood =
    [
        new(static bites => Toy.Apple(bites: bites), Palette.Poppy, Palette.Milk), new(Toy.Carrot, Palette.Carrot, Palette.Honey),
        new(Toy.Strawberry, Palette.Poppy, Palette.Blossom), new(static bites => Toy.Pear(bites: bites), Palette.Lime, Palette.Milk),
        new(Toy.WatermelonSlice, Palette.Leaf, Palette.Poppy) { FitsCupboard = false },
    ];

    /// <summary>Starts creating all food models on background threads. Any exception is thrown when the model is first used.</summary>
    public static void Preload()
    {
        foreach (var kind in (FoodKind[])[.. cupboardFood, .. ovenFood, .. fridgeFood])
            for (int bites = 0; bites < FoodKind.StageCount; bites++)
            {
                int bitesTaken = bites;
                BackgroundWork.Run(() => kind.CreateToy(bitesTaken));
            }
    }

    public FoodItem[] CreateCupboardFood() => Array.ConvertAll(cupboardFood, CreateFoodItem);

    FoodItem CreateFoodItem(FoodKind kind)
    {
        var whole = kind.CreateToy(0);
        var bounds = whole.Model![DetailLevel.Middle].Bounds;
        float scale = GetScale(bounds);
        float height = (bounds.Max - bounds.Min).Y * scale;

        var sceneObject = room.Object.Scene.Add(whole.Name);
        sceneObject.IsActive = false;
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.WithBoxCollider(new(1.6f), new(0, height / 2, 0));
        var food = sceneObject.Add<FoodItem>();
        food.room = room;
        food.modelRenderer = sceneObject.AddChild("Look", -scale * bounds.Centre with { Y = -scale * bounds.Min.Y }, scale: scale)
            .WithModel(whole.Model, whole.Colour).Require<ModelRenderer>();
        food.biteModels = [.. Enumerable.Range(0, FoodKind.StageCount).Select(bites => kind.CreateToy(bites).Model!)];
        food.skinColor = kind.Skin;
        food.pulpColor = kind.Pulp;
        food.FitsCupboard = kind.FitsCupboard;
        food.dragPlane = DragPlane.CreateThrough(new(0, 0, room.foodDraggingZPos));
        AddReferencePoints(food, height);
        food.steam = sceneObject.AddSteam(new(0, height, 0), size: .32f);
        food.frost = sceneObject.Add<Frost>();
        food.frost.modelRenderer = food.modelRenderer;
        food.frost.flakes = flakes.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        return food;
    }

    /// <summary>
    /// Returns the scale factor that brings food to the standard <see cref="Size"/>, which is a weighted mean of its two longest sides.
    /// </summary>
    static float GetScale(Bounds bounds)
    {
        var extent = bounds.Max - bounds.Min;
        float[] sizes = [extent.X, extent.Y, extent.Z];
        Array.Sort(sizes);
        return Size / float.Lerp(sizes[1], sizes[2], .7f);
    }

    /// <summary>Adds the reference points that align the food with a character's hands and with the places where it is put.</summary>
    static void AddReferencePoints(FoodItem food, float height)
    {
        food.dragGrip = AddPoint("Middle", height / 2);
        food.holdInHandsRef = AddPoint("Grip", height * .7f, yaw: 180);
        food.refCookInPotParent = AddPoint("Waterline", height * .26f);
        food.refSinkParent = AddPoint("Afloat", height * .25f, roll: 12);
        food.refCupboardParent = AddPoint("Foot", 0, yaw: 15);
        food.refOvenParent = AddPoint("Foot", 0);
        food.refFridgeParent = AddPoint("Foot", 0, yaw: -15);
        food.refTableParent = AddPoint("Foot", 0, yaw: -10);

        Transform AddPoint(string name, float y, float yaw = 0, float roll = 0) =>
            food.Object.AddChild(name, new(0, y, 0), new(0, yaw, roll)).Transform;
    }

    public FoodItem[] CreateOvenFood() => Array.ConvertAll(ovenFood, CreateFoodItem);

    public FoodItem[] CreateFridgeFood() => Array.ConvertAll(fridgeFood, CreateFoodItem);
}
