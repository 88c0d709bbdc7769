using Toybox.Toys.Building;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene of the bridge: a road with a gap above a gorge with turquoise water, seen from the side.</summary>
sealed class BridgeScene : SubScene
{
    /// <summary>Width of the gap, in pegs.</summary>
    const int GapWidth = 8;

    /// <summary>Depth of the gap below the road, in brick layers.</summary>
    const int GapLayers = 6;

    /// <summary>Size of the road and the bricks along the z axis, in pegs.</summary>
    const int RoadPegs = 5;

    const float HalfGap = GapWidth * Grid.PegSpacing / 2;
    const float Depth = RoadPegs * Grid.PegSpacing;

    /// <summary>Height of the banks, in units.</summary>
    const float RoadHeight = 4.2f;

    /// <summary>Height of the bottom of the gap, in units.</summary>
    const float FloorHeight = RoadHeight - GapLayers * Grid.LayerHeight;

    /// <summary>Height of the road surface, in units.</summary>
    const float SurfaceHeight = RoadHeight + .2f;

    const float FarLaneZ = .95f;
    const float NearLaneZ = -1;

    /// <summary>Distance from the centre to the outer end of each bank, off the screen, in units.</summary>
    const float BankEndX = 17;

    /// <summary>Z coordinate of loose bricks, which are in front of the road.</summary>
    const float LooseDepth = -Depth - .25f;

