using Mobbi.AttachPoints;
using Toybox.Toys.Building;
using Toybox.Toys.Household;
using Toybox.Toys.Scenery;
using Toybox.Toys.Sounds;

namespace Mobbi.FestiveFun;

/// <summary>
/// Scene of a living room on a winter evening, with a fireplace, a plinth for the bricks, and a grandmother in an armchair.
/// </summary>
sealed class RoomScene : SubScene
{
    const float WallZ = 4.4f;
    const float HearthX = -4.15f;
    const float PlinthX = .45f;
    const float KidsZ = -1.8f;
    const float LooseZ = -2.1f;

    static readonly Colour greenPaper = new(0x2E6B55);
    static readonly Colour palePaper = new(0x3B7C63);
    static readonly Colour wood = new(0xB5713F);

    SceneController_DECK controller = null!;

    public override float ToyScale => .5f;

    protected override SoundBook Book => FestiveSounds.Book;

    protected override void Build()
    {
        LookFrom(new(0, 4.1f, -13), new(0, 2.05f, 0));
        LightingZone.Lighting = LightingPresets.RoomByLamp with { SunDirection = Vector3.Normalize(new(-.5f, .77f, -.64f)) };
        SetSoundscape("fireside", ambience: "house_interior");
        controller = AddController<SceneController_DECK>();
        Add(new RoomBackdrop(Pattern.Boards(wood), Pattern.Stripes(greenPaper, palePaper))
        {
            WallZ = 2 * WallZ, Trim = new(0xE9DCC4), Windows = [new(.4f, Width: 6, Height: 5, SillHeight: 4.4f)],
            View = Skyline.Firs(new(0xB9C8EC), new(0x8FA2D8)),
        });
        Add(Toy.RoundRug(Festive.Ribbon, new(0xF2D9B8)), new(PlinthX, .01f, -.5f), scale: 2.6f).DisableColliders();
        AddFireplace();
        AddGiftRespawner();
        AddBuilding();
        AddMenu();
        AddFamily();
        AddFurniture();
        controller.celebrationConfetti = AddConfettiCannons();
        // The confetti appears in front of the building.
        controller.celebrationConfetti.Transform.Position = new(0, 0, -3);
        controller.celebrationConfetti.Transform.LocalScale = new(2);
    }

    void AddFireplace()
    {
        var hearth = Add(Toy.Fireplace(new(0xE8D9C3), wood), new(HearthX, 0, WallZ - .75f), scale: 1.75f);
        HideBuiltInFlame(hearth);
        controller.fireplace = hearth.Add<Fireplace_DECK>(fireplace =>
        {
            fireplace.flame = Add(new Flame { Range = 10 }, new(HearthX, .65f, WallZ - .95f), scale: 1.5f).Require<Flicker>();
            fireplace.smokeParticleSystem = Add(ParticleEffect.Smoke, new(HearthX, 1.2f, WallZ - 1.3f), scale: .6f)
                .Require<ParticleSystem>();
            fireplace.fireOnParticles = Add(Weather.Fireflies, new(HearthX, 1, WallZ - 1.6f), scale: .1f);
            fireplace.fireOnParticles.Require<ParticleSystem>().SizeFactor = 3;
        });
    }

    static void HideBuiltInFlame(SceneObject hearth)
    {
        hearth.Get<Animator>()?.Remove();
        hearth.Require(Joint.Rotor).LocalScale = default;
    }

    // Adds the chimney through which the presents come.
    void AddGiftRespawner()
    {
        var chimney = Add("Chimney", new(HearthX, 1.9f, WallZ - 1.5f));
        controller.giftRespawner = chimney.Add<Gifts_Respawner>(respawner =>
        {
            respawner.floor = AddMarker("Before the fire", new(HearthX, 0, WallZ - 2.4f));
            respawner.finalPosition = AddMarker("Row of presents", new(PlinthX, 0, LooseZ));
            respawner.particles = [AddBurst(ParticleEffect.Stars, new(0, -.9f, -.1f), chimney.Transform, seconds: .4f)];
            respawner.giftsPrefabs =
            [
                AddGift(3, Festive.Ribbon, Festive.Gold),
                AddGift(3, Palette.Sky, Festive.Snow),
                AddGift(4, Festive.Fir, Festive.Ribbon),
            ];
        });
    }

