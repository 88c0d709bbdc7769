using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>
/// Sub-scene of a kitchen in the morning, seen from the height of the counter. From left to right, there are a mixer, a board for the
/// bricks, and a basin. The family stands behind the counter.
/// </summary>
sealed class KitchenScene : SubScene
{
    const float FloorHeight = -.7f;
    const float BackWallZ = 4.4f;

    // Z coordinate of the figures behind the kitchen counter.
    const float AisleZ = 2;

    // Z coordinate of loose bricks, in front of all objects on the kitchen counter.
    const float LooseZ = -1.8f;

    const float DrawerWidth = 2.5f;

    const float SillHeight = .95f;
    const float WindowX = -.3f;

    // Size of the window's two casements, in toy units.
    const float CasementWidth = 3.4f;
    const float CasementHeight = 4.6f;

    SceneController_DECO controller = null!;

    public override float ToyScale => .5f;

    protected override SoundBook Book => DecorSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 2.9f, -12.2f), new(0, 1.28f, 0));
        LightingZone.Lighting = LightingPresets.RoomByDay.WithSky(LightingPresets.Morning);
        SetSoundscape("kitchen", ambience: "house_interior");
        controller = AddController<SceneController_DECO>();
        AddRoom();
        AddCounter();
        AddBoard();
        AddMenu();
        AddFamily();
        AddProps();
    }

    void AddRoom()
    {
        var floorPattern = Pattern.Checks(KitchenToys.Lemon, Palette.Milk);
        Add(new FloorPanel(floorPattern) { FrontZ = ToToyUnits(KitchenToys.BackZ), BackZ = ToToyUnits(BackWallZ) }, new(0, FloorHeight, 0));
        AddBackWall();
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()) { BackZ = 16 }, new(0, FloorHeight - .6f, BackWallZ + 3));
        AddCasement(side: -1);
        AddCasement(side: 1);
    }

    void AddBackWall()
    {
        WallWindow window = new(ToToyUnits(WindowX), 2 * CasementWidth, CasementHeight, ToToyUnits(SillHeight - FloorHeight));
        Add(new WallPanel(Pattern.Plain(KitchenToys.Mint.Mix(Palette.Milk, .35f)))
        {
            LowerPattern = Pattern.Tiles(KitchenToys.Mint), LowerHeight = 9.6f, HasSkirting = false,
            Windows = [window with { Panes = (1, 1) }],
        }, new(0, FloorHeight, BackWallZ));
    }

    void AddCasement(int side)
    {
        float hingeX = WindowX + side * CasementWidth * ToyScale;
        var casement = Add(new Casement(CasementWidth, CasementHeight) { OpensRight = side > 0 }, new(hingeX, SillHeight, BackWallZ - .12f))
            .Require<PassageDoor>();
        casement.doAudioClose = true;
        casement.openSound = SFX.default_mobbi_door_open;
        casement.closeSound = SFX.default_mobbi_door_close;
        casement.OnClose += () => Sound.PlayIfIdle(casement.closeSound, casement.Transform);
    }

    float ToToyUnits(float length) => length / ToyScale;

    void AddCounter()
    {
        const float Depth = KitchenToys.BackZ - KitchenToys.FrontZ;
        const float CentreZ = (KitchenToys.BackZ + KitchenToys.FrontZ) / 2;
        Add("Counter").AddRenderer(KitchenToys.Counter);
        Add("Top of the counter").WithBoxCollider(new(26, .5f, Depth), new(0, -.25f, CentreZ));
        var oven = KitchenToys.CreateDrawer(DrawerWidth, Palette.Milk, KitchenToys.DrawOvenWindow, KitchenToys.DrawBuns);
        AddDrawer("Oven", x: -3.9f, oven, SFX.hd_drawer_vegetable, KitchenToys.FlyingBuns);
        var starDrawer =
            KitchenToys.CreateDrawer(DrawerWidth, Palette.Lagoon.Mix(Palette.Milk, .3f), KitchenToys.DrawStar, KitchenToys.DrawStars);
        AddDrawer("Drawer of stars", x: -.2f, starDrawer, SFX.hd_drawer_stars, ParticleEffect.Stars);
        var vegetableDrawer = KitchenToys.CreateDrawer(DrawerWidth, Palette.Milk.Mix(KitchenToys.Lemon, .4f), KitchenToys.DrawCarrot,
            KitchenToys.DrawVegetables);
        AddDrawer("Drawer of vegetables", x: 3.5f, vegetableDrawer, SFX.hd_vegetables_particles, [.. BurstEffects.Vegetables]);
        AddBasin();
    }

    void AddBasin()
    {
        var basin = Add("Basin", new(4.55f, 0, -.1f));
        basin.AddRenderer(KitchenToys.Basin);
        basin.AddTouchArea(new Vector3(1.7f, 1.6f, 1.9f), new(0, .75f, .3f));
        basin.AddTappableEffect<TappableEffect>(SFX.hd_drawer_waterjet, new(0, .5f, 0), ParticleEffect.Fountain, ParticleEffect.Splash);
    }

    void AddDrawer(string name, float x, Model model, string sound, params IReadOnlyList<ParticleEffect> effects)
    {
        var place = Add(name, new(x, -1.14f, KitchenToys.FrontZ));
        var drawer = place.AddPart("Drawer", model).Transform;
        place.AddTouchArea(new Vector3(DrawerWidth, .9f, .5f), new(0, .43f, -.1f));
        var tappable = place.AddTappableEffect<TappableEffect>(sound, new(0, .7f, -.5f), effects);
        tappable.drawer = drawer;
        tappable.maxOpenZ = -.95f;
    }

    void AddBoard()
    {
        var building = Add<BrickBuilding_DECO>(name: "Building");
        controller.building = building;
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var plate = AddBrick(BrickShape.Brick(width: 6, layers: 1), Palette.Lime.Mix(Palette.Leaf, .4f));
        plate.Object.Name = "Board";
        plate.Transform.Position = new(.95f, 0, 0);
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
    }

    void AddMenu()
    {
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 6);
        var menu = new BrickMenu(canvas.Rect, AddBrick) { Colour = new(0xFFF3D2) };
        controller.menu = menu;
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(KitchenBricks.MenuItems, slots: 7.5f);
        menu.AddVacuum(controller.building, new(-24, -24)).Clicked += controller.building.ClickedOnHoover;
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.pullSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.hd_mobbi_prompt_01;
            button.wobbleMagnitude = 12;
        }
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<KitchenBrick>(shape, colour)).Require<KitchenBrick>();
        brick.dropSound = SFX.default_brick_drop_01;
        brick.leftWallPos = -3.73f;
        brick.rightWallPos = 4;
        brick.roofLevel = 3.4f;
        brick.frontDepth = LooseZ;
        KitchenBricks.AddTapResponse(brick.Object, shape);
        return brick;
    }

    void AddFamily()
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

    void AddProps()
    {
        Vector3 shelf = new(4.9f, 2.3f, BackWallZ - .45f);
        Add("Shelf", shelf).AddRenderer(KitchenToys.Shelf);
        controller.props =
        [
            AddProp(Toy.Teapot(Palette.Blossom), shelf.Add(x: -.7f), scale: 1.9f, gripHeight: .55f),
            AddProp(Toy.Cake(), shelf.Add(x: .95f), scale: 1.25f, gripHeight: .9f),
        ];
        var sill = AddSeat<AttachPoint>("On the window sill", new(.9f, .98f, BackWallZ - .3f));
        // Smaller than usual, because figures are dragged by the belly, far above their feet.
        sill.snapDistance = .2f;
        controller.tottlePlaces = [sill];
        controller.propPlaces =
        [
            AddSeat<AttachPoint>("Place on the sill", new(-1.35f, 1.5f, BackWallZ - .35f), yaw: 0, triggersSit: false),
            .. controller.tottles.Select(static tottle => tottle.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>()),
        ];
        Add(Toy.Picture(motif: 2), new(-4.95f, 3.45f, BackWallZ - .1f), scale: 1.6f)
            .AddTappableEffect<TappableEffect>(SFX.default_splash, new(0, 0, -.4f), ParticleEffect.Splash);
    }

    /// <summary>Adds a prop that figures can hold.</summary>
    /// <param name="gripHeight">Height at which figures hold the toy, below their chin. It becomes the pivot of the prop.</param>
    RoomProp AddProp(Toy toy, Vector3 position, float scale, float gripHeight)
    {
        InteractiveToy heldToy = new(toy.Name, sceneObject => toy.Instantiate(sceneObject.Transform, new(0, -gripHeight, 0)));
        return Add(heldToy, position.Add(y: gripHeight * scale * ToyScale), scale: scale).Add<RoomProp>(prop =>
        {
            prop.draggingPlane = new(0, 0, AisleZ - .3f);
            prop.holdPosition = HoldPosition.BothHands;
            prop.groundLevel = FloorHeight;
            prop.promptSound = SFX.hd_mobbi_prompt_01;
            prop.OnTap += _ => prop.Prompt();
        });
    }
}
