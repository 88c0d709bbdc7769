using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Looks for a picture in the cache, and else fetches it. Only what has been decoded once gets into the cache.</summary>
sealed class TextureDownloadRequest(
    IRemoteIconSet iconSet, ICache<Texture, byte[], RemoteIcon>? cache, float timeout, string rootUrl, bool smallerVersion)
    : StepwiseRequest<Texture>, ITextureDownloadRequest
{
    const long MaxBytes = 4 << 20;

    readonly RemoteIcon icon = smallerVersion ? iconSet.SmallIcon : iconSet.Icon;
    bool done;
    bool cacheCheckDone;
    WebRequest? call;
    Texture? texture;

    public override Texture? Current
    {
        get
        {
            if (!cacheCheckDone) CheckCache();
            return texture;
        }
    }

    bool HasAbsoluteUrl => icon.Url.StartsWith("http", StringComparison.Ordinal);

    string Url => HasAbsoluteUrl ? icon.Url : $"{rootUrl}/{icon.Url}";

    public override bool MoveNext()
    {
        if (Current is not null || done) return false;
        call ??= Web.Get(Url, timeOut: timeout, limit: MaxBytes, leadsAnywhere: HasAbsoluteUrl);
        if (!call.IsDone) return true;
        done = true;
        if (call.Error is { } error) Complain(error);
        else Take(call.Bytes);
        return true;
    }

    public override void Dispose() => call?.Cancel();

    void CheckCache()
    {
        cacheCheckDone = true;
        done = string.IsNullOrEmpty(icon.Checksum);
        UseCache(cache =>
        {
            try { cache.TryGet(icon, out texture); }
            catch (FormatException) { cache.Remove(icon); }
        });
    }

    void Take(byte[] file)
    {
        try
        {
            if (!icon.MatchesChecksum(file)) throw new FormatException("The file is not the one that was announced.");
            texture = RemotePictures.Decode(file);
            UseCache(cache => cache.Add(icon, file));
        }
        catch (FormatException error) { Complain($"{Url}: {error.Message}"); }
    }

    // A disk that is full or locked means no cache; the picture is shown all the same.
    void UseCache(Action<ICache<Texture, byte[], RemoteIcon>> use)
    {
        if (cache is null || !icon.CanBeCached) return;
        try { use(cache); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"[TextureDownloadRequest] {error.Message}");
        }
    }

    static void Complain(string what) => Log.Warning($"[TextureDownloadRequest] {what}");
}
