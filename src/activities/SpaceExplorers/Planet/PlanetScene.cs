using Toybox.Toys.Prizes;

namespace Mobbi.SpaceExplorers;

/// <summary>Sub-scene of a small planet, with three flag holes, hills and geysers distributed around it.</summary>
sealed class PlanetScene : SubScene
{
    /// <summary>Z coordinate of the lane in which the rover drives, in world space.</summary>
    public const float RoverLaneZ = .8f;

    /// <summary>Z coordinate of the lane in which the astronaut walks, in world space.</summary>
    public const float WalkLaneZ = -1.1f;

    /// <summary>Z coordinate of the lane in which the flag is dragged, in world space.</summary>
    public const float FlagLaneZ = -.9f;

    const float HoleLaneZ = -.9f;

    /// <summary>X coordinate of the shuttle and the landing place of the crew, in world space.</summary>
    const float LandingX = 19.2f;

    static readonly AnimatorController explorerController = AnimalControllers.Person
        .WithAliases("DoEarFlick_L = EarFlickLeft", "DoEarFlick_R = EarFlickRight")
        .With("Explorer",
            AnimatorState.While("isFloating", WeightlessClips.Floating),
            AnimatorState.While("leap = 1", SpaceClips.Tucked),
            AnimatorState.While("leap = 2", SpaceClips.Spread),
            AnimatorState.While("leap = 3", SpaceClips.Whirling));

