namespace Mobbi.RacingCars;

/// <summary>Builds the sleeping templates of all that can lie on the road.</summary>
sealed class ObstacleTemplates(Scene scene)
{
    public Collectable_GPRX Star()
    {
        var star = Add<Collectable_GPRX>("Star", new(2.2f, 2, 1.4f));
        var holder = star.Object.AddChild("Holder", new(0, .35f, 0));
        var visual = scene.Add(Toy.Star(), scale: 1.75f, parent: holder.Transform);
        visual.Untouchable();
        visual.Add<Animator>(static animator => animator.Controller = ThingMoves.Looping(ThingClips.Pulsing));
        star.starTransform = visual.Transform;
        star.collectParticles = Burst(ParticleEffect.Stars, star, 1, 2.2f);
        return star;
    }

    public Cone_GPRX Cone()
    {
        var cone = Add<Cone_GPRX>("Cone", new(1.7f, 1.4f, 1.2f));
        cone.hitSound = SFX.rcrs_traffic_cone_hit;
        AddModel(cone, Toy.TrafficCone(), 2.1f);
        return cone;
    }

    public Crate_GPRX Tyres()
    {
        var heap = Add<Crate_GPRX>("Heap of tyres", new(2.4f, 1.6f, 1.3f));
        heap.hitSound = SFX.rcrs_tires_flying;
        heap.crateParts = [.. new[] { (-.95f, .42f), (0, .42f), (.95f, .42f), (-.48f, 1.22f), (.48f, 1.22f), (0, 2.02f) }.Select((at, i) =>
        {
            var tyre = heap.Object.AddChild("Tyre", new(at.Item1, at.Item2, 0), new(0, 90, 0));
            tyre.Transform.Sizing = Sizing.Toy;
            tyre.AddRenderer(WheelModels.All[i % 3 == 1 ? 1 : 0].Wheel);
            return tyre.Transform;
        })];
        return heap;
    }

    public Ramp_GPRX Ramp(bool hasStar)
    {
        var ramp = Add<Ramp_GPRX>("Ramp", new(2.4f, .8f, 1.2f), ahead: -.9f);
        AddModel(ramp, RaceModels.Ramp);
        if (!hasStar) return ramp;
        var star = Star();
        star.Transform.Parent = ramp.Transform;
        star.Transform.LocalPosition = new(0, 1.3f, 2.8f);
        star.Object.IsActive = true;
        ramp.collectable = star;
        return ramp;
    }

    public WaterPuddle_GPRX Puddle()
    {
        var puddle = Add<WaterPuddle_GPRX>("Puddle", new(2.2f, .6f, 1.4f));
        AddModel(puddle, RaceModels.Puddle, 1.15f);
        puddle.hitSound = SFX.rcrs_car_puddle_splash;
        puddle.splashColor = ScreenSplat.WaterColor;
        puddle.splashParticles = Burst(ParticleEffect.Splash, puddle, .2f, 3.4f);
        return puddle;
    }

    public DriveTimeSlippingObstacle Peel()
    {
        var peel = Add<DriveTimeSlippingObstacle>("Banana peel", new(1.6f, .8f, 1.4f));
        AddModel(peel, RaceModels.Peel, 1.15f);
        return peel;
    }

    public SpeedBoosters_GPRX Booster()
    {
        var booster = Add<SpeedBoosters_GPRX>("Booster", new(2.6f, .8f, 2.4f));
        AddModel(booster, RaceModels.Booster);
        return booster;
    }

    public FinishLine_GPRX Finish()
    {
        var finish = Add<FinishLine_GPRX>("Finish", new(13, 2, 1));
        finish.roadLanes = 1;
        AddModel(finish, RaceModels.Arch);
        return finish;
    }

    public TrafficLight_GPRX Light()
    {
        var light = Add<TrafficLight_GPRX>("Traffic light", new(1, 1, 1));
        var post = light.Object.AddChild("Post", new(-5.95f, 0, 1.2f), new(0, -14, 0));
        post.Transform.Sizing = Sizing.Toy;
        post.AddRenderer(RaceModels.LightPost);
        light.lightRenderer = post.AddPart("Lamp", RaceModels.Lamp, new(0, 5.5f, -.55f)).Require<ModelRenderer>();
        return light;
    }

    // The box is what cars meet.
    T Add<T>(string name, Vector3 size, float ahead = 0) where T : Obstacle_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        sceneObject.Touchable(size, new(0, size.Y / 2, ahead));
        return sceneObject.Add<T>();
    }

    static void AddModel(Obstacle_GPRX on, Model model, float scale = 1) =>
        AddModel(on, new Toy { Name = "Look", Model = model, CollisionShapes = [] }, scale);

    static void AddModel(Obstacle_GPRX on, Toy toy, float scale = 1)
    {
        var visual = on.Object.AddChild("Look", scale: scale);
        visual.Transform.Sizing = Sizing.Toy;
        toy.Build(visual);
        visual.Untouchable();
    }

    static ParticleSystem Burst(ParticleEffect spray, Obstacle_GPRX on, float height, float scale)
    {
        var burst = on.Object.AddChild("Burst", new(0, height, 0), scale: scale);
        burst.Transform.Sizing = Sizing.Toy;
        spray.Build(burst);
        return burst.Require<ParticleSystem>();
    }
}
