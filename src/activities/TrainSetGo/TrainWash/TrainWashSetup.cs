using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the train wash in evening light: a giant bath behind the train, hanging cloths at the entrance, the tools in the order in which
/// they are needed, and the wind turbine beside the engine.
/// </summary>
static class TrainWashSetup
{
    const float BathZ = 11.2f;
    const float RimHeight = BathShapes.Height;
    const float ToolsZ = -.8f;

    /// <summary>3D model of a giant bath, in a colour dark enough for white suds to be visible against it.</summary>
    public static Toy CreateTub() => Toy.Bath(Palette.Lagoon.Mix(Palette.Sky, .45f), isFull: false);

    public static void Build(StationGround ground)
    {
        // The camera is as far right as possible without moving the wind turbine behind the arrow button.
        ground.Focus.LocalPosition = new(.45f, 3.65f, Railway.RailsZ);
        ground.SetLens(new(27.5f, 8));
        AddBath(ground);
        AddGate(ground);
        ground.AddController<SceneController_TWSH>(wash =>
        {
            AddTools(ground, wash);
            AddPeople(ground, wash);
            AddDog(ground, wash);
            wash.confetti = ground.AddConfetti();
            wash.bubbleBurstParticles = [AddBubbleBurst(ground), AddBubbleBurst(ground), AddBubbleBurst(ground)];
        });
    }

    static void AddBath(StationGround ground)
    {
        ground.Add(BathShapes.Floor);
        AddTub(ground);
        for (int i = -4; i <= 4; i++) AddFoam(ground, i);
        ground.Add(Toy.RubberDuck(), new(-1.6f, RimHeight + .9f, BathZ + .6f), yaw: -25, scale: 2.8f)
            .AddTapResponse(sound: "sfx_tsg_squeaky_toy", movement: "Bounce");
        // The bubble machine blows slightly downwards, because bubbles from this height would otherwise leave the screen.
        ground.AddBubbleMachine(new(-4.7f, RimHeight + .1f, BathZ + .1f), pitch: 8);
        AddShower(ground);
        ground.AddWashCloth(new(-6.1f, RimHeight - .4f, BathZ - .3f));
        AddSignal(ground);
        AddSurroundings(ground);
    }

    static void AddTub(StationGround ground)
    {
        // The bath casts no shadow on the train. Its tap is beside the face of the sun.
        var tub = ground.Add(CreateTub(), new(-1.2f, 0, BathZ + 5), scale: 4.2f);
        foreach (var part in tub.DisableColliders().GetAllInChildren<Renderer>()) part.Role = RenderRole.Backdrop;
    }

