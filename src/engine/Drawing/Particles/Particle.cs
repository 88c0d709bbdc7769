namespace Toybox;

/// <summary>Particle of a <see cref="ParticleSystem"/>. Game code can read and modify existing particles, or emit its own.</summary>
public struct Particle
{
    /// <summary>
    /// Position in world space or in the local space of the particle system; see <see cref="ParticleSettings.SimulatesInWorld"/>.
    /// </summary>
    public Vector3 Position;

    /// <summary>Velocity, in units per second.</summary>
    public Vector3 Velocity;

    /// <summary>Initial width, in units. See also <see cref="ParticleSettings.SizeOverLife"/>.</summary>
    public float Size;

    /// <summary>
    /// Rotation in degrees. Textures rotate anticlockwise as seen by the camera, models about the axis that their system defines.
    /// </summary>
    public float Rotation;

    /// <summary>Rotation speed, in degrees per second.</summary>
    public float RotationSpeed;

    public RgbaColour Colour;

    /// <summary>Time since the particle was emitted, in seconds.</summary>
    public float Age;

    /// <summary>Time after which the particle disappears, in seconds.</summary>
    public float Lifetime;

    /// <summary>Random seed for the tumbling and wandering of the particle.</summary>
    public uint Seed;

    /// <summary>Age as a fraction of the lifetime, from 0 to 1.</summary>
    public readonly float Progress => Lifetime > 0 ? Math.Clamp(Age / Lifetime, 0, 1) : 1;
}
