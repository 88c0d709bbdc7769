namespace Toybox;

/// <summary>
/// Ensures that only the newest of several overlapping operations continues, for example when one fade replaces another. Call <see
/// cref="Next"/> when an operation starts, and end the operation as soon as <see cref="RunOf.IsNewest"/> is false.
/// </summary>
public sealed class RunToken
{
    int newest;

    /// <summary>Starts a new run, which replaces all previous runs.</summary>
    public RunOf Next()
    {
        newest++;
        return Current;
    }

    /// <summary>The current run. Used by code that accompanies the run and must end with it.</summary>
    public RunOf Current => new(this, newest);

    /// <summary>Ends the current run without starting a new one.</summary>
    public void Cancel() => newest++;

    public readonly struct RunOf(RunToken token, int number)
    {
        public bool IsNewest => token.newest == number;
    }
}
