using Toybox.Toys.Effects;

namespace Mobbi.FoodFun;

/// <summary>Creates the cake van, with its rainbow trail, its exhaust and its wheels, which act as brakes when tapped.</summary>
static class DeliveryVan
{
    /// <summary>Z position of the van.</summary>
    const float Depth = -3.04f;

    /// <summary>Adds the van and its key positions on the screen.</summary>
    public static CakeAwayVan AddTo(FoodFunSubScene scene, AudioSourceAsset sounds)
    {
        var toy = scene.Add(Toy.CakeVan(), new(-2.4f, 0, Depth), yaw: 97, scale: 1.2f, name: "Van");
        var van = toy.Add<CakeAwayVan>();
        van.animator = toy.Require<Animator>();
        van.animator.Controller = VanAnimations.Controller;
        van.audioAsset = sounds;
        van.aSourcePitchChange = toy.Add<SoundSource>();
        van.engineStartClip = Sound.GetClip("van_engine_rev");
        van.centerPoint = scene.AddMarker("Centre", toy.Transform.Position);
        van.maxPoint = scene.AddMarker("Front", new(.2f, 0, Depth));
        van.deliveryPoint = scene.AddMarker("Delivery point", new(-2.9f, 0, Depth));
        AddEffects(scene, van);
        van.brakeParticleFront = AddBrakeDust(scene, AddWheel(van, z: 2.2f));
        van.brakeParticleBack = AddBrakeDust(scene, AddWheel(van, z: -2.1f));
        return van;
    }

    /// <summary>Adds the van's particle effects: the rainbow trail for boosts and the exhaust smoke.</summary>
    static void AddEffects(FoodFunSubScene scene, CakeAwayVan van)
    {
        var rainbow = van.Object.AddChild("Rainbow", new(0, 2.2f, -3), new(0, -90, 0)).Add<RainbowTrail>();
        van.rainbowBoost = rainbow;
        rainbow.length = 12;
        rainbow.width = 2.2f;
        rainbow.glitterRate = 4;
        var smoke = scene.Add(ParticleEffect.Smoke, new(.8f, .7f, -3.5f), parent: van.Transform).Require<ParticleSystem>();
        van.timeRateParticle = smoke;
        smoke.Transform.LocalEulerAngles = new(-12, 180, 0);
        smoke.PlaysOnStart = false;
        smoke.Speed = (4, 5);
        smoke.Rate = 6;
    }

    /// <summary>Adds the touch area of a wheel. Tapping it makes the van brake.</summary>
    static SceneObject AddWheel(CakeAwayVan van, float z)
    {
        var wheel = van.Object.AddChild("Wheel", new(1.4f, .7f, z));
        // The touch area of the wheel extends beyond that of the cab.
        wheel.WithBoxCollider(new(2.2f, 1.5f, 1.7f));
        wheel.Add<PointerRelay>().Up = pointer =>
        {
            if (pointer.IsDragging) return;
            if (van.IsDriving) van.Brake();
            else van.CallVanBeep();
        };
        return wheel;
    }

    static ParticleSystem AddBrakeDust(FoodFunSubScene scene, SceneObject wheel)
    {
        var dust = scene.Add(ParticleEffect.Smoke, new(0, -.4f, 0), parent: wheel.Transform).Require<ParticleSystem>();
        dust.PlaysOnStart = false;
        dust.Speed = (1, 3);
        return dust;
    }
}
