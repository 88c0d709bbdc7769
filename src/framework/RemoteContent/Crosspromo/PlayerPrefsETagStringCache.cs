using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Caches the text of a single cross-promotion campaign in the preferences. The first time in each session, the server has to confirm by
/// entity tag (ETag) that the campaign is still current.
/// </summary>
public sealed class PlayerPrefsETagStringCache(string sourceUrl, ILogger logger) : IStringGetter.IStringCache
{
    const string TagKey = "PlayerPrefsETagStringCache_etag";
    const string ContentKey = "PlayerPrefsETagStringCache_content";

    bool needsToCheckEtag = true;

    public IEnumerator<string?> Get()
    {
        if (ReadStored() is not var (tag, content)) return CreateEmptyRequest();
        return needsToCheckEtag ? CheckEtag(tag, content) : new CachedValueEnumerator<string>(content);
    }

    /// <summary>Caches the text of a campaign. Ignores any other text, such as the login page of a public network.</summary>
    public void Save(string etag, string content)
    {
        if (!CampaignParser.IsCampaign(content)) return;
        // The tag is deleted first, so that it never belongs to another campaign if the app is terminated.
        Preferences.Delete(TagKey);
        Preferences.Set(ContentKey, content);
        Preferences.Set(TagKey, etag);
        needsToCheckEtag = false;
    }

    static (string Tag, string Content)? ReadStored()
    {
        string tag = Preferences.GetString(TagKey);
        string content = Preferences.GetString(ContentKey);
        return tag != "" && CampaignParser.IsCampaign(content) ? (tag, content) : null;
    }

    // Returns a request whose result is an empty string. The result is only available after the first step.
    static IEnumerator<string?> CreateEmptyRequest() => new List<string?> { "" }.GetEnumerator();

    // Returns the cached campaign if the server confirms its entity tag, or an empty string otherwise. The request is sent at the first
    // step.
    IEnumerator<string?> CheckEtag(string tag, string content)
    {
        using var head = new WebRequestRemoteContentEndpoint(sourceUrl, logger, headOnly: true).Get();
        while (head.MoveNext()) yield return null;
        bool isCurrent = head.Current?.ETag == tag;
        if (isCurrent) needsToCheckEtag = false;
        yield return isCurrent ? content : "";
    }
}
