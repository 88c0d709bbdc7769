namespace Quillmark.RemoteServicesToolkit;

/// <summary>Decorator that prefixes each log message with a tag in brackets.</summary>
public sealed class LoggerTagDecoratorLogger(ILogger decoratee, string tag) : ILogger
{
    public LoggingLevel LoggingLevel => decoratee.LoggingLevel;

    public void Log(LoggingLevel level, string message, object? context = null) => decoratee.Log(level, $"[{tag}]{message}", context);
}
