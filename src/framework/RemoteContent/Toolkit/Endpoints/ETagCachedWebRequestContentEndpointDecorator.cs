using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Keeps the document, and asks the server once in a run of the app, by its head alone, whether it still holds.</summary>
/// <param name="isSound">
/// Whether it is a whole document of the right kind. Others are not kept: the log-in page of some network comes with a tag too.
/// </param>
public sealed class ETagCachedWebRequestContentEndpointDecorator(
    IRemoteContentEndpoint decoratee, IRemoteContentEndpoint headEndpoint, ICache<string, string, string> contentCache,
    Func<string, bool> isSound) : IRemoteContentEndpoint
{
    const string TagKey = "etag";
    const string ContentKey = "content";

    bool needsToCheckEtag = true;

    public string Url => decoratee.Url;

    RemoteContent? Stored =>
        contentCache.TryGet(TagKey, out string? tag) && contentCache.TryGet(ContentKey, out string? content) && isSound(content)
            ? new(tag, content) : null;

    public IEnumerator<RemoteContent?> Get() =>
        needsToCheckEtag ? headEndpoint.Get().ContinueWith<RemoteContent, RemoteContent>(Compare) : Serve(Stored);

    IEnumerator<RemoteContent?> Compare(RemoteContent? head)
    {
        var stored = Stored;
        if (stored is null || stored.ETag != head?.ETag) return Fetch();
        needsToCheckEtag = false;
        return Serve(stored);
    }

    IEnumerator<RemoteContent?> Serve(RemoteContent? stored) => stored is null ? Fetch() : new CachedValueEnumerator<RemoteContent>(stored);

    IEnumerator<RemoteContent?> Fetch() => decoratee.Get().Select<RemoteContent, RemoteContent>(Store);

    RemoteContent? Store(RemoteContent? fetched)
    {
        if (fetched is not { ETag: { Length: > 0 } tag, Content: { } content } || !isSound(content)) return fetched;
        needsToCheckEtag = false;
        // However early the app is ended, no tag stands beside a document that it does not belong to.
        contentCache.Remove(TagKey);
        contentCache.Add(ContentKey, content);
        contentCache.Add(TagKey, tag);
        return fetched;
    }
}
