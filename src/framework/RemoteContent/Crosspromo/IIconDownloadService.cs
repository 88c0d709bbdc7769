using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Service that downloads the icons of the apps in a cross-promotion campaign.</summary>
public interface IIconDownloadService : IIconTextureDownloadService<IProduct>;
