using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Cache entry for the image of an icon. If the cache cannot be used, for example because the disk is full, the image is not cached.
/// </summary>
sealed class CachedIcon(ICache<Texture, byte[], RemoteIcon>? cache, RemoteIcon icon)
{
    /// <summary>Returns the cached image, or null if there is none. Removes a damaged file from the cache.</summary>
    public Texture? Load()
    {
        Texture? texture = null;
        UseCache(cache =>
        {
            try { cache.TryGet(icon, out texture); }
            catch (FormatException) { cache.Remove(icon); }
        });
        return texture;
    }

    public void Save(byte[] file) => UseCache(cache => cache.Add(icon, file));

    void UseCache(Action<ICache<Texture, byte[], RemoteIcon>> action)
    {
        if (cache is null || !icon.CanBeCached) return;
        try { action(cache); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Info($"[CachedIcon] {error.Message}"); }
    }
}
