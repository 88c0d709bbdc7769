using Toybox.Toys.Prizes;

namespace Mobbi.SpaceExplorers;

/// <summary>A small world under a black sky, once around which there are three holes, some geysers and a lot of nothing.</summary>
sealed class PlanetScene : SubScene
{
    /// <summary>Depths at which the rover, its friend and the flag travel.⧉3</summary>
    public const float RoverLaneZ = .8f;
    public const float WalkLaneZ = -1.1f;
    public const float FlagLaneZ = -.9f;

    const float HoleLaneZ = -.9f;
    const float LandingX = 19.2f;

    static readonly AnimatorController explorer = AnimalMoves.Person
        .WithAliases("DoEarFlick_L = EarFlickLeft", "DoEarFlick_R = EarFlickRight")
        .With("Explorer",
            AnimatorState.While("isFloating", WeightlessClips.Floating),
            AnimatorState.While("leap = 1", SpaceClips.Tucked), AnimatorState.While("leap = 2", SpaceClips.Spread),
            AnimatorState.While("leap = 3", SpaceClips.Whirling));

    PlanetMissionController game = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x05061A), SkyMiddle = new(0x0B1238), SkyBottom = new(0x1E2C66),
            SkyGlow = new(.04f, .1f, .22f), SkyGlowPosition = new(-.3f, .1f),
            SunLight = new(1.25f, 1.18f, 1.05f), SkyLight = new(.3f, .34f, .52f), SideLight = new(.34f, .36f, .5f),
            FogColour = new(0x1A2654), FogRange = new(40, 120),
        };
        CameraPose onGround = new(new(0, 2.9f, -17), new(0, 1.85f, 0));
        LookFrom(onGround.Moved(x: LandingX, y: 8.4f));
        Data.overrideFOV = 22.5f;
        SetSoundscape("planet", around: "crater");

        game = AddController<PlanetMissionController>();
        game.timeOutPeriod = 6;
        game.collectableObject = this.AddStarRow(5, game, distance: 12);
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.game = game;
        game.cameraFollow.planetPose = onGround;
        game.cameraFollow.shuttlePose = onGround.Moved(x: LandingX, y: 8.4f);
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

    void AddLand()
    {
        var land = game.backgroundSufaceSetup = Add<BackgroundSufaceSetup>(name: "Land");
        land.foregrounds = Layer("Ground", PlanetModels.Ground, 0, 0);
        land.midgrounds = Layer("Near ridge", PlanetModels.NearRidges, -.2f, 13);
        land.backgrounds = Layer("Middle ridge", PlanetModels.Middle, -.6f, 20);
        land.backgroundMountains = Layer("Far ridge", PlanetModels.FarRidges, -1, 29);

        var touch = Add("Background", new(0, 8, 14));
        touch.Touchable(new(90, 44, .1f));
        touch.Add<TapDragMovementController>().game = game;
        touch.Add<LoopingPosition>();

        var ground = Add("Moondust", new(0, -1, 4.5f));
        ground.Transform.Sizing = Sizing.Toy;
        ground.Touchable(new Vector3(180, 4, 46));
        ground.Add<ParticleFloor>().pattern = Pattern.Craters(new(0xD4E4F0));
        ground.Add<LoopingPosition>();

        // Far off, and so high above the horizon that it is always seen.
        var home = Add("Home", new(0, 0, 60));
        Add(Toy.Planet(new(0x2D8FF0), new(0x62C466), ring: false), new(16, 11.5f, 0), scale: 3.4f, parent: home.Transform).Untouchable();
        Add(Toy.Planet(new(0xE8A060), new(0xF2C890)), new(-13, 21, 6), scale: 2.4f, parent: home.Transform).Untouchable();
        home.Add<FollowsCameraX>();
    }

    ModelRenderer Layer(string name, Model model, float y, float z)
    {
        var layer = Add(name, new(0, y, z));
        layer.Add<LoopingPosition>();
        return layer.AddRenderer(model, RenderRole.Backdrop);
    }

    void AddShuttle()
    {
        game.shuttle = Add(SpaceToys.Shuttle, new(LandingX, 10.7f, 1)).Require<SpaceShuttle>().WithoutShadows();
        var ship = game.shuttle.Object;
        var tail = ship.AddChild("Tail", new(ShuttleModels.TailX + .2f, 0, -1));
        tail.Touchable(new(2.2f, 5.5f, 4));
        game.planetMissionShuttle = ship.Add<PlanetMissionShuttle>();
        game.planetMissionShuttle.game = game;
        game.planetMissionShuttle.spaceShuttle = game.shuttle;
        game.planetMissionShuttle.tail = tail.Add<ShuttleTail>();
    }

    void AddRover()
    {
        var whole = Add("Rover");
        var body = Add(Toy.Rover(), yaw: 90, scale: .86f, parent: whole.AddChild("Lean").Transform);
        body.Untouchable();
        // Nobody rides along, so no seat looks free.
        foreach (var seat in body.Points()) seat.Object.AddChild("Sample", default, scale: .6f).WithModel(PlanetModels.Crystals);
        var rover = game.rover = CreateExplorer<PlanetRover>(whole, RoverLaneZ, new(5.4f, 3.6f, 3), 1.7f);
        rover.meshGroup = whole.Require("Lean").Transform;
        rover.satellitePivot = body.OverrideJoint(Joint.Turret);
        rover.flagSnapPeg = whole.Require("Lean").AddChild("Flag peg", new(-1.9f, 1.3f, -1.15f)).Add<BaseSnapPeg>();
        rover.fuelGauge = Add<FuelGauge>();
        rover.fuelGauge.lowThreshold = .05f;
        rover.drivingSurfaceDust = Add(CreatePuff(0), new(-1.6f, .1f, -.4f), parent: whole.Transform).Require<ParticleSystem>();
        rover.drivingSurfaceDust.Loops = true;
        rover.drivingSurfaceDust.PlaysOnStart = true;

        var dish = whole.Require("Lean").AddChild("Dish", new(-1.2f, 4, 0));
        dish.Touchable(new(1.7f, 1.9f, 1.7f));
        dish.Add<SatelliteSpinning>().rover = rover;
        body.Add<SpinningWheels>(wheels =>
        {
            wheels.wheelTransforms = [.. ((Joint[])[Joint.WheelFrontRight, Joint.WheelFrontLeft, Joint.WheelMiddleRight,
                Joint.WheelMiddleLeft, Joint.WheelBackRight, Joint.WheelBackLeft]).Select(body.OverrideJoint)];
            wheels.wheelRadius = .27f;
        });
    }

    T AddAstronaut<T>(PilotType type) where T : WalkingAstronaut, new()
    {
        var whole = Add($"{type} explorer");
        var person = Add(Toy.RoundPerson(Crew.AppearanceOf(type)), yaw: 180, parent: whole.Transform);
        person.Untouchable();
        person.Require<Animator>().Controller = explorer;
        var walker = CreateExplorer<T>(whole, WalkLaneZ, new(2.2f, 3.8f, 1.6f), 1.9f);
        walker.animator = person.Require<Animator>();
        walker.characterHead = person.WithHead<MobbiCharacterHead>();
        walker.meshGroup = person.Transform;
        if (type != PilotType.Pug) walker.humanFace = person.WithFace<MobbiHumanFace>();
        if (walker is PugWalkingAstronaut pug)
        {
            pug.animalEars = person.Add<MobbiAnimalEars>();
            person.Add<MobbiAnimalEyes>().animator = pug.animator;
        }
        return walker;
    }

    T CreateExplorer<T>(SceneObject whole, float lane, Vector3 room, float middle) where T : PlanetExplorer, new()
    {
        whole.Transform.Sizing = Sizing.Toy;
        whole.Touchable(room, new(0, middle, 0));
        var one = whole.Add<T>();
        one.game = game;
        one.lane = lane;
        one.SnapHole = whole.AddChild("Hole").Add<BaseSnapHole>();
        one.draggableItem = whole.Add<DraggableItem>();
        one.draggableItem.snappableItem = one;
        one.draggableItem.snapHole = one.SnapHole;
        return one;
    }

    void AddFlag()
    {
        var sceneObject = Add("Flag");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddPart("Pole", PlanetModels.FlagPole);
        var cloth = sceneObject.AddChild("Cloth").WithModel(PlanetModels.FlagCloth);
        sceneObject.Touchable(new(2.1f, 1.8f, 1), new(-.75f, PlanetModels.PoleHeight - .6f, 0));
        var flag = game.planetFlagTemplate = sceneObject.Add<PlanetFlag>();
        flag.game = game;
        flag.mesh = cloth.Require<ModelRenderer>();
        flag.icons = AddIcons(cloth, new(-.85f, PlanetModels.PoleHeight - .62f, 0), 1);
        flag.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
        flag.draggableItem = sceneObject.Add<DraggableItem>();
        flag.draggableItem.snappableItem = flag;
        flag.draggableItem.snapHole = flag.SnapHole;
        flag.draggableItem.snappingDistance = .11f;
        AddTemplate(sceneObject);
    }

    static SceneObject[] AddIcons(SceneObject parent, Vector3 position, float scale) =>
        [.. PlanetModels.Icons.Select((sign, i) => parent.AddChild($"{(FlagColors)i} sign", position, scale: scale).WithModel(sign))];

    void AddSurfaces()
    {
        game.planetSurfaceScenesPoints = [.. ((float[])[8, 24, 40]).Select(Point)];
        game.planetSurfaceHillsPoints = [.. ((float[])[0, 16, 32]).Select(Point)];
        game.surfaceScenesTemplates =
        [
            Surface("Crystal hole", whole =>
            {
                AddStone(whole, PlanetModels.Dent, new(-3.4f, 0, 3.4f), 1.2f);
                AddCrystal(whole, new(3.2f, 0, 3), 1);
                AddCrystal(whole, new(-2.6f, 0, 3.6f), .6f);
            }),
            Surface("Mast hole", whole =>
            {
                AddStone(whole, PlanetModels.Hill, new(3.4f, 0, 5), .9f);
                whole.AddPart("Mast", PlanetModels.Mast, new(-2.8f, 0, 3));
            }),
            Surface("Arch hole", whole =>
            {
                AddStone(whole, PlanetModels.Arch, new(-.4f, .2f, 4.6f), 1.5f);
                AddStone(whole, PlanetModels.Dent, new(4, 0, 2.8f), .8f);
            }),
        ];
        foreach (var surface in game.surfaceScenesTemplates) surface.flagSnapPegPositions = [Hole(surface, -.8f), Hole(surface, .9f)];

        game.surfaceHillsTemplates =
        [
            Surface("Craters", whole =>
            {
                AddStone(whole, PlanetModels.Dent, new(-1.6f, 0, 3), 1.5f);
                AddStone(whole, PlanetModels.Dent, new(2.4f, 0, 4.6f), 1);
                AddStone(whole, PlanetModels.Hill, new(5, 0, 6), 1);
            }),
            Surface("Crystals", whole =>
            {
                AddStone(whole, PlanetModels.Hill, new(0, 0, 5.4f), 1.3f);
                AddCrystal(whole, new(-2.4f, 0, 2.8f), 1.2f);
                AddCrystal(whole, new(2.8f, 0, 3.4f), .8f);
            }),
            Surface("Arch", whole => AddStone(whole, PlanetModels.Arch, new(0, .2f, 4), 1.9f)),
        ];
        game.surfaceGeyserTemplates =
        [
            Surface("Geyser", whole =>
            {
                AddGeyser(whole, -1);
                AddStone(whole, PlanetModels.Hill, new(3.6f, 0, 5.4f), 1);
            }),
            Surface("Two geysers", whole =>
            {
                AddGeyser(whole, -2.2f);
                AddGeyser(whole, 2.4f);
            }),
            Surface("Boulders", AddBoulders),
        ];
        foreach (var surface in game.surfaceGeyserTemplates)
            surface.snapPegPositions = [.. surface.Object.GetAllBelow<Geyser>(inactive: true).Select(static geyser => geyser.snapPeg)];
        PlanetSurface[] all = [.. game.surfaceScenesTemplates, .. game.surfaceHillsTemplates, .. game.surfaceGeyserTemplates];
        foreach (var surface in all)
        {
            surface.stone = [.. surface.Object.GetAllBelow<ModelRenderer>(inactive: true).Where(static part => part.Name is "Stone")];
            AddTemplate(surface.Object);
        }
    }

    PlanetSurfacePoint Point(float x)
    {
        var point = Add<PlanetSurfacePoint>(PlanetLoop.On(x), $"Ground at {x}");
        point.Add<LoopingPosition>();
        return point;
    }

    PlanetSurface Surface(string name, Action<SceneObject> furnish)
    {
        var whole = Add(name);
        furnish(whole);
        return whole.Add<PlanetSurface>();
    }

    static void AddStone(SceneObject whole, Model model, Vector3 position, float scale)
    {
        var stone = whole.AddChild("Stone", position, scale: scale).WithModel(model);
        stone.Transform.Sizing = Sizing.Toy;
    }

    void AddCrystal(SceneObject whole, Vector3 position, float scale)
    {
        var crystal = whole.AddChild("Crystal", position, scale: scale).WithModel(PlanetModels.Crystals);
        crystal.Transform.Sizing = Sizing.Toy;
        crystal.Touchable(new(2.6f, 2.8f, 1.5f), new(0, 1.2f, 0));
        crystal.WithTapResponse("lamp_chime");
    }

    FlagHoleSnapPeg Hole(PlanetSurface surface, float x)
    {
        var hole = surface.Object.AddChild("Flag hole", new(x, 0, HoleLaneZ), scale: 1.25f);
        hole.Transform.Sizing = Sizing.Toy;
        var peg = hole.Add<FlagHoleSnapPeg>();
        peg.game = game;
        peg.beaconLight = hole.AddChild("Beam");
        var beam = peg.beaconLight.AddRenderer(PlanetModels.Beam);
        beam.Role = RenderRole.Transparent;
        beam.Opacity = .36f;
        peg.tintedParts = [hole.AddChild("Socket").AddRenderer(PlanetModels.Socket), beam];
        hole.AddPart("Ring", PlanetModels.SocketRing);
        peg.icons = AddIcons(hole, new(0, .18f, -.98f), .8f);
        // Low, for the rover may stand behind it.
        hole.Touchable(new(2.3f, .95f, 1.4f), new(0, .3f, 0));
        return peg;
    }

    Geyser AddGeyser(SceneObject whole, float x, GeyserController? row = null)
    {
        var sceneObject = whole.AddChild("Geyser", new(x, 0, -.2f));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddChild("Stone").WithModel(PlanetModels.Vent);
        sceneObject.Touchable(new(2.6f, 1.6f, 2), new(0, .5f, 0));
        return sceneObject.Add<Geyser>(geyser =>
        {
            geyser.game = game;
            geyser.row = row;
            geyser.snapPeg = sceneObject.AddChild("Seat", new(0, 2, 0), new(0, 0, 0)).Add<BaseSnapPeg>();
            geyser.puff = Burst(CreatePuff(7), new(0, 1, 0), sceneObject.Transform, seconds: .3f);
            geyser.burst = Burst(CreatePuff(16), new(0, 1, 0), sceneObject.Transform, seconds: .3f);
            geyser.updraft = Burst(CreatePuff(0), new(0, 1, 0), sceneObject.Transform);
            geyser.updraft.Rate = 14;
            geyser.updraft.Loops = true;
            geyser.bubbles = [Bubble(sceneObject, SpaceBubble.EmissionType.Bubble), Bubble(sceneObject, SpaceBubble.EmissionType.Dust),
                Bubble(sceneObject, SpaceBubble.EmissionType.Fart)];
        });
    }

    static SceneObject Bubble(SceneObject geyser, SpaceBubble.EmissionType type)
    {
        var bubble = geyser.AddChild($"{type}", new(0, 1.3f, -.2f));
        if (type == SpaceBubble.EmissionType.Bubble) bubble.AddRenderer(ParticleArt.Bubble, new(1.3f, 1.3f));
        else bubble.WithModel(ParticleArt.Puff, type == SpaceBubble.EmissionType.Fart ? new(0x9ED45C) : new(0xE8F2FA));
        bubble.Touchable(.8f);
        bubble.Add<SpaceBubble>().emissionType = type;
        bubble.IsActive = false;
        return bubble;
    }

    void AddBoulders(SceneObject whole)
    {
        var row = whole.Add<GeyserController>();
        row.geysers = [AddGeyser(whole, -2.5f, row), AddGeyser(whole, 0, row), AddGeyser(whole, 2.5f, row)];
        row.boulders = [Boulder(whole), Boulder(whole)];
    }

    static Boulder Boulder(SceneObject whole)
    {
        var sceneObject = whole.AddChild("Boulder");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.Touchable(1.1f, new(0, 1.7f, 0));
        var turning = sceneObject.AddChild("Middle", new(0, 1.75f, 0));
        var visual = turning.AddChild("Look");
        visual.AddChild("Stone", scale: 1.25f).WithModel(SkyModels.Rock);
        return sceneObject.Add<Boulder>(boulder => boulder.model = visual.Transform);
    }

    void AddMeteor()
    {
        // It turns about its middle, and breaks into the ground a little.
        var place = Add("Meteor", PlanetLoop.On(12, 2.4f).Add(y: .4f));
        place.Transform.Sizing = Sizing.Toy;
        place.Add<LoopingPosition>();
        var meteor = place.Add<Meteor>();
        meteor.game = game;
        var rock = place.AddChild("Rock");
        rock.AddChild("Look", scale: 1.3f).WithModel(SkyModels.Rock);
        rock.Touchable(1.4f);
        meteor.model = rock.Transform;
        meteor.trailParticles = Burst(CreatePuff(0), new(0, 0, .5f), rock.Transform);
        meteor.trailParticles.Rate = 30;
        meteor.trailParticles.Loops = true;
        meteor.impactParticles = Burst(ParticleEffect.Dust, new(0, -.8f, -1), place.Transform, 2);
        meteor.hotParticles = Burst(ParticleEffect.Smoke, new(0, .6f, 0), place.Transform);
        meteor.breakParticles = Burst(CreatePuff(6), new(0, .3f, -1.4f), place.Transform, seconds: .2f);
        meteor.explodeParticles = Burst(ParticleEffect.Stars, new(0, 0, -.4f), place.Transform, 1.4f, seconds: .4f);
    }

    static ParticleEffect CreatePuff(int count) => new("Dust", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColours = [new Colour(0xE4F0F8), new Colour(0xF6F4FF)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .2f;
        if (count > 0) system.Bursts.Add(new(0, count));
        system.Shape = EmissionShape.Cone(50, .3f);
        system.Speed = (.8f, 2.4f);
        system.Size = (.25f, .6f);
        system.Drag = 2;
        system.Gravity = .5f;
        system.Lifetime = (.6f, 1.1f);
        system.SizeOverLife = KeyCurve.Linear((0, .4f), (.25f, 1), (1, 0));
    });
}