    PlanetMissionController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x05061A), SkyMiddle = new(0x0B1238), SkyBottom = new(0x1E2C66),
            SkyGlow = new(.04f, .1f, .22f), SkyGlowPosition = new(-.3f, .1f),
            SunLight = new(1.25f, 1.18f, 1.05f), SkyLight = new(.3f, .34f, .52f), SideLight = new(.34f, .36f, .5f),
            FogColour = new(0x1A2654), FogRange = new(40, 120),
        };
        CameraPose groundPose = new(new(0, 2.9f, -17), new(0, 1.85f, 0));
        var shuttlePose = groundPose.Moved(x: LandingX, y: 8.4f);
        LookFrom(shuttlePose);
        ViewSettings.overrideFOV = 22.5f;
        SetSoundscape("planet", ambience: "crater");

        game = AddController<PlanetMissionController>();
        game.timeOutPeriod = 6;
        game.collectableObject = this.AddStarRow(5, game, distance: 12);
        AddCameraFollow(groundPose, shuttlePose);
        game.astronautPoint = LandingX - 1.6f;
        game.roverPoint = LandingX + 1.2f;

        AddLand();
        AddShuttle();
        AddRover();
        game.maleAstronaut = AddAstronaut<WalkingAstronaut>(PilotType.Male);
        game.femaleAstronaut = AddAstronaut<WalkingAstronaut>(PilotType.Female);
        game.pugAstronaut = AddAstronaut<PugWalkingAstronaut>(PilotType.Pug);
        AddFlag();
        AddSurfaces();
        AddMeteor();
        game.dust = Add(CreatePuff(9)).Require<ParticleSystem>();
        game.pSystemConfettiCelebration = SpaceToys.AddConfetti(this, default);
    }

    void AddCameraFollow(CameraPose groundPose, CameraPose shuttlePose)
    {
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.game = game;
        game.cameraFollow.planetPose = groundPose;
        game.cameraFollow.shuttlePose = shuttlePose;
    }

    void AddLand()
    {
        var land = Add<BackgroundSufaceSetup>(name: "Land");
        game.backgroundSufaceSetup = land;
        land.foregrounds = AddLayer("Ground", PlanetModels.Ground, y: 0, z: 0);
        land.midgrounds = AddLayer("Near ridge", PlanetModels.NearRidges, y: -.2f, z: 13);
        land.backgrounds = AddLayer("Middle ridge", PlanetModels.MiddleRidges, y: -.6f, z: 20);
        land.backgroundMountains = AddLayer("Far ridge", PlanetModels.FarRidges, y: -1, z: 29);
        AddBackgroundTouchArea();
        AddMoondust();
        AddDistantPlanets();
    }

    /// <summary>Adds an invisible touch area behind all objects, on which taps move the active explorer.</summary>
    void AddBackgroundTouchArea()
    {
        var background = Add("Background", new(0, 8, 14));
        background.AddTouchArea(new(90, 44, .1f));
        background.Add<TapDragMovementController>().game = game;
        background.Add<LoopingPosition>();
    }

    void AddMoondust()
    {
        var ground = Add("Moondust", new(0, -1, 4.5f));
        ground.Transform.Sizing = Sizing.Toy;
        ground.AddTouchArea(new Vector3(180, 4, 46));
        ground.Add<ParticleFloor>().pattern = Pattern.Craters(new(0xD4E4F0));
        ground.Add<LoopingPosition>();
    }

    /// <summary>Adds two planets in the sky, high enough above the horizon to be always visible.</summary>
    void AddDistantPlanets()
    {
        var sky = Add("Home", new(0, 0, 60));
        var bluePlanet = Toy.Planet(new(0x2D8FF0), new(0x62C466), hasRing: false);
        Add(bluePlanet, new(16, 11.5f, 0), scale: 3.4f, parent: sky.Transform).DisableColliders();
        var ringedPlanet = Toy.Planet(new(0xE8A060), new(0xF2C890));
        Add(ringedPlanet, new(-13, 21, 6), scale: 2.4f, parent: sky.Transform).DisableColliders();
        sky.Add<FollowsCameraX>();
    }

    ModelRenderer AddLayer(string name, Model model, float y, float z)
    {
        var layer = Add(name, new(0, y, z));
        layer.Add<LoopingPosition>();
        return layer.AddRenderer(model, RenderRole.Backdrop);
    }

    void AddShuttle()
    {
        game.shuttle = Add(SpaceToys.Shuttle, new(LandingX, 10.7f, 1)).Require<SpaceShuttle>().WithoutShadows();
        var shuttleObject = game.shuttle.Object;
        var tail = shuttleObject.AddChild("Tail", new(ShuttleModels.TailX + .2f, 0, -1));
        tail.AddTouchArea(new(2.2f, 5.5f, 4));
        game.planetMissionShuttle = shuttleObject.Add<PlanetMissionShuttle>();
        game.planetMissionShuttle.game = game;
        game.planetMissionShuttle.spaceShuttle = game.shuttle;
        game.planetMissionShuttle.tail = tail.Add<ShuttleTail>();
    }

    void AddRover()
    {
        var root = Add("Rover");
        var leaningPart = root.AddChild("Lean");
        var body = Add(Toy.Rover(), yaw: 90, scale: .86f, parent: leaningPart.Transform);
        body.DisableColliders();
        // Crystal samples cover the seats, because no figure can ride on the rover.
        foreach (var seat in body.AddAttachPoints()) seat.Object.AddChild("Sample", default, scale: .6f).WithModel(PlanetModels.Crystals);
        var rover = AddExplorer<PlanetRover>(root, RoverLaneZ, touchSize: new(5.4f, 3.6f, 3), touchHeight: 1.7f);
        game.rover = rover;
        rover.meshGroup = leaningPart.Transform;
        rover.satellitePivot = body.GetOrAddJointHandle(Joint.Turret);
        rover.flagSnapPeg = leaningPart.AddChild("Flag peg", new(-1.9f, 1.3f, -1.15f)).Add<BaseSnapPeg>();
        rover.fuelGauge = Add<FuelGauge>();
        rover.fuelGauge.lowThreshold = .05f;
        rover.drivingSurfaceDust = Add(CreatePuff(0), new(-1.6f, .1f, -.4f), parent: root.Transform).Require<ParticleSystem>();
        rover.drivingSurfaceDust.Loops = true;
        rover.drivingSurfaceDust.PlaysOnStart = true;

        var dish = leaningPart.AddChild("Dish", new(-1.2f, 4, 0));
        dish.AddTouchArea(new(1.7f, 1.9f, 1.7f));
        dish.Add<SatelliteSpinning>().rover = rover;
        AddRoverWheels(body);
    }

    static void AddRoverWheels(SceneObject body)
    {
        Joint[] wheelJoints =
        [
            Joint.WheelFrontRight, Joint.WheelFrontLeft,
            Joint.WheelMiddleRight, Joint.WheelMiddleLeft,
            Joint.WheelBackRight, Joint.WheelBackLeft,
        ];
        body.Add<SpinningWheels>(wheels =>
        {
            wheels.wheelTransforms = [.. wheelJoints.Select(body.GetOrAddJointHandle)];
            wheels.wheelRadius = .27f;
        });
    }

    T AddAstronaut<T>(PilotType type) where T : WalkingAstronaut, new()
    {
        var root = Add($"{type} explorer");
        var figure = Add(Toy.RoundPerson(Crew.GetAppearance(type)), yaw: 180, parent: root.Transform);
        figure.DisableColliders();
        figure.Require<Animator>().Controller = explorerController;
        var astronaut = AddExplorer<T>(root, WalkLaneZ, touchSize: new(2.2f, 3.8f, 1.6f), touchHeight: 1.9f);
        astronaut.animator = figure.Require<Animator>();
        astronaut.characterHead = figure.AddHeadController<MobbiCharacterHead>();
        astronaut.meshGroup = figure.Transform;
        if (type != PilotType.Pug) astronaut.humanFace = figure.AddFaceController<MobbiHumanFace>();
        if (astronaut is PugWalkingAstronaut pug)
        {
            pug.animalEars = figure.Add<MobbiAnimalEars>();
            figure.Add<MobbiAnimalEyes>().animator = pug.animator;
        }
        return astronaut;
    }

    /// <summary>Adds an explorer with its snap hole, and makes it touchable and draggable.</summary>
    /// <param name="touchHeight">Height of the centre of the box collider, in units.</param>
    T AddExplorer<T>(SceneObject root, float lane, Vector3 touchSize, float touchHeight) where T : PlanetExplorer, new()
    {
        root.Transform.Sizing = Sizing.Toy;
        root.AddTouchArea(touchSize, new(0, touchHeight, 0));
        var explorer = root.Add<T>();
        explorer.game = game;
        explorer.lane = lane;
        (explorer.SnapHole, explorer.draggableItem) = AddDragging(root, explorer);
        return explorer;
    }

    /// <summary>Adds the components with which the player drags an item to a peg.</summary>
    static (BaseSnapHole Hole, DraggableItem Draggable) AddDragging(SceneObject root, Component item)
    {
        var hole = root.AddChild("Hole").Add<BaseSnapHole>();
        var draggable = root.Add<DraggableItem>();
        draggable.snappableItem = item;
        draggable.snapHole = hole;
        return (hole, draggable);
    }

    void AddFlag()
    {
        var sceneObject = Add("Flag");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddPart("Pole", PlanetModels.FlagPole);
        var cloth = sceneObject.AddChild("Cloth").WithModel(PlanetModels.FlagCloth);
        sceneObject.AddTouchArea(new(2.1f, 1.8f, 1), new(-.75f, PlanetModels.PoleHeight - .6f, 0));
        var flag = sceneObject.Add<PlanetFlag>();
        game.planetFlagTemplate = flag;
        flag.game = game;
        flag.mesh = cloth.Require<ModelRenderer>();
        flag.icons = AddIcons(cloth, new(-.85f, PlanetModels.PoleHeight - .62f, 0), scale: 1);
        (flag.SnapHole, flag.draggableItem) = AddDragging(sceneObject, flag);
        flag.draggableItem.snappingDistance = .11f;
        MakeTemplate(sceneObject);
    }

    static SceneObject[] AddIcons(SceneObject parent, Vector3 position, float scale) => [.. PlanetModels.Icons.Select((icon, i) =>
    {
        var colour = (FlagColors)i;
        return parent.AddChild($"{colour} sign", position, scale: scale).WithModel(icon);
    })];

    void AddSurfaces()
    {
        game.planetSurfaceScenesPoints = [AddSurfacePoint(8), AddSurfacePoint(24), AddSurfacePoint(40)];
        game.planetSurfaceHillsPoints = [AddSurfacePoint(0), AddSurfacePoint(16), AddSurfacePoint(32)];
        AddFlagSurfaces();
        AddHillSurfaces();
        AddGeyserSurfaces();

        PlanetSurface[] surfaces = [.. game.surfaceScenesTemplates, .. game.surfaceHillsTemplates, .. game.surfaceGeyserTemplates];
        foreach (var surface in surfaces)
        {
            surface.stones =
                [.. surface.Object.GetAllInChildren<ModelRenderer>(includeInactive: true).Where(static part => part.Name is "Stone")];
            MakeTemplate(surface.Object);
        }
    }

    void AddFlagSurfaces()
    {
        game.surfaceScenesTemplates =
        [
            AddSurface("Crystal hole", static surface =>
            {
                AddStone(surface, PlanetModels.Crater, new(-3.4f, 0, 3.4f), scale: 1.2f);
                AddCrystal(surface, new(3.2f, 0, 3), scale: 1);
                AddCrystal(surface, new(-2.6f, 0, 3.6f), scale: .6f);
            }),
            AddSurface("Mast hole", static surface =>
            {
                AddStone(surface, PlanetModels.Hill, new(3.4f, 0, 5), scale: .9f);
                surface.AddPart("Mast", PlanetModels.WeatherMast, new(-2.8f, 0, 3));
            }),
            AddSurface("Arch hole", static surface =>
            {
                AddStone(surface, PlanetModels.Arch, new(-.4f, .2f, 4.6f), scale: 1.5f);
                AddStone(surface, PlanetModels.Crater, new(4, 0, 2.8f), scale: .8f);
            }),
        ];
        foreach (var surface in game.surfaceScenesTemplates)
            surface.flagSnapPegPositions = [AddFlagHole(surface, -.8f), AddFlagHole(surface, .9f)];
    }

    void AddHillSurfaces() => game.surfaceHillsTemplates =
    [
        AddSurface("Craters", static surface =>
        {
            AddStone(surface, PlanetModels.Crater, new(-1.6f, 0, 3), scale: 1.5f);
            AddStone(surface, PlanetModels.Crater, new(2.4f, 0, 4.6f), scale: 1);
            AddStone(surface, PlanetModels.Hill, new(5, 0, 6), scale: 1);
        }),
        AddSurface("Crystals", static surface =>
        {
            AddStone(surface, PlanetModels.Hill, new(0, 0, 5.4f), scale: 1.3f);
            AddCrystal(surface, new(-2.4f, 0, 2.8f), scale: 1.2f);
            AddCrystal(surface, new(2.8f, 0, 3.4f), scale: .8f);
        }),
        AddSurface("Arch", static surface => AddStone(surface, PlanetModels.Arch, new(0, .2f, 4), scale: 1.9f)),
    ];

    void AddGeyserSurfaces()
    {
        game.surfaceGeyserTemplates =
        [
            AddSurface("Geyser", surface =>
            {
                AddGeyser(surface, -1);
                AddStone(surface, PlanetModels.Hill, new(3.6f, 0, 5.4f), scale: 1);
            }),
            AddSurface("Two geysers", surface =>
            {
                AddGeyser(surface, -2.2f);
                AddGeyser(surface, 2.4f);
            }),
            AddSurface("Boulders", AddGeyserRow),
        ];
        foreach (var surface in game.surfaceGeyserTemplates)
            surface.snapPegPositions =
                [.. surface.Object.GetAllInChildren<Geyser>(includeInactive: true).Select(static geyser => geyser.snapPeg)];
    }

    PlanetSurfacePoint AddSurfacePoint(float x)
    {
        var point = Add<PlanetSurfacePoint>(PlanetLoop.GetPointOnGround(x), $"Ground at {x}");
        point.Add<LoopingPosition>();
        return point;
    }

    PlanetSurface AddSurface(string name, Action<SceneObject> addObjects)
    {
        var surface = Add(name);
        addObjects(surface);
        return surface.Add<PlanetSurface>();
    }

    static void AddStone(SceneObject surface, Model model, Vector3 position, float scale)
    {
        var stone = surface.AddChild("Stone", position, scale: scale).WithModel(model);
        stone.Transform.Sizing = Sizing.Toy;
    }

    static void AddCrystal(SceneObject surface, Vector3 position, float scale)
    {
        var crystal = surface.AddChild("Crystal", position, scale: scale).WithModel(PlanetModels.Crystals);
        crystal.Transform.Sizing = Sizing.Toy;
        crystal.AddTouchArea(new(2.6f, 2.8f, 1.5f), new(0, 1.2f, 0));
        crystal.AddTapResponse(sound: "lamp_chime");
    }

    FlagHoleSnapPeg AddFlagHole(PlanetSurface surface, float x)
    {
        var hole = surface.Object.AddChild("Flag hole", new(x, 0, HoleLaneZ), scale: 1.25f);
        hole.Transform.Sizing = Sizing.Toy;
        var peg = hole.Add<FlagHoleSnapPeg>();
        peg.game = game;
        peg.beaconLight = hole.AddChild("Beam");
        var beam = peg.beaconLight.AddRenderer(PlanetModels.FlagHoleBeam);
        beam.Role = RenderRole.Transparent;
        beam.Opacity = .36f;
        peg.tintedParts = [hole.AddChild("Socket").AddRenderer(PlanetModels.FlagHoleRim), beam];
        hole.AddPart("Ring", PlanetModels.FlagHoleRing);
        peg.icons = AddIcons(hole, new(0, .18f, -.98f), scale: .8f);
        // The collider is low, because the rover may stand behind the hole.
        hole.AddTouchArea(new(2.3f, .95f, 1.4f), new(0, .3f, 0));
        return peg;
    }

    Geyser AddGeyser(SceneObject surface, float x, GeyserController? geyserRow = null)
    {
        var sceneObject = surface.AddChild("Geyser", new(x, 0, -.2f));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddChild("Stone").WithModel(PlanetModels.GeyserCone);
        sceneObject.AddTouchArea(new(2.6f, 1.6f, 2), new(0, .5f, 0));
        Vector3 opening = new(0, 1, 0);
        return sceneObject.Add<Geyser>(geyser =>
        {
            geyser.game = game;
            geyser.controller = geyserRow;
            geyser.snapPeg = sceneObject.AddChild("Seat", new(0, 2, 0), new(0, 0, 0)).Add<BaseSnapPeg>();
            geyser.puff = AddBurst(CreatePuff(burstCount: 7), opening, sceneObject.Transform, seconds: .3f);
            geyser.burst = AddBurst(CreatePuff(burstCount: 16), opening, sceneObject.Transform, seconds: .3f);
            geyser.updraft = AddBurst(CreatePuff(burstCount: 0), opening, sceneObject.Transform);
            geyser.updraft.Rate = 14;
            geyser.updraft.Loops = true;
            geyser.bubbles =
            [
                AddBubble(sceneObject, SpaceBubble.EmissionType.Bubble),
                AddBubble(sceneObject, SpaceBubble.EmissionType.Dust),
                AddBubble(sceneObject, SpaceBubble.EmissionType.Fart),
            ];
        });
    }

    static SceneObject AddBubble(SceneObject geyser, SpaceBubble.EmissionType type)
    {
        var bubble = geyser.AddChild($"{type}", new(0, 1.3f, -.2f));
        if (type == SpaceBubble.EmissionType.Bubble) bubble.AddRenderer(ParticleArt.Bubble, new(1.3f, 1.3f));
        else bubble.WithModel(ParticleArt.Puff, type == SpaceBubble.EmissionType.Fart ? new(0x9ED45C) : new(0xE8F2FA));
        bubble.AddTouchArea(.8f);
        bubble.Add<SpaceBubble>().emissionType = type;
        bubble.IsActive = false;
        return bubble;
    }

    void AddGeyserRow(SceneObject surface)
    {
        var geyserRow = surface.Add<GeyserController>();
        geyserRow.geysers =
            [AddGeyser(surface, x: -2.5f, geyserRow), AddGeyser(surface, x: 0, geyserRow), AddGeyser(surface, x: 2.5f, geyserRow)];
        geyserRow.boulders = [AddBoulder(surface), AddBoulder(surface)];
    }

    static Boulder AddBoulder(SceneObject surface)
    {
        var sceneObject = surface.AddChild("Boulder");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddTouchArea(1.1f, new(0, 1.7f, 0));
        var pivot = sceneObject.AddChild("Middle", new(0, 1.75f, 0));
        var visual = pivot.AddChild("Look");
        visual.AddChild("Stone", scale: 1.25f).WithModel(SkyModels.Rock);
        return sceneObject.Add<Boulder>(boulder => boulder.model = visual.Transform);
    }

    void AddMeteor()
    {
        // The pivot is the centre of the rock, slightly above the ground.
        var root = Add("Meteor", PlanetLoop.GetPointOnGround(12, 2.4f).Add(y: .4f));
        root.Transform.Sizing = Sizing.Toy;
        root.Add<LoopingPosition>();
        var meteor = root.Add<Meteor>();
        meteor.game = game;
        var rock = root.AddChild("Rock");
        rock.AddChild("Look", scale: 1.3f).WithModel(SkyModels.Rock);
        rock.AddTouchArea(1.4f);
        meteor.model = rock.Transform;
        meteor.trailParticles = AddBurst(CreatePuff(burstCount: 0), new(0, 0, .5f), rock.Transform);
        meteor.trailParticles.Rate = 30;
        meteor.trailParticles.Loops = true;
        meteor.impactParticles = AddBurst(ParticleEffect.Dust, new(0, -.8f, -1), root.Transform, scale: 2);
        meteor.hotParticles = AddBurst(ParticleEffect.Smoke, new(0, .6f, 0), root.Transform);
        meteor.breakParticles = AddBurst(CreatePuff(burstCount: 6), new(0, .3f, -1.4f), root.Transform, seconds: .2f);
        meteor.explodeParticles = AddBurst(ParticleEffect.Stars, new(0, 0, -.4f), root.Transform, scale: 1.4f, seconds: .4f);
    }

    /// <summary>Returns the particle effect for a puff of dust.</summary>
    /// <param name="burstCount">Number of particles that are emitted at once. 0 if the caller sets an emission rate.</param>
    static ParticleEffect CreatePuff(int burstCount) => new("Dust", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new Colour(0xE4F0F8), new Colour(0xF6F4FF)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .2f;
        if (burstCount > 0) system.Bursts.Add(new(0, burstCount));
        system.Shape = EmissionShape.Cone(angle: 50, radius: .3f);
        system.Speed = (.8f, 2.4f);
        system.Size = (.25f, .6f);
        system.Drag = 2;
        system.Gravity = .5f;
        system.Lifetime = (.6f, 1.1f);
        system.SizeOverLife = KeyframeCurve.Linear((0, .4f), (.25f, 1), (1, 0));
    });
}
