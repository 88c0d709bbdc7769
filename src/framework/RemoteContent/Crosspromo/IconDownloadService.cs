using Quillmark.Caches;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Downloads the icons of the apps in a cross-promotion campaign, and stores them in a cache.</summary>
public sealed class IconDownloadService(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IconTextureTextureDownloadService<IProduct>(textureCache, rootUrl), IIconDownloadService;
