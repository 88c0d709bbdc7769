namespace Toybox;

/// <summary>
/// Newest run wins: each fade, glide or swing takes the next run, and one that finds a newer run than its own gives way.
/// </summary>
public sealed class RunToken
{
    int newest;

    public RunOf Next() => new(this, ++newest);

    /// <summary>For those who go along with whatever runs now, and end when something newer begins.</summary>
    public RunOf Now => new(this, newest);

    /// <summary>Ends whatever is running without starting anything.</summary>
    public void Cancel() => newest++;

    public readonly struct RunOf(RunToken token, int number)
    {
        public bool IsNewest => token.newest == number;
    }
}
