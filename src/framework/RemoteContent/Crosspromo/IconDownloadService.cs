using Quillmark.Caches;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Downloads and caches the icons of the apps in a cross-promotion campaign.</summary>
public sealed class IconDownloadService(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IconTextureTextureDownloadService<IProduct>(textureCache, rootUrl), IIconDownloadService;
