namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the train wash in evening light: a giant bath behind the train, hanging cloths at the entrance, the tools in order of use, and
/// the wind turbine next to the engine.
/// </summary>
static class TrainWashSetup
{
    // Z coordinate of the stands with the tools, in front of the figures.
    const float ToolsZ = -.8f;

    // Z coordinate of the figures, in front of the train.
    const float PeopleZ = 4.4f;

    public static void Build(StationGround ground)
    {
        // The camera is as far right as possible without moving the wind turbine behind the arrow button.
        ground.Focus.LocalPosition = new(.45f, 3.65f, Railway.RailsZ);
        ground.SetLens(new(27.5f, 8));
        ground.AddBath();
        ground.AddWashGate();
        ground.AddController<SceneController_TWSH>(wash =>
        {
            AddTools(ground, wash);
            AddPeople(ground, wash);
            AddDog(ground, wash);
            wash.confetti = ground.AddConfetti();
            wash.bubbleBurstParticles = [AddBubbleBurst(ground), AddBubbleBurst(ground), AddBubbleBurst(ground)];
        });
    }

    static void AddTools(StationGround ground, SceneController_TWSH wash)
    {
        var bucket = ground.Add(Toy.MopBucket(Palette.Honey), new(-6, 0, ToolsZ), scale: 1.1f, name: "Bucket");
        wash.bucket = bucket.Add<Bucket_TWSH>(response =>
            response.waterParticle = ParticleEffect.Splash.Instantiate(bucket.Transform, new(0, 1.1f, 0)).Require<ParticleSystem>());
        wash.brush = ground.AddBrush(new(-3.75f, 0, ToolsZ));
        wash.waterGun = ground.AddWaterGun(new(1.3f, 0, ToolsZ), hydrant: new(-1.1f, 0, ToolsZ));
        wash.waterGroundCollisionTransform = ground.AddWaterGround();
        wash.chargeStation = ground.AddChargeStation(new(8.85f, 0, 4.2f), chargerPosition: new(5.7f, 0, ToolsZ));
        wash.agentObstacles.Add(wash.chargeStation.Add<AgentObstacle>(obstacle => obstacle.radius = 1.2f));
    }

    static void AddPeople(StationGround ground, SceneController_TWSH wash)
    {
        AddWorkerPlaces(ground, wash);
        wash.workerTottle = ground.AddFigure(Characters.Swimmer with { Name = "Washer" }, wash.workerStartPoint.LocalPosition);
        // Figures stand beside the train, because a tool that is dragged past a hand snaps to it.
        wash.trainStopTottles =
        [
            wash.workerTottle,
            ground.AddFigure(Characters.Fisher, new(-7.35f, 0, PeopleZ - .15f), yaw: 165),
            ground.AddFigure(Characters.PoolChild with { Name = "Splasher" }, new(-8.8f, 0, PeopleZ - .3f), yaw: 165),
        ];
        // The arriving train spreads the figures over this depth. The boundaries are close together, so that nobody moves visibly.
        wash.backDragBoundary = ground.AddPoint("Back row", new(0, 0, PeopleZ));
        wash.frontDragBoundary = ground.AddPoint("Front row", new(0, 0, PeopleZ - .5f));
    }

    static void AddWorkerPlaces(StationGround ground, SceneController_TWSH wash)
    {
        // Minimum z coordinate of the figures, behind the tools.
        const float FrontZ = ToolsZ + 1.3f;

        // Maximum z coordinate of the figures, in front of the train.
        const float BackZ = Railway.RailsZ - 1.3f;
        wash.agentBounds.Transform.LocalPosition = new(0, 0, (FrontZ + BackZ) / 2);
        wash.agentBounds.depth = BackZ - FrontZ;
        wash.platformEnds = (-8.8f, 7.2f);
        wash.workerStartPoint = ground.AddPoint("Worker start position", new(-5.9f, 0, PeopleZ));
        wash.workerSpawnPoint = ground.AddPoint("Worker entry point", new(-14.9f, 0, 1.2f));
        wash.brushingPosition = ground.AddPoint("Scrubbing position", new(0, 0, 5.3f));
        wash.sprayingPosition = ground.AddPoint("Spraying position", default);
        wash.chargerRunPosition = ground.AddPoint("Plug position", new(2.2f, 0, 2.4f));
    }

    static void AddDog(StationGround ground, SceneController_TWSH wash)
    {
        var timer = ground.Object.Add<DogSpawnTimer_TWSH>();
        wash.dogSpawnTimer = timer;
        timer.wash = wash;
        timer.dogSpawnPosition = ground.AddPoint("Dog entry point", new(16, 0, 1.6f));
        timer.dogShakePosition = ground.AddPoint("Dog shaking position", new(4.7f, 0, 4.4f));
        timer.dogExitPosition = ground.AddPoint("Dog exit", new(18, 0, 1));
        var dog =
            ground.Add(Toy.AnimalFigure("white pug"), timer.dogSpawnPosition.LocalPosition, yaw: -90, scale: 1.35f, name: "Muddy dog");
        var mud = AddFlyingMud(dog);
        timer.dogTottle = dog.AddStationFigure<DogTottle_TSG>(isAdult: false, pug => pug.mudParticles = [mud]);
    }

    // Adds the mud that flies off when the dog shakes itself.
    static ParticleSystem AddFlyingMud(SceneObject dog)
    {
        var mud = ParticleEffect.Splash.Instantiate(dog.Transform, new(0, .7f, 0)).Require<ParticleSystem>();
        mud.Rate = 65;
        mud.Duration = 1.2f;
        mud.StartColourChoices = [Palette.Cocoa, Palette.Cocoa.Mix(Palette.Carrot, .25f)];
        mud.Shape = EmissionShape.Cone(angle: 65, radius: .4f);
        mud.Speed = (3.5f, 7);
        mud.Size = (.18f, .4f);
        return mud;
    }

    /// <summary>Adds a particle system that emits three bursts of rising bubbles each time it is played.</summary>
    static ParticleSystem AddBubbleBurst(StationGround ground)
    {
        var burst = ground.AddIdleParticles(ParticleEffect.Bubbles, default);
        burst.PlaysOnStart = false;
        burst.Loops = false;
        burst.Duration = 2.2f;
        burst.Bursts.AddRange([new(0, 26), new(1, 13), new(2, 6)]);
        burst.Shape = EmissionShape.Hemisphere(1.2f);
        burst.Speed = (1.5f, 4);
        return burst;
    }
}
