namespace Quillmark.RemoteServicesToolkit;

/// <summary>Puts a word in brackets before each message.</summary>
public sealed class LoggerTagDecoratorLogger(ILogger decoratee, string tag) : ILogger
{
    public LoggingLevel LoggingLevel => decoratee.LoggingLevel;

    public void Log(LoggingLevel level, string message, object? context = null) => decoratee.Log(level, $"[{tag}]{message}", context);
}
