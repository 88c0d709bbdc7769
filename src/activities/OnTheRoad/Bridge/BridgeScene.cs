namespace Mobbi.OnTheRoad;

/// <summary>Bridge sub-scene: a side view of a road with a gap, above a gorge with turquoise water.</summary>
sealed class BridgeScene : SubScene
{
    /// <summary>Width of the gap in the road, in pegs.</summary>
    public const int GapWidth = 8;

    /// <summary>Depth of the road and the bricks along the z axis, in pegs.</summary>
    public const int RoadPegs = 5;

    public const float HalfGap = GapWidth * Grid.PegSpacing / 2;
    public const float Depth = RoadPegs * Grid.PegSpacing;

    /// <summary>Height of the banks on both sides of the gap, in units.</summary>
    public const float RoadHeight = 4.2f;

    /// <summary>Height of the bottom of the gap, in units.</summary>
    public const float FloorHeight = RoadHeight - GapLayers * Grid.LayerHeight;

    /// <summary>Height of the road surface, in units.</summary>
    public const float SurfaceHeight = RoadHeight + .2f;

    /// <summary>Distance from the centre to the outer, off-screen end of each bank, in units.</summary>
    public const float BankEndX = 17;

    /// <summary>Z coordinate of loose bricks, in front of the road.</summary>
    public const float LooseDepth = -Depth - .25f;

    /// <summary>Depth of the gap below the road, in brick layers.</summary>
    const int GapLayers = 6;

    /// <summary>Distance from the centre of the gap to each side of the brick area, in units.</summary>
    const float WallX = 6.5f;

    static readonly Vector2 canvasSize = new(1280, 720);
    static readonly Colour[] brickColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Lime, Palette.Carrot];

    BB_SceneController game = null!;

    public override float ToyScale => .7f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(-.9f, 6.9f, -17.2f), new(-.9f, 4.4f, 0));
        SetSoundscape("worksite");
        ViewSettings.ambientLoop = Sound.GetClip(SFX.or_park_ambient_loop);
        game = AddController<BB_SceneController>();
        new GorgeLandscape(this, game).Build();
        new BridgeBricks(this, game).Build();
        AddBrickMenu();
        AddBulldozerButton();
        AddFirstBrickMarkers();
        new BridgeVehicles(this, game).Build();
        AddConfetti();
    }

    void AddBrickMenu()
    {
        game.canvasDispenser = AddCanvas("Tray", canvasSize, distance: 5);
        game.Menu = new(game.canvasDispenser.Rect, AddBrick) { Colour = new(0xFFE9B8) };
        game.Menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(
        [
            CreateMenuItem(width: 4, firstColour: 0),
            CreateMenuItem(width: 2, firstColour: 1),
            CreateMenuItem(width: 3, firstColour: 2),
            CreateMenuItem(width: 8, firstColour: 3),
        ]);
        game.Menu.AddVacuumButton(game.brickBuilding, new(-24, -24)).Clicked += game.HasClickedHooverButton;
    }

    /// <summary>Creates a menu item that dispenses a brick, cycling through four colours.</summary>
    static BrickMenuItem CreateMenuItem(int width, int firstColour)
    {
        var colours = new Colour[4];
        for (int i = 0; i < colours.Length; i++) colours[i] = brickColours[(firstColour + 2 * i) % brickColours.Length];
        return new(BrickShape.Brick(width, layers: 2, RoadPegs), colours);
    }

    KiroBrick AddBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<BB_KiroBrick>(shape, colour)).Require<BB_KiroBrick>();
        brick.leftWallPos = -WallX;
        brick.rightWallPos = WallX;
        brick.dropSound = SFX.default_splash;
        return brick;
    }

    void AddBulldozerButton()
    {
        var canvas = AddCanvas("Bulldozer", canvasSize, distance: 4.8f);
        var picture = new Portrait(Toy.Bulldozer()) { Yaw = 235 }.CreateTexture();
        game.bulldozerButton = canvas.Rect.AddRoundButton("Bulldozer button", picture, Palette.Leaf, size: 210, new(70, -20));
        game.bulldozerButton.Object.Require("Sign").Require<UiRect>().Size = new(172);
        game.bulldozerButton.Clicked += game.HandleTouchedBulldozerButton;
    }

    void AddFirstBrickMarkers()
    {
        game.firstBrickDispenser = AddMarker("First brick spawn point", new(-1, 8, 0));
        game.firstBrickFinalPosition = AddMarker("First brick target", new(-2 * Grid.PegSpacing, FloorHeight + .3f, 0));
    }

    // The confetti cannons are in front of the rock.
    void AddConfetti()
    {
        using var origin = WithOrigin(new(0, RoadHeight, LooseDepth));
        game.confetti = AddConfettiCannons();
    }
}
