namespace Toybox;

/// <summary>
/// Random number generator for visual effects. Separate from that of gameplay, so that effects do not change how a scene plays out.
/// </summary>
struct CosmeticRandom(uint seed)
{
    // Xorshift, with a hashed seed.
    uint state = seed * 2654435761 | 1;

    /// <summary>Returns a number from 0 to 1, excluding 1.</summary>
    public float Value()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    /// <summary>Returns a seed for another generator.</summary>
    public uint Seed() => (uint)(Value() * (1 << 24)) + 1;

    public float InRange(FloatRange range) => range.Lerp(Value());

    /// <summary>Returns a uniformly distributed unit vector.</summary>
    public Vector3 Direction()
    {
        float up = 2 * Value() - 1;
        float angle = Value() * MathF.Tau;
        float radius = MathF.Sqrt(MathF.Max(1 - up * up, 0));
        return new(radius * MathF.Cos(angle), up, radius * MathF.Sin(angle));
    }
}
