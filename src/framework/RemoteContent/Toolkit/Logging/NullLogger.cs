namespace Quillmark.RemoteServicesToolkit;

/// <summary>Logger that ignores all messages.</summary>
public sealed class NullLogger : ILogger
{
    public LoggingLevel LoggingLevel => LoggingLevel.None;

    public void Log(LoggingLevel level, string message, object? context = null) { }
}
