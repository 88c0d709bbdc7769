namespace Quillmark.RemoteServicesToolkit;

/// <summary>Service that downloads icons as textures.</summary>
public interface IIconTextureDownloadService<in T> where T : IRemoteIconSet
{
    /// <summary>Starts to download the texture of an icon.</summary>
    ITextureDownloadRequest GetIconTexture(T iconSet, bool preferSmallerVersion);
}
