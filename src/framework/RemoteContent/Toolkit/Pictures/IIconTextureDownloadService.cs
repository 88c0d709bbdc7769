namespace Quillmark.RemoteServicesToolkit;

/// <summary>Service that downloads icons as textures.</summary>
public interface IIconTextureDownloadService<in T> where T : IRemoteIconSet
{
    /// <summary>Starts downloading an icon, and returns the request.</summary>
    ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion);
}
