using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Downloads the text of a cross-promotion campaign. Responses with an entity tag (ETag) are cached.</summary>
public sealed class CampaignStringGetter(string campaignUrl, IStringGetter.IStringWriteCache? cache, ILogger logger) : IStringGetter
{
    public IEnumerator<string?> Get()
    {
        var request = Web.Get(campaignUrl, timeoutSeconds: WebRequestRemoteContentEndpoint.TimeoutSeconds,
            maxBytes: WebRequestRemoteContentEndpoint.MaxBytes);
        return new Request(request, this);
    }

    // Returns the campaign, or an empty string if the download has failed.
    string ReadAndCacheText(WebRequest request)
    {
        if (request.Error is { } error)
        {
            logger.LogError(error);
            return "";
        }
        string text = request.Text;
        if (request.EntityTag is { } tag) AddToCache(tag, text);
        logger.LogInfo($"Campaign downloaded: {text}");
        return text;
    }

    void AddToCache(string tag, string text)
    {
        if (cache is null) return;
        logger.LogInfo($"Adding {text} to cache with etag {tag}");
        cache.Save(tag, text);
    }

    sealed class Request(WebRequest request, CampaignStringGetter getter) : StepwiseRequest<string>
    {
        public override bool MoveNext()
        {
            if (Current is not null) return false;
            if (request.IsDone) Current = getter.ReadAndCacheText(request);
            return true;
        }

        public override void Dispose() => request.Cancel();
    }
}
