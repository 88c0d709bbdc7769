namespace Toybox.Synth;

/// <summary>
/// Fast pseudorandom number generator for sound synthesis. The same seed always produces the same numbers, and therefore the same sound.
/// </summary>
public sealed class SeededRandom(uint seed)
{
    uint state = seed * 2654435761u | 1;

    /// <summary>Returns a uniformly distributed number in [0, 1).</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216);
    }

    /// <summary>Returns a uniformly distributed number in [-1, 1).</summary>
    public float NextSigned() => Next() * 2 - 1;

    /// <summary>Returns a uniformly distributed number in the given range.</summary>
    public double Range(double min, double max) => min + (max - min) * Next();

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[(int)(Next() * choices.Length)];
}
