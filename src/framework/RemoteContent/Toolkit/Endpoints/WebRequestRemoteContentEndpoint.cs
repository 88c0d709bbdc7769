namespace Quillmark.RemoteServicesToolkit;

/// <summary>Endpoint that sends a new web request for each download of its document.</summary>
public sealed class WebRequestRemoteContentEndpoint(string url, ILogger logger, bool headOnly = false) : IRemoteContentEndpoint
{
    public const float TimeoutSeconds = 3;

    /// <summary>
    /// Maximum size of a downloaded document, in bytes. Documents are cached in the preferences, which are always saved as a whole.
    /// </summary>
    public const long MaxBytes = 1 << 20;

    public string Url => url;

    public IEnumerator<RemoteContent?> Get()
    {
        var request = headOnly
            ? Web.Head(url, timeoutSeconds: TimeoutSeconds) : Web.Get(url, timeoutSeconds: TimeoutSeconds, maxBytes: MaxBytes);
        return new Request(request, logger, headOnly);
    }

    sealed class Request(WebRequest request, ILogger logger, bool headOnly) : StepwiseRequest<RemoteContent>
    {
        bool isRead;

        public override bool MoveNext()
        {
            if (!request.IsDone) return true;
            if (isRead) return false;
            isRead = true;
            if (request.Error is { } error) logger.LogError(error);
            else Current = new(request.EntityTag, headOnly ? null : request.Text);
            if (Current?.Content is { } text) logger.LogInfo($"Content downloaded: {text}");
            return false;
        }

        public override void Reset()
        {
            Current = null;
            isRead = false;
        }

        public override void Dispose() => request.Cancel();
    }
}
