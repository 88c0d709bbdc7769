namespace Toybox;

/// <summary>Asset that can be uploaded to the GPU before it is first drawn: a mesh, a texture or a sprite sheet.</summary>
interface IUploadable
{
    /// <summary>Uploads the asset, unless it is already in GPU memory.</summary>
    void Preload(RenderResources resources);
}
