namespace Quillmark.RemoteServicesToolkit;

public sealed class NullLogger : ILogger
{
    public LoggingLevel LoggingLevel => LoggingLevel.None;

    public void Log(LoggingLevel level, string message, object? context = null) { }
}
