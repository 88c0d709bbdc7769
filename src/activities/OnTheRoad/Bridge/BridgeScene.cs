using Toybox.Toys.Building;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the bridge: a road with a gap above a gorge with turquoise water, seen from the side.</summary>
sealed class BridgeScene : SubScene
{
    /// <summary>Distance between the centre of the gap and each edge of the area for bricks, in units.</summary>
    const float WallX = 6.5f;

    static readonly Vector2 canvasSize = new(1280, 720);

    /// <summary>Width of the gap in the road, in pegs.</summary>
    const int GapWidth = 8;

    /// <summary>Depth of the gap below the road, in brick layers.</summary>
    const int GapLayers = 6;

    /// <summary>Depth of the road and the bricks along the z axis, in pegs.</summary>
    const int RoadPegs = 5;

    const float HalfGap = GapWidth * Grid.PegSpacing / 2;
    const float Depth = RoadPegs * Grid.PegSpacing;

    /// <summary>Height of the banks on both sides of the gap, in units.</summary>
    const float RoadHeight = 4.2f;

    /// <summary>Height of the bottom of the gap, in units.</summary>
    const float FloorHeight = RoadHeight - GapLayers * Grid.LayerHeight;

    /// <summary>Height of the road surface, in units.</summary>
    const float SurfaceHeight = RoadHeight + .2f;

    const float FarLaneZ = .95f;
    const float NearLaneZ = -1;

    /// <summary>Distance from the centre to the outer end of each bank, off the screen, in units.</summary>
    const float BankEndX = 17;

