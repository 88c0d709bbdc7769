using R3;

namespace Quillmark.Logs;

/// <summary>Sends the log to the support.</summary>
public interface IFileSystemService
{
    /// <summary>By which the support knows this installation.</summary>
    string Uuid { get; }

    bool IsEnabled { get; set; }

    bool IsSandbox { get; set; }

    /// <summary>The host that reports go to, without scheme or path.</summary>
    string baseUri { get; set; }

    /// <summary>Begins when somebody subscribes: gives true and completes, or completes with a failure that says why.</summary>
    Observable<bool> UploadBugReport();
}
