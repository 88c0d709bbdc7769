namespace Toybox;

/// <summary>Collects the errors that are logged during a <see cref="PlaySession"/>. Only the latest session receives them.</summary>
sealed class PlayErrors
{
    static PlayErrors? current;

    readonly List<string> errors = [];

    PlayErrors() { }

    public static PlayErrors StartCollecting()
    {
        if (current is not null) Log.LineWritten -= current.Add;
        current = new();
        Log.LineWritten += current.Add;
        return current;
    }

    /// <summary>Throws a <see cref="PlayException"/> with all errors logged since the last call, if there are any.</summary>
    public void ThrowIfAny()
    {
        lock (errors)
        {
            if (errors.Count == 0) return;
            string all = string.Join("\n", errors);
            errors.Clear();
            throw new PlayException($"After {Time.UnscaledNow:F2} seconds of play:\n{all}");
        }
    }

    // Called on any thread.
    void Add(Log.Line line)
    {
        if (line.Level < Log.Level.Error) return;
        lock (errors) errors.Add(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
    }
}
