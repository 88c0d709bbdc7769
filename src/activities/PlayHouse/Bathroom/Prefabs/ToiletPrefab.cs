namespace Mobbi.PlayHouse;

/// <summary>Prefab of the bathroom's toilet, and of the musical notes, drops and smoke that show that it is in use.</summary>
static class ToiletPrefab
{
    /// <summary>Adds the toilet to the bathroom.</summary>
    public static BathroomToilet AddTo(BathroomBuilder bathroom, float standbyZ)
    {
        var bowl = bathroom.Scene.Add(Toy.Toilet(Palette.Blossom), new(-3.45f, 0, .7f), scale: 1.2f, name: "Toilet");
        bowl.Require<Animator>().SetBool("IsOpen", true);
        var toilet = bathroom.AddSpot<BathroomToilet>(bowl, travel: new(-2.6f, 0, -.7f), peg: new(-3.45f, .58f, .55f), yaw: 172);
        toilet.BeckonProximity = 2.4f;
        toilet.flushClip = HouseSounds.GetClip("flush");
        toilet.SplashClips = HouseSounds.GetClipVariants("splash");
        toilet.WaterSplash = bowl.AddSplash(new(0, .7f, -.1f), size: .8f);
        toilet.StandbyPoint = bathroom.Scene.AddMarker("Standby", new(-3.4f, 0, standbyZ));
        return toilet;
    }

    /// <summary>Adds the particle effects that drift into view while the toilet is in use off-screen.</summary>
    public static ToiletEffects AddEffects(HouseRoom scene)
    {
        var effects = scene.Add<ToiletEffects>(new(-.35f, 1.45f, -.2f), name: "Toilet effects");
        effects.duck = scene.AddOrnament(Toy.RubberDuck(), new(3.35f, .7f, .1f), sound: "squeak", yaw: 20).Transform;
        effects.notes = AddDriftingParticles(effects, Radios.Notes, size: (1, 1.3f));
        effects.notes.Rate = 5;
        effects.drops = AddDriftingParticles(effects, ParticleEffect.Splash, size: (.3f, .5f));
        effects.cloud = AddDriftingParticles(effects, ParticleEffect.Smoke, size: (1.1f, 1.7f));
        effects.cloud.Rate = 0;
        effects.cloud.StartColourChoices = [new Colour(0xB8D878), new Colour(0xD0E49A)];
        return effects;
    }

    /// <summary>Adds a particle system that emits particles from the left edge of the view towards the middle.</summary>
    static ParticleSystem AddDriftingParticles(ToiletEffects parent, ParticleEffect effect, FloatRange size)
    {
        var system = parent.Object.Scene.Add(effect, parent: parent.Transform).Require<ParticleSystem>();
        system.Transform.LocalEulerAngles = new(0, 0, -75);
        system.Size = size;
        system.Speed = (2.6f, 4);
        system.PlaysOnStart = false;
        return system;
    }
}
