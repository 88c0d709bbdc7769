using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Decorator that caches a document with its entity tag (ETag). Once per session, a HEAD request checks whether the cached document is
/// still current.
/// </summary>
/// <param name="isValid">Returns whether a text is a valid document. Other texts are not cached, such as the login page of a public
/// network.</param>
public sealed class ETagCachedWebRequestContentEndpointDecorator(
    IRemoteContentEndpoint decoratee, IRemoteContentEndpoint headEndpoint, ICache<string, string, string> contentCache,
    Func<string, bool> isValid) : IRemoteContentEndpoint
{
    const string TagKey = "etag";
    const string ContentKey = "content";

    bool needsToCheckEtag = true;

    public string Url => decoratee.Url;

    public IEnumerator<RemoteContent?> Get() =>
        needsToCheckEtag ? headEndpoint.Get().ContinueWith<RemoteContent, RemoteContent>(ServeUnlessChanged) : Serve(ReadStored());

    RemoteContent? ReadStored()
    {
        if (!contentCache.TryGet(TagKey, out string? tag) || !contentCache.TryGet(ContentKey, out string? content)) return null;
        return isValid(content) ? new(tag, content) : null;
    }

    IEnumerator<RemoteContent?> ServeUnlessChanged(RemoteContent? head)
    {
        var stored = ReadStored();
        if (stored is null || stored.ETag != head?.ETag) return Fetch();
        needsToCheckEtag = false;
        return Serve(stored);
    }

    IEnumerator<RemoteContent?> Serve(RemoteContent? stored) => stored is null ? Fetch() : new CachedValueEnumerator<RemoteContent>(stored);

    IEnumerator<RemoteContent?> Fetch() => decoratee.Get().Select<RemoteContent, RemoteContent>(Store);

    RemoteContent? Store(RemoteContent? fetched)
    {
        if (fetched is not { ETag: { Length: > 0 } tag, Content: { } content } || !isValid(content)) return fetched;
        needsToCheckEtag = false;
        // The tag is removed first, so that it never belongs to another document if the app is terminated.
        contentCache.Remove(TagKey);
        contentCache.Add(ContentKey, content);
        contentCache.Add(TagKey, tag);
        return fetched;
    }
}
