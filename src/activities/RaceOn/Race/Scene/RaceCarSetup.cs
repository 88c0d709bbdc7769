namespace Mobbi.RacingCars;

/// <summary>Adds the cars of the race: the player's car, its rivals on the starting grid and the car that overtakes the player.</summary>
sealed class RaceCarSetup(SubScene scene)
{
    readonly CarPartLibrary carParts = new(scene, isTouchable: false);

    /// <summary>Adds a car with its carrier, a parent object that moves it from lane to lane.</summary>
    public T AddCar<T>(string name, float x, float z) where T : Car_GPRX, new()
    {
        var carrier = scene.Add(name, new(x, .15f, z));
        var car = carrier.AddChild("Chassis");
        carParts.AddBuilder<CarComponentBuilder>(car);
        car.AddTouchArea(new(1.8f, 1.7f, 3), new(0, .85f, 0));
        car.Add<PhysicsBody>(static body => body.IsDynamic = false);
        return car.Add<T>(component =>
        {
            component.rainbowTrail = AddRainbowTrail(car);
            component.driftParticlesLeft = AddTyreSmoke(car, -.9f);
            component.driftParticlesRight = AddTyreSmoke(car, .9f);
            component.landingDustParticles = AddLandingDust(car);
        });
    }

    /// <summary>Adds a rainbow trail behind a car, flat on the road with its colours side by side.</summary>
    static RainbowTrail AddRainbowTrail(SceneObject car)
    {
        var pivot = car.AddChild("Rainbow", new(0, .35f, -.9f), new(0, -90, 0));
        return pivot.AddChild("Flat", angles: new(78, 0, 0)).Add<RainbowTrail>(static trail =>
        {
            trail.length = 6;
            trail.width = 2.8f;
        });
    }

    ParticleSystem AddTyreSmoke(SceneObject car, float x)
    {
        var smoke = scene.Add(ParticleEffect.Smoke, new(x, .2f, -1.8f), parent: car.Transform).Require<ParticleSystem>();
        smoke.PlaysOnStart = false;
        smoke.Rate = 14;
        smoke.Lifetime = .7f;
        return smoke;
    }

    ParticleSystem AddLandingDust(SceneObject car)
    {
        var dust = scene.AddBurst(ParticleEffect.Stars, new(0, .2f, -1.2f), car.Transform);
        dust.Model = ParticleArt.Puff;
        dust.StartColourChoices = [new Colour(0xF0D0A0)];
        dust.Shape = EmissionShape.Cone(angle: 80, radius: 1.6f);
        dust.Size = (.7f, 1.2f);
        dust.Gravity = 0;
        return dust;
    }
}
