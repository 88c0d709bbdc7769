using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;
using Id = Mobbi.AirplaneAdventures.WW_Character.CharacterId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Builder for the three locations of the world trip, with their scenery and characters.</summary>
sealed class WorldTripLocations(Scene scene, WW_Controller game)
{
    // Location that is being built. All scenery and characters are added to it.
    Transform land = null!;

    public WorldTripCharacters CharacterBuilder { get; } = new(scene, game);

    public China AddChina()
    {
        var lighting = LightingPresets.Morning with { SkyTop = new(0x7CCBC8), SkyMiddle = new(0xC4EAD8), FogColour = new(0xD4ECDC) };
        var grass = Pattern.Grass(new(0x74BC84), Palette.Blossom);
        var china = AddLand<China>(lighting, new(grass, Skyline.Mountains(new(0x6CB49C), new(0x8CC0C0))));
        AddBambooGrove();
        AddLanterns();

        china.pegTree = AddBranch(new(-4.1f, 1.35f, 1.2f));
        var elephant =
            CharacterBuilder.AddAnimal<Elephant>("baby elephant", Id.BabyElephant, AudioId.Elephant, land, 2.5f, isOversized: true);
        china.pegGround = AddStump();
        china.pegs = [china.pegGround];
        var saddle = elephant.RequireInChildren<SocketMarker>().Object.AddPeg("Saddle", default, isSeat: true);
        china.pegsOversizedRestricted = [china.pegTree, saddle];
        CharacterBuilder.AddAnimal<Panda>("panda", Id.Panda, AudioId.AdultPanda, land, x: -2.9f, scale: 1.1f, isOversized: true);
        CharacterBuilder.AddAnimal<Panda>("baby panda", Id.BabyPanda, AudioId.BabyPanda, land, x: -4);
        game.china_foodbox = AddFoodBox(Palette.Poppy,
            AddFood(Toy.Noodles(), Palette.Straw, servings: 2),
            AddFood(Toy.Peach(), Palette.Blossom),
            AddFood(Toy.Pear(), Palette.Lime),
            AddFood(Toy.Orange(), Palette.Carrot),
            AddItem(Toy.Suitcase()));
        return china;
    }

