using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Sub-scene in a clearing with birches, where the player builds a house for birds on a tree stump.</summary>
sealed class BirdHouseScene : SpringSubScene
{
    /// <summary>Z coordinate of the building.</summary>
    const float BuildingZ = 5.7f;

    /// <summary>Z coordinate of the figures, and of loose bricks and eggs.</summary>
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
        SetSoundscape("birdsong", around: "forest");
        game = AddController<SceneController_TWET>();
        AddClearing();
        AddPlate();
        AddFriends();
        AddEggs();
        AddTray();
    }

    void AddClearing()
    {
        Add(new LandBackdrop(Pattern.Grass(new(0xA9DDB0), new(0x6C8EF0)),
            Skyline.Trees(new(0xB9E0D2), new(0xCFE6F2)) with { Height = 1.2f }));
        foreach (var (x, z, size) in new[] { (-9.2f, 9.5f, 1.15f), (-6, 13, 1f), (8.8f, 10, 1.2f), (5.6f, 13.5f, .95f), (-12.5f, 12, 1),
            (12.6f, 12.5f, 1.05f) })
            Add(BirdHouseToys.Birch, new(x, 0, z), scale: size).AddTapResponse("sfx_leaves_rustle");
        foreach (var (x, z) in new[] { (-7.4f, 4.8f), (-6.6f, 6), (7.2f, 5.4f), (6.5f, 7), (-8.4f, 7), (8.5f, 7.4f), (-3.4f, 9.5f),
            (3.6f, 9.8f) })
            Add(Toy.Bluebell(), new(x, 0, z), yaw: x * 20, scale: 1.5f).AddTapResponse("sfx_flower");
    }

    void AddPlate()
    {
        Add("Stump", new(0, 0, BuildingZ)).AddRenderer(BirdHouseToys.Stump);
        var shape = BrickShape.Brick(8, layers: 1);
        var plate = Add(new Toy { Name = "Plate", Model = shape.Model, Colour = new(0x7FB4F2) }, new(0, StumpHeight, BuildingZ));
        plate.Add<Silhouette>(side => side.Corners = shape.SideOutline);
        var piece = plate.Add<BasePlate>(basePlate => basePlate.attachPointVariations = plate.AddAttachPoints(shape));
        WidenTouchArea(plate);
        game.brickBuildingController = Add<BrickBuildingController_TWET>(name: "Building");
        game.brickBuildingController.basePlates = [piece];
        var places = piece.attachPointVariations.Find(static places => places.BaseTypeID == BuildComponent.BaseType.Four)!;
        game.centerAttachPoint = places.BuildAttachPoints
            .MinBy(static place => MathF.Abs(place.Transform.LocalPosition.X))!;
        game.buildingPlace = AddMarker("Before the stump", new(0, 0, LooseZ));
    }

    void AddFriends()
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
        var stag = Add(Toy.AnimalFigure("deer"), new(-5.2f, 0, LooseZ), yaw: 150);
        game.brickBuildingController.permenentTottles.Add(stag.MakeStackable<Tottle_TWET, BuildComponentTottle_TWET>(LooseZ));
        game.stagTottle = stag.Require<Tottle_TWET>();
    }

    void AddEggs()
    {
        game.eggSpawnPoint = AddMarker("Where eggs come to rest", new(-3, 0, LooseZ), yaw: 0);
        (string Bird, float Size, Colour Shell, Colour Spots)[] kinds =
        [
            ("budgie", 1.35f, new(0x9CDDE2), Palette.Milk), ("duckling", 1.35f, new(0xFFC6D2), Palette.Honey),
            ("parrot", 1.15f, Palette.Milk, new(0x8FD16A)), ("owl", 1.1f, new(0xFFE0B0), Palette.Carrot),
        ];
        game.eggBrickPrefabs = [.. kinds.Select(kind => AddEgg(kind.Shell, kind.Spots, AddBird(kind.Bird, kind.Size)))];
    }

    EggBrick_TWET AddEgg(Colour shell, Colour spots, BirdBrick_TWET bird)
    {
        const float Size = .62f;
        var egg = AddTemplate("Egg");
        AddPiece<UprightProp>(egg);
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

    BirdBrick_TWET AddBird(string species, float size)
    {
        var bird = AddTemplate("Bird");
        AddPiece<BrickBuildingProp_TWET>(bird);
        var model = bird.AddChild("Model");
        Add(Toy.Animal(species), default, FacingCamera, size, model.Transform).DisableColliders();
        return bird.Add<BirdBrick_TWET>(birdBrick =>
        {
            birdBrick.baseTypeID = BuildComponent.BaseType.Misc;
            birdBrick.birdModelTransform = model.Transform;
            birdBrick.looseDepth = LooseZ;
        });
    }

    // Gives eggs and birds the size of a single peg, so that a bird fits wherever its egg was.
    static void AddPiece<T>(SceneObject sceneObject) where T : BrickBuildingProp, new()
    {
        const float Half = .38f, Height = 1.15f;
        sceneObject.Add<Silhouette>(static side =>
            side.Corners = [new(-Half, .03f), new(Half, .03f), new(Half, Height), new(-Half, Height)]);
        sceneObject.WithBoxCollider(new(1, Height, 1), new(0, Height / 2, 0));
        sceneObject.Add<T>(static prop =>
        {
            prop.draggingPlane = new(0, 0, LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
        });
    }

    /// <summary>Returns an action for each slot of the tray, which adds the prefabs of the slot's bricks.</summary>
    List<Action<BrickBuildingUIElement>> GetTrayContent()
    {
        (BrickShape Shape, Colour Colour)[] numbers = [.. BirdHouseToys.Numbers.Select(static (shape, i) =>
                (shape, new[] { Palette.Ocean, Palette.Leaf, Palette.Poppy, Palette.Plum }[i]))];
        (BrickShape Shape, Colour Colour)[] flowers = [.. BirdHouseToys.Flowers.Select(static shape => (shape, new Colour(0xF2F6FF)))];
        return
        [
            slot => AddBricks<UprightProp>(slot,
                [(BrickShape.Brick(4), Palette.Sky), (BrickShape.Brick(4), Palette.Milk), (BrickShape.Brick(4), Palette.Ocean)]),
            slot => AddBricks<UprightProp>(slot,
                [(BrickShape.Brick(2), Palette.Honey), (BrickShape.Brick(2), Palette.Sky), (BrickShape.Brick(2), Palette.Milk)]),
            slot => AddBricks<WindowBrick_TWET>(slot, [(BirdHouseToys.Window, Palette.Ocean), (BirdHouseToys.Window, Palette.Poppy)],
                AddShutter),
            slot => AddBricks<NumberBrick_TWET>(slot, numbers, static (brick, i) => brick.Require<NumberBrick_TWET>().number = i + 1),
            slot => AddBricks<FlowerBrick_TWET>(slot, flowers,
                static (brick, i) => brick.Require<FlowerBrick_TWET>().flowerSpawnClip = $"sfx_stl_springup_flower_0{i + 1}"),
            slot => AddBricks<UprightProp>(slot, [(BrickShape.Arch(), Palette.Leaf), (BrickShape.Arch(), Palette.Sky)]),
            slot => AddBricks<UprightProp>(slot, [(BrickShape.Cone(), Palette.Poppy), (BrickShape.Cone(), Palette.Ocean)]),
        ];
    }

    void AddTray()
    {
        var slotContents = GetTrayContent();
        float contentWidth = slotContents.Count * SlotWidth;
        var root = AddCanvas("Tray", new(2048, 1536), distance: 9);
        var group = root.Rect.AddChild("Bricks", new(contentWidth + 60, PanelHeight), default, new(.5f, 1));
        group.AddChild("Plate").FillParent(new(0, 0, 0, -60)).Add<UiImage>().StyleAsPanel(new(0xDCE9FF));
        var strip = AddScrollStrip(group, contentWidth);
        var arrow = group.AddRoundButton("Push the tray away", UiTextures.Arrow, Palette.Ocean, size: 120, new(0, -58), new(.5f, 0));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        // The arrow is flipped around its centre.
        arrow.Rect.Pivot = new(.5f);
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
            for (int i = 0; i < slotContents.Count; i++) tray.UIElements.Add(AddSlot(strip.Content!, i, slotContents[i]));
        });
        arrow.Clicked += game.brickBuildingDispenserController.ToggleUI;
        game.invitationToPlayBrick = (BrickBuildingUIElement)game.brickBuildingDispenserController.UIElements[0];

        building.brickBuildingClearBricksUI =
            root.Rect.AddVacuum<BrickBuildingClearBricksUI>("Vacuum", building, 180, new(-130, -130), new(1, 1), game);
    }

    static MultiEventMultiTouchScrollRect AddScrollStrip(UiRect group, float contentWidth)
    {
        var window = group.AddChild("Window").FillParent(new(20, 16, 20, 6));
        window.Add<UiImage>().Colour = RgbaColour.Clear;
        var content = window.AddChild("Slots", new(contentWidth, PanelHeight - 22), default, new(0, .5f));
        return window.Add<MultiEventMultiTouchScrollRect>(strip =>
        {
            strip.Content = content;
            strip.IsHorizontal = true;
            strip.IsVertical = false;
        });
    }

    static BrickBuildingUIElement AddSlot(UiRect strip, int index, Action<BrickBuildingUIElement> addBricks)
    {
        var rect = strip.AddChild($"Slot {index + 1}", new(SlotWidth - 24), new((index + .5f) * SlotWidth, 0), new(0, .5f));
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
        for (int i = 0; i < bricks.Length; i++)
        {
            var brick = AddTemplate(Add(new StackingBrick<T>(bricks[i].Shape, bricks[i].Colour)));
            WidenTouchArea(brick);
            var prop = brick.Require<T>();
            prop.draggingPlane = new(0, 0, LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
            customise?.Invoke(brick, i);
            slot.prefabs.Add(new() { PrefabTransform = brick.Transform,
                Sprite = BrickMenu.CreateThumbnail(bricks[i].Shape, bricks[i].Colour) });
        }
    }

    // Increases the snap distance of the pegs on a piece. A brick that is held slightly above the house then snaps to it, and does not fall
    // in front of the stump.
    static void WidenTouchArea(SceneObject piece)
    {
        foreach (var place in piece.GetAllInChildren<BuildAttachPoint>(inactive: true)) place.snapDistance = .14f;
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
