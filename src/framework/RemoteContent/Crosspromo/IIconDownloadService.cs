using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Service that downloads the icons of the apps in a campaign.</summary>
public interface IIconDownloadService : IIconTextureDownloadService<IProduct>;
