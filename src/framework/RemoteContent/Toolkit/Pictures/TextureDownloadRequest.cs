using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Request that loads a texture from the cache or, if it is not cached, downloads it. Only images that can be decoded are cached.
/// </summary>
sealed class TextureDownloadRequest(
    IRemoteIconSet iconSet, ICache<Texture, byte[], RemoteIcon>? cache, float timeout, string rootUrl, bool smallerVersion)
    : StepwiseRequest<Texture>, ITextureDownloadRequest
{
    const long MaxBytes = 4 << 20;

    readonly RemoteIcon icon = smallerVersion ? iconSet.SmallIcon : iconSet.Icon;
    bool isDone;
    bool isCacheChecked;
    WebRequest? webRequest;
    Texture? texture;

    public override Texture? Current
    {
        get
        {
            if (!isCacheChecked) CheckCache();
            return texture;
        }
    }

    bool HasIcon => !string.IsNullOrEmpty(icon.Checksum);

    bool HasAbsoluteUrl => icon.Url.StartsWith("http", StringComparison.Ordinal);

    string Url => HasAbsoluteUrl ? icon.Url : $"{rootUrl}/{icon.Url}";

    public override bool MoveNext()
    {
        if (Current is not null || isDone || !HasIcon) return false;
        webRequest ??= Web.Get(Url, timeoutSeconds: timeout, maxBytes: MaxBytes, followsAnyRedirect: HasAbsoluteUrl);
        if (!webRequest.IsDone) return true;
        isDone = true;
        if (webRequest.Error is { } error) LogWarning(error);
        else DecodeAndCache(webRequest.Bytes);
        return true;
    }

    public override void Dispose() => webRequest?.Cancel();

    void CheckCache()
    {
        isCacheChecked = true;
        UseCache(cache =>
        {
            try { cache.TryGet(icon, out texture); }
            catch (FormatException) { cache.Remove(icon); }
        });
    }

    void DecodeAndCache(byte[] file)
    {
        try
        {
            if (!icon.MatchesChecksum(file)) throw new FormatException("The file is not the one that was announced.");
            texture = RemotePictures.Decode(file);
            UseCache(cache => cache.Add(icon, file));
        }
        catch (FormatException error) { LogWarning($"{Url}: {error.Message}"); }
    }

    // Calls an action with the texture cache. If the action fails, for example because the disk is full, the texture is used without a
    // cache.
    void UseCache(Action<ICache<Texture, byte[], RemoteIcon>> action)
    {
        if (cache is null || !icon.CanBeCached) return;
        try { action(cache); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"[TextureDownloadRequest] {error.Message}");
        }
    }

    static void LogWarning(string message) => Log.Warning($"[TextureDownloadRequest] {message}");
}
