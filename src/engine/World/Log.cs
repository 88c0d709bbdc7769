namespace Toybox;

/// <summary>Where everybody reports what happens. Who wants to keep or count the lines listens to <see cref="Written"/>.</summary>
public static class Log
{
    public enum Level { Info, Warning, Error, Exception }

    /// <summary>One line of the log, with the trace of an exception.</summary>
    public readonly record struct Line(Level Level, string Text, string? Trace = null);

    /// <summary>May be raised on any thread.</summary>
    public static event Action<Line>? Written;

    public static void Info(string text) => Write(new(Level.Info, text));

    public static void Warning(string text) => Write(new(Level.Warning, text));

    public static void Error(string text) => Write(new(Level.Error, text));

    /// <param name="source">Whose call has ended with it.</param>
    public static void Exception(Exception error, object? source = null) =>
        Write(new(Level.Exception,
            source is null ? $"{error.GetType().Name}: {error.Message}" : $"{source}: {error.GetType().Name}: {error.Message}",
            error.StackTrace));

    public static void Write(Line line) => Written?.Invoke(line);

    internal static void Forget() => Written = null;
}
