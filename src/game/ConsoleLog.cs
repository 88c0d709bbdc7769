namespace Toybox.Game;

/// <summary>Chooses the lines of the log that are printed. The log file has all of them.</summary>
static class ConsoleLog
{
    // The app does without some services, and says so at every start.
    static readonly string[] ignoredMessages = ["No service exists for type", "Unable to read FileSystemService config"];

    /// <summary>Whoever plays is told what has gone wrong; whoever runs a tool gets warnings too.</summary>
    public static void Print(Log.Line line)
    {
        bool isWorthTelling = line.Level > Log.Level.Warning
            || line.Level == Log.Level.Warning && World.IsHeadless
            && !ignoredMessages.Any(start => line.Text.StartsWith(start, StringComparison.Ordinal));
        if (isWorthTelling) Console.Error.WriteLine(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
    }
}
