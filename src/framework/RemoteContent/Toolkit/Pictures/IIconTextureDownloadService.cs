namespace Quillmark.RemoteServicesToolkit;

public interface IIconTextureDownloadService<in T> where T : IRemoteIconSet
{
    ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion);
}
