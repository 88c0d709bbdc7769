namespace Quillmark.RemoteServicesToolkit;

/// <summary>Severity levels of log messages, from most to least severe.</summary>
public enum LoggingLevel
{
    Critical,
    Error,
    Warning,
    Info,
    Debug,
    None,
}
