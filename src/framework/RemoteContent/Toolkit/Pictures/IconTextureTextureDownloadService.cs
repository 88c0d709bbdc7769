using Quillmark.Caches;

namespace Quillmark.RemoteServicesToolkit;

/// <summary>Downloads icons as textures, with an optional cache.</summary>
/// <param name="rootUrl">Base URL for icons with a relative URL.</param>
public class IconTextureTextureDownloadService<T>(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IIconTextureDownloadService<T> where T : IRemoteIconSet
{
    public ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion) =>
        new TextureDownloadRequest(preferSmallerVersion ? iconSet.SmallIcon : iconSet.Icon, textureCache, timeoutSeconds: 10, rootUrl);
}
