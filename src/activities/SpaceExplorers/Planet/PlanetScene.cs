using Toybox.Toys.Prizes;

namespace Mobbi.SpaceExplorers;

/// <summary>Planet sub-scene: a small planet with three flag holes, hills and geysers around it.</summary>
sealed class PlanetScene : SubScene
{
    /// <summary>World-space x coordinate of the shuttle and the crew's landing site.</summary>
    const float LandingX = 19.2f;

    PlanetMissionController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        CameraPose groundPose = new(new(0, 2.9f, -17), new(0, 1.85f, 0));
        var shuttlePose = groundPose.Moved(x: LandingX, y: 8.4f);
        SetUpView(shuttlePose);

        game = AddController<PlanetMissionController>();
        game.timeOutPeriod = 6;
        game.collectableObject = this.AddStarRow(5, game, distance: 12);
        AddCameraFollow(groundPose, shuttlePose);
        game.astronautPoint = LandingX - 1.6f;
        game.roverPoint = LandingX + 1.2f;

        new LandPrefab(this, game).Build();
        AddShuttle();
        game.rover = RoverPrefab.AddTo(this, game);
        game.maleAstronaut = AstronautPrefab.AddTo<WalkingAstronaut>(this, game, PilotType.Male);
        game.femaleAstronaut = AstronautPrefab.AddTo<WalkingAstronaut>(this, game, PilotType.Female);
        game.pugAstronaut = AstronautPrefab.AddTo<PugWalkingAstronaut>(this, game, PilotType.Pug);
        game.planetFlagTemplate = FlagPrefab.AddTemplate(this, game);
        new PlanetSurfacePrefabs(this, game).Build();
        MeteorPrefab.AddTo(this, game);
        game.dust = Add(PlanetDust.CreatePuff(burstCount: 9)).Require<ParticleSystem>();
        game.pSystemConfettiCelebration = SkyEffects.AddConfetti(this, default);
    }

    void SetUpView(CameraPose pose)
    {
        LightingZone.Lighting = LightingPresets.Space with
        {
            SkyTop = new(0x05061A), SkyMiddle = new(0x0B1238), SkyBottom = new(0x1E2C66),
            SkyGlow = new(.04f, .1f, .22f), SkyGlowPosition = new(-.3f, .1f),
            SunLight = new(1.25f, 1.18f, 1.05f), SkyLight = new(.3f, .34f, .52f), SideLight = new(.34f, .36f, .5f),
            FogColour = new(0x1A2654), FogRange = new(40, 120),
        };
        LookFrom(pose);
        ViewSettings.overrideFOV = 22.5f;
        SetSoundscape("planet", ambience: "crater");
    }

    void AddCameraFollow(CameraPose groundPose, CameraPose shuttlePose)
    {
        game.cameraFollow = Add<CameraFollow>();
        game.cameraFollow.game = game;
        game.cameraFollow.planetPose = groundPose;
        game.cameraFollow.shuttlePose = shuttlePose;
    }

    void AddShuttle()
    {
        game.shuttle = Add(ShuttleToy.Shuttle, new(LandingX, 10.7f, 1)).Require<SpaceShuttle>().WithoutShadows();
        var shuttleObject = game.shuttle.Object;
        var tail = shuttleObject.AddChild("Tail", new(ShuttleModels.TailX + .2f, 0, -1));
        tail.AddTouchArea(new(2.2f, 5.5f, 4));
        game.planetMissionShuttle = shuttleObject.Add<PlanetMissionShuttle>();
        game.planetMissionShuttle.game = game;
        game.planetMissionShuttle.spaceShuttle = game.shuttle;
        game.planetMissionShuttle.tail = tail.Add<ShuttleTail>();
    }
}
