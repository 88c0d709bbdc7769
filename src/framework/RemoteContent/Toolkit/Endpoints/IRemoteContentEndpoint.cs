namespace Quillmark.RemoteServicesToolkit;

/// <summary>Source of a document on a server.</summary>
public interface IRemoteContentEndpoint
{
    string Url { get; }

    /// <summary>Downloads the document. The final value is null if that has failed.</summary>
    IEnumerator<RemoteContent?> Get();
}
