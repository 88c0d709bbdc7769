using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>
/// Stores a single campaign in the preferences. It is returned immediately if the server has confirmed it in this session. Otherwise, its
/// entity tag is checked first.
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

    /// <summary>Stores a campaign. Other texts are ignored, such as the login page of a public network.</summary>
    public void Save(string etag, string content)
    {
        if (!CrosspromoService.IsCampaign(content)) return;
        // The tag is deleted first, so that it never belongs to another campaign if the app is terminated.
        Preferences.Delete(TagKey);
        Preferences.Set(ContentKey, content);
        Preferences.Set(TagKey, etag);
        needsToCheckEtag = false;
    }

    // Returns the stored campaign if the server confirms its entity tag, or else an empty string. The request is sent with the first step.
    IEnumerator<string?> CheckEtag(string tag, string content)
    {
        using var head = new WebRequestRemoteContentEndpoint(sourceUrl, logger, headOnly: true).Get();
        while (head.MoveNext()) yield return null;
        bool isCurrent = head.Current?.ETag == tag;
        if (isCurrent) needsToCheckEtag = false;
        yield return isCurrent ? content : "";
    }
}
