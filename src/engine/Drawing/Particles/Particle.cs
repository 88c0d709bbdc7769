namespace Toybox;

/// <summary>Single particle of a <see cref="ParticleSystem"/>. Game code can read and modify live particles, or emit its own.</summary>
public struct Particle
{
    /// <summary>
    /// Position, in world space if <see cref="ParticleSettings.SimulatesInWorld"/> is true, otherwise in the particle system's local space.
    /// </summary>
    public Vector3 Position;

    /// <summary>Velocity, in units per second.</summary>
    public Vector3 Velocity;

    /// <summary>Width before <see cref="ParticleSettings.SizeOverLife"/> is applied, in units.</summary>
    public float Size;

    /// <summary>
    /// Rotation, in degrees. Textures rotate anticlockwise as seen by the camera, 3D models about a random axis, unless
    /// <see cref="ParticleSettings.RockingDegrees"/> is set.
    /// </summary>
    public float Rotation;

    /// <summary>Rotation speed, in degrees per second.</summary>
    public float RotationSpeed;

    public RgbaColour Colour;

    /// <summary>Time since the particle was emitted, in seconds.</summary>
    public float Age;

    /// <summary>Age at which the particle disappears, in seconds.</summary>
    public float Lifetime;

    /// <summary>Random seed for the particle's tumbling and turbulence.</summary>
    public uint Seed;

    /// <summary>Normalised age, from 0 (emission) to 1 (end of the lifetime).</summary>
    public readonly float Progress => Lifetime > 0 ? Math.Clamp(Age / Lifetime, 0, 1) : 1;
}
