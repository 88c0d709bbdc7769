using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Keeps one campaign among the preferences, whatever its address. It is served at once only if it was confirmed in this run.
/// </summary>
public sealed class PlayerPrefsETagStringCache(string sourceUrl, ILogger logger) : IStringGetter.IStringCache
{
    const string TagKey = "PlayerPrefsETagStringCache_etag";
    const string ContentKey = "PlayerPrefsETagStringCache_content";

    bool needsToCheckEtag = true;

    public IEnumerator<string?> Get()
    {
        string tag = Preferences.GetString(TagKey);
        string content = Preferences.GetString(ContentKey);
        if (tag == "" || !CrosspromoService.IsCampaign(content)) return new List<string?> { "" }.GetEnumerator();
        return needsToCheckEtag ? CheckEtag(tag, content) : new CachedValueEnumerator<string>(content);
    }

    /// <summary>Only a campaign that can be read: the log-in page of some network comes with a tag too.</summary>
    public void Save(string etag, string content)
    {
        if (!CrosspromoService.IsCampaign(content)) return;
        // However early the app is ended, no tag stands beside a campaign that it does not belong to.
        Preferences.Delete(TagKey);
        Preferences.Set(ContentKey, content);
        Preferences.Set(TagKey, etag);
        needsToCheckEtag = false;
    }

    // The server is asked in the first step and not in the call.
    IEnumerator<string?> CheckEtag(string tag, string content)
    {
        using var head = new WebRequestRemoteContentEndpoint(sourceUrl, logger, headOnly: true).Get();
        while (head.MoveNext()) yield return null;
        bool holds = head.Current?.ETag == tag;
        if (holds) needsToCheckEtag = false;
        yield return holds ? content : "";
    }
}
