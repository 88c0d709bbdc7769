using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Toybox.Toys.Effects;

namespace Mobbi.FireRescue;

/// <summary>
/// High summer at noon: a red helicopter over a quilt of fields that never ends. All that goes by hangs on three tiles; the middle one has
/// the stage for the station and the missions.
/// </summary>
sealed class HelicopterScene : SubScene
{
    // The ring of tiles is as long as the land, so nobody sees it jump.
    const float Tile = Land.Repeat / 3;

    const float Hover = 3.5f, Pad = .08f;

    /// <summary>The depth in which the helicopter flies. The missions lie before it, so that it shows its face there.</summary>
    const float Depth = 1.5f;

    static readonly KeyCurve arc = Utils.JumpCurve;

    HelicopterHighSceneController game = null!;
    Transform stage = null!, cameraMark = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.Noon with
        {
            SkyTop = new(0x1667D8), SkyMiddle = new(0x3FA0F0), SkyLow = new(0xBFE6F8), Haze = new(0x9FD4F2), HazeReach = new(45, 190), SkyDrop = .3f,
        };
        Stage.Shaded = new(new(-22, -1, -12), new(22, 16, 18));
        Data.cameraRef!.LocalPosition = new(0, 3.3f, -12.4f);
        Data.gyroPivotRef!.LocalPosition = new(0, 2.1f, 0);
        Data.musicLoop = FireRescueSounds.Tune;
        Data.ambientLoop = HelicopterSounds.Book.Clip("ambience_summer_loop");
        game = AddController<HelicopterHighSceneController>();
        AddLand();
        AddStation();
        AddHelicopter();
        AddOverlay();
        game.missions = [game.missions[0], new FireSite(this).Mission, new FarmSite(this).Mission, new PoolSite(this).Mission, new HotDogSite(this).Mission];
        new Countryside(this, game.centerParallaxingElement.Parent!).Furnish();
    }

    void AddLand()
    {
        var scenery = Add<ParallaxingController>(name: "Scenery");
        scenery.activeSceneCheckObject = Data;
        scenery.direction = ParallaxingController.Direction.Left;
        var layers = scenery.elements;
        layers.ElementSpriteWidth = Tile;
        layers.GeneralParallaxMultiplier = .06f;
        layers.MaxZDepth = 30;
        layers.StageMidgroundLayer = Add("Land").Transform;
        layers.StageMidgroundElements = layers.StageMidgroundLayer.Object.AddTiles(Tile, static (_, _) => { });
        stage = game.centerParallaxingElement = layers.StageMidgroundElements[1].Transform;
        stage.Object.ShowRow("Fields", Land.Model, Land.Repeat, 3 * Land.Repeat, 0);
        foreach (var fields in stage.Object.GetAllBelow<Renderer>()) fields.Masking = Masking.Outside;
        game.missionGroup = stage.Object.Child("Missions", new(0, 0, 5)).Transform;
        game.missionMaxMultiplier = 30;
        game.missionHoverPoint = stage.Object.Child("Hover point", new(0, Hover, Depth)).Transform;

        var ground = Add("Ground");
        ground.Layer = WaterDroplet.GroundLayer;
        ground.With<BoxCollider>(static box =>
        {
            box.Size = new(60, 2, 40);
            box.Centre = new(0, -1, 4);
        });
    }

    void AddStation()
    {
        var place = stage.Object.Child("Station");
        game.missions = [place.With<HelicopterMission>()];
        Add(AirfieldModels.Hangar, new(-5, 0, 6.4f), parent: place.Transform).Answers("sfx_metal_knock");
        Add(AirfieldModels.Tower, new(5.2f, 0, 6.8f), parent: place.Transform).Answers("bell");
        place.Show("Pad", AirfieldModels.Pad, new(0, 0, Depth));
        Add(Toy.FireExtinguisher(), new(-3.7f, 0, 3.4f), 150, 1.3f, place.Transform).Answers("sfx_metal_knock");
        Add(AirfieldModels.Windsock, new(-6.9f, 0, 4.6f), scale: .9f, parent: place.Transform).Answers("sfx_flag_flutter");

        game.station = place.With<HelicopterStation>();
        (Look Look, Vector3 At, float Yaw)[] crew =
            [(Folk.Flarro, new(2.7f, 0, -.9f), 230), (Folk.Dorvan, new(-2.9f, 0, -.3f), 130), (Folk.Pibbet, new(3.9f, 0, .4f), 215)];
        foreach (var (look, at, yaw) in crew)
        {
            var point = place.Child($"{look.Name}'s place", at, new(0, yaw, 0)).With<AttachPoint>();
            var person = Add(Toy.Person(look), at, yaw, parent: place.Transform);
            var pilot = person.WithFigure<HelicopterPilot>();
            pilot.stationAttachPoint = point;
            pilot.localMission = place.Transform;
            pilot.jumpingArc = arc;
            point.attachedItem = pilot;
            foreach (var shape in person.GetAllBelow<Collider>(inactive: true)) shape.Object.Layer = Site.DryLayer;
            game.pilots.Add(pilot);
            game.station.tottles.Add(pilot);
        }
    }

    void AddHelicopter()
    {
        var body = Add("Helicopter", new(0, Pad, Depth), new(0, 90, 0));
        body.Layer = Site.DryLayer;
        body.With<MobbiTouchInput>();
        // On the ground the pilot and the rotor are left free for fingers.
        Box(body, new(1.3f, .9f, 2.5f), new(0, .75f, .1f));
        Box(body, new(.7f, .8f, 1.9f), new(0, 2, -1.9f));
        var look = body.Child("Look");
        look.Transform.Sizing = Sizing.Toy;
        look.With<Animator>(static it => it.Controller = HelicopterMoves.Helicopter);
        foreach (var part in (Model[])[HelicopterModels.Body, HelicopterModels.Fittings]) look.Child("Part").With<ModelRenderer>(it => it.Model = part);

        var helicopter = body.With<HelicopterController>();
        helicopter.animator = look.Get<Animator>()!;
        helicopter.seat = look.Child("Seat", new(0, HelicopterModels.SeatHeight, .1f)).With<AttachPoint>();
        helicopter.seat.shouldTriggerSit = true;
        helicopter.seat.snapDistance = .16f;
        helicopter.tapTarget = Add("Tap target").Transform;
        helicopter.backgroundParallaxPlane = Add("Depth of taps", new(0, 0, Depth)).Transform;
        helicopter.helicopterLandingPad = stage.Object.Child("Landing pad", new(0, Pad, Depth)).Transform;
        helicopter.fullFlyingCollider = Box(body, new(2.2f, 3, 4.4f), new(0, 1.5f, -.5f));
        helicopter.takeOffHopCurve = new((0, 0), (.08f, 0), (.42f, 1), (.82f, 0), (.9f, .06f), (1, 0));
        helicopter.takeOffCurve = new((0, 0), (.25f, -.05f), (.6f, .5f), (1, 0));
        helicopter.rainbow = look.Child("Rainbow", new(0, 3.5f, -5.5f), new(0, -90, 0)).With<RainbowTrail>();
        foreach (var pilot in game.pilots) pilot.attachPoints = [helicopter.seat, pilot.stationAttachPoint];

        var rotor = look.Child("Rotor", HelicopterModels.Mast, new(-90, 0, 0));
        rotor.Layer = Site.DryLayer;
        var blades = rotor.Child("Blades");
        blades.With<ModelRenderer>(static it => it.Model = HelicopterModels.Rotor);
        Box(rotor, new(7.4f, 3, 1.9f), new(0, 0, .1f));
        rotor.With<MobbiTouchInput>();
        var propeller = rotor.With<HelicopterPropellor>();
        propeller.propeller = blades.Transform;
        propeller.tailRotor = look.Child("Tail rotor", HelicopterModels.Tail).Transform;
        propeller.tailRotor.With<ModelRenderer>(static it => it.Model = HelicopterModels.TailRotor);
        AddWater(look);
        AddCamera();
    }

    void AddWater(SceneObject helicopter)
    {
        // The helicopter hangs in the air a little aside of where it aims.
        var mount = helicopter.Child("Mount", HelicopterModels.Belly, new(0, -72.5f, 0));
        var hose = mount.Child("Hose", angles: new(0, 90, 0));
        var extinguisher = hose.Child("Extinguisher");
        extinguisher.Child("Tank").With<ModelRenderer>(static it => it.Model = HelicopterModels.Tank);
        var tip = extinguisher.Child("Nozzle", new(0, -.15f, 1));
        tip.With<ModelRenderer>(static it => it.Model = HelicopterModels.Nozzle);
        extinguisher.IsActive = false;

        var water = hose.With<HelicopterHighWaterController>();
        water.extinguisherObject = extinguisher;
        water.waterStartTransform = tip.Transform;
        water.waterGround = stage;
        water.waterTarget = Add("Water target", new(1, 0, -2)).Transform;
        water.waterDropletSpawnCurve = new((0, 1), (.7f, .8f), (1, 0));
        water.waterStreamRenderers = [.. Enumerable.Range(1, 5).Select(AddJet)];
        water.waterDroplets = [.. Enumerable.Range(1, 15).Select(AddDroplet)];
        tip.With<HelicopterNozzle>(nozzle =>
        {
            nozzle.waterTarget = water.waterTarget;
            nozzle.waterStreamRenderers = water.waterStreamRenderers;
        });

        var splashes = Add<HelicopterSplashController>(name: "Splashes");
        splashes.Transform.Sizing = Sizing.Toy;
        splashes.splashPrefab = WaterLife.SplashCrown(splashes.Transform);
    }

    HelicopterWaterStream AddJet(int number)
    {
        var jet = Add($"Jet {number}");
        jet.IsActive = false;
        var line = jet.With<LineRenderer>();
        line.Width = .3f;
        line.EndWidth = .5f;
        line.Colour = new(.62f, .88f, 1, .92f);
        line.IsRound = true;
        var stream = jet.With<HelicopterWaterStream>();
        stream.gravity = 14;
        stream.maxLifeTime = 1;
        stream.splashParticleEmission = 130;
        stream.waterCollisionMask = ~(1u << Site.DryLayer);
        stream.randomWaterCurves = [new((0, .8f), (1, 1)), new((0, .7f), (.5f, 1.1f), (1, 1)), new((0, .9f), (.4f, .8f), (1, 1.15f))];
        stream.hitParticleSystems = [AddSpray(jet.Transform)];
        return stream;
    }

    ParticleSystem AddSpray(Transform on)
    {
        var drops = Add(Spray.Splash, parent: on).Get<ParticleSystem>()!;
        drops.Bursts.Clear();
        // All ways, since it is turned to what the water hits.
        drops.Shape = ParticleShape.Ball(.15f);
        drops.Speed = (2, 6);
        drops.Size = (.3f, .6f);
        drops.Gravity = 18;
        drops.Lifetime = (.35f, .6f);
        return drops;
    }

    WaterDroplet AddDroplet(int number)
    {
        var thing = Add($"Drop {number}", new(0, -20, 0));
        thing.Layer = Site.DryLayer;
        thing.With<Body>(static body => body.IsFree = body.HasGravity = false);
        thing.With<BallCollider>(static ball =>
        {
            ball.Radius = .12f;
            ball.IsTrigger = true;
        });
        var droplet = thing.With<WaterDroplet>();
        droplet.waterDroplet = thing.Child("Look").Transform;
        droplet.waterDroplet.With<ModelRenderer>(static it =>
        {
            it.Model = Bits.Drop;
            it.Colour = new(0xA8E0FF);
        });
        droplet.waterDroplet.LocalScale = new(.5f);
        droplet.hitParticleTransforms = AddSpray(thing.Transform);
        return droplet;
    }

    void AddCamera()
    {
        cameraMark = Add("Camera mark", Data.cameraRef!.LocalPosition).Transform;
        Add<HelicopterCameraController>().camRefTransform = cameraMark;

        var sky = Add("Sky", new(0, 0, 70));
        sky.With<MobbiTouchInput>();
        var surface = sky.With<HelicopterPointerNavigationController>();
        surface.cameraRefTransform = cameraMark;
        surface.pane = Box(sky, new(400, 300, 1), default);
        surface.pane.IsEnabled = false;

        var glass = cameraMark.Object.Child("Lens", new(0, 0, 8.2f));
        Box(glass, new(30, 20, .2f), default);
        HelicopterHighWaterController water = FindAll<HelicopterHighWaterController>(inactive: true)[0];
        water.screenSplashCollider = glass.Transform;

        // It goes along with the camera, whose edges it shoots from.
        var confetti = game.confettiController = cameraMark.Object.Child("Confetti", new(0, -.9f, 12)).With<ConfettiController>();
        confetti.activeSceneCheckObject = game.Object;
        confetti.confettiLeft = Cannon(-45);
        confetti.confettiCenter = Cannon(180);
        confetti.confettiRight = Cannon(45);
        Reached += confetti.HandleOnTransitionComplete;

        ParticleSystem Cannon(float tilt)
        {
            var cannon = Add(Spray.Confetti, parent: confetti.Transform);
            cannon.Transform.LocalAngles = new(0, 0, tilt);
            var paper = cannon.Get<ParticleSystem>()!;
            paper.Size = (.45f, .8f);
            return paper;
        }
    }

    void AddOverlay()
    {
        var canvas = AddCanvas("Overlay", new(2048, 1536), distance: 4).Rect;
        var water = FindAll<HelicopterHighWaterController>(inactive: true)[0];
        for (int i = 0; i < 6; i++)
            water.screenSplashes.Add(canvas.Add("Splash", new(820), new((i - 2.5f) * 420, i % 2 * 520 - 260)).With<UiImage>(image =>
            {
                image.Picture = Blots.All[i % Blots.All.Count];
                image.Colour = new Colour(0xA9DCFA);
                image.ReceivesTouches = false;
            }));

        var locator = game.helicopterMissionLocator = canvas.With<HelicopterMissionLocator>();
        locator.locatorIcon = canvas.Add("Arrow", new(300), new(0, -500));
        locator.locatorIcon.Transform.LocalAngles = new(70, 0, 0);
        var arrow = locator.locatorIcon.AddToy(AirfieldModels.Arrow, 210);
        locator.animator = arrow.GetOrAdd<Animator>();
        locator.animator.Controller = HelicopterMoves.Locator;
    }

    static BoxCollider Box(SceneObject thing, Vector3 size, Vector3 centre) => thing.With<BoxCollider>(box =>
    {
        box.Size = size;
        box.Centre = centre;
        box.IsTrigger = true;
    });
}
