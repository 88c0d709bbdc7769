namespace Toybox;

/// <summary>
/// Base class with the settings of a <see cref="ParticleSystem"/>, which control the emission, movement and appearance of particles.
/// </summary>
public abstract class ParticleSettings : FlatRenderer
{
    const float MinStretchSpeedSquared = .01f;

    private protected ParticleSettings() { }

    /// <summary>Whether the system starts playing when it is enabled.</summary>
    public bool PlaysOnStart { get; set; } = true;

    /// <summary>Whether the emission cycle repeats until the system is stopped.</summary>
    public bool Loops { get; set; } = true;

    /// <summary>Whether a looping system starts in the state that it has after one full cycle.</summary>
    public bool Prewarms { get; set; }

    /// <summary>Length of one emission cycle, in seconds.</summary>
    public float Duration { get; set; } = 5;

    /// <summary>Delay between <see cref="ParticleSystem.Play"/> and the first particle, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Emission rate, in particles per second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Emission rate for a moving object, in particles per unit of distance.</summary>
    public float RateOverDistance { get; set; }

    /// <summary>Bursts of particles at certain times of each cycle.</summary>
    public List<Burst> Bursts { get; } = [];

    /// <summary>Maximum number of particles that exist at the same time. While it is reached, no particles are emitted.</summary>
    public int MaxParticles { get; set; } = 1000;

    /// <summary>Shape from which particles are emitted. Also determines their initial directions.</summary>
    public EmissionShape Shape { get; set; } = EmissionShape.Cone(angle: 25, radius: .2f);

    /// <summary>Lifetime of each particle, in seconds.</summary>
    public FloatRange Lifetime { get; set; } = 2;

    /// <summary>Initial speed of each particle, in units per second.</summary>
    public FloatRange Speed { get; set; } = 2;

    /// <summary>Multiplier for the initial speed of the particles.</summary>
    public float SpeedFactor { get; set; } = 1;

    /// <summary>Multiplier for the size of new particles.</summary>
    public float SizeFactor { get; set; } = 1;

    /// <summary>Initial width of each particle, in units.</summary>
    public FloatRange Size { get; set; } = .3f;

    /// <summary>Initial rotation of each particle, in degrees.</summary>
    public FloatRange StartRotation { get; set; }

    /// <summary>Rotation speed of each particle, in degrees per second.</summary>
    public FloatRange RotationSpeed { get; set; }

    /// <summary>
    /// Range of start colours: each particle gets a random mix of the two colours. Ignored if <see cref="StartColourChoices"/> is not
    /// empty.
    /// </summary>
    public (RgbaColour From, RgbaColour To) StartColourRange { get; set; } = (RgbaColour.White, RgbaColour.White);

    /// <summary>
    /// Start colours, one of which is chosen at random for each particle. If empty, <see cref="StartColourRange"/> is used.
    /// </summary>
    public IReadOnlyList<RgbaColour> StartColourChoices { get; set; } = [];

    /// <summary>Multiplier for the size of a particle over its lifetime, where 0 is its emission and 1 its end.</summary>
    public KeyframeCurve? SizeOverLife { get; set; }

    /// <summary>Colour by which a particle is multiplied over its lifetime, where 0 is its emission and 1 its end.</summary>
    public Gradient? ColourOverLife { get; set; }

    /// <summary>Downward acceleration, in units per second squared. Negative values make the particles rise.</summary>
    public float Gravity { get; set; }

    /// <summary>Drag: the fraction of the velocity that is lost per second.</summary>
    public float Drag { get; set; }

    /// <summary>Strength of the turbulence: speed of random movements away from the path of a particle, in units per second.</summary>
    public float Wander { get; set; }

    /// <summary>Whether particles are simulated in world space, so that they stay in place when the object moves.</summary>
    public bool SimulatesInWorld { get; set; } = true;

    /// <summary>3D model of the particles, or null for textures.</summary>
    public Model? Model { get; set; }

    /// <summary>Whether particles with a model are transparent.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>Texture of the particles. Ignored if the particles have a model.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Stretch of particles along their velocity: additional length in units for a speed of 1 unit per second.</summary>
    public float Stretch { get; set; }

    /// <summary>
    /// Angle by which models rock from side to side while they face the camera, in degrees. If null, they tumble about a random axis.
    /// </summary>
    public float? RockingDegrees { get; set; }

    /// <summary>Whether textures lie flat on the ground instead of facing the camera.</summary>
    public bool LiesFlat { get; set; }

    /// <summary>Bit mask of the layers with which particles collide. See <see cref="ParticleSystem.Hit"/>.</summary>
    public uint CollisionLayers { get; set; }

    /// <summary>Whether the object is destroyed after the last particle has disappeared.</summary>
    public bool DestroysObject { get; set; }

    /// <summary>Average width of new particles, in units.</summary>
    internal float TypicalSize => Size.Lerp(.5f) * SizeFactor;

    /// <summary>Returns the current width of a particle, in units.</summary>
    internal float SizeOf(in Particle particle) => particle.Size * (SizeOverLife?.Evaluate(particle.Progress) ?? 1);

    /// <summary>Returns the current colour of a particle.</summary>
    internal RgbaColour ColourOf(in Particle particle)
    {
        var colour = particle.Colour * FinalColour;
        return ColourOverLife is null ? colour : colour * RgbaColour.FromGradient(ColourOverLife, particle.Progress);
    }

    /// <summary>Whether a particle is fast enough to be stretched along its velocity.</summary>
    internal bool IsStretched(in Particle particle) => Stretch > 0 && particle.Velocity.LengthSquared() > MinStretchSpeedSquared;
}