    /// <summary>Z coordinate of loose bricks, which lie in front of the road.</summary>
    const float LooseDepth = -Depth - .25f;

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
        AddRiver();
        AddBanks();
        AddRoadOverBridge();
        AddRockDetails();
        AddTrafficCones();
        AddBuilding();
        AddBrickMenu();
        AddBulldozerButton();
        AddFirstBrickMarkers();
        AddVehicles();
        AddConfetti();
    }

    void AddRiver()
    {
        Add(new FloorPanel(Pattern.Cobbles(new(0x4BA6AC), new(0x5CB6B8))) { Width = 30, FrontZ = -9, BackZ = 12 });
        var river = Add("River", new(0, .32f, 0)).Add<ModelRenderer>();
        river.Model = BackdropParts.CreateModel(DrawWater);
        river.Role = RenderRole.Water;
        river.Colour = new(0x22BCC0);
        river.Opacity = .8f;
        Add(Toy.Waterfall(), new(0, 0, 10), scale: 1.5f);
    }

    // Adds the water of the river to the mesh. It only covers the visible parts, because it is expensive to render.
    static void DrawWater(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, 4)) mesh.AddBoxTop(2 * HalfGap, depth: 13, edgeRadius: .01f);
        using (mesh.PushTransform(0, 0, -3.6f)) mesh.AddBoxTop(width: 26, depth: 2.6f, edgeRadius: .01f);
    }

    void AddBanks()
    {
        AddBank(-BankEndX, -HalfGap);
        AddBank(HalfGap, BankEndX);
        Add(Skyline.Mountains(new(0xA9B4C8), new(0xC6D2E0)) with { Width = 70 }, new(0, RoadHeight - .4f, 16));
    }

    /// <summary>Adds the ground and the road on one side of the gap, between two x coordinates.</summary>
    void AddBank(float minX, float maxX)
    {
        var bank = Add("Bank", default);
        bank.AddModel("Rock", Gorge.CreateBank(minX, maxX, RoadHeight, Depth));
        bank.AddModel("Road", Gorge.CreateRoad(minX, maxX, Depth), new(0, SurfaceHeight, 0));
        bank.WithBoxCollider(new(maxX - minX, RoadHeight + 2, Depth), new((minX + maxX) / 2, RoadHeight / 2 - 1, 0));
    }

    void AddRoadOverBridge()
    {
        const float Overlap = .05f;
        game.roadFill = Add("Road over the bridge", new(0, SurfaceHeight, 0));
        game.roadFill.AddModel("Road", Gorge.CreateRoad(-HalfGap - Overlap, HalfGap + Overlap, Depth));
    }

    /// <summary>Adds animals in their burrows, and fossils, to the rock of the banks.</summary>
    void AddRockDetails()
    {
        const float RockFaceZ = -Depth / 2 - .45f;
        AddBurrow(Toy.Animal("rabbit"), -6.9f, 1.1f, VO.or_rabbit_bounce, scale: .85f);
        AddBurrow(Toy.Animal("mole"), 5.5f, .9f, voice: "vo_mole", scale: .9f);
        AddFossil(Gorge.Ammonite, -4.6f, 2.7f, SFX.default_spring_01, roll: 15);
        AddFossil(Toy.Bone(), 5.2f, 2.9f, SFX.default_spring_02, roll: 32);

        void AddBurrow(Toy animal, float x, float y, string voice, float scale)
        {
            Add("Burrow", new(x, y, RockFaceZ)).AddModel("Hole", Gorge.Burrow);
            Add(animal, new(x, y, RockFaceZ - .25f), yaw: 180, scale).AddTapResponse(voice);
        }

        void AddFossil(Toy fossil, float x, float y, string sound, float roll) =>
            Add(fossil, new(x, y, RockFaceZ)).AddTapResponse(sound).Transform.LocalEulerAngles = new(0, 0, roll);
    }

    /// <summary>Adds two traffic cones on each side of the gap.</summary>
    void AddTrafficCones()
    {
        const float Distance = .5f;
        game.trafficCone = Add("Cones");
        AddCone(-HalfGap - Distance, -1.5f);
        AddCone(-HalfGap - Distance, -.5f);
        AddCone(HalfGap + Distance, -1.2f);
        AddCone(HalfGap + Distance, 1.1f);

        void AddCone(float x, float z) =>
            Add(Toy.TrafficCone(), new(x, SurfaceHeight, z), parent: game.trafficCone.Transform).AddTapResponse(sound: "sfx_pop");
    }

    void AddBuilding()
    {
        var building = Add<BB_BrickBuilding>(name: "Bridge");
        game.brickBuilding = building;
        building.looseDepth = LooseDepth;
        building.catchesBricks = true;
        building.brickLimit = 26;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip(SFX.default_brick_click_01);
        building.unclickAudioClip = Sound.GetClip(SFX.default_brick_un_click);
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        // The volume ends just below the road, so that a plate on two pillars counts as a filled gap.
        building.bridgeCollider = CreateGapBounds(RoadHeight - Grid.BrickHeight + .01f, RoadHeight - .01f);
        building.roadRemovalArea = CreateGapBounds(RoadHeight + .3f, RoadHeight + 4);
        building.AnchoredKiroBricks.Add(AddBasePlate());
        building.BridgeBricks.Add(AddBankObstacle(side: -1));
        building.BridgeBricks.Add(AddBankObstacle(side: 1));
    }

    /// <summary>Creates the bounds of the gap between two heights.</summary>
    static Bounds CreateGapBounds(float minY, float maxY) => new(new(-HalfGap, minY, -Depth / 2), new(HalfGap, maxY, Depth / 2));

    /// <summary>Adds the plate at the bottom of the gap, onto which the player builds.</summary>
    KiroBrick AddBasePlate()
    {
        var design = new BuildingBrick<KiroBrick>(BrickShape.Brick(GapWidth, layers: 1, RoadPegs), new(0xE9E2D4));
        var plate = Add(design, new(0, FloorHeight - Grid.LayerHeight, 0), name: "Base").Require<KiroBrick>();
        plate.isBase = true;
        return plate;
    }

    /// <summary>Adds an invisible brick that keeps other bricks off a bank.</summary>
    /// <param name="side">-1 for the left bank, 1 for the right bank.</param>
    KiroBrick AddBankObstacle(float side)
    {
        const float Top = RoadHeight - .03f;
        const float Bottom = -2;
        float innerX = side * HalfGap;
        float outerX = side * BankEndX;
        return Add("Edge of the gap").Add<KiroBrick>(bank =>
        {
            bank.isBase = true;
            bank.polygonCollider2d = bank.Add<Silhouette>(silhouette =>
                silhouette.Corners = [new(innerX, Bottom), new(outerX, Bottom), new(outerX, Top), new(innerX, Top)]);
        });
    }

    void AddBrickMenu()
    {
        game.canvasDispenser = AddCanvas("Tray", canvasSize, distance: 5);
        game.Menu = new(game.canvasDispenser.Rect, AddBrick) { Colour = new(0xFFE9B8) };
        game.Menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
        [
            CreateMenuItem(width: 4, firstColour: 0),
            CreateMenuItem(width: 2, firstColour: 1),
            CreateMenuItem(width: 3, firstColour: 2),
            CreateMenuItem(width: 8, firstColour: 3),
        ]);
        game.Menu.AddVacuum(game.brickBuilding, new(-24, -24)).Clicked += game.HasClickedHooverButton;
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
        game.bulldozerButton = canvas.Rect.AddRoundButton("Call the bulldozer", picture, Palette.Leaf, size: 210, new(70, -20));
        game.bulldozerButton.Object.Require("Sign").Require<UiRect>().Size = new(172);
        game.bulldozerButton.Clicked += game.HandleTouchedBulldozerButton;
    }

    void AddFirstBrickMarkers()
    {
        game.firstBrickDispenser = AddMarker("Above the gap", new(-1, 8, 0));
        game.firstBrickFinalPosition = AddMarker("First place", new(-2 * Grid.PegSpacing, FloorHeight + .3f, 0));
    }

    void AddVehicles()
    {
        game.carRespawn = AddMarker("Way in", new(-14, 0, 0));
        game.carStopPoint = AddMarker("Before the gap", new(-HalfGap - 2.5f, 0, 0));
        game.carFinalDestination = AddMarker("Way out", new(13.5f, 0, 0));
        game.cars =
        [
            AddVehicle<BB_Car>(RoadCars.Red, FarLaneZ, Characters.Amara, Characters.Leo),
            AddVehicle<BB_Car>(RoadCars.Yellow, FarLaneZ, Characters.Grandmother, Characters.Mei),
            AddVehicle<BB_Car>(RoadCars.Mint, FarLaneZ, Characters.Ravi, Characters.Zuri),
        ];
        game.bulldozer = AddVehicle<BB_Bulldozer>(Toy.Bulldozer(), NearLaneZ, Characters.Builder);
        game.bulldozer.dust = Add(ParticleEffect.RoadDust, new(-1, .3f, 0), parent: game.bulldozer.Transform).Require<ParticleSystem>();
        game.sceneDustParticles = [AddDust(-HalfGap), AddDust(HalfGap)];

        ParticleSystem AddDust(float x)
        {
            var dust = Add(ParticleEffect.RoadDust, new(x, RoadHeight, 0)).Require<ParticleSystem>();
            dust.Rate = 8;
            return dust;
        }
    }

    /// <summary>Adds a vehicle with its passengers.</summary>
    /// <param name="occupants">Appearances of the people in the vehicle, starting with the driver.</param>
    T AddVehicle<T>(Toy design, float laneZ, params ReadOnlySpan<Appearance> occupants) where T : BB_Car, new()
    {
        var root = Add(design.Name, new(0, SurfaceHeight, laneZ));
        // The vehicle passes through bricks, so that it does not push them off the road.
        var toy = Add(design, yaw: 90, parent: root.Transform).MakeCollidersTriggers();
        var seats = toy.AddAttachPoints();
        var vehicle = root.Add<T>();
        vehicle.driver = AddOccupant(occupants[0], seats[0]);
        if (occupants.Length > 1) vehicle.passenger = AddOccupant(occupants[1], seats[1]);
        return vehicle;
    }

    MobbiTottle AddOccupant(Appearance appearance, AttachPoint seat)
    {
        var figure = AddFigure<MobbiTottle>(appearance);
        // A touch on the people counts as a touch on the vehicle.
        figure.Object.DisableColliders();
        seat.attachedItem = figure;
        // The people are turned halfway towards the camera.
        seat.Transform.Rotate(y: 40);
        return figure;
    }

    // The confetti cannons are in front of the rock.
    void AddConfetti()
    {
        using var origin = WithOrigin(new(0, RoadHeight, LooseDepth));
        game.confetti = AddConfettiCannons();
    }
}
