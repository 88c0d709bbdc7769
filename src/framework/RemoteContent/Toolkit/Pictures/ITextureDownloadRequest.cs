namespace Quillmark.RemoteServicesToolkit;

/// <summary>Request for a texture. If the texture is cached, it is available before the first step.</summary>
public interface ITextureDownloadRequest : IEnumerator<Texture?>
{
    Texture? Texture => Current;
}
