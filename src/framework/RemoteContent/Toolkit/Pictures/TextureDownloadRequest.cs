using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Loads a texture from the cache or, if it is not cached, downloads it. Only images that can be decoded are cached.</summary>
sealed class TextureDownloadRequest(RemoteIcon icon, ICache<Texture, byte[], RemoteIcon>? cache, float timeoutSeconds, string rootUrl)
    : StepwiseRequest<Texture>, ITextureDownloadRequest
{
    const long MaxBytes = 4 << 20;

    readonly CachedIcon cachedIcon = new(cache, icon);
    Texture? downloadedTexture;
    WebRequest? webRequest;
    bool isDone;

    public override Texture? Current => downloadedTexture ?? cachedIcon.Texture;

    bool HasIcon => !string.IsNullOrEmpty(icon.Checksum);

    bool HasAbsoluteUrl => icon.Url.StartsWith("http", StringComparison.Ordinal);

    string Url => HasAbsoluteUrl ? icon.Url : $"{rootUrl}/{icon.Url}";

    public override bool MoveNext()
    {
        if (Current is not null || isDone || !HasIcon) return false;
        webRequest ??= Web.Get(Url, timeoutSeconds: timeoutSeconds, maxBytes: MaxBytes, followsAnyRedirect: HasAbsoluteUrl);
        if (!webRequest.IsDone) return true;
        isDone = true;
        if (webRequest.Error is { } error) LogWarning(error);
        else DecodeAndCache(webRequest.Bytes);
        return true;
    }

    public override void Dispose() => webRequest?.Cancel();

    void DecodeAndCache(byte[] file)
    {
        if (!icon.MatchesChecksum(file))
        {
            LogWarning($"{Url}: The file is not the one that was announced.");
            return;
        }
        try
        {
            downloadedTexture = RemoteTextures.Decode(file);
            cachedIcon.Save(file);
        }
        catch (FormatException error) { LogWarning($"{Url}: {error.Message}"); }
    }

    static void LogWarning(string message) => Log.Warning($"[TextureDownloadRequest] {message}");
}
