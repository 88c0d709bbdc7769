namespace Quillmark.RemoteServicesToolkit;

/// <summary>Adds a tag in brackets to the start of each message.</summary>
public sealed class LoggerTagDecoratorLogger(ILogger decoratee, string tag) : ILogger
{
    public LoggingLevel LoggingLevel => decoratee.LoggingLevel;

    public void Log(LoggingLevel level, string message, object? context = null) => decoratee.Log(level, $"[{tag}]{message}", context);
}