    static readonly Colour[] brickColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Lime, Palette.Carrot];

    BB_SceneController game = null!;

    public override float ToyScale => .7f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(-.9f, 6.9f, -17.2f), new(-.9f, 4.4f, 0));
        SetSoundscape("worksite");
        Data.ambientLoop = Sound.GetClip(SFX.or_park_ambient_loop);
        game = AddController<BB_SceneController>();
        AddLand();
        AddBuilding();
        AddBrickMenu();
        AddBulldozerButton();
        AddVehicles();
        // Confetti cannons in front of the rock.
        using var origin = WithOrigin(new(0, RoadHeight, LooseDepth));
        game.confetti = AddConfettiCannons();
    }

    void AddLand()
    {
        Add(new FloorPanel(Pattern.Cobbles(new(0x4BA6AC), new(0x5CB6B8))) { Width = 30, FrontZ = -9, BackZ = 12 });
        var river = Add("River", new(0, .32f, 0)).Add<ModelRenderer>();
        // The water only covers the visible parts of the river, because it is expensive to render.
        river.Model = BackdropParts.CreateModel(static mesh =>
        {
            using (mesh.PushTransform(0, 0, 4)) mesh.AddBoxTop(2 * HalfGap, 13, .01f);
            using (mesh.PushTransform(0, 0, -3.6f)) mesh.AddBoxTop(26, 2.6f, .01f);
        });
        river.Role = RenderRole.Water;
        river.Colour = new(0x22BCC0);
        river.Opacity = .8f;
        Add(Toy.Waterfall(), new(0, 0, 10), scale: 1.5f);
        AddBank(-BankEndX, -HalfGap);
        AddBank(HalfGap, BankEndX);
        Add(Skyline.Mountains(new(0xA9B4C8), new(0xC6D2E0)) with { Width = 70 }, new(0, RoadHeight - .4f, 16));
        game.roadFill = Add("Road over the bridge", new(0, SurfaceHeight, 0));
        game.roadFill.AddModel("Road", Gorge.CreateRoad(-HalfGap - .05f, HalfGap + .05f, Depth));
        AddRockDetails();
        game.trafficCone = Add("Cones");
        (float X, float Z)[] conePositions =
            [(-HalfGap - .5f, -1.5f), (-HalfGap - .5f, -.5f), (HalfGap + .5f, -1.2f), (HalfGap + .5f, 1.1f)];
        foreach (var (x, z) in conePositions)
            Add(Toy.TrafficCone(), new(x, SurfaceHeight, z), parent: game.trafficCone.Transform).AddTapResponse("sfx_pop");
    }

    // Adds a bank with its road, between two x coordinates.
    void AddBank(float minX, float maxX)
    {
        var bank = Add("Bank", default);
        bank.AddModel("Rock", Gorge.CreateBank(minX, maxX, RoadHeight, Depth));
        bank.AddModel("Road", Gorge.CreateRoad(minX, maxX, Depth), new(0, SurfaceHeight, 0));
        bank.WithBoxCollider(new(maxX - minX, RoadHeight + 2, Depth), new((minX + maxX) / 2, RoadHeight / 2 - 1, 0));
    }

    // Adds animals in their burrows, and fossils.
    void AddRockDetails()
    {
        const float RockFaceZ = -Depth / 2 - .45f;
        AddBurrow(Toy.Animal("rabbit"), VO.or_rabbit_bounce, -6.9f, 1.1f, .85f);
        AddBurrow(Toy.Animal("mole"), "vo_mole", 5.5f, .9f, .9f);
        AddFossil(Gorge.Ammonite, SFX.default_spring_01, -4.6f, 2.7f, 15);
        AddFossil(Toy.Bone(), SFX.default_spring_02, 5.2f, 2.9f, 32);

        void AddBurrow(Toy animal, string voice, float x, float y, float size)
        {
            Add("Burrow", new(x, y, RockFaceZ)).AddModel("Hole", Gorge.Burrow);
            Add(animal, new(x, y, RockFaceZ - .25f), yaw: 180, size).AddTapResponse(voice);
        }

        void AddFossil(Toy toy, string sound, float x, float y, float roll) =>
            Add(toy, new(x, y, RockFaceZ)).AddTapResponse(sound).Transform.LocalEulerAngles = new(0, 0, roll);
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
        building.bridgeCollider =
            new(new(-HalfGap, RoadHeight - Grid.BrickHeight + .01f, -Depth / 2), new(HalfGap, RoadHeight - .01f, Depth / 2));
        building.roadRemovalArea = new(new(-HalfGap, RoadHeight + .3f, -Depth / 2), new(HalfGap, RoadHeight + 4, Depth / 2));

        var plate = Add(new BuildingBrick<KiroBrick>(BrickShape.Brick(GapWidth, layers: 1, RoadPegs), new(0xE9E2D4)),
            new(0, FloorHeight - Grid.LayerHeight, 0), name: "Base").Require<KiroBrick>();
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        foreach (float side in (float[])[-1, 1]) building.BridgeBricks.Add(AddBankObstacle(side));
    }

    // Adds an invisible brick that keeps other bricks off a bank. The side is -1 for the left bank and 1 for the right bank.
    KiroBrick AddBankObstacle(float side) => Add("Edge of the gap").Add<KiroBrick>(bank =>
    {
        const float Top = RoadHeight - .03f;
        bank.isBase = true;
        bank.polygonCollider2d = bank.Add<Silhouette>(silhouette => silhouette.Corners =
            [new(side * HalfGap, -2), new(side * BankEndX, -2), new(side * BankEndX, Top), new(side * HalfGap, Top)]);
    });

    void AddBrickMenu()
    {
        game.canvasDispenser = AddCanvas("Tray", new(1280, 720), distance: 5);
        game.Menu = new(game.canvasDispenser.Rect, MakeBrick) { Colour = new(0xFFE9B8) };
        game.Menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
            [CreateItem(width: 4, 0), CreateItem(width: 2, 1), CreateItem(width: 3, 2), CreateItem(width: 8, 3)]);
        game.Menu.AddVacuum(game.brickBuilding, new(-24, -24)).Clicked += game.HasClickedHooverButton;

        static BrickMenuItem CreateItem(int width, int firstColour) => new(BrickShape.Brick(width, layers: 2, RoadPegs),
            [.. Enumerable.Range(0, 4).Select(i => brickColours[(firstColour + 2 * i) % brickColours.Length])]);
    }

    void AddBulldozerButton()
    {
        var canvas = AddCanvas("Bulldozer", new(1280, 720), distance: 4.8f);
        game.bulldozerButton = canvas.Rect.AddRoundButton("Call the bulldozer", new Portrait(Toy.Bulldozer()) { Yaw = 235 }.CreateTexture(),
            Palette.Leaf, size: 210, new(70, -20));
        game.bulldozerButton.Object.Require("Sign").Require<UiRect>().Size = new(172);
        game.bulldozerButton.Clicked += game.HandleTouchedBulldozerButton;
        game.firstBrickDispenser = AddMarker("Above the gap", new(-1, 8, 0));
        game.firstBrickFinalPosition = AddMarker("First place", new(-2 * Grid.PegSpacing, FloorHeight + .3f, 0));
    }

    KiroBrick MakeBrick(BrickShape shape, Colour colour)
    {
        var brick = Add(new BuildingBrick<BB_KiroBrick>(shape, colour)).Require<BB_KiroBrick>();
        brick.leftWallPos = -6.5f;
        brick.rightWallPos = 6.5f;
        brick.dropSound = SFX.default_splash;
        return brick;
    }

    void AddVehicles()
    {
        game.carRespawn = AddMarker("Way in", new(-14, 0, 0));
        game.carStopPoint = AddMarker("Before the gap", new(-HalfGap - 2.5f, 0, 0));
        game.carFinalDestination = AddMarker("Way out", new(13.5f, 0, 0));
        game.cars =
        [
            AddCar<BB_Car>(RoadCars.Red, FarLaneZ, Characters.Amara, Characters.Leo),
            AddCar<BB_Car>(RoadCars.Yellow, FarLaneZ, Characters.Grandmother, Characters.Mei),
            AddCar<BB_Car>(RoadCars.Mint, FarLaneZ, Characters.Ravi, Characters.Zuri),
        ];
        game.bulldozer = AddCar<BB_Bulldozer>(Toy.Bulldozer(), NearLaneZ, Characters.Builder);
        game.bulldozer.dust = Add(ParticleEffect.RoadDust, new(-1, .3f, 0), parent: game.bulldozer.Transform).Require<ParticleSystem>();
        game.sceneDustParticles = [AddDust(-HalfGap), AddDust(HalfGap)];

        ParticleSystem AddDust(float x)
        {
            var dust = Add(ParticleEffect.RoadDust, new(x, RoadHeight, 0)).Require<ParticleSystem>();
            dust.Rate = 8;
            return dust;
        }
    }

    // Adds a vehicle with its passengers. The first one is the driver.
    T AddCar<T>(Toy design, float laneZ, params ReadOnlySpan<Appearance> occupants) where T : BB_Car, new()
    {
        var root = Add(design.Name, new(0, SurfaceHeight, laneZ));
        // The vehicle passes through bricks, so that it does not push them off the road.
        var toy = Add(design, yaw: 90, parent: root.Transform).MakeCollidersTriggers();
        var seats = toy.AddAttachPoints();
        var car = root.Add<T>();
        for (int i = 0; i < occupants.Length; i++)
        {
            var figure = AddFigure<MobbiTottle>(occupants[i]);
            // A touch on the people counts as a touch on the car.
            figure.Object.DisableColliders();
            seats[i].attachedItem = figure;
            // The passengers are turned halfway towards the camera.
            seats[i].Transform.Rotate(y: 40);
            if (i == 0) car.driver = figure;
            else car.passenger = figure;
        }
        return car;
    }
}
