using Quillmark.Caches;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

public sealed class IconDownloadService(ICache<Texture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IconTextureTextureDownloadService<IProduct>(textureCache, rootUrl), IIconDownloadService;