    void AddBambooGrove()
    {
        (float X, float Z)[] bamboos = [(-9, 5), (-7.4f, 3.5f), (-6.3f, 6), (-2.9f, 7.2f), (6.4f, 3.6f), (7.8f, 6), (9.2f, 4)];
        foreach (var (x, z) in bamboos) Add(Toy.Bamboo(), new(x, 0, z), scale: 1.8f).AddTapResponse(sound: "sfx_wood_knock");
        Add(WorldTripModels.Pagoda, new(4.9f, 0, 7), scale: 1.15f).AddTapResponse(sound: "gong");
        Add(Toy.CherryTree(), new(-5.1f, 0, 2.2f), scale: 2.25f).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    // Adds a row of paper lanterns on a sagging cord to the bamboo grove.
    void AddLanterns()
    {
        Vector3[] cord = [.. Enumerable.Range(-6, 13).Select(static i => new Vector3(i * 1.7f, 5.9f + .02f * i * i, 6))];
        var model = Model.Create(mesh => mesh.SetPaint(Palette.Cocoa).AddTube(radius: .025f, segments: 5, cord));
        land.Object.AddChild("Cord").AddRenderer(model);
        foreach (var position in cord) Add(Toy.PaperLantern(), position, scale: .8f).AddTapResponse(sound: "chime");
    }

    public Island AddIsland()
    {
        var island = AddLand<Island>(LightingPresets.Noon, new(Pattern.Sand(new(0xF0D49C)), Skyline.Sea(new(0x30C8D0))) { BackZ = 11 });
        AddIslandScenery();
        island.pegTree = AddBranch(new(-4, 1.75f, 1.3f));
        island.pegs = [AddStump()];
        island.pegsOversizedRestricted = [island.pegTree];
        CharacterBuilder.AddHuman(Characters.Islander, Id.IslandLady, land, x: -2.9f);
        CharacterBuilder.AddAnimal<WW_Animal>("monkey", Id.Monkey, AudioId.Animal_OT_Generic, land, x: 2.6f);
        var toucan = CharacterBuilder.AddAnimal<Toucan>("toucan", Id.Toucan, AudioId.Toucan, land, x: -4);
        toucan.flyingSquawkClip = Sound.GetClip("toucan_squawk");
        toucan.landAudio = Sound.GetClip("wings_flapping");
        AddIslandFood();
        return island;
    }

    void AddIslandScenery()
    {
        Add(Toy.Palm(), new(-5.1f, 0, 2.1f), scale: 1.75f).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.Palm(lean: -.9f), new(7, 0, 4.4f), scale: 1.9f).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(Toy.BeachHut(), new(5.3f, 0, 4.8f), scale: .85f).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.SailingBoat(), new(-6.5f, -.1f, 17), scale: .7f, yaw: 80).AddTapResponse(sound: "splash");
        Add(Toy.Starfish(), new(.6f, 0, -1.5f)).AddTapResponse();
        Add(Toy.SandCastle(), new(-6.2f, 0, -.2f), scale: .8f).AddTapResponse();
    }

    void AddIslandFood()
    {
        var ball = AddItem(Toy.BeachBall(), isRound: true);
        ball.connectsToStud = false;
        ball.Add<AudioOnCollisionBall>();
        game.island_foodbox = AddFoodBox(Palette.Lagoon,
            AddFood(Toy.Banana(), Palette.Honey),
            AddFood(Toy.WatermelonSlice(), Palette.Poppy, servings: 2),
            AddFood(Toy.Pineapple(), Palette.Honey),
            AddFood(Toy.Coconut(), Palette.Cocoa),
            ball);
    }

    public Antarctica AddAntarctica()
    {
        // The light is brighter than on a real night, so that the colours of the plane and the penguins remain visible.
        var lighting = LightingPresets.PolarNight with
        {
            SunLight = new(.72f, .7f, .72f), SkyLight = new(.34f, .34f, .56f), SideLight = new(.36f, .33f, .52f),
        };
        var antarctica = AddLand<Antarctica>(lighting, new(Pattern.Snow(new(0xE8E0FC)), Skyline.Mountains()));
        Add(Weather.Snow, default);
        Add(Toy.Iceberg(), new(-6.8f, 0, 6.5f), scale: 1.5f).AddTapResponse(sound: "ice");
        Add(Toy.Iceberg(), new(7.4f, 0, 6), scale: 1.2f, yaw: 60).AddTapResponse(sound: "ice");
        Add(Toy.Snowman(), new(4.7f, 0, 6.5f), scale: 1.5f).AddTapResponse(sound: "snow");

        var ice = Add(IceRink.Ice, new(0, 0, -.2f));
        antarctica.iceCenter = ice.Transform;
        antarctica.iceEdge = ice.AddChild("Edge", new(IceRink.Radius, 0, 0)).Transform;
        antarctica.slides = [AddSlide(-1), AddSlide(1)];
        antarctica.pegs = [.. antarctica.slides.Select(static slide => slide.startPeg)];
        CharacterBuilder.AddAnimal<Penguin>("penguin", Id.Penguin, AudioId.AdultPenguin, land, x: -1.2f);
        CharacterBuilder.AddAnimal<Penguin>("penguin chick", Id.BabyPenguin, AudioId.BabyPenguin, land, x: 1.1f);
        return antarctica;
    }

    T AddLand<T>(LightingPreset lighting, LandBackdrop backdrop) where T : WW_Location, new()
    {
        var location = scene.Add<T>();
        // The lower part of the sky is visible during a flight.
        location.lighting = lighting with { SkyBottomOffset = .2f };
        land = location.Transform;
        scene.Add(backdrop, parent: land);
        return location;
    }

    SceneObject Add(IPrefab prefab, Vector3 position, float scale = 1, float yaw = 0) =>
        scene.Add(prefab, position, yaw, scale, land).MakeCollidersTriggers();

    BaseSnapPeg AddBranch(Vector3 position) => Add(WorldTripModels.Branch, position).AddPeg("Branch peg", default, yaw: 150);

    BaseSnapPeg AddStump() => Add(Toy.Stump(), new(-1.2f, 0, 1.1f)).AddPeg("Stump peg", new(0, .84f, 0), yaw: 170);

    WW_Slide AddSlide(float side)
    {
        var root = Add(IceRink.Slide, new(4.35f * side, 0, 1.9f), yaw: 180 + 40 * side);
        // The touch area is as thin as the ice, so that touches reach the characters on the slide.
        root.AddChild("Ice", new(0, 1.5f, 2.8f), new(35, 0, 0)).AddTouchArea(new Vector3(2.3f, .3f, 5));
        root.AddTapResponse(sound: "ice");
        var slide = root.Add<WW_Slide>();
        slide.startPeg = root.AddPeg("Top of the slide", new(0, IceRink.SlidePath[0].Y, 0));
        slide.slideLine = root.Add<WW_SlideLine>();
        slide.slideLine.wayPoints = AddWayPoints(root, IceRink.SlidePath);
        return slide;
    }

    // Adds a transform for each point of a path. Each transform faces the next point.
    static Transform[] AddWayPoints(SceneObject parent, Vector3[] path)
    {
        var wayPoints = Array.ConvertAll(path, position => parent.AddChild("Way point", position).Transform);
        for (int i = 0; i < path.Length - 1; i++) wayPoints[i].LocalRotation = Angle.LookRotation(path[i + 1] - path[i]);
        return wayPoints;
    }

    WW_FoodBox AddFoodBox(Colour colour, params List<WW_Item> contents)
    {
        var root = Add(WorldTripModels.FoodBox, new(4.4f, 0, .2f));
        var door = root.AddChild("Door", new(1.2f, .68f, -1)).AddRenderer(WorldTripModels.FoodBoxDoor);
        door.Colour = colour;
        root.Require<ModelRenderer>().Colour = colour;
        door.Object.AddTouchArea(new(2.4f, 2.6f, .2f), new(-1.2f, .7f, 0));
        var box = root.Add<WW_FoodBox>();
        box.contents = contents;
        box.lidTransform = door.Transform;
        box.itemRef = root.AddChild("Shelf", new(0, .7f, -.1f)).Transform;
        box.aSource = root.Add<SoundSource>();
        box.openClip = Sound.GetClip("door_open");
        box.closeClip = Sound.GetClip("door_close");
        root.AddTapHandler(box.DoorTapped);
        return box;
    }

    WW_Item AddFood(Toy toy, Colour skin, int servings = 1)
    {
        var food = AddItem(toy);
        food.isEdible = true;
        food.requiresHands = false;
        food.Servings = servings;
        food.skinColor = skin;
        food.pulpColor = skin.Mix(Palette.Milk, .5f);
        return food;
    }

    // Adds an item that characters can hold and throw. All items are scaled to the same size, which is easy for small children to touch.
    WW_Item AddItem(Toy toy, bool isRound = false)
    {
        const float Size = 1.45f;
        var root = scene.Add(toy.Name);
        var bounds = toy.Model![DetailLevel.Far].Bounds;
        root.IsActive = false;
        root.Transform.Sizing = Sizing.Toy;
        float width = MathF.Max(bounds.Max.X - bounds.Min.X, bounds.Max.Y);
        root.AddChild("Look", scale: Size / width).AddRenderer(toy.Model).Colour = toy.Colour;
        Collider collider = isRound
            ? root.Add<SphereCollider>(static ball => ball.Radius = Size / 2)
            : root.Add<BoxCollider>(static box => box.Size = new(Size, Size, 1));
        collider.Centre = new(0, Size / 2, 0);
        collider.Bounciness = isRound ? .7f : .2f;
        var item = root.Add<WW_Item>();
        item.requiresHands = true;
        item.MakeThrowable(grip: new(0, .4f, -.3f), WorldTripCharacters.FrontZ);
        item.Rigidbody.FrozenAxes = isRound ? Axes.OutOfPlane : Axes.MoveZ | Axes.Rotate;
        return item;
    }
}
