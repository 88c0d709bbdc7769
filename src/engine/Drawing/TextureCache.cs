using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Cache of textures and sprite sheets in GPU memory, which are uploaded on first use.</summary>
/// <param name="cellWidth">Width of each cell of a sprite sheet, in pixels.</param>
/// <param name="findRenderTarget">Returns the OpenGL texture of a render texture, or 0 if no camera has rendered to it yet.</param>
sealed class TextureCache(GL gl, int cellWidth, Func<RenderTexture, uint> findRenderTarget)
{
    /// <summary>
    /// First texture unit for regular textures. Lower units are reserved for the shadow map and the ambient occlusion map.
    /// </summary>
    public const int FirstUnit = 2;

    readonly GpuCache<ITextureSource, GpuTexture> textures =
        new(source => new GpuTexture(gl, source, cellWidth), MeshCache.MaxUnusedFrames);

    uint whiteTexture;

    /// <summary>Evicts textures that have not been used for half a minute. Must be called once per frame.</summary>
    public void RemoveUnused() => textures.RemoveUnused();

    /// <summary>Deletes all textures from GPU memory. They are uploaded again on their next use.</summary>
    public void Clear() => textures.Clear();

    /// <summary>
    /// Uploads a texture or sprite sheet in advance. If a sprite sheet has not been rendered yet, starts rendering it on a background
    /// thread, and a later call uploads it.
    /// </summary>
    public void Preload(ITextureSource source)
    {
        if (!textures.TryMarkUsed(source) && source.TryPrepare(cellWidth)) Bind(source, FirstUnit);
    }

    /// <summary>Binds a texture or sprite sheet to a texture unit. Uploads it first if it is new or modified.</summary>
    /// <param name="source">Sprite sheet or uncropped texture. Null binds a white texture.</param>
    public void Bind(ITextureSource? source, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (source is null) BindWhiteTexture();
        else if (source is Texture { RenderTexture: { } renderTexture }) BindRenderTexture(renderTexture);
        else textures.Get(source).Bind();
    }

    void BindWhiteTexture()
    {
        if (whiteTexture == 0) whiteTexture = GpuTexture.Upload(gl, width: 1, height: 1, [255, 255, 255, 255]);
        gl.BindTexture(TextureTarget.Texture2D, whiteTexture);
    }

    void BindRenderTexture(RenderTexture renderTexture)
    {
        uint target = findRenderTarget(renderTexture);
        if (target == 0) BindWhiteTexture();
        else gl.BindTexture(TextureTarget.Texture2D, target);
    }
}
