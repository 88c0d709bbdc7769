using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Fetches the icons of other apps.</summary>
public interface IIconDownloadService : IIconTextureDownloadService<IProduct>;
