namespace Toybox;

/// <summary>
/// Ensures that only the newest of several runs continues, for instance when one fade replaces another. A run starts with
/// <see cref="Next"/> and ends once <see cref="RunOf.IsNewest"/> is false.
/// </summary>
public sealed class RunToken
{
    int newest;

    /// <summary>Starts a new run, which replaces all earlier ones.</summary>
    public RunOf Next()
    {
        newest++;
        return Current;
    }

    /// <summary>The current run, for code that accompanies it and ends when a newer run starts.</summary>
    public RunOf Current => new(this, newest);

    /// <summary>Ends the current run without starting a new one.</summary>
    public void Cancel() => newest++;

    public readonly struct RunOf(RunToken token, int number)
    {
        public bool IsNewest => token.newest == number;
    }
}
