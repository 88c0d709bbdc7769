using Toybox.Toys.Building;
using Toybox.Toys.Household;
using Toybox.Toys.Scenery;
using Toybox.Toys.Sounds;
using static Mobbi.FestiveFun.FireplaceSetup;

namespace Mobbi.FestiveFun;

/// <summary>
/// Sub-scene of a living room on a winter evening, with a fireplace, a plinth for bricks and a grandmother in an armchair.
/// </summary>
sealed class RoomScene : SubScene
{
    /// <summary>Z coordinate of the back wall.</summary>
    public const float WallZ = 4.4f;

    /// <summary>X coordinate of the plinth for the player's building.</summary>
    public const float PlinthX = .45f;

    /// <summary>Z coordinate of the spot where the kids stand, in front of bricks and presents on the floor.</summary>
    public const float KidsZ = -3.3f;

    /// <summary>Z coordinate of bricks and presents lying on the floor.</summary>
    public const float LooseBrickZ = -2;

    static readonly Colour darkWallpaper = new(0x2E6B55);
    static readonly Colour lightWallpaper = new(0x3B7C63);
    static readonly Colour wood = new(0xB5713F);

    SceneController_DECK controller = null!;

    public override float ToyScale => .5f;

    protected override SoundBook SoundBook => FestiveSounds.Book;

    /// <summary>Adds a brick or present, to be placed in the room or used as a prefab.</summary>
    public T MakeBrickTemplate<T>(BrickShape shape, Colour colour) where T : KiroBrick, new()
    {
        var brick = Add(new BuildingBrick<T>(shape, colour) { IsSlippery = true }).Require<T>();
        brick.dropSound = SFX.default_brick_drop_01;
        // Low enough for a present on top of a tower to stay on the screen.
        brick.roofLevel = 4.2f;
        return brick;
    }

    protected override void Build()
    {
        LookFrom(new(0, 4.1f, -13), new(0, 2.05f, 0));
        LightingZone.Lighting = LightingPresets.RoomByLamp with { SunDirection = Vector3.Normalize(new(-.5f, .77f, -.64f)) };
        SetSoundscape("fireside", ambience: "house_interior");
        controller = AddController<SceneController_DECK>();
        Add(new RoomBackdrop(Pattern.Boards(wood), Pattern.Stripes(darkWallpaper, lightWallpaper))
        {
            WallZ = 2 * WallZ, Trim = new(0xE9DCC4), Windows = [new(.4f, Width: 6, Height: 5, SillHeight: 4.4f)],
            View = Skyline.Firs(new(0xB9C8EC), new(0x8FA2D8)),
        });
        Add(Toy.RoundRug(Festive.Ribbon, new(0xF2D9B8)), new(PlinthX, .01f, -.5f), scale: 2.6f).DisableColliders();
        controller.fireplace = this.AddFireplace(wood);
        controller.giftRespawner = this.AddGiftRespawner();
        AddBuilding();
        AddMenu();
        this.AddFamily(controller);
        AddFurniture();
        controller.celebrationConfetti = AddConfettiCannons();
        // The confetti appears in front of the building.
        controller.celebrationConfetti.Transform.Position = new(0, 0, -3);
        controller.celebrationConfetti.Transform.LocalScale = new(2);
    }

    void AddBuilding()
    {
        var building = Add<BrickBuilding_DECK>(name: "Building");
        controller.brickBuilding = building;
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseBrickZ;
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
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(RoomBricks.MenuItems, maxVisibleBricks: 7.5f);
        menu.AddVacuumButton(controller.brickBuilding, new(-24, -24)).Clicked += controller.brickBuilding.ClickedOnHoover;
        foreach (var button in menu.Buttons)
        {
            button.dropSound = SFX.default_brick_drop_01;
            button.promptSound = SFX.fe_mobbi_prompt;
        }
        controller.firstBrickDispenserTransform = AddMarker("First brick", new(-2.5f, 2.8f, KidsZ));
        controller.firstBrickPosition = AddMarker("First brick target", new(PlinthX - 1.2f, 1, 0));
    }

    void AddFurniture()
    {
        Add(Toy.FestiveTree(), new(7, 0, WallZ - .8f), scale: 2.05f).AddTapResponse(sound: "sfx_twinkle");
        AddLights("Garland", new(Width: 7.4f, ArcCount: 3, Sag: .42f), new(1.5f, 4.45f, WallZ - .25f), touchSize: new(.9f, .5f));
        AddLights("Mantelpiece garland", new(Width: 3.7f, ArcCount: 2, Sag: .2f) { Thickness = .13f }, AtFireplace(2.7f, -.8f),
            touchSize: new(.5f, .6f));
        this.AddStocking(Festive.Fir, x: -1.62f);
        this.AddStocking(Festive.Ribbon, x: 1.62f);
        this.AddChestOfDrawers(new(2.7f, 0, WallZ - .7f));
    }

    /// <summary>Adds a garland that glitters when tapped.</summary>
    /// <param name="touchSize">Height and depth of the touch area, in units.</param>
    void AddLights(string name, Garland garland, Vector3 position, Vector2 touchSize)
    {
        var lights = Add(name, position);
        lights.AddRenderer(garland.CreateModel());
        lights.AddTouchArea(new Vector3(garland.Width, touchSize.X, touchSize.Y), new(0, -.15f, 0));
        lights.AddTappableEffect<TappableVFX_DECK>(SFX.fe_christmas_confetti_burst, new(0, -.3f, -.4f), BurstEffects.Glitter);
    }
}
