namespace Toybox.Toys.Motion;

/// <summary>
/// Random number generator for a toy's idle movements (linear congruential). Seeded so that each toy in a scene moves differently, but
/// identically in every run.
/// </summary>
sealed class ToyRandom
{
    const uint Multiplier = 1664525;
    const uint Increment = 1013904223;

    uint state;

    public ToyRandom(Transform toy) =>
        state = (uint)ToMillimetres(toy.Position.X) * 31 + (uint)ToMillimetres(toy.Position.Z) * 17 + (uint)toy.SiblingIndex * 7919;

    /// <summary>Returns a random number between 0 and 1.</summary>
    public float Next()
    {
        state = state * Multiplier + Increment;
        return (state >> 8) / (float)0x1000000;
    }

    /// <summary>Returns a random number within a range.</summary>
    public float Next(FloatRange range) => range.Lerp(Next());

    static int ToMillimetres(float length) => (int)(length * 1000);
}
