namespace Toybox;

/// <summary>Random numbers for things that are only looked at: they never disturb the dice that play throws.</summary>
struct CosmeticRandom(uint seed)
{
    uint state = seed * 2654435761 | 1;

    /// <summary>0 up to 1.</summary>
    public float Value()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }

    public uint Seed() => (uint)(Value() * (1 << 24)) + 1;

    public float InRange(FloatRange range) => range.Lerp(Value());

    public Vector3 Direction()
    {
        float up = 2 * Value() - 1;
        float angle = Value() * MathF.Tau;
        float flat = MathF.Sqrt(MathF.Max(1 - up * up, 0));
        return new(flat * MathF.Cos(angle), up, flat * MathF.Sin(angle));
    }
}
