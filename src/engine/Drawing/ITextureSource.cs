using SkiaSharp;

namespace Toybox;

/// <summary>Source of the pixels that a <see cref="TextureCache"/> uploads: a texture or a sprite sheet.</summary>
interface ITextureSource : IUploadable, ISharedOnCopy
{
    /// <summary>Version number of the pixels, incremented on every change so that they are uploaded again.</summary>
    int Version { get; }

    /// <summary>
    /// Returns whether the pixels are ready to be uploaded. If not, a sprite sheet starts rendering them on another thread.
    /// </summary>
    /// <param name="cellWidth">Width of one cell of a sprite sheet, in pixels.</param>
    bool TryPrepare(int cellWidth);

    /// <summary>Wrap mode: whether the texture repeats beyond its edges, instead of being clamped to its edge pixels.</summary>
    bool IsTiled { get; }

    /// <inheritdoc cref="Texture.IsPointFiltered"/>
    bool IsPointFiltered { get; }

    /// <summary>Returns the pixels with premultiplied alpha. Call <see cref="OnUploaded"/> when they are no longer needed.</summary>
    /// <param name="cellWidth">Width of one cell of a sprite sheet, in pixels.</param>
    SKBitmap TakeBitmap(int cellWidth);

    /// <summary>Called when the pixels have been uploaded, so that the source can release them.</summary>
    void OnUploaded(SKBitmap bitmap);

    void IUploadable.Preload(RenderResources resources) => resources.Textures.Preload(this);
}
