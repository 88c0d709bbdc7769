namespace Mobbi.SpaceExplorers;

/// <summary>Particle effects for dust stirred up on the planet.</summary>
static class PlanetDust
{
    /// <summary>Creates a particle effect for a puff of dust.</summary>
    /// <param name="burstCount">Number of particles emitted at once, or 0 if the caller sets an emission rate instead.</param>
    public static ParticleEffect CreatePuff(int burstCount) => new("Dust", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [new Colour(0xE4F0F8), new Colour(0xF6F4FF)];
        system.PlaysOnStart = false;
        system.Loops = false;
        system.Rate = 0;
        system.Duration = .2f;
        if (burstCount > 0) system.Bursts.Add(new(0, burstCount));
        system.Shape = EmissionShape.Cone(angle: 50, radius: .3f);
        system.Speed = (.8f, 2.4f);
        system.Size = (.25f, .6f);
        system.Drag = 2;
        system.Gravity = .5f;
        system.Lifetime = (.6f, 1.1f);
        system.SizeOverLife = KeyframeCurve.Linear((0, .4f), (.25f, 1), (1, 0));
    });
}
