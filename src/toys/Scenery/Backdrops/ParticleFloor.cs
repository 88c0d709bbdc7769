using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Floor that emits particles and plays a soft sound where the player drags a finger over it. The particles match the pattern of the floor.
/// </summary>
public sealed class ParticleFloor : Floor
{
    const int ParticlesPerStroke = 2;
    const float Volume = .4f;

    public Pattern pattern = null!;

    ParticleSystem? particles;

    string NoiseSound => pattern.GroundParticles switch
    {
        GroundParticles.Grass or GroundParticles.Leaves => "leaves_rustle",
        GroundParticles.Sand => "sand_rustle",
        GroundParticles.Snow => "snow_brush",
        GroundParticles.Water => "water_splash_small",
        GroundParticles.Sparkles => "sparkle_soft",
        _ => "dust_puff",
    };

    // Blades of grass and leaves keep their colours. Fine particles are paler than the ground, so that they are visible in front of it.
    ParticleEffect CreateEffect() => pattern.GroundParticles switch
    {
        GroundParticles.Grass => CreateFlyingParticles(ParticleArt.Drop, size: .5f, gravity: 6, pattern.FirstColour.Mix(Palette.Pine, .3f),
            pattern.FirstColour.Mix(Palette.Lime, .5f), pattern.SecondColour),
        GroundParticles.Leaves => CreateFlyingParticles(ParticleArt.Drop, size: .5f, gravity: 5, pattern.SecondColour,
            pattern.SecondColour.Mix(pattern.FirstColour, .4f)),
        GroundParticles.Sand => CreateFlyingParticles(ParticleArt.Crumb, size: .34f, gravity: 7, pattern.FirstColour.Mix(Palette.Milk, .3f),
            pattern.SecondColour),
        GroundParticles.Snow => CreateFlyingParticles(ParticleArt.Puff, size: .65f, gravity: 5, Palette.Milk),
        GroundParticles.Water => CreateRipples(),
        GroundParticles.Sparkles => CreateSparkles(),
        _ => CreateDust(),
    };


    static ParticleEffect CreateRipples() => new("Ripples", static system =>
    {
        ParticleEffect.Ripples.Configure(system);
        system.Shape = EmissionShape.Box(new(.3f, .3f, 0));
        system.MaxParticles = 12;
    });

    static ParticleEffect CreateSparkles() => new("Sparkles", static system =>
    {
        ParticleEffect.Sparkles.Configure(system);
        system.Shape = EmissionShape.Sphere(.3f);
    });

    ParticleEffect CreateDust() => new("Dust", system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.StartColourChoices = [pattern.FirstColour.Mix(Palette.Milk, .5f)];
        system.Size = (.45f, .9f);
        system.Speed = (.3f, .9f);
        system.Lifetime = (.5f, .9f);
    });
    public override void Brush(Vector3 position)
    {
        particles ??= CreateSystem();
        particles.Transform.Position = position;
        particles.Emit(ParticlesPerStroke);
        Sound.PlayIfIdle(NoiseSound, particles.Transform, Volume);
    }

    static ParticleEffect CreateFlyingParticles(Model model, float size, float gravity, params RgbaColour[] colours) =>
        new("Bits", system =>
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

    ParticleSystem CreateSystem()
    {
        var system = Object.AddScaledPrefab(CreateEffect()).Require<ParticleSystem>();
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        return system;
    }
}
