namespace Quillmark.RemoteServicesToolkit;

/// <summary>A log that leaves out what is less severe than its level.</summary>
public interface ILogger
{
    LoggingLevel LoggingLevel { get; }

    void Log(LoggingLevel level, string message, object? context = null);
}
