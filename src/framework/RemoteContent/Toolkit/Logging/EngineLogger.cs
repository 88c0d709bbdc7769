namespace Quillmark.RemoteServicesToolkit;

/// <summary>Logger that writes to the app's log.</summary>
public sealed class EngineLogger(LoggingLevel loggingLevel) : ILogger
{
    public LoggingLevel LoggingLevel => loggingLevel;

    /// <summary>Creates a logger that prefixes each message with a tag. If the level is None, it logs nothing.</summary>
    public static ILogger Tagged(LoggingLevel level, string tag) =>
        level == LoggingLevel.None ? new NullLogger() : new EngineLogger(level).AddTag(tag);

    public void Log(LoggingLevel level, string message, object? context = null)
    {
        if (level > loggingLevel || level == LoggingLevel.None) return;
        var severity = level switch
        {
            LoggingLevel.Critical or LoggingLevel.Error => Toybox.Log.Level.Error,
            LoggingLevel.Warning => Toybox.Log.Level.Warning,
            _ => Toybox.Log.Level.Info,
        };
        Toybox.Log.Write(new(severity, $"[{level}]{message}", context is Component or SceneObject ? $"   in {context}" : null));
    }
}
