namespace Mobbi.UnderTheSea;

/// <summary>Sub-scene in which the player builds a sea creature from bricks, in a garden on the dark sea floor.</summary>
sealed class CreatureScene : SeaSubScene
{
    // Total width of the margins at both ends of the menu, in canvas units.
    const float Margins = 64;

    const float FloorHeight = -9;
    const float PlateHeight = FloorHeight + .35f;

    /// <summary>Z coordinate of loose bricks. They sink in front of the creature.</summary>
    const float LooseZ = -1.75f;

    /// <summary>Z coordinate of the diver, who swims in front of the loose bricks.</summary>
    const float DiverZ = -2.9f;

    const float MenuHeight = 108;
    const float SlotWidth = 88;

    static readonly Colour mint = GardenModels.Mint;
    static readonly Colour pink = new(0xFF78B0);
    static readonly Colour seaweedColour = GardenModels.Weed;

    static readonly (BrickShape Shape, Colour Colour)[] menuBricks =
    [
        (CreatureBricks.Eye, Palette.Honey),
        (BrickShape.Brick(4), Palette.Carrot),
        (CreatureBricks.Mouth, pink),
        (CreatureBricks.Tentacle, mint),
        (BrickShape.Brick(2), Palette.Sky),
        (CreatureBricks.Fin, Palette.Honey),
        (CreatureBricks.Tail, Palette.Lime),
        (CreatureBricks.Claw, Palette.Poppy),
        (BrickShape.Arch(), pink),
        (BrickShape.Round(), mint),
    ];

    public override float ToyScale => .75f;

    protected override void Build()
    {
        SetCamera(camera: new(0, -2.7f, -18.3f), pivot: new(0, -5.4f, 0), ambience: "garden");
        ViewSettings.fourToThreeScreenCamOffset = 3.5f;
        LightingZone.Lighting = LightingPresets.DeepSea with
        {
            SunLight = new(1.15f, 1.05f, .95f), SideLight = new(.46f, .4f, .56f), FogRange = new(3, 22), Vignette = .35f,
        };
        Session.Gravity = new(0, -9, 0);
        AddGarden();

        var controller = AddController<BuildSeaCreatureController>();
        controller.aSource = controller.Add<SoundSource>();
        var building = AddBuilding(controller.aSource);
        building.humanBricks = [AddDiver()];
        AddMenu(building);
        AddFlowerSpawner(controller.aSource);
        AddSeaweed(controller.aSource);
    }

    BrickBuilding AddBuilding(SoundSource soundSource)
    {
        var building = Add<BrickBuilding>(new(0, FloorHeight, 0), name: "Building");
        building.aSource = soundSource;
        building.clickAudioClip = Sound.GetClip("brick_click");
        building.unclickAudioClip = Sound.GetClip("brick_unclick");
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("bubble_pop"), SeaSounds.GetBubbleSound()];
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;

        Add("Rock", new(0, FloorHeight, 0)).AddRenderer(GardenModels.Rock);
        building.AnchoredKiroBricks.Add(AddBasePlate());
        AddFirstBrick(CreatureBricks.Mouth, pink, x: 0, layer: 1);
        AddFirstBrick(CreatureBricks.Eye, Palette.Honey, x: -1, layer: 3);
        return building;

