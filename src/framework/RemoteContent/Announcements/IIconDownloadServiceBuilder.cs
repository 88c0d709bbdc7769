using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

/// <summary>Factory for the service that downloads the images of announcements.</summary>
public interface IIconDownloadServiceBuilder
{
    IIconTextureDownloadService<IRemoteIconSet> IconDownloadService { get; }
}
