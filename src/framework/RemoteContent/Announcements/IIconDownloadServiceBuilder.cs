using Quillmark.RemoteServicesToolkit;

namespace Quillmark.Announcements;

public interface IIconDownloadServiceBuilder
{
    IIconTextureDownloadService<IRemoteIconSet> IconDownloadService { get; }
}
