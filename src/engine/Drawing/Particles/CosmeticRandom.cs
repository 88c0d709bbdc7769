namespace Toybox;

/// <summary>
/// Random number generator for visual effects. Separate from the gameplay generator, so that effects do not influence the game.
/// </summary>
struct CosmeticRandom(uint seed)
{
    // State of the xorshift generator, initialised with a hash of the seed.
    uint state = seed * 2654435761 | 1;

    /// <summary>Returns a random number from 0 (inclusive) to 1 (exclusive).</summary>
    public float NextFloat()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    /// <summary>Returns a random seed for another generator.</summary>
    public uint NextSeed() => (uint)(NextFloat() * (1 << 24)) + 1;

    public float NextInRange(FloatRange range) => range.Lerp(NextFloat());

    /// <summary>Returns a uniformly distributed random unit vector.</summary>
    public Vector3 NextDirection()
    {
        float up = 2 * NextFloat() - 1;
        float angle = NextFloat() * MathF.Tau;
        float radius = MathF.Sqrt(MathF.Max(1 - up * up, 0));
        return new(radius * MathF.Cos(angle), up, radius * MathF.Sin(angle));
    }
}
