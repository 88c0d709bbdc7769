namespace Mobbi.FireRescue;

/// <summary>Particle effects for an alarm at the fire station.</summary>
static class FireStationEffects
{
    static readonly Texture waves = Texture.FromSvg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='-100 -100 200 200'>
        <path d='M-66 -50A83 83 0 0 0 -66 50M66 -50A83 83 0 0 1 66 50' fill='none' stroke='#FFF' stroke-width='13' stroke-linecap='round'/>
        </svg>
        """, width: 256, height: 256);

    /// <summary>Particle effect for sound waves around the ringing alarm bell.</summary>
    public static ParticleEffect Ringing { get; } = new("Ringing", static system =>
    {
        system.Texture = waves;
        system.PlaysOnStart = false;
        system.Rate = 3.2f;
        system.Shape = EmissionShape.Sphere(.01f);
        system.Speed = 0;
        system.Size = 6.4f;
        system.Lifetime = .7f;
        system.StartColourChoices = [Palette.Honey];
        system.SizeOverLife = KeyframeCurve.Linear((0, .62f), (1, 1));
        system.ColourOverLife = new(new Colour(0xFFFFFF)) { Opacity = KeyframeCurve.Linear((0, 1), (.5f, .8f), (1, 0)) };
    });

    /// <summary>Particle effect for foam from the fire extinguisher.</summary>
    public static ParticleEffect Foam { get; } = new("Foam", static system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.PlaysOnStart = false;
        system.Rate = 26;
        system.Shape = EmissionShape.Cone(angle: 14, radius: .05f);
        system.Speed = (5, 8);
        system.Drag = 2.6f;
        system.Gravity = .8f;
        system.Size = (.5f, 1.1f);
        system.Lifetime = (.7f, 1.2f);
    });
}
