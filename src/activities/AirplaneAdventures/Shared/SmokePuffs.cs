namespace Mobbi.AirplaneAdventures;

/// <summary>Particle effects for puffs of smoke and cloud.</summary>
static class SmokePuffs
{
    /// <summary>Creates a particle effect for a puff of smoke. It does not play automatically.</summary>
    public static ParticleEffect Create(Colour colour, int count = 9) => new("Puff", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [colour, colour.Mix(Palette.Milk, .5f)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .2f;
        system.Bursts.Add(new(0, count));
        system.Shape = EmissionShape.Sphere(.4f);
        system.Speed = (1.5f, 3);
        system.Size = (.7f, 1.3f);
        system.Drag = 3;
        system.Lifetime = (.5f, .8f);
        system.SizeOverLife = KeyframeCurve.Linear((0, .4f), (.25f, 1), (1, 0));
    });

    /// <summary>Turns a particle effect into an inactive prefab. Its instances play when activated, and then destroy themselves.</summary>
    public static SceneObject MakeParticlePrefab(this SceneObject effect)
    {
        var system = effect.Require<ParticleSystem>();
        system.DestroysObject = true;
        system.PlaysOnStart = true;
        effect.IsActive = false;
        return effect;
    }
}
