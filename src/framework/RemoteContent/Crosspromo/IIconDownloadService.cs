using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Crosspromo;

/// <summary>Downloads the icons of our other apps.</summary>
public interface IIconDownloadService : IIconTextureDownloadService<IProduct>;
