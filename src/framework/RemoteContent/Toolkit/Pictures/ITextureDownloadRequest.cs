namespace Quillmark.RemoteServicesToolkit;

/// <summary>A picture on its way; one from the cache is there before the first step.</summary>
public interface ITextureDownloadRequest : IEnumerator<Texture?>
{
    Texture? Texture => Current;
}
