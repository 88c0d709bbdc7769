using Quillmark.RemoteServicesToolkit;

// Creates the service that downloads the images of announcements.
namespace Quillmark.Announcements;

public interface IIconDownloadServiceBuilder
{
    IIconTextureDownloadService<IRemoteIconSet> IconDownloadService { get; }
}
