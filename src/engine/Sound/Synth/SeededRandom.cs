namespace Toybox.Synth;

/// <summary>Small repeatable randomness: the same name always makes the same sound.</summary>
public sealed class SeededRandom(uint seed)
{
    uint state = seed * 2654435761u | 1;

    /// <summary>0 up to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) * (1f / 16777216);
    }

    public double Range(double low, double height) => low + (height - low) * Next();

    public T Pick<T>(params ReadOnlySpan<T> choices) => choices[(int)(Next() * choices.Length)];
}
