namespace Toybox;

/// <summary>Application log. Subscribe to <see cref="LineWritten"/> to store or count the log entries.</summary>
public static class Log
{
    public enum Level { Info, Warning, Error, Exception }

    /// <summary>Log entry.</summary>
    /// <param name="Trace">Stack trace of the logged exception, or null.</param>
    public readonly record struct Line(Level Level, string Text, string? Trace = null);

    /// <summary>Raised for each log entry, on any thread.</summary>
    public static event Action<Line>? LineWritten;

    public static void Info(string text) => Write(new(Level.Info, text));

    public static void Warning(string text) => Write(new(Level.Warning, text));

    public static void Error(string text) => Write(new(Level.Error, text));

    /// <summary>Logs an exception with its stack trace.</summary>
    /// <param name="source">The object whose code threw the exception. Its name is added to the log entry.</param>
    public static void Exception(Exception error, object? source = null)
    {
        string text = $"{error.GetType().Name}: {error.Message}";
        if (source is not null) text = $"{source}: {text}";
        Write(new(Level.Exception, text, error.StackTrace));
    }

    public static void Write(Line line) => LineWritten?.Invoke(line);

    internal static void Reset() => LineWritten = null;
}
