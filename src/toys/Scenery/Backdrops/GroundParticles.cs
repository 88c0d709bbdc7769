namespace Toybox.Toys.Scenery;

/// <summary>Particle effect and sound that play while the player drags a finger across the ground.</summary>
public sealed class GroundParticles
{
    readonly Func<Pattern, ParticleEffect> createEffect;

    GroundParticles(string sound, Func<Pattern, ParticleEffect> createEffect)
    {
        Sound = sound;
        this.createEffect = createEffect;
    }

    public static GroundParticles Dust { get; } = new("dust_puff", static pattern => new("Dust", system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.StartColourChoices = [pattern.FirstColour.Mix(Palette.Milk, .5f)];
        system.Size = (.45f, .9f);
        system.Speed = (.3f, .9f);
        system.Lifetime = (.5f, .9f);
    }));

    public static GroundParticles Grass { get; } = new("leaves_rustle", static pattern =>
        CreateBits(ParticleArt.Drop, size: .5f, gravity: 6,
            pattern.FirstColour.Mix(Palette.Pine, .3f), pattern.FirstColour.Mix(Palette.Lime, .5f), pattern.SecondColour));

    public static GroundParticles Leaves { get; } = new("leaves_rustle", static pattern =>
        CreateBits(ParticleArt.Drop, size: .5f, gravity: 5, pattern.SecondColour, pattern.SecondColour.Mix(pattern.FirstColour, .4f)));

    // Particles and rustling sound of sand. The particles are lighter than the sand on the ground, so that they stand out.
    public static GroundParticles Sand { get; } = new("sand_rustle", static pattern =>
        CreateBits(ParticleArt.Crumb, size: .34f, gravity: 7, pattern.FirstColour.Mix(Palette.Milk, .3f), pattern.SecondColour));

    public static GroundParticles Snow { get; } =
        new("snow_brush", static _ => CreateBits(ParticleArt.Puff, size: .65f, gravity: 5, Palette.Milk));

    public static GroundParticles Water { get; } = new("water_splash_small", static _ => new("Ripples", static system =>
    {
        ParticleEffect.Ripples.Configure(system);
        system.Shape = EmissionShape.Box(new(.3f, .3f, 0));
        system.MaxParticles = 12;
    }));

    public static GroundParticles Sparkles { get; } = new("sparkle_soft", static _ => new("Sparkles", static system =>
    {
        ParticleEffect.Sparkles.Configure(system);
        system.Shape = EmissionShape.Sphere(.3f);
    }));

    /// <summary>Name of the rustling sound that plays while the player drags a finger across the ground.</summary>
    public string Sound { get; }

    /// <summary>Creates the particle effect, with colours that match the ground.</summary>
    public ParticleEffect CreateEffect(Pattern ground) => createEffect(ground);

    /// <summary>Creates a particle effect of small bits, such as blades of grass, that fly up, spin and fall to the ground.</summary>
    static ParticleEffect CreateBits(Model model, float size, float gravity, params RgbaColour[] colours) => new("Bits", system =>
    {
        system.Model = model;
        system.StartColourChoices = colours;
        system.Shape = EmissionShape.Cone(angle: 35, radius: .15f);
        system.Speed = (1, 2.6f);
        system.Size = (size * .7f, size * 1.3f);
        system.Lifetime = (.5f, .9f);
        system.Gravity = gravity;
        system.StartRotation = (0, 360);
        system.RotationSpeed = (-300, 300);
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.1f, 1), (.7f, 1), (1, 0));
    });
}
