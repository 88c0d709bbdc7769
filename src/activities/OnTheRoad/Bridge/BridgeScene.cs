using Toybox.Toys.Building;

namespace Mobbi.OnTheRoad;

/// <summary>A fresh morning at a grey gorge, cut open from the side: turquoise water below, a road above, and a piece of it is
/// missing.</summary>
sealed class BridgeScene : SubScene
{
    /// <summary>The gap in pegs, and the depth of road and bricks.⧉3</summary>
    const int GapWidth = 8;
    const int GapLayers = 6;
    const int RoadPegs = 5;

    const float HalfGap = GapWidth * Grid.PegSpacing / 2;
    const float Depth = RoadPegs * Grid.PegSpacing;
    const float Road = 4.2f;
    const float FloorHeight = Road - GapLayers * Grid.Layer;
    const float Surface = Road + .2f;

    const float FarLaneZ = .95f;
    const float NearLaneZ = -1;
    const float Edge = 17;
    const float LooseDepth = -Depth - .25f;

    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Lime, Palette.Carrot];

    BB_SceneController game = null!;

    public override float ToySize => .7f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(-.9f, 6.9f, -17.2f), new(-.9f, 4.4f, 0));
        SetSoundscape("worksite");
        Data.ambientLoop = Sound.Clip(SFX.or_park_ambient_loop);
        game = AddController<BB_SceneController>();
        AddLand();
        AddBuilding();
        AddTray();
        AddVehicles();
        // Its cannons stand before the rock, and not in it.
        using var ahead = At(new(0, Road, LooseDepth));
        game.confetti = Confetti();
    }

    void AddLand()
    {
        Add(new FloorPanel(Pattern.Cobbles(new(0x4BA6AC), new(0x5CB6B8))) { Width = 30, FrontZ = -9, Back = 12 });
        var river = Add("River", new(0, .32f, 0)).Add<ModelRenderer>();
        // Only where one sees it: water is dear.
        river.Model = BackdropParts.Draw(static mesh =>
        {
            using (mesh.At(0, 0, 4)) mesh.AddBoxTop(2 * HalfGap, 13, .01f);
            using (mesh.At(0, 0, -3.6f)) mesh.AddBoxTop(26, 2.6f, .01f);
        });
        river.Role = RenderRole.Water;
        river.Colour = new(0x22BCC0);
        river.Opacity = .8f;
        Add(Toy.Waterfall(), new(0, 0, 10), scale: 1.5f);
        foreach (var (from, to) in ((float, float)[])[(-Edge, -HalfGap), (HalfGap, Edge)])
        {
            var bank = Add("Bank", default);
            bank.Show("Rock", Gorge.Bank(from, to, Road, Depth));
            bank.Show("Road", Gorge.Road(from, to, Depth), new(0, Surface, 0));
            bank.WithBox(new(to - from, Road + 2, Depth), new((from + to) / 2, Road / 2 - 1, 0));
        }
        Add(Skyline.Mountains(new(0xA9B4C8), new(0xC6D2E0)) with { Width = 70 }, new(0, Road - .4f, 16));
        game.roadFill = Add("Road over the bridge", new(0, Surface, 0));
        game.roadFill.Show("Road", Gorge.Road(-HalfGap - .05f, HalfGap + .05f, Depth));
        AddDwellers();
        game.trafficCone = Add("Cones");
        foreach (var (x, z) in ((float, float)[])[(-HalfGap - .5f, -1.5f), (-HalfGap - .5f, -.5f), (HalfGap + .5f, -1.2f),
            (HalfGap + .5f, 1.1f)])
            Add(Toy.TrafficCone(), new(x, Surface, z), parent: game.trafficCone.Transform).WithTapResponse("sfx_pop");
    }

    /// <summary>Who sleeps in the rock, and what has been there for longer.</summary>
    void AddDwellers()
    {
        const float Face = -Depth / 2 - .45f;
        Dweller(Toy.Animal("rabbit"), VO.or_rabbit_bounce, -6.9f, 1.1f, .85f);
        Dweller(Toy.Animal("mole"), "vo_mole", 5.5f, .9f, .9f);
        Find(Gorge.Ammonite, SFX.default_spring_01, -4.6f, 2.7f, 15);
        Find(Toy.Bone(), SFX.default_spring_02, 5.2f, 2.9f, 32);

        void Dweller(Toy animal, string voice, float x, float y, float size)
        {
            Add("Burrow", new(x, y, Face)).Show("Hole", Gorge.Burrow);
            Add(animal, new(x, y, Face - .25f), 180, size).WithTapResponse(voice);
        }

        void Find(Toy toy, string sound, float x, float y, float tilt) =>
            Add(toy, new(x, y, Face)).WithTapResponse(sound).Transform.LocalAngles = new(0, 0, tilt);
    }

    void AddBuilding()
    {
        var building = game.brickBuilding = Add<BB_BrickBuilding>(name: "Bridge");
        building.looseDepth = LooseDepth;
        building.catchesBricks = true;
        building.brickLimit = 26;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.Clip(SFX.default_brick_click_01);
        building.unclickAudioClip = Sound.Clip(SFX.default_brick_un_click);
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.Clip("brick_vacuum_loop");
        building.suckInClips = [Sound.Clip("mobbi_pop"), Sound.Clip("pop_01")];
        // Level with the road: whoever lays a plate over two piers has built a bridge.
        building.bridgeCollider = new(new(-HalfGap, Road - Grid.Brick + .01f, -Depth / 2), new(HalfGap, Road - .01f, Depth / 2));
        building.roadRemovalArea = new(new(-HalfGap, Road + .3f, -Depth / 2), new(HalfGap, Road + 4, Depth / 2));

        var plate = Add(new BuildingBrick<KiroBrick>(BrickShape.Block(GapWidth, 1, RoadPegs), new(0xE9E2D4)),
            new(0, FloorHeight - Grid.Layer, 0),
            name: "Base").Require<KiroBrick>();
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        foreach (float side in (float[])[-1, 1])
            building.BridgeBricks.Add(Add("Edge of the gap").Add<KiroBrick>(bank =>
            {
                bank.isBase = true;
                bank.polygonCollider2d = bank.Add<Silhouette>(shape => shape.Corners =
                    [new(side * HalfGap, -2), new(side * Edge, -2), new(side * Edge, Road - .03f), new(side * HalfGap, Road - .03f)]);
            }));
    }

    void AddTray()
    {
        var canvas = game.canvasDispenser = AddCanvas("Tray", new(1280, 720), distance: 5);
        var menu = game.Menu = new(canvas.Rect, MakeBrick) { Colour = new(0xFFE9B8) };
        menu.AddStrip<AlternatingColorBrickUIElement, DragOutController>(
            [Offer(BrickShape.Block(4, 2, RoadPegs), 0), Offer(BrickShape.Block(2, 2, RoadPegs), 1),
                Offer(BrickShape.Block(3, 2, RoadPegs), 2), Offer(BrickShape.Block(8, 2, RoadPegs), 3)]);
        menu.AddVacuum(game.brickBuilding, new(-24, -24)).Clicked += game.HasClickedHooverButton;

        var call = AddCanvas("Bulldozer", new(1280, 720), distance: 4.8f);
        game.bulldozerButton = call.Rect.AddRoundButton("Call the bulldozer", new Portrait(Toy.Bulldozer()) { Yaw = 235 }.Take(),
            Palette.Leaf, 210, new(70, -20));
        game.bulldozerButton.Object.Require("Sign").Require<UiRect>().Size = new(172);
        game.bulldozerButton.Clicked += game.HandleTouchedBulldozerButton;
        game.firstBrickDispenser = Mark("Above the gap", new(-1, 8, 0));
        game.firstBrickFinalPosition = Mark("First place", new(-2 * Grid.PegSpacing, FloorHeight + .3f, 0));

        static BrickMenuItem Offer(BrickShape shape, int first) => new(shape,
            [.. Enumerable.Range(0, 4).Select(i => colours[(first + 2 * i) % colours.Length])]);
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
        game.carRespawn = Mark("Way in", new(-14, 0, 0));
        game.carStopPoint = Mark("Before the gap", new(-HalfGap - 2.5f, 0, 0));
        game.carFinalDestination = Mark("Way out", new(13.5f, 0, 0));
        game.cars =
        [
            AddCar<BB_Car>(RoadCars.Red, FarLaneZ, Characters.Amara, Characters.Leo),
            AddCar<BB_Car>(RoadCars.Yellow, FarLaneZ, Characters.Grandmother, Characters.Mei),
            AddCar<BB_Car>(RoadCars.Mint, FarLaneZ, Characters.Ravi, Characters.Zuri),
        ];
        game.bulldozer = AddCar<BB_Bulldozer>(Toy.Bulldozer(), NearLaneZ, Characters.Builder);
        game.bulldozer.dust = Add(ParticleEffect.RoadDust, new(-1, .3f, 0), parent: game.bulldozer.Transform).Require<ParticleSystem>();
        game.sceneDustParticles = [Dust(-HalfGap), Dust(HalfGap)];

        // Where the road is new.
        ParticleSystem Dust(float x)
        {
            var dust = Add(ParticleEffect.RoadDust, new(x, Road, 0)).Require<ParticleSystem>();
            dust.Rate = 8;
            return dust;
        }
    }

    T AddCar<T>(Toy design, float lane, params ReadOnlySpan<Appearance> crew) where T : BB_Car, new()
    {
        var root = Add(design.Name, new(0, Surface, lane));
        // Bricks that lie on the road are not hurled away by whoever comes.
        var toy = Add(design, yaw: 90, parent: root.Transform).PassThrough();
        var seats = toy.Points();
        var car = root.Add<T>();
        for (int i = 0; i < crew.Length; i++)
        {
            var figure = AddFigure<MobbiTottle>(crew[i]);
            // A finger on them means the car.
            figure.Object.Untouchable();
            seats[i].attachedItem = figure;
            // They look out to the child, too.
            seats[i].Transform.Rotate(y: 40);
            if (i == 0) car.driver = figure;
            else car.passenger = figure;
        }
        return car;
    }
}
