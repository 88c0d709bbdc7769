namespace Mobbi.TrainSetGo;

/// <summary>The wash: a pale hall behind the train, cloths on the way in, tools before it, and the wind turbine by the engine.</summary>
static partial class TrainWashPlace
{
    const float ToolRow = -.8f;

    static readonly Look washer = Folk.Mechanic with
    {
        Name = "Washer", HatColour = Palette.Honey, Cloth = Palette.Carrot, Trousers = Palette.Carrot, Shoes = Palette.Ocean,
        Gloves = Palette.Honey, Badge = Badge.Fish,
    };

    static readonly Look splasher = Folk.Mei with
    {
        Name = "Splasher", Hat = Hat.Bucket, HatColour = Palette.Poppy, Garment = Garment.Plain, Cloth = Palette.Honey,
        Trousers = Palette.Ocean, Shoes = Palette.Poppy, Badge = Badge.Buttons,
    };

    public static void Furnish(StationGround ground)
    {
        ground.Focus.LocalPosition = new(.1f, 3.65f, Railway.Rails);
        ground.Lens = new(27.5f, 8);
        AddHall(ground);
        AddGate(ground);
        AddSignal(ground);
        AddYard(ground);
        ground.Run<SceneController_TWSH>(wash =>
        {
            AddTools(ground, wash);
            AddPeople(ground, wash);
            AddDog(ground, wash);
            wash.confetti = ground.Confetti();
            wash.bubbleBurstParticles = [BubbleBurst(ground), BubbleBurst(ground), BubbleBurst(ground)];
        });
    }

    static void AddTools(StationGround ground, SceneController_TWSH wash)
    {
        wash.bucket = ground.AddBucket(new(-6.2f, 0, ToolRow));
        wash.brush = ground.AddBrush(new(-3.75f, 0, ToolRow));
        wash.waterGun = ground.AddWaterGun(new(1.3f, 0, ToolRow), hoseAnchor: new(-.9f, 0, ToolRow));
        wash.waterGroundCollisionTransform = ground.AddWaterGround();
        wash.chargeStation = ground.AddChargeStation(new(8.95f, 0, 4.2f), plugAt: new(5.7f, 0, ToolRow));
        wash.charger = wash.chargeStation.charger!;
        wash.agentObstacles.Add(wash.chargeStation.With<AgentObstacle>(obstacle => obstacle.radius = 1.2f));
        ground.AddBubbleMachine(new(-4.7f, WashHall.High + .1f, WallAt + .1f));
    }

    static void AddPeople(StationGround ground, SceneController_TWSH wash)
    {
        // Everybody walks between the tools and the train.
        const float Front = ToolRow + 1.3f, Back = Railway.Rails - 1.3f;
        (wash.agentBounds.Transform.LocalPosition, wash.agentBounds.depth) = (new(0, 0, (Front + Back) / 2), Back - Front);
        // Short of the turbine.
        wash.platformEnds = (-9.2f, 7.2f);
        wash.workerStartPoint = ground.Spot("Worker's place", new(-7.1f, 0, 4.9f));
        wash.workerSpawnPoint = ground.Spot("Worker's way in", new(-14.9f, 0, 1.2f));
        wash.brushingPosition = ground.Spot("Scrubbing place", new(0, 0, 5.3f));
        wash.sprayingPosition = ground.Spot("Spraying place", default);
        wash.chargerRunPosition = ground.Spot("Place by the plug", new(2.2f, 0, 2.4f));
        wash.workerTottle = ground.Person(washer, wash.workerStartPoint.LocalPosition);
        // Beside the train: a tool that is carried past a hand would jump into it.
        wash.trainStopTottles =
            [wash.workerTottle, ground.Person(Folk.Fisher, new(-8.7f, 0, 5.5f), 165), ground.Person(splasher, new(-9.3f, 0, 3.1f), 165)];
    }

    static void AddDog(StationGround ground, SceneController_TWSH wash)
    {
        wash.dogSpawnPosition = ground.Spot("Dog's way in", new(16, 0, 1.6f));
        wash.dogShakePosition = ground.Spot("Dog's shaking place", new(4.7f, 0, 4.4f));
        wash.dogExitPosition = ground.Spot("Dog's way out", new(18, 0, 1));
        wash.dogSpawnTimer = ground.Object.With<DogSpawnTimer_TWSH>();
        var body = ground.Add(Toy.AnimalFigure("white pug"), wash.dogSpawnPosition.LocalPosition, -90, 1.35f, "Muddy dog");
        var mud = Burst(ground, Spray.Splash, default, 16);
        mud.Transform.Hang(body.Transform, keepWorld: false);
        mud.Transform.LocalPosition = new(0, .7f, 0);
        mud.Bursts.AddRange([new(.25f, 22), new(.45f, 22), new(.65f, 18), new(.9f, 12)]);
        (mud.StartColours, mud.Duration) = ([Palette.Cocoa, Palette.Cocoa.Mix(Palette.Carrot, .25f)], 1.2f);
        (mud.Shape, mud.Speed, mud.Size) = (ParticleShape.Cone(65, .4f), (3.5f, 7), (.18f, .4f));
        wash.dogTottle = body.WithPassenger<DogTottle_TSG>(false, dog => dog.mudParticles = [mud]);
    }

    static ParticleSystem BubbleBurst(StationGround ground)
    {
        var burst = Burst(ground, Spray.Bubbles, default, 26);
        burst.Bursts.AddRange([new(1, 12), new(2, 8)]);
        (burst.Duration, burst.Shape) = (2.2f, ParticleShape.HalfBall(1.2f));
        (burst.Speed, burst.Size, burst.Lifetime) = ((1.5f, 4), (.4f, 1.1f), (2, 3.5f));
        return burst;
    }
}
