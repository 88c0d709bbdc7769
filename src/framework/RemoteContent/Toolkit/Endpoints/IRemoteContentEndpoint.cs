namespace Quillmark.RemoteServicesToolkit;

/// <summary>Endpoint that provides a document from a server.</summary>
public interface IRemoteContentEndpoint
{
    string Url { get; }

    /// <summary>Downloads the document of the endpoint, one step per frame. The last value is null if the download has failed.</summary>
    IEnumerator<RemoteContent?> Get();
}
