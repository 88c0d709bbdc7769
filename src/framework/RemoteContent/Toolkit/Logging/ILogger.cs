namespace Quillmark.RemoteServicesToolkit;

/// <summary>Logger with a severity level. Less severe messages are ignored.</summary>
public interface ILogger
{
    LoggingLevel LoggingLevel { get; }

    void Log(LoggingLevel level, string message, object? context = null);
}