        void AddFirstBrick(BrickShape shape, Colour colour, float x, int layer)
        {
            var brick = AddBrick(shape, colour);
            brick.Transform.LocalPosition = Grid.GetPosition(x, layer, 0).Add(y: PlateHeight);
            brick.IsClicked = true;
            building.AnchoredKiroBricks.Add(brick);
        }
    }

    KiroBrick AddBasePlate()
    {
        var shape = BrickShape.Brick(width: 10, layers: 1);
        var plate = Add(new BuildingBrick<KiroBrick>(shape, new(0xE4DCFF)), new(0, PlateHeight, 0), name: "Plate").Require<KiroBrick>();
        plate.Interactable = false;
        return plate;
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        if (shape != CreatureBricks.Eye) return AddBrick<UnderwaterBuildingBrick>(shape, colour);
        var eye = AddBrick<UnderwaterBuildingBrickEye>(shape, colour);
        (eye.whitePartSpriteRenderer, eye.brickEyeBallPivot, eye.eyeSpriteRenderer) = CreatureBricks.AddEye(eye.Object);
        eye.eyeOpenSprite = CreatureBricks.OpenLid;
        eye.eyeClosedSprite = CreatureBricks.ShutLid;
        return eye;
    }

    T AddBrick<T>(BrickShape shape, Colour colour) where T : UnderwaterBuildingBrick, new()
    {
        var brick = Add(new BuildingBrick<T>(shape, colour));
        var body = brick.Require<PhysicsBody>();
        body.Drag = 2.6f;
        body.AngularDrag = 2;
        return brick.Require<T>();
    }

    MaleDiver AddDiver()
    {
        const float Height = -4.6f;
        var appearance = Characters.Ravi.DressedAs(Characters.Diver) with
        {
            ClothColour = Palette.Carrot, TrouserColour = Palette.Carrot, TrimColour = Palette.Milk,
        };
        var person = Add(Toy.RoundPerson(appearance), new(4, Height, DiverZ), yaw: 225, scale: 1.15f, name: "Diver");
        Transform[] swimPoints = [AddMarker("Left", new(-4, Height, DiverZ)), AddMarker("Right", new(4, Height, DiverZ))];
        var diver = person.AddDiver<MaleDiver>(FloorHeight + 1.3f, swimPoints);
        diver.zPos = DiverZ;
        diver.hiClip = Sound.GetClip("vo_character_hello");
        diver.laughClip = Sound.GetClip("vo_character_giggle");
        diver.fartParticles = person.AddParticles(AirBubbles.Puff, new(0, -.7f, -.6f));
        diver.tickleParticles = person.AddParticles(AirBubbles.Puff, new(0, .6f, .8f));
        SetUpSwimming(person.Require<DiverSwimming>());
        return diver;
    }

    static void SetUpSwimming(DiverSwimming swimming)
    {
        swimming.maxHeight = -3.75f;
        swimming.dragAngleOffset = 100;
        swimming.fastBubbleInterval = 1.65f;
        swimming.swimBubbleInterval = 1.65f;
        swimming.slowBubbleInterval = 4;
    }

    void AddMenu(BrickBuilding building)
    {
        float width = menuBricks.Length * SlotWidth + Margins;
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 12).Rect;
        var shelf = canvas.AddPanel("Shelf", new(0x4A3C98), new(width, MenuHeight + 30), new(0, 24), new(.5f, 1));
        var content = shelf.Rect.AddChild("Bricks", new(width, MenuHeight), new(0, -12), new(0, .5f));
        AddDragOut(shelf, content);
        AddWobble(shelf, content, building.aSource);

        // The vacuum cleaner is in the upper corner, away from the arrow and from where the player's hand rests.
        var vacuum = new BrickMenu(canvas, AddBrick).AddVacuum(building, new(-24, -24), Palette.Lagoon);
        vacuum.Clicked += building.Reset;
    }

    static void AddDragOut(UiImage shelf, UiRect content)
    {
        var strip = shelf.Add<MultiEventMultiTouchScrollRect>();
        strip.Content = content;
        strip.IsVertical = false;
        var dragOut = shelf.Add<DragOutController>();
        dragOut.scrollRect = strip;
        dragOut.menuWrapperRect = shelf.Rect;
    }

    // Adds the slots for the bricks, and makes them wobble to prompt the player.
    void AddWobble(UiImage shelf, UiRect content, SoundSource? soundSource)
    {
        var wobble = shelf.Add<WobbleController>();
        wobble.aSource = soundSource;
        wobble.promptClip = Sound.GetClip("brick_prompt");
        for (int i = 0; i < menuBricks.Length; i++) wobble.AddElement(AddSlot(content, i));
        Arrived += wobble.OnTransitionComplete;
    }

    BrickUIElement AddSlot(UiRect content, int index)
    {
        var (shape, colour) = menuBricks[index];
        var slot = content.AddChild($"{shape.Name} button", new(SlotWidth - 4, MenuHeight),
            new((index + .5f) * SlotWidth + Margins / 2, 0), new(0, .5f));
        slot.Pivot = new(.5f);
        slot.Add<UiImage>().Colour = RgbaColour.Clear;
        AddBrickPicture(slot.Object, shape, colour);

        var element = slot.Add<BrickUIElement>();
        element.dropSound = SeaSounds.Book["blub"];
        // The brick plays its own sound when it is picked up.
        element.pullSound = "";
        element.brickPrefab = AddBrick(shape, colour).Object;
        element.brickPrefab.IsActive = false;
        slot.Add<UiButton>().Clicked += element.OnTap;
        return element;
    }

    // Adds the model of a brick to its slot in the menu, as large as the slot allows.
    static void AddBrickPicture(SceneObject slot, BrickShape shape, Colour colour)
    {
        const float MaxWidth = 72;
        const float MaxHeight = 74;
        const float MaxScale = 42;
        // Distance by which the picture is below the middle of its slot, and in front of it.
        const float Drop = 18, FrontDistance = 42;
        float scale = MathF.Min(MathF.Min(MaxWidth / shape.Size.X, MaxHeight / shape.Size.Y), MaxScale);
        var picture = slot.AddChild("Look", new(0, -shape.Size.Y * scale / 2 - Drop, -FrontDistance), new(-18, 0, 0), scale);
        picture.AddRenderer(shape.Model, RenderRole.Backdrop).Colour = colour;
        if (shape == CreatureBricks.Eye) CreatureBricks.AddEye(picture);
    }

    void AddFlowerSpawner(SoundSource soundSource)
    {
        Vector3 foot = new(-5.6f, FloorHeight, .2f);
        Add("Stalk", foot).AddRenderer(GardenModels.FlowerStalk);
        var flower = AddBrick<UnderwaterBuildingBrickFlower>(CreatureBricks.Flower, pink);
        flower.spinPSystem = flower.Object.AddParticles(AirBubbles.Stream, new(.9f, .7f, 0));
        flower.spinPSystem.RateOverDistance = 1;
        flower.Object.IsActive = false;

        var spawner = Add<BrickBuildingFlowerSpawner>(foot.Add(y: 1.3f), name: "Flower stalk");
        spawner.Object.AddTouchArea(new(2.2f, 2.2f, 1.8f), new(0, .2f, 0));
        spawner.flowerPrefab = flower.Object;
        spawner.flowerColours = [pink, Palette.Sky, Palette.Honey, Palette.Poppy, mint];
        spawner.aSource = soundSource;
        Arrived += spawner.OnTransitionInComplete;
    }

    void AddSeaweed(SoundSource soundSource)
    {
        var brick = AddBrick<UnderwaterBuildingBrickSeaweedSpawner>(CreatureBricks.Seaweed, seaweedColour);
        brick.look = MoveModelToChild(brick.Object, CreatureBricks.Seaweed.Model);
        brick.Object.IsActive = false;

        var clump = Add("Seaweed clump", new(5.6f, FloorHeight, .2f)).Build(GardenModels.SeaweedClump);
        clump.AddTouchArea(new Vector3(2, 2.5f, 1), new(0, 1.2f, 0));
        var bubbles = AddBubbleMaker<SeaweedBubbles>(clump, clump.AddChild("Nozzle", new(0, 2.2f, 0)));
        bubbles.animator = clump.Require<Animator>();
        bubbles.aSourceSeaweed = soundSource;
        bubbles.seaweedPrefab = brick.Object;
        bubbles.functionalSceneIndex = RowIndex;
    }

    /// <summary>Moves the model of a seaweed brick to a child, so that it can grow while the collider keeps its size.</summary>
    static Transform MoveModelToChild(SceneObject brick, Model model)
    {
        brick.Require<KiroPlasticMaterial>().Remove();
        brick.Require<ModelRenderer>().Remove();
        var renderer = brick.AddChild("Look").AddRenderer(model);
        renderer.Colour = seaweedColour;
        return renderer.Transform;
    }

    void AddGarden()
    {
        Add(new LandBackdrop(Pattern.Sand(new(0x6A54B0)), Skyline.Reef(new(0x6848B0), new(0x483890))) { BackZ = 13 },
            new(0, FloorHeight, 0));
        Add(Weather.Specks, new(0, FloorHeight, 0));
        AddKelpForest();
        AddJellyfish();
    }

    void AddKelpForest()
    {
        var leaves = Kelp.GetLeaves(new(0x4868C0), berries: new(0x90F0FF));
        (float X, float Z, float Size)[] plants =
        [
            (-11, 6, 1.7f),
            (-9.3f, 4.5f, 1.4f),
            (-7.4f, 6.5f, 1.2f),
            (7.6f, 6, 1.3f),
            (9.4f, 4, 1.6f),
            (11.5f, 6.5f, 1.8f),
        ];
        foreach (var (x, z, size) in plants) AddRustlingKelp(new(x, FloorHeight, z), leaves, size);
    }

    void AddJellyfish()
    {
        (Vector3 Position, float Size, uint Light)[] jellyfish =
        [
            (new(-5.8f, -5, 4), 1.3f, 0xFF88D8),
            (new(-8.6f, -4, 7), .9f, 0x70E0FF),
            (new(8, -4.3f, 6), 1, 0x70E0FF),
        ];
        foreach (var (position, size, light) in jellyfish)
        {
            var prop = AddProp(Toy.Animal("jellyfish"), position, yaw: 180 + 3 * position.X, size, sound: "sparkle_short");
            prop.AddChild("Glow", new(0, .9f, .9f)).Add<Glow>().Colour = new(light);
        }
    }
}
