namespace Quillmark.RemoteServicesToolkit;

/// <summary>Logger that ignores messages below its severity level.</summary>
public interface ILogger
{
    LoggingLevel LoggingLevel { get; }

    void Log(LoggingLevel level, string message, object? context = null);
}
