namespace Mobbi.RacingCars;

/// <summary>Creates the prefabs of everything that can appear on the road, such as ramps and stars.</summary>
sealed class ObstacleTemplates(Scene scene)
{
    public Collectable_GPRX CreateStar()
    {
        var star = AddTemplate<Collectable_GPRX>("Star", new(2.2f, 2, 1.4f));
        var holder = star.Object.AddChild("Holder", new(0, .35f, 0));
        var visual = scene.Add(Toy.Star(), scale: 1.75f, parent: holder.Transform);
        visual.DisableColliders();
        visual.Add<Animator>(static animator => animator.Controller = ObjectControllers.GetLoopController(ObjectClips.Pulsing));
        star.starTransform = visual.Transform;
        star.collectParticles = AddBurst(ParticleEffect.Stars, star, height: 1, scale: 2.2f);
        return star;
    }

    public Cone_GPRX CreateCone()
    {
        var cone = AddTemplate<Cone_GPRX>("Cone", new(1.7f, 1.4f, 1.2f));
        cone.hitSound = SFX.rcrs_traffic_cone_hit;
        AddModel(cone, Toy.TrafficCone(), scale: 2.1f);
        return cone;
    }

    public Crate_GPRX CreateTyres()
    {
        var pile = AddTemplate<Crate_GPRX>("Tyre pile", new(2.4f, 1.6f, 1.3f));
        pile.hitSound = SFX.rcrs_tires_flying;
        Vector2[] positions = [new(-.95f, .42f), new(0, .42f), new(.95f, .42f), new(-.48f, 1.22f), new(.48f, 1.22f), new(0, 2.02f)];
        pile.crateParts = [.. positions.Select(AddTyre)];
        return pile;

        Transform AddTyre(Vector2 position, int index)
        {
            var tyre = pile.Object.AddChild("Tyre", new(position, 0), new(0, 90, 0));
            tyre.Transform.Sizing = Sizing.Toy;
            var type = index % 3 == 1 ? CarSelector.WheelType.Type_2 : CarSelector.WheelType.Type_1;
            tyre.AddRenderer(WheelModels.Get(type).Wheel);
            return tyre.Transform;
        }
    }

    public Ramp_GPRX CreateRamp(bool hasStar)
    {
        var ramp = AddTemplate<Ramp_GPRX>("Ramp", new(2.4f, .8f, 1.2f), offsetZ: -.9f);
        AddModel(ramp, ObstacleModels.Ramp);
        if (!hasStar) return ramp;
        var star = CreateStar();
        star.Transform.Parent = ramp.Transform;
        star.Transform.LocalPosition = new(0, 1.3f, 2.8f);
        star.Object.IsActive = true;
        ramp.collectable = star;
        return ramp;
    }

    public WaterPuddle_GPRX CreatePuddle()
    {
        var puddle = AddTemplate<WaterPuddle_GPRX>("Puddle", new(2.2f, .6f, 1.4f));
        AddModel(puddle, ObstacleModels.Puddle, scale: 1.15f);
        puddle.hitSound = SFX.rcrs_car_puddle_splash;
        puddle.splashColor = ScreenSplat.WaterColor;
        puddle.splashParticles = AddBurst(ParticleEffect.Splash, puddle, height: .2f, scale: 3.4f);
        return puddle;
    }

    public DriveTimeSlippingObstacle CreateBananaPeel()
    {
        var peel = AddTemplate<DriveTimeSlippingObstacle>("Banana peel", new(1.6f, .8f, 1.4f));
        AddModel(peel, ObstacleModels.BananaPeel, scale: 1.15f);
        return peel;
    }

    public SpeedBoosters_GPRX CreateSpeedBooster()
    {
        var booster = AddTemplate<SpeedBoosters_GPRX>("Booster", new(2.6f, .8f, 2.4f));
        AddModel(booster, ObstacleModels.SpeedBooster);
        return booster;
    }

    public FinishLine_GPRX CreateFinishLine()
    {
        var finish = AddTemplate<FinishLine_GPRX>("Finish", new(13, 2, 1));
        finish.roadLanes = 1;
        AddModel(finish, FinishArch.Model);
        return finish;
    }

    public TrafficLight_GPRX CreateTrafficLight()
    {
        var light = AddTemplate<TrafficLight_GPRX>("Traffic light", new(1, 1, 1));
        var post = light.Object.AddChild("Post", new(-5.95f, 0, 1.2f), new(0, -14, 0));
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(TracksideModels.TrafficLightPost);
        Vector3 lampPosition = new(0, TracksideModels.LampHeight, -.55f);
        light.lightRenderer = post.AddPart("Lamp", TracksideModels.TrafficLightLamp, lampPosition).Require<ModelRenderer>();
        return light;
    }

    /// <summary>Creates an obstacle prefab.</summary>
    /// <param name="size">Size of the box collider.</param>
    /// <param name="offsetZ">Offset of the box collider along the road.</param>
    T AddTemplate<T>(string name, Vector3 size, float offsetZ = 0) where T : Obstacle_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        sceneObject.AddTouchArea(size, new(0, size.Y / 2, offsetZ));
        return sceneObject.Add<T>();
    }

    static void AddModel(Obstacle_GPRX obstacle, Model model, float scale = 1) =>
        AddModel(obstacle, new Toy { Name = "Look", Model = model, CollisionShapes = [] }, scale);

    static void AddModel(Obstacle_GPRX obstacle, Toy toy, float scale = 1)
    {
        var visual = obstacle.Object.AddChild("Look", scale: scale);
        visual.Transform.Sizing = Sizing.Toy;
        toy.Build(visual);
        visual.DisableColliders();
    }

    static ParticleSystem AddBurst(ParticleEffect effect, Obstacle_GPRX obstacle, float height, float scale)
    {
        var burst = obstacle.Object.AddChild("Burst", new(0, height, 0), scale: scale);
        burst.Transform.Sizing = Sizing.Toy;
        effect.Build(burst);
        return burst.Require<ParticleSystem>();
    }
}
