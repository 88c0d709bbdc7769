namespace Toybox;

/// <summary>
/// Cancels an operation when a newer one replaces it, for example when one fade interrupts another. Call <see cref="StartNew"/> when an
/// operation starts, and end the operation as soon as <see cref="Generation.IsCurrent"/> is false.
/// </summary>
public sealed class GenerationCounter
{
    int newest;

    /// <summary>Starts a new generation and cancels all previous ones.</summary>
    public Generation StartNew()
    {
        newest++;
        return Current;
    }

    /// <summary>The current generation, for code that runs alongside an operation and must end with it.</summary>
    public Generation Current => new(this, newest);

    /// <summary>Cancels the current operation without starting a new one.</summary>
    public void Cancel() => newest++;

    public readonly struct Generation(GenerationCounter token, int number)
    {
        public bool IsCurrent => token.newest == number;
    }
}
