namespace Toybox.Synth;

/// <summary>
/// Fast pseudorandom number generator for sound synthesis. The same seed always gives the same numbers, so that a sound is always the same.
/// </summary>
public sealed class SeededRandom(uint seed)
{
    uint state = seed * 2654435761u | 1;

    /// <summary>Returns a uniformly distributed number from 0 up to, but not including, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216);
    }

    /// <summary>Returns a uniformly distributed number from -1 up to, but not including, 1.</summary>
    public float NextSigned() => Next() * 2 - 1;

    /// <summary>Returns a uniformly distributed number between two limits.</summary>
    public double Range(double min, double max) => min + (max - min) * Next();

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[(int)(Next() * choices.Length)];
}
