namespace Toybox;

/// <summary>Random numbers for things that are only looked at: they never disturb the dice that play throws.</summary>
struct CosmeticRandom(uint seed)
{
    uint state = seed * 2654435761 | 1;

    /// <summary>0 up to 1.</summary>
    public float Share()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    public uint Seed() => (uint)(Share() * (1 << 24)) + 1;

    public float Of(FloatRange range) => range.Lerp(Share());

    public Vector3 Way()
    {
        float up = 2 * Share() - 1, angle = Share() * MathF.Tau, flat = MathF.Sqrt(MathF.Max(1 - up * up, 0));
        return new(flat * MathF.Cos(angle), up, flat * MathF.Sin(angle));
    }
}
