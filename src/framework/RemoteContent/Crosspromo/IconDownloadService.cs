using Quillmark.Caches;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

public sealed class IconDownloadService(ICache<Picture, byte[], RemoteIcon>? textureCache, string rootUrl)
    : IconTextureTextureDownloadService<IProduct>(textureCache, rootUrl), IIconDownloadService;
