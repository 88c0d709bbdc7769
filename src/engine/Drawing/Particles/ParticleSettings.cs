namespace Toybox;

/// <summary>Settings of a <see cref="ParticleSystem"/>: emission, movement and appearance of its particles.</summary>
public abstract class ParticleSettings : FlatRenderer
{
    const float MinStretchSpeedSquared = .01f;

    private protected ParticleSettings() { }

    /// <summary>Whether the system starts playing automatically when it is enabled.</summary>
    public bool PlaysOnStart { get; set; } = true;

    /// <summary>Whether the emission cycle repeats until the system is stopped.</summary>
    public bool Loops { get; set; } = true;

    /// <summary>Whether a looping system starts as if it had already completed a full cycle.</summary>
    public bool Prewarms { get; set; }

    /// <summary>Duration of one emission cycle, in seconds.</summary>
    public float Duration { get; set; } = 5;

    /// <summary>Delay between <see cref="ParticleSystem.Play"/> and the first particle, in seconds.</summary>
    public float Delay { get; set; }

    /// <summary>Emission rate, in particles per second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Additional emission rate while the object moves, in particles per unit of distance.</summary>
    public float RateOverDistance { get; set; }

    /// <summary>Bursts of particles at set times in each emission cycle.</summary>
    public List<Burst> Bursts { get; } = [];

    /// <summary>Maximum number of live particles. No more are emitted while it is reached.</summary>
    public int MaxParticles { get; set; } = 1000;

    /// <summary>Emission shape: where particles spawn, and in which direction they start.</summary>
    public EmissionShape Shape { get; set; } = EmissionShape.Cone(angle: 25, radius: .2f);

    /// <summary>Lifetime of each particle, in seconds.</summary>
    public FloatRange Lifetime { get; set; } = 2;

    /// <summary>Initial speed of each particle, in units per second.</summary>
    public FloatRange Speed { get; set; } = 2;

    /// <summary>Multiplier for the initial speed of the particles.</summary>
    public float SpeedFactor { get; set; } = 1;

    /// <summary>Multiplier for the initial size of the particles.</summary>
    public float SizeFactor { get; set; } = 1;

    /// <summary>Initial width of each particle, in units.</summary>
    public FloatRange Size { get; set; } = .3f;

    /// <summary>Initial rotation of each particle, in degrees.</summary>
    public FloatRange StartRotation { get; set; }

    /// <summary>Rotation speed of each particle, in degrees per second.</summary>
    public FloatRange RotationSpeed { get; set; }

    /// <summary>
    /// Start colour range: each particle gets a random mix of the two colours. Ignored if <see cref="StartColourChoices"/> is not empty.
    /// </summary>
    public (RgbaColour From, RgbaColour To) StartColourRange { get; set; } = (RgbaColour.White, RgbaColour.White);

    /// <summary>
    /// Start colours to choose from: each particle gets one of them at random. If empty, <see cref="StartColourRange"/> is used.
    /// </summary>
    public IReadOnlyList<RgbaColour> StartColourChoices { get; set; } = [];

    /// <summary>Size multiplier over the normalised lifetime of a particle (0 to 1). Null for a constant size.</summary>
    public KeyframeCurve? SizeOverLife { get; set; }

    /// <summary>Colour multiplier over the normalised lifetime of a particle (0 to 1). Null for a constant colour.</summary>
    public Gradient? ColourOverLife { get; set; }

    /// <summary>Downward acceleration, in units per second squared. Negative values make the particles rise.</summary>
    public float Gravity { get; set; }

    /// <summary>Drag: fraction of the velocity that is lost per second.</summary>
    public float Drag { get; set; }

    /// <summary>Turbulence: speed at which particles randomly stray from their path, in units per second.</summary>
    public float Wander { get; set; }

    /// <summary>
    /// Whether particles are simulated in world space, so that they stay behind when the object moves. Otherwise, they move with the
    /// object.
    /// </summary>
    public bool SimulatesInWorld { get; set; } = true;

    /// <summary>3D model of the particles, or null for textured quads.</summary>
    public Model? Model { get; set; }

    /// <summary>Whether particles with a 3D model are rendered as transparent objects.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>Texture of the particles. Ignored if <see cref="Model"/> is set.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Stretching of particles along their velocity: additional length, in units, for each unit per second of speed.</summary>
    public float Stretch { get; set; }

    /// <summary>
    /// Angle by which 3D particles rock from side to side while they face the camera, in degrees. If null, they tumble about a random axis.
    /// </summary>
    public float? RockingDegrees { get; set; }

    /// <summary>Whether textured particles lie flat on the ground instead of facing the camera.</summary>
    public bool LiesFlat { get; set; }

    /// <summary>Layer mask of the objects with which particles collide. See <see cref="ParticleSystem.Hit"/>.</summary>
    public uint CollisionLayers { get; set; }

    /// <summary>Whether the object is destroyed once the effect has finished and its last particle has disappeared.</summary>
    public bool DestroysObject { get; set; }

    /// <summary>Average initial width of the particles, in units.</summary>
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
