namespace Mobbi.SpaceShuttle;

/// <summary>Particle system settings for the launch and the flight of the rocket.</summary>
static class RocketParticles
{
    /// <summary>Configures a particle system for launch dust, which the rocket's flames blow over the ground.</summary>
    public static void SetUpLaunchDust(ParticleSystem system)
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new Colour(0xFFF4E6), new Colour(0xFFE2C8), new Colour(0xF6EAF4)];
        system.PlaysOnStart = false;
        system.Rate = 14;
        system.Shape = EmissionShape.Cone(angle: 24, radius: .4f);
        system.Speed = (1.6f, 3.4f);
        system.Size = (.4f, 1);
        system.Drag = .9f;
        system.Gravity = -.02f;
        system.Lifetime = (1.2f, 2);
        system.SizeOverLife = KeyframeCurve.Linear((0, .25f), (.3f, 1), (.8f, .9f), (1, 0));
    }

    /// <summary>Configures a particle system for a rocket engine's flame, which moves together with the rocket.</summary>
    public static void SetUpFlame(ParticleSystem system)
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new Colour(0xFFD24A), new Colour(0xFF8A2B), new Colour(0xFFF3C0)];
        system.PlaysOnStart = false;
        system.Rate = 34;
        system.Shape = EmissionShape.Cone(angle: 8, radius: .2f);
        system.SimulatesInWorld = false;
        system.Speed = (2.4f, 3.6f);
        system.Size = (.6f, 1.2f);
        system.Lifetime = (.3f, .5f);
        system.SizeOverLife = KeyframeCurve.Linear((0, 1), (1, 0));
    }

    /// <summary>Configures a particle system for star streaks, which rush past during the rocket's flight.</summary>
    public static void SetUpStreaks(ParticleSystem system)
    {
        system.Texture = ParticleArt.Glow;
        system.StartColourChoices = [RgbaColour.White, new Colour(0x9CE4FF), new Colour(0xFFB0E8), new Colour(0xFFF0A8)];
        system.Shape = EmissionShape.Box(new(26, 6, .5f));
        system.Rate = 46;
        system.Speed = (16, 34);
        system.Size = (.1f, .26f);
        system.Stretch = .07f;
        system.Lifetime = 1.8f;
        system.Prewarms = true;
    }
}
