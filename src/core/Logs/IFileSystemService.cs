using R3;

namespace Quillmark.Logs;

/// <summary>Uploads the log file for customer support.</summary>
public interface IFileSystemService
{
    /// <summary>Identifier of this installation, as known to customer support.</summary>
    string Uuid { get; }

    bool IsEnabled { get; set; }

    bool IsSandbox { get; set; }

    /// <summary>Host name of the server that receives the bug reports, without scheme or path.</summary>
    string baseUri { get; set; }

    /// <summary>
    /// Returns an observable that uploads the log when it is subscribed to. It emits true on success, and completes with an error message
    /// on failure.
    /// </summary>
    Observable<bool> UploadBugReport();
}
