namespace Toybox;

/// <summary>One bit of a particle system. Play code may write a whole buffer of them.</summary>
public struct Particle
{
    /// <summary>In the world, or relative to the system's object; see <see cref="ParticleSystem.SimulatesInWorld"/>.</summary>
    public Vector3 Position;

    /// <summary>Units a second.</summary>
    public Vector3 Velocity;

    /// <summary>Width in units when it was born.</summary>
    public float Size;

    /// <summary>Degrees that it has turned, and turns in a second.⧉2</summary>
    public float Turn;
    public float Spin;

    public Tint Colour;

    /// <summary>Seconds since it was born, and that it lives in all.⧉2</summary>
    public float Age;
    public float Lifetime;

    /// <summary>Tells bits apart: the way they tumble, how they wander.</summary>
    public uint Seed;

    public readonly float Progress => Lifetime > 0 ? Math.Clamp(Age / Lifetime, 0, 1) : 1;
}
