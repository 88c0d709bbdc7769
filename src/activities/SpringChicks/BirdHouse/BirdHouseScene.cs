using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Sub-scene in a clearing with birches, where the player builds a bird house on a tree stump.</summary>
sealed class BirdHouseScene : SpringSubScene
{
    /// <summary>Z coordinate of the bird house.</summary>
    const float BuildingZ = 5.7f;

    /// <summary>Z coordinate of the figures, and of bricks and eggs that are not on the bird house.</summary>
    const float LooseZ = 3;

    const float StumpHeight = 1.2f;
    const float SlotWidth = 200;
    const float PanelHeight = 230;

    SceneController_TWET game = null!;

    public override float ToyScale => 1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon;
        LookFrom(new(0, 5.9f, -13.2f), new(0, 4.1f, 4));
        SetSoundscape("birdsong", ambience: "forest");
        game = AddController<SceneController_TWET>();
        AddClearing();
        AddStump();
        AddFriends();
        AddEggs();
        AddTray();
    }

    void AddClearing()
    {
        var grass = Pattern.Grass(new(0xA9DDB0), new(0x6C8EF0));
        Add(new LandBackdrop(grass, Skyline.Trees(new(0xB9E0D2), new(0xCFE6F2)) with { Height = 1.2f }));

        AddBirch(-9.2f, 9.5f, scale: 1.15f);
        AddBirch(-6, 13, scale: 1);
        AddBirch(8.8f, 10, scale: 1.2f);
        AddBirch(5.6f, 13.5f, scale: .95f);
        AddBirch(-12.5f, 12, scale: 1);
        AddBirch(12.6f, 12.5f, scale: 1.05f);

        (float X, float Z)[] bluebells =
        [
            (-7.4f, 4.8f), (-6.6f, 6), (7.2f, 5.4f), (6.5f, 7), (-8.4f, 7), (8.5f, 7.4f), (-3.4f, 9.5f), (3.6f, 9.8f),
        ];
        foreach (var (x, z) in bluebells)
            Add(Toy.Bluebell(), new(x, 0, z), yaw: x * 20, scale: 1.5f).AddTapResponse(sound: "sfx_flower");

        void AddBirch(float x, float z, float scale) =>
            Add(BirdHouseToys.Birch, new(x, 0, z), scale: scale).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddStump()
    {
        Add("Stump", new(0, 0, BuildingZ)).AddRenderer(BirdHouseToys.Stump);
        var basePlate = AddBasePlate();
        game.brickBuildingController = Add<BrickBuildingController_TWET>(name: "Building");
        game.brickBuildingController.basePlates = [basePlate];
        game.centerAttachPoint = FindCentreAttachPoint(basePlate);
        game.buildingPlace = AddMarker("Before the stump", new(0, 0, LooseZ));
    }

    BasePlate AddBasePlate()
    {
        var shape = BrickShape.Brick(width: 8, layers: 1);
        var toy = new Toy { Name = "Plate", Model = shape.Model, Colour = new(0x7FB4F2) };
        var sceneObject = Add(toy, new(0, StumpHeight, BuildingZ));
        sceneObject.Add<Silhouette>(silhouette => silhouette.Corners = shape.SideOutline);
        var basePlate = sceneObject.Add<BasePlate>(plate => plate.attachPointVariations = sceneObject.AddAttachPoints(shape));
        SetSnapDistance(sceneObject);
        return basePlate;
    }

    static BuildAttachPoint FindCentreAttachPoint(BasePlate basePlate)
    {
        var variation = basePlate.attachPointVariations.Find(static variation => variation.BaseTypeID == BuildComponent.BaseType.Four)!;
        return variation.BuildAttachPoints.MinBy(static point => MathF.Abs(point.Transform.LocalPosition.X))!;
    }

    void AddFriends()
    {
        AddChildFigure();
        var stag = Add(Toy.AnimalFigure("deer"), new(-5.2f, 0, LooseZ), yaw: 150);
        game.brickBuildingController.permenentTottles.Add(stag.MakeStackable<Tottle_TWET, BuildComponentTottle_TWET>(LooseZ));
        game.stagTottle = stag.Require<Tottle_TWET>();
    }

    void AddChildFigure()
    {
        var child = Add(Toy.Person(Characters.Tom), new(4.4f, 0, LooseZ), yaw: 200);
        // The attach point is above the child's head, because an egg in front of the body would hide the face.
        var hands = child.AddChild("Over the head", new(0, 1.88f, 0));
        child.IsActive = false;
        var point = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands);
        game.brickBuildingController.permenentTottles.Add(child.MakeStackable<HumanTottle_TWET, BuildComponentTottle_TWET>(LooseZ));
        game.humanTottle = child.Require<HumanTottle_TWET>();
        game.humanTottle.brickHoldPoint = point;
        child.IsActive = true;
    }

    void AddEggs()
    {
        game.eggSpawnPoint = AddMarker("Where eggs come to rest", new(-3, 0, LooseZ), yaw: 0);
        game.eggBrickPrefabs =
        [
            AddEgg(AddBird("budgie", scale: 1.35f), shell: new(0x9CDDE2), spots: Palette.Milk),
            AddEgg(AddBird("duckling", scale: 1.35f), shell: new(0xFFC6D2), spots: Palette.Honey),
            AddEgg(AddBird("parrot", scale: 1.15f), shell: Palette.Milk, spots: new(0x8FD16A)),
            AddEgg(AddBird("owl", scale: 1.1f), shell: new(0xFFE0B0), spots: Palette.Carrot),
        ];
    }

    EggBrick_TWET AddEgg(BirdBrick_TWET bird, Colour shell, Colour spots)
    {
        const float Size = .62f;
        var egg = MakeTemplate("Egg");
        AddBrickProp<UprightProp>(egg);
        var model = egg.AddChild("Model", new(0, Size * EggToys.Height, 0), scale: Size);
        return egg.Add<EggBrick_TWET>(eggBrick =>
        {
            eggBrick.baseTypeID = BuildComponent.BaseType.Misc;
            eggBrick.eggModelTransform = model.Transform;
            eggBrick.shells = model.WithShells(shell, spots);
            eggBrick.birdPrefab = bird;
            eggBrick.crackParticle = AddBurst(ParticleEffect.Stars, new(0, 0, -1), model.Transform, scale: 2.4f);
        });
    }

    BirdBrick_TWET AddBird(string species, float scale)
    {
        var bird = MakeTemplate("Bird");
        AddBrickProp<BrickBuildingProp_TWET>(bird);
        var model = bird.AddChild("Model");
        Add(Toy.Animal(species), default, FacingCamera, scale, model.Transform).DisableColliders();
        return bird.Add<BirdBrick_TWET>(birdBrick =>
        {
            birdBrick.baseTypeID = BuildComponent.BaseType.Misc;
            birdBrick.birdModelTransform = model.Transform;
            birdBrick.looseDepth = LooseZ;
        });
    }

    // Makes an egg or a bird draggable, as a prop with the size of a brick with a single peg. A bird therefore fits wherever its egg was.
    static void AddBrickProp<T>(SceneObject sceneObject) where T : BrickBuildingProp, new()
    {
        const float HalfWidth = .38f;
        const float Bottom = .03f;
        const float Height = 1.15f;
        sceneObject.Add<Silhouette>(static side =>
            side.Corners = [new(-HalfWidth, Bottom), new(HalfWidth, Bottom), new(HalfWidth, Height), new(-HalfWidth, Height)]);
        sceneObject.WithBoxCollider(new(1, Height, 1), new(0, Height / 2, 0));
        sceneObject.Add<T>(static prop =>
        {
            prop.draggingPlane = new(0, 0, LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
        });
    }

    /// <summary>Returns an action for each slot of the brick tray. The action adds the prefabs of the slot's bricks.</summary>
    List<Action<BrickBuildingUIElement>> GetSlotFillers()
    {
        Colour[] numberColours = [Palette.Ocean, Palette.Leaf, Palette.Poppy, Palette.Plum];
        var flowerBrickColour = new Colour(0xF2F6FF);
        var longBricks = PaintBricks(BrickShape.Brick(4), Palette.Sky, Palette.Milk, Palette.Ocean);
        var shortBricks = PaintBricks(BrickShape.Brick(2), Palette.Honey, Palette.Sky, Palette.Milk);
        var windows = PaintBricks(BirdHouseToys.Window, Palette.Ocean, Palette.Poppy);
        (BrickShape Shape, Colour Colour)[] numbers = [.. BirdHouseToys.Numbers.Zip(numberColours)];
        (BrickShape Shape, Colour Colour)[] flowers = [.. BirdHouseToys.Flowers.Select(shape => (shape, flowerBrickColour))];
        var arches = PaintBricks(BrickShape.Arch(), Palette.Leaf, Palette.Sky);
        var cones = PaintBricks(BrickShape.Cone(), Palette.Poppy, Palette.Ocean);
        return
        [
            slot => AddBricks<UprightProp>(slot, longBricks),
            slot => AddBricks<UprightProp>(slot, shortBricks),
            slot => AddBricks<WindowBrick_TWET>(slot, windows, AddShutter),
            slot => AddBricks<NumberBrick_TWET>(slot, numbers, SetNumber),
            slot => AddBricks<FlowerBrick_TWET>(slot, flowers, SetFlowerSound),
            slot => AddBricks<UprightProp>(slot, arches),
            slot => AddBricks<UprightProp>(slot, cones),
        ];

        static (BrickShape Shape, Colour Colour)[] PaintBricks(BrickShape shape, params Colour[] colours) =>
            [.. colours.Select(colour => (shape, colour))];

        static void SetNumber(SceneObject brick, int index) => brick.Require<NumberBrick_TWET>().number = index + 1;

        static void SetFlowerSound(SceneObject brick, int index) =>
            brick.Require<FlowerBrick_TWET>().flowerSpawnClip = $"sfx_stl_springup_flower_0{index + 1}";
    }

    void AddTray()
    {
        var slotFillers = GetSlotFillers();
        float contentWidth = slotFillers.Count * SlotWidth;
        var root = AddCanvas("Tray", new(2048, 1536), distance: 9);
        var group = root.Rect.AddChild("Bricks", size: new(contentWidth + 60, PanelHeight), anchor: new(.5f, 1));
        group.AddChild("Plate").FillParent(new(0, 0, 0, -60)).Add<UiImage>().StyleAsPanel(new(0xDCE9FF));
        var strip = AddScrollStrip(group, contentWidth);
        var arrow = AddArrow(group);
        var sounds = root.Add<BrickBuildingSoundPlayer>();
        var building = game.brickBuildingController;
        building.menus = [group];
        game.brickBuildingDispenserController = root.Add<BrickBuildingDispenserController_TWET>(tray =>
        {
            tray.cloudDispenserGroup = group;
            tray.scrollRect = strip;
            tray.canvasScaler = root;
            tray.sceneCheckObject = game;
            tray.timeoutControllerObject = game;
            tray.brickBuildingSoundPlayer = sounds;
            tray.brickBuildingController = building;
            tray.zSpawnPlane = LooseZ;
            tray.arrowImage = arrow.Transform;
            for (int i = 0; i < slotFillers.Count; i++) tray.UIElements.Add(AddSlot(strip.Content!, i, slotFillers[i]));
        });
        arrow.Clicked += game.brickBuildingDispenserController.ToggleUI;
        game.invitationToPlayBrick = (BrickBuildingUIElement)game.brickBuildingDispenserController.UIElements[0];

        building.brickBuildingClearBricksUI = root.Rect.AddVacuum<BrickBuildingClearBricksUI>(
            "Vacuum", building, size: 180, position: new(-130, -130), anchor: new(1, 1), place: game);
    }

    static UiButton AddArrow(UiRect tray)
    {
        var arrow = tray.AddRoundButton(
            "Push the tray away", UiTextures.Arrow, Palette.Ocean, size: 120, position: new(0, -58), anchor: new(.5f, 0));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        // The arrow is flipped around its centre.
        arrow.Rect.Pivot = new(.5f);
        return arrow;
    }

    static MultiEventMultiTouchScrollRect AddScrollStrip(UiRect group, float contentWidth)
    {
        var window = group.AddChild("Window").FillParent(new(20, 16, 20, 6));
        window.Add<UiImage>().Colour = RgbaColour.Clear;
        var content = window.AddChild("Slots", size: new(contentWidth, PanelHeight - 22), anchor: new(0, .5f));
        return window.Add<MultiEventMultiTouchScrollRect>(strip =>
        {
            strip.Content = content;
            strip.IsHorizontal = true;
            strip.IsVertical = false;
        });
    }

    static BrickBuildingUIElement AddSlot(UiRect strip, int index, Action<BrickBuildingUIElement> addBricks)
    {
        Vector2 position = new((index + .5f) * SlotWidth, 0);
        var rect = strip.AddChild($"Slot {index + 1}", size: new(SlotWidth - 24), position, anchor: new(0, .5f));
        rect.Pivot = new(.5f);
        rect.Add<UiImage>().PreservesAspect = true;
        var slot = rect.Add<BrickBuildingUIElement>();
        addBricks(slot);
        rect.Require<UiImage>().Texture = slot.prefabs[0].Sprite;
        return slot;
    }

    void AddBricks<T>(BrickBuildingUIElement slot, (BrickShape Shape, Colour Colour)[] bricks, Action<SceneObject, int>? customise = null)
        where T : UprightProp, new()
    {
        foreach (var (i, (shape, colour)) in bricks.Index())
        {
            var brick = MakeTemplate(Add(new StackingBrick<T>(shape, colour)));
            SetSnapDistance(brick);
            var prop = brick.Require<T>();
            prop.draggingPlane = new(0, 0, LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
            customise?.Invoke(brick, i);
            slot.prefabs.Add(new() { PrefabTransform = brick.Transform, Sprite = BrickThumbnail.Create(shape, colour) });
        }
    }

    // Increases the snap distance of the pegs on a part of the bird house. A brick that is held slightly above the house then snaps to it,
    // and does not fall in front of the stump.
    static void SetSnapDistance(SceneObject piece)
    {
        foreach (var point in piece.GetAllInChildren<BuildAttachPoint>(includeInactive: true)) point.snapDistance = .14f;
    }

    static void AddShutter(SceneObject brick, int index)
    {
        var frame = brick.AddChild("Hinge", new(-.57f, .96f, -.84f));
        var leaf = frame.AddPart("Shutter", BirdHouseToys.Shutter);
        brick.Require<WindowBrick_TWET>().shutter = frame.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = leaf.Transform;
            shutter.openRotation = new(0, 125, 0);
        });
        frame.Add<TappableWindowFX_ROCK>();
    }
}
