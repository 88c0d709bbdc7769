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
    const float PlinthX = .45f;

    /// <summary>Z coordinate of the place in front of the plinth where the children stand.</summary>
    const float KidsZ = -1.8f;

    /// <summary>Z coordinate of the bricks and presents that lie on the floor.</summary>
    const float LooseZ = -2.1f;

    static readonly Vector3 hearthPosition = new(-4.15f, 0, WallZ - .75f);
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
        var hearth = Add(Toy.Fireplace(new(0xE8D9C3), wood), hearthPosition, scale: 1.75f);
        HideBuiltInFlame(hearth);
        controller.fireplace = hearth.Add<Fireplace_DECK>(fireplace =>
        {
            fireplace.flame = Add(new Flame { Range = 10 }, AtHearth(.65f, -.2f), scale: 1.5f).Require<Flicker>();
            fireplace.smokeParticleSystem = Add(ParticleEffect.Smoke, AtHearth(1.2f, -.55f), scale: .6f).Require<ParticleSystem>();
            fireplace.fireOnParticles = Add(Weather.Fireflies, AtHearth(1, -.85f), scale: .1f);
            fireplace.fireOnParticles.Require<ParticleSystem>().SizeFactor = 3;
        });
    }

    static Vector3 AtHearth(float y, float z, float x = 0) => hearthPosition + new Vector3(x, y, z);

    static void HideBuiltInFlame(SceneObject hearth)
    {
        hearth.Get<Animator>()?.Remove();
        hearth.Require(Joint.Rotor).LocalScale = default;
    }

    // Adds the chimney through which the presents come.
    void AddGiftRespawner()
    {
        var chimney = Add("Chimney", AtHearth(1.9f, -.75f));
        controller.giftRespawner = chimney.Add<Gifts_Respawner>(respawner =>
        {
            respawner.floor = AddMarker("Before the fire", AtHearth(0, -1.65f));
            respawner.finalPosition = AddMarker("Row of presents", new(PlinthX, 0, LooseZ));
            respawner.particles = [AddBurst(ParticleEffect.Stars, new(0, -.9f, -.1f), chimney.Transform, seconds: .4f)];
            respawner.giftsPrefabs =
            [
                AddGift(layers: 3, Festive.Ribbon, Festive.Gold),
                AddGift(layers: 3, Palette.Sky, Festive.Snow),
                AddGift(layers: 4, Festive.Fir, Festive.Ribbon),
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
        AddGranny();
        controller.childRespawn = AddMarker("Home of the child", new(-4, 0, KidsZ));
        Appearance[] children = [Characters.Zuri, Characters.Leo, Characters.Mei, Characters.Tom];
        controller.children = [.. children.Select(AddChild)];
    }

    // Adds the grandmother, who sits in her armchair.
    void AddGranny()
    {
        Vector3 armchairPosition = new(5, 0, 2.3f);
        const float ArmchairYaw = 22;
        const float GrannyYaw = FacingCamera + ArmchairYaw;
        Add(Toy.Armchair(Festive.Ribbon, Festive.Gold), armchairPosition, ArmchairYaw, scale: 1.55f).DisableColliders();
        var granny = AddFigure<Tottle_FE>(Characters.Grandmother, armchairPosition, GrannyYaw, scale: 1.75f);
        granny.IsDraggable = false;
        granny.Add<BrickGuest>(static guest => guest.amazedSound = "");
        AddSeat<AttachPoint>("Armchair", armchairPosition + new Vector3(-.1f, .72f, -.15f), GrannyYaw).attachedItem = granny;
        controller.granny = granny;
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
        AddLights("Garland", new(Width: 7.4f, ArcCount: 3, Sag: .42f), new(1.5f, 4.45f, WallZ - .25f), touchSize: new(.9f, .5f));
        AddLights("Garland on the mantelpiece", new(Width: 3.7f, ArcCount: 2, Sag: .2f) { Thickness = .13f }, AtHearth(2.7f, -.8f),
            touchSize: new(.5f, .6f));
        AddStocking(Festive.Fir, x: -1.62f);
        AddStocking(Festive.Ribbon, x: 1.62f);
        this.AddChestOfDrawers(new(2.7f, 0, WallZ - .7f));
    }

    /// <summary>Adds a garland that glitters when tapped.</summary>
    /// <param name="touchSize">Height and depth of the area that responds to taps, in units.</param>
    void AddLights(string name, Garland garland, Vector3 position, Vector2 touchSize)
    {
        var lights = Add(name, position);
        lights.AddRenderer(garland.CreateModel());
        lights.AddTouchArea(new Vector3(garland.Width, touchSize.X, touchSize.Y), new(0, -.15f, 0));
        lights.AddTappableEffect<TappableVFX_DECK>(SFX.fe_christmas_confetti_burst, new(0, -.3f, -.4f), BurstEffects.Glitter);
    }

    // Adds a stocking that hangs from the mantelpiece.
    void AddStocking(Colour colour, float x) =>
        Add(Toy.Stocking(colour), AtHearth(1.55f, -.9f, x), scale: 1.1f).AddTapResponse(sound: "sfx_bell");
}
