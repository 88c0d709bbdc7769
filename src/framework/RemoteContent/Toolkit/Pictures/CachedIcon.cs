using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>
/// Cache entry for the image of an icon. If the cache cannot be used, for example because the disk is full, the image is not cached.
/// </summary>
sealed class CachedIcon(ICache<Texture, byte[], RemoteIcon>? cache, RemoteIcon icon)
{
    Texture? texture;
    bool isLoaded;

    /// <summary>Cached image, or null if there is none. Loaded at the first access.</summary>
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
