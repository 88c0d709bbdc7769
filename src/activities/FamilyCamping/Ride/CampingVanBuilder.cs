using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Builds the van for the drive to the camp, with the family inside, luggage on the roof and a smoking exhaust.</summary>
sealed class CampingVanBuilder(Scene scene)
{
    /// <summary>Adds the van with the family inside.</summary>
    public CampingVan AddVan(ParallaxingController scenery)
    {
        Vector3 start = new(-11, .04f, 0);
        var model = new FamilyVan(scene, start);
        var van = model.Object.Add<CampingVan>();
        van.animator = model.Object.Require<Animator>();
        van.wheelsTransforms = model.Wheels;
        van.scenery = scenery;
        van.startPosition = scene.Add("Start", start).Transform;
        van.mainPosition = scene.Add("Middle", start with { X = .2f }).Transform;
        van.endPosition = scene.Add("End", start with { X = 12 }).Transform;
        VanTransitionCharacter[] family = [.. model.AddFamily(CamperAnimators.InVan)
            .Select(static person => person.DisableColliders().WithCharacter<VanTransitionCharacter>())];
        van.vanDriver = family[0];
        van.vanPassengers = [.. family[1..]];
        van.fartParticle = scene.AddExhaustCloud(model);
        van.rainbowBoost = AddRainbow(model);
        AddExhaust(model, van);
        AddRoofLoad(model);
        return van;
    }

    static RainbowTrail AddRainbow(FamilyVan model)
    {
        var rainbow = model.Cabin.Object.AddChild("Rainbow", new(0, 2.7f, FamilyVan.Back), new(0, -90, 0)).Add<RainbowTrail>();
        rainbow.length = 15;
        rainbow.width = 3;
        return rainbow;
    }

    void AddExhaust(FamilyVan model, CampingVan van)
    {
        const int PuffCount = 6;
        var exhaust = model.Cabin.Object.AddChild("Exhaust", new(1, .5f, FamilyVan.Back - .8f)).Add<Exhaust>();
        exhaust.van = van;
        exhaust.puffs = [.. Enumerable.Range(0, PuffCount).Select(_ => AddPuff(exhaust.Transform))];
    }

    void AddRoofLoad(FamilyVan model)
    {
        model.AddStool().DisableColliders();
        scene.Add(Toy.BeachBall(radius: .7f), new(0, FamilyVan.RackHeight, -3.6f), parent: model.Cabin).DisableColliders();
        model.AddGuitar().Guitar.DisableColliders();
    }

    VanFart AddPuff(Transform exhaust)
    {
        var puff = scene.Add("Puff", scale: 0, parent: exhaust).Add<VanFart>();
        puff.Object.IsActive = false;
        puff.bubbleDisplay = puff.Object.AddChild("Cloud").Add<SpriteRenderer>();
        puff.bubbleDisplay.Texture = OutdoorScenery.CloudTexture;
        puff.bubbleDisplay.Size = new(2.2f);
        puff.bubbleDisplay.FacesCamera = true;
        puff.tapCollider = puff.Object.Add<SphereCollider>(static ball => ball.Radius = 1.2f);
        puff.popParticle = AddPopParticles(puff.Transform);
        puff.alphaRange = (.7f, .9f);
        puff.scaleTargetRange = (.4f, .9f);
        puff.floatDurationRange = (1.2f, 2.6f);
        return puff;
    }

    // Adds the particle system of an exhaust puff that the player pops. It emits all particles at once.
    ParticleSystem AddPopParticles(Transform puff)
    {
        var particles = scene.AddParticleEffect(ParticleEffect.Sparkles, default, puff, scale: 1.6f);
        particles.Object.IsActive = false;
        particles.Rate = 0;
        particles.Bursts.Add(new(0, 9));
        particles.Lifetime = .35f;
        return particles;
    }
}
