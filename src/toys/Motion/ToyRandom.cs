namespace Toybox.Toys.Motion;

/// <summary>
/// Sequence of random numbers for the habits of one toy. It differs between the toys of a scene, but is the same in each run. Uses a linear
/// congruential generator.
/// </summary>
sealed class ToyRandom
{
    const uint Multiplier = 1664525;
    const uint Increment = 1013904223;

    uint state;

    public ToyRandom(Transform toy) =>
        state = (uint)ToMillimetres(toy.Position.X) * 31 + (uint)ToMillimetres(toy.Position.Z) * 17 + (uint)toy.SiblingIndex * 7919;

    /// <summary>Returns the next number from 0 to 1.</summary>
    public float Next()
    {
        state = state * Multiplier + Increment;
        return (state >> 8) / (float)0x1000000;
    }

    /// <summary>Returns the next number in a range.</summary>
    public float Next(FloatRange range) => range.Lerp(Next());

    static int ToMillimetres(float length) => (int)(length * 1000);
}
