using R3;

namespace Quillmark.Logs;

/// <summary>Uploads the log file to customer support.</summary>
public interface IFileSystemService
{
    /// <summary>Support identifier: a UUID by which customer support recognises this installation of the app.</summary>
    string Uuid { get; }

    bool IsEnabled { get; set; }

    bool IsSandbox { get; set; }

    /// <summary>Host name of the bug report server, without scheme or path.</summary>
    string baseUri { get; set; }

    /// <summary>
    /// Returns an observable that uploads the log file on subscription. It emits true on success, or completes with an error message on
    /// failure.
    /// </summary>
    Observable<bool> UploadBugReport();
}
