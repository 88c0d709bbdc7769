namespace Toybox.Toys.Motion;

/// <summary>
/// Random number generator for the idle movements of a toy (linear congruential). Seeded, so that each toy in a scene moves differently,
/// but the same way in every run.
/// </summary>
sealed class ToyRandom
{
    const uint Multiplier = 1664525;
    const uint Increment = 1013904223;

    uint state;

    public ToyRandom(Transform toy) =>
        state = (uint)ToMillimetres(toy.Position.X) * 31 + (uint)ToMillimetres(toy.Position.Z) * 17 + (uint)toy.SiblingIndex * 7919;

    /// <summary>Returns the next random number from 0 to 1.</summary>
    public float Next()
    {
        state = state * Multiplier + Increment;
        return (state >> 8) / (float)0x1000000;
    }

    /// <summary>Returns a random number in the given range.</summary>
    public float Next(FloatRange range) => range.Lerp(Next());

    static int ToMillimetres(float length) => (int)(length * 1000);
}
