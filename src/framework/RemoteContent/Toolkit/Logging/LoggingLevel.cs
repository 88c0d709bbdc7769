namespace Quillmark.RemoteServicesToolkit;

/// <summary>Severity of log messages, from the most severe to the least.</summary>
public enum LoggingLevel
{
    Critical,
    Error,
    Warning,
    Info,
    Debug,
    None,
}