    // Adds the puddles and plants around the bath.
    static void AddSurroundings(StationGround ground)
    {
        AddPuddle(ground, x: 3.9f, z: .2f, scale: .9f);
        AddPuddle(ground, x: -2.6f, z: 3.3f, scale: .7f);
        ground.Add(Toy.Tree(), new(18, 0, 12.5f)).AddTapResponse(sound: "sfx_leaves_rustle");
        ground.Add(Toy.Bush(), new(14, 0, 12)).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    /// <summary>Adds a heap of foam on the rim of the bath, which releases bubbles when it is tapped.</summary>
    /// <param name="index">Number of the heap, counted from the middle of the bath. Negative on the left.</param>
    static void AddFoam(StationGround ground, int index)
    {
        Vector3 position = new(MathF.Min(2 * index, 7), RimHeight, BathZ + .6f);
        var foam = ground.Add(Toy.Foam(), position, yaw: 70 * index, scale: 2.5f + .5f * MathF.Sin(2.3f * index));
        var bubbles = AddIdleParticles(ground, ParticleEffect.Bubbles, position.Add(y: 2));
        AddSprayResponse(foam, SFX.tsg_bubble_spawn, bubbles, count: 9);
    }

    static void AddShower(StationGround ground)
    {
        var drops = AddIdleParticles(ground, ParticleEffect.Rain, new(-7.6f, RimHeight + .6f, BathZ - 1.4f));
        drops.Shape = EmissionShape.Cone(angle: 22, radius: .5f);
        drops.Speed = (-4, -.5f);
        drops.Size = (.2f, .3f);
        var shower = ground.Add(BathShapes.Shower, new(-9.2f, RimHeight, BathZ + .2f));
        AddSprayResponse(shower, sound: "sfx_tsg_shower_splash", drops, count: 30);
    }

    static void AddSignal(StationGround ground) =>
        ground.Add(BathShapes.Signal, new(-3, 4.6f, BathZ - .95f)).Add<Light_TWSH>(light =>
        {
            light.spriteRenderer = light.Object.AddChild("Lamps", new(0, 0, -.32f)).Add<SpriteRenderer>();
            light.spriteRenderer.Texture = BathShapes.Red;
            light.spriteRenderer.Size = new(.95f, 1.75f);
            light.lightsOnTexture = BathShapes.Red;
            light.lightsOffTexture = BathShapes.Green;
        });

    static void AddPuddle(StationGround ground, float x, float z, float scale)
    {
        var puddle = ground.Add(BathShapes.Puddle, new(x, .02f, z), scale: scale);
        var drops = AddIdleParticles(ground, ParticleEffect.Splash, new(x, .1f, z));
        AddSprayResponse(puddle, SFX.tsg_puddle_splash, drops, count: 22, movement: "Pulse");
    }

    static void AddGate(StationGround ground)
    {
        const float Width = 2 * (BathShapes.GateHalfWidth - .45f);
        AddRoller(ground, new(-9.9f, 0, BathZ - 1.2f));
        // The gate is at an angle to the track, so that its cloths are visible.
        var gate = ground.Add(BathShapes.Gate, new(-12, 0, Railway.RailsZ + .4f), yaw: -48);
        var stop = gate.Add<WashingStopController_TWSH>();
        stop.cloths = gate.HangCloths(6, new(0, RimHeight, 0), Width / 6, length: 4.7f);
        // The collider is above the seats, so that the player can touch a train inside the gate.
        gate.AddChild("Cloths", new(0, RimHeight - 1.4f, 0)).WithBoxCollider(new(Width, 3.4f, .2f))
            .AddTapResponse(SFX.tsg_cloth_movement).Tapped += stop.BlowCloths;
        // The trigger is wide, because the engine passes the cloths long before it reaches the station.
        var trigger = gate.Add<IncidentalTrigger_TSG>(trigger => trigger.radius = 22);
        trigger.OnTrainEnter += stop.OnTrainEntered;
        trigger.OnTrainExit += stop.OnTrainLeft;
    }

    static void AddRoller(StationGround ground, Vector3 position)
    {
        var roller = ground.Add(BathShapes.Roller, position);
        var bubbles = AddIdleParticles(ground, ParticleEffect.Bubbles, position.Add(y: 4, z: -1));
        AddSprayResponse(roller, SFX.tsg_cloth_movement, bubbles, count: 9, movement: "Spin");
    }

    static void AddTools(StationGround ground, SceneController_TWSH wash)
    {
        var bucket = ground.Add(Toy.MopBucket(Palette.Honey), new(-6, 0, ToolsZ), scale: 1.1f, name: "Bucket");
        wash.bucket = bucket.Add<Bucket_TWSH>(response =>
            response.waterParticle = ParticleEffect.Splash.Instantiate(bucket.Transform, new(0, 1.1f, 0)).Require<ParticleSystem>());
        wash.brush = ground.AddBrush(new(-3.75f, 0, ToolsZ));
        wash.waterGun = ground.AddWaterGun(new(1.3f, 0, ToolsZ), hydrant: new(-1.1f, 0, ToolsZ));
        wash.waterGroundCollisionTransform = ground.AddWaterGround();
        wash.chargeStation = ground.AddChargeStation(new(8.85f, 0, 4.2f), plugPosition: new(5.7f, 0, ToolsZ));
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
            ground.AddFigure(Characters.Fisher, new(-7.35f, 0, 5.5f), yaw: 165),
            ground.AddFigure(Characters.PoolChild with { Name = "Splasher" }, new(-8.8f, 0, 3.1f), yaw: 165),
        ];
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
        wash.workerStartPoint = ground.AddPoint("Worker's place", new(-5.9f, 0, 4.9f));
        wash.workerSpawnPoint = ground.AddPoint("Worker's way in", new(-14.9f, 0, 1.2f));
        wash.brushingPosition = ground.AddPoint("Scrubbing place", new(0, 0, 5.3f));
        wash.sprayingPosition = ground.AddPoint("Spraying place", default);
        wash.chargerRunPosition = ground.AddPoint("Place by the plug", new(2.2f, 0, 2.4f));
    }

    static void AddDog(StationGround ground, SceneController_TWSH wash)
    {
        var timer = ground.Object.Add<DogSpawnTimer_TWSH>();
        wash.dogSpawnTimer = timer;
        timer.wash = wash;
        timer.dogSpawnPosition = ground.AddPoint("Dog's way in", new(16, 0, 1.6f));
        timer.dogShakePosition = ground.AddPoint("Dog's shaking place", new(4.7f, 0, 4.4f));
        timer.dogExitPosition = ground.AddPoint("Dog's way out", new(18, 0, 1));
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

    static void AddSprayResponse(SceneObject sceneObject, string sound, ParticleSystem particles, int count, string? movement = null) =>
        sceneObject.AddTapResponse(sound, movement).Tapped += () => particles.Emit(count);

    /// <summary>Adds a particle system that emits three waves of rising bubbles whenever it is played.</summary>
    static ParticleSystem AddBubbleBurst(StationGround ground)
    {
        var burst = AddIdleParticles(ground, ParticleEffect.Bubbles, default);
        burst.PlaysOnStart = false;
        burst.Loops = false;
        burst.Duration = 2.2f;
        burst.Bursts.AddRange([new(0, 26), new(1, 13), new(2, 6)]);
        burst.Shape = EmissionShape.Hemisphere(1.2f);
        burst.Speed = (1.5f, 4);
        return burst;
    }

    /// <summary>Adds a particle system that only emits particles when it is played.</summary>
    static ParticleSystem AddIdleParticles(StationGround ground, ParticleEffect kind, Vector3 position)
    {
        var particles = ground.Add(kind, position).Require<ParticleSystem>();
        particles.Rate = 0;
        return particles;
    }
}