    // Adds the inactive prefab of a present that comes down the chimney.
    Gift_DECK AddGift(int layers, Colour paper, Colour ribbon)
    {
        var gift = MakeBrickTemplate<Gift_DECK>(RoomBricks.CreatePresentShape(layers, ribbon), paper);
        return MakeTemplate(gift.Object).Require<Gift_DECK>();
    }

    void AddBuilding()
    {
        var building = Add<BrickBuilding_DECK>(name: "Building");
        controller.brickBuilding = building;
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseZ;
        building.catchesBricks = true;
        building.brickLimit = 100;
        var plate = MakeBrickTemplate<KiroBrick>(BrickShape.Brick(width: 8, layers: 2, depth: 3), Festive.Snow);
        plate.Object.Name = "Plinth";
        plate.Transform.Position = new(PlinthX, 0, 0);
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
    }

    void AddMenu()
    {
        var canvas = AddCanvas("Menu", new(1280, 720), distance: 6);
        controller.dispenserCanvas = canvas;
        var menu = new BrickMenu(canvas.Rect, MakeBrickTemplate<KiroBrick>) { Colour = new(0xFFF0DA) };
        controller.menu = menu;
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(RoomBricks.MenuItems, slots: 7.5f);
        menu.AddVacuum(controller.brickBuilding, new(-24, -24)).Clicked += controller.brickBuilding.ClickedOnHoover;
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.fe_mobbi_prompt;
        }
        controller.firstBrickDispenserTransform = AddMarker("First brick", new(-3.1f, 2.8f, KidsZ));
        controller.firstBrickPosition = AddMarker("Where the first brick goes", new(PlinthX - 1.2f, 1, 0));
    }

    T MakeBrickTemplate<T>(BrickShape shape, Colour colour) where T : KiroBrick, new()
    {
        var brick = Add(new BuildingBrick<T>(shape, colour)).Require<T>();
        brick.dropSound = SFX.default_brick_drop_01;
        // Low enough for a present on top of a tower to stay on the screen.
        brick.roofLevel = 4.2f;
        return brick;
    }

    void AddFamily()
    {
        const float ArmchairX = 5;
        const float ArmchairZ = 2.3f;
        const float ArmchairYaw = 22;
        Add(Toy.Armchair(Festive.Ribbon, Festive.Gold), new(ArmchairX, 0, ArmchairZ), ArmchairYaw, scale: 1.55f).DisableColliders();
        var granny = AddFigure<Tottle_FE>(Characters.Grandmother, new(ArmchairX, 0, ArmchairZ), FacingCamera + ArmchairYaw, scale: 1.75f);
        controller.granny = granny;
        granny.IsDraggable = false;
        granny.Add<BrickGuest>(static guest => guest.amazedSound = "");
        var seat = AddSeat<AttachPoint>("Armchair", new(ArmchairX - .1f, .72f, ArmchairZ - .15f), FacingCamera + ArmchairYaw);
        seat.attachedItem = granny;

        controller.childRespawn = AddMarker("Home of the child", new(-4, 0, KidsZ));
        Appearance[] children = [Characters.Zuri, Characters.Leo, Characters.Mei, Characters.Tom];
        controller.children = [.. children.Select(AddChild)];
    }

    // Adds the inactive prefab of a child who demonstrates how to build.
    Tottle_FE AddChild(Appearance appearance)
    {
        var child = AddFigure<Tottle_FE>(appearance, controller.childRespawn.Position, scale: 1.95f);
        // The brick is held far in front of the child, because it is as large as the child.
        child.Add<BrickGuest>().holdingBrick = AddMarker("Brick in its arms", new(0, .75f, 1.15f), yaw: 0, child.Transform);
        MakeTemplate(child.Object);
        return child;
    }

    void AddFurniture()
    {
        Add(Toy.FestiveTree(), new(7, 0, WallZ - .8f), scale: 2.05f).AddTapResponse(sound: "sfx_twinkle");
        var longGarland = Festive.CreateGarland(width: 7.4f, arcCount: 3, sag: .42f);
        AddLights("Garland", longGarland, new(1.5f, 4.45f, WallZ - .25f), touchSize: new(7.4f, .9f, .5f));
        var shortGarland = Festive.CreateGarland(width: 3.7f, arcCount: 2, sag: .2f, thickness: .13f);
        AddLights("Garland on the mantelpiece", shortGarland, new(HearthX, 2.7f, WallZ - 1.55f), touchSize: new(3.7f, .5f, .6f));
        AddStocking(HearthX - 1.62f, Festive.Fir);
        AddStocking(HearthX + 1.62f, Festive.Ribbon);
        AddChest();
    }

    void AddStocking(float x, Colour colour) =>
        Add(Toy.Stocking(colour), new(x, 1.55f, WallZ - 1.65f), scale: 1.1f).AddTapResponse(sound: "sfx_bell");

    void AddChest()
    {
        const float DrawerSpacing = .72f;
        const float X = 2.7f;
        const float Z = WallZ - .7f;
        const float LowerDrawerY = RoomToys.LegHeight + .1f;
        Add("Chest", new(X, 0, Z)).AddRenderer(RoomToys.Chest);
        AddDrawer("Lower drawer", new(X, LowerDrawerY, Z), ParticleEffect.Confetti);
        AddDrawer("Upper drawer", new(X, LowerDrawerY + DrawerSpacing, Z), ParticleEffect.Stars);
        Add("Books", new(X - .3f, RoomToys.ChestHeight, Z)).AddRenderer(RoomToys.Books);
        AddBook(new(X - .4f, RoomToys.ChestHeight, Z));
        Add(Toy.SnowGlobe(Festive.Ribbon), new(X + .75f, RoomToys.ChestHeight, Z), scale: 1.2f).AddTapResponse(sound: "sfx_twinkle");
    }

    void AddDrawer(string name, Vector3 position, ParticleEffect effect)
    {
        var compartment = Add(name, position);
        compartment.AddTouchArea(new Vector3(RoomToys.ChestWidth, RoomToys.DrawerHeight, .4f), new(0, RoomToys.DrawerHeight / 2, -.5f));
        var drawer = AddSlidingEffect(compartment, "Drawer", RoomToys.Drawer, openZ: -.6f, effect, new(0, .5f, -.7f));
        drawer.waitOpenTime = 2;
    }

    // Adds a book that slides out of its row on the shelf when tapped.
    void AddBook(Vector3 position)
    {
        var bookSlot = Add("Book", position);
        bookSlot.AddTouchArea(new Vector3(.7f, 1, .8f), new(0, .45f, -.1f));
        AddSlidingEffect(bookSlot, "Book", RoomToys.FestiveBook, openZ: -.5f, ParticleEffect.Stars, new(0, .9f, -.3f));
    }

    /// <summary>Adds a part that slides out when tapped, with a burst of particles.</summary>
    static TappableVFX_DECK AddSlidingEffect(SceneObject slot, string partName, Model part, float openZ, ParticleEffect effect,
        Vector3 effectPosition)
    {
        var furniture = slot.AddTappableEffect<TappableVFX_DECK>(SFX.fe_christmas_confetti_burst, effectPosition, effect);
        furniture.drawer = slot.AddPart(partName, part).Transform;
        furniture.maxOpenZ = openZ;
        furniture.ignoresTapsWhileOpen = true;
        furniture.openSound = SFX.fe_drawer_open_close;
        furniture.closeSound = SFX.fe_drawer_open_close;
        return furniture;
    }

    void AddLights(string name, Model garland, Vector3 position, Vector3 touchSize)
    {
        var lights = Add(name, position);
        lights.AddRenderer(garland);
        lights.AddTouchArea(touchSize, new(0, -.15f, 0));
        lights.AddTappableEffect<TappableVFX_DECK>(SFX.fe_christmas_confetti_burst, new(0, -.3f, -.4f), BurstEffects.Glitter);
    }
}
