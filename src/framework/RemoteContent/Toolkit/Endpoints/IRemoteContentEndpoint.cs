namespace Quillmark.RemoteServicesToolkit;

/// <summary>Server endpoint from which a document can be fetched.</summary>
public interface IRemoteContentEndpoint
{
    string Url { get; }

    /// <summary>Downloads the document of the endpoint, one step per frame. The last value is null if the download has failed.</summary>
    IEnumerator<RemoteContent?> Get();
}
