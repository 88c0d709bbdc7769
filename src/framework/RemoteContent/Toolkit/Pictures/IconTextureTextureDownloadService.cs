using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Downloads icons as textures, with an optional cache.</summary>
/// <param name="rootUrl">Base address for icons without an absolute address.</param>
public class IconTextureTextureDownloadService<T>(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IIconTextureDownloadService<T> where T : IRemoteIconSet
{
    public ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion) =>
        new TextureDownloadRequest(iconSet, textureCache, timeout: 10, rootUrl, preferSmallerVersion);
}
