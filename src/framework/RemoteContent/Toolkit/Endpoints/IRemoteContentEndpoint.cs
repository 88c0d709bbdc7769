namespace Quillmark.RemoteServicesToolkit;

/// <summary>Where a document comes from.</summary>
public interface IRemoteContentEndpoint
{
    string Url { get; }

    /// <summary>Ends without a result if it cannot be had.</summary>
    IEnumerator<RemoteContent?> Get();
}
