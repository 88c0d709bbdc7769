namespace Quillmark.RemoteServicesToolkit;

/// <summary>The lower, the more severe.</summary>
public enum LoggingLevel
{
    Critical,
    Error,
    Warning,
    Info,
    Debug,
    None,
}
