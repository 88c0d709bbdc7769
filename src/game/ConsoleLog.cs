namespace Toybox.Game;

/// <summary>Prints errors to the console, and in headless mode also warnings. The log file contains all messages.</summary>
static class ConsoleLog
{
    // Prefixes of warnings that are not printed. The app works without some services, and logs these warnings at every start.
    static readonly string[] ignoredMessages = ["No service exists for type", "Unable to read FileSystemService config"];

    /// <summary>Prints a log message to the console if it is an error, or a warning in headless mode.</summary>
    public static void Print(Log.Line line)
    {
        bool isPrinted = line.Level > Log.Level.Warning
            || line.Level == Log.Level.Warning && World.IsHeadless
            && !ignoredMessages.Any(start => line.Text.StartsWith(start, StringComparison.Ordinal));
        if (isPrinted) Console.Error.WriteLine(line.Trace is null ? line.Text : $"{line.Text}\n{line.Trace}");
    }
}
