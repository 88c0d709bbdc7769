using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>
/// Kitchen sub-scene in the morning, seen from counter height. From left to right, the counter has a mixer, a board for building with
/// bricks, and a basin. The family stands behind it.
/// </summary>
sealed class KitchenScene : SubScene
{
    /// <summary>Height of the kitchen floor, in units. The counter top is at 0.</summary>
    public const float FloorHeight = -.7f;

    /// <summary>Z position of the back wall.</summary>
    public const float BackWallZ = 4.4f;

    /// <summary>Z position of the figures behind the kitchen counter.</summary>
    public const float AisleZ = 2;

    // Z coordinate of loose bricks, in front of all objects on the kitchen counter.
    const float LooseZ = -1.8f;

    // Bounds of the area in which bricks can be dragged.
    const float LeftWallX = -3.73f;
    const float RightWallX = 4;
    const float CeilingHeight = 3.4f;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => DecorSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 2.9f, -12.2f), new(0, 1.28f, 0));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        SetSoundscape("kitchen", ambience: "house_interior");
        var controller = AddController<SceneController_DECO>();
        this.AddWalls();
        this.AddCounter();
        controller.building = AddBoard();
        controller.menu = AddMenu(controller.building);
        AddFamily(controller);
        this.AddProps(controller);
    }

    BrickBuilding_DECO AddBoard()
    {
        var building = Add<BrickBuilding_DECO>(name: "Building");
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var plate = AddBrick(BrickShape.Brick(width: 6, layers: 1), Palette.Lime.Mix(Palette.Leaf, .4f));
        plate.Object.Name = "Board";
        plate.Transform.Position = new(.95f, 0, 0);
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        return building;
    }

    BrickMenu AddMenu(BrickBuilding_DECO building)
    {
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 6);
        var menu = new BrickMenu(canvas.Rect, AddBrick) { Colour = new(0xFFF3D2) };
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(KitchenBricks.MenuItems, maxVisibleBricks: 7.5f);
        menu.AddVacuumButton(building, new(-24, -24)).Clicked += building.ClickedOnHoover;
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.pullSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.hd_mobbi_prompt_01;
            button.wobbleMagnitude = 12;
        }
        return menu;
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<KitchenBrick>(shape, colour)).Require<KitchenBrick>();
        brick.dropSound = SFX.default_brick_drop_01;
        brick.leftWallPos = LeftWallX;
        brick.rightWallPos = RightWallX;
        brick.roofLevel = CeilingHeight;
        brick.frontDepth = LooseZ;
        KitchenBricks.AddTapResponse(brick.Object, shape);
        return brick;
    }

    void AddFamily(SceneController_DECO controller)
    {
        controller.korvid = AddFamilyMember(Characters.Korvid, x: 2.95f, scale: 1.85f);
        var dad = AddFamilyMember(Characters.Cook, x: -2.6f, scale: 1.95f);
        controller.tottles = [controller.korvid, dad];
        controller.mixer = AddMixer(dad);
    }

    FoodMixer AddMixer(RoomTottle dad)
    {
        // Bricks fall through the mixer, because they would otherwise get stuck on top of it.
        var toy = Add(Toy.Mixer(Palette.Poppy, Palette.Milk), new(-4.05f, 0, .2f), yaw: -62, scale: 2.8f).MakeCollidersTriggers();
        var mixer = toy.AddMixer<FoodMixer>();
        mixer.Add<MobbiTouchInput>().isDraggable = false;
        mixer.mixingSound = SFX.hd_cake_mixer_loop;
        mixer.worrySound = VO.character_uh_oh;
        mixer.sloppySound = SFX.hd_cake_mixer_sloppy;
        mixer.splatEffect.transitionData = ViewSettings;
        mixer.dad = dad;
        return mixer;
    }

    RoomTottle AddFamilyMember(Appearance appearance, float x, float scale) =>
        AddFigure<RoomTottle>(appearance, new(x, FloorHeight, AisleZ), scale: scale, configure: tottle =>
        {
            tottle.groundLevel = FloorHeight;
            tottle.zDraggingPlane = AisleZ;
        });
}
