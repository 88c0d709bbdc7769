namespace Quillmark.RemoteServicesToolkit;

/// <summary>Server endpoint that provides a document.</summary>
public interface IRemoteContentEndpoint
{
    string Url { get; }

    /// <summary>Downloads the document, with one step per frame. The final value is null if the download has failed.</summary>
    IEnumerator<RemoteContent?> Get();
}
