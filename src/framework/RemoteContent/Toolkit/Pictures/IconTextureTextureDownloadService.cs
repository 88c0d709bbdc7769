using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Fetches pictures, through a cache if there is one.</summary>
/// <param name="rootUrl">Where those lie that have no full address.</param>
public class IconTextureTextureDownloadService<T>(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IIconTextureDownloadService<T> where T : IRemoteIconSet
{
    public ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion) =>
        new TextureDownloadRequest(iconSet, textureCache, timeout: 10, rootUrl, preferSmallerVersion);
}
