using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Cache entry for a downloaded icon. Without a usable cache, for example because the disk is full, the icon is not stored.
/// </summary>
sealed class CachedIcon(ICache<Texture, byte[], RemoteIcon>? cache, RemoteIcon icon)
{
    Texture? texture;
    bool isLoaded;

    /// <summary>Texture of the cached icon, or null if it is not cached. Loaded on first access.</summary>
    public Texture? Texture
    {
        get
        {
            if (!isLoaded) Load();
            return texture;
        }
    }

    public void Save(byte[] file) => UseCache(cache => cache.Add(icon, file));

    // Loads the image from the cache. Removes a damaged file.
    void Load()
    {
        isLoaded = true;
        UseCache(cache =>
        {
            try { cache.TryGet(icon, out texture); }
            catch (FormatException) { cache.Remove(icon); }
        });
    }

    void UseCache(Action<ICache<Texture, byte[], RemoteIcon>> action)
    {
        if (cache is null || !icon.CanBeCached) return;
        try { action(cache); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Info($"[CachedIcon] {error.Message}"); }
    }
}
