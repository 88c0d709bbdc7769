namespace Quillmark.RemoteServicesToolkit;

/// <summary>Download request for a texture. A cached texture is available before the first step.</summary>
public interface ITextureDownloadRequest : IEnumerator<Texture?>
{
    Texture? Texture => Current;
}
