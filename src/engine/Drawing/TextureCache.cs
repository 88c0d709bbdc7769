using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Uploads textures and sprite sheets to the graphics card, and caches them there.</summary>
/// <param name="cellWidth">Width of one cell of a sprite sheet, in pixels.</param>
/// <param name="findRenderTarget">Returns the OpenGL texture of a render texture, or 0 if no camera has rendered to it yet.</param>
sealed class TextureCache(GL gl, int cellWidth, Func<RenderTexture, uint> findRenderTarget)
{
    /// <summary>First texture unit for textures. The previous units belong to the shadow map and the ambient occlusion map.</summary>
    public const int FirstUnit = 2;

    readonly Dictionary<ITextureSource, GpuTexture> textures = new(ReferenceEqualityComparer.Instance);
    uint whiteTexture;
    int frame;

    /// <summary>Evicts textures that have not been used for half a minute. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        frame++;
        if (frame % MeshCache.MaxUnusedFrames == 0) Delete(usedBefore: frame - MeshCache.MaxUnusedFrames);
    }

    /// <summary>Deletes all textures from the graphics card. Textures that are still needed are uploaded again.</summary>
    public void Clear() => Delete(usedBefore: int.MaxValue);

    /// <summary>
    /// Uploads a texture or sprite sheet before it is first used. A sheet that has not been rendered yet is first rendered on another
    /// thread, and uploaded by a later call.
    /// </summary>
    public void Preload(ITextureSource source)
    {
        if (textures.TryGetValue(source, out var texture)) texture.LastUsed = frame;
        else if (source.TryPrepare(cellWidth)) Bind(source, FirstUnit);
    }

    /// <summary>Binds a texture or sprite sheet to a texture unit. New or modified ones are uploaded first.</summary>
    /// <param name="source">Sprite sheet or uncropped texture. Null binds a white texture.</param>
    public void Bind(ITextureSource? source, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (source is null) BindWhiteTexture();
        else if (source is Texture { RenderTexture: { } renderTexture }) BindRenderTexture(renderTexture);
        else BindCachedTexture(source);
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

    void BindCachedTexture(ITextureSource source)
    {
        if (!textures.TryGetValue(source, out var texture))
        {
            texture = new(gl, source, cellWidth);
            textures[source] = texture;
        }
        texture.LastUsed = frame;
        texture.Bind();
    }

    void Delete(int usedBefore)
    {
        foreach (var (source, texture) in textures)
        {
            if (texture.LastUsed >= usedBefore) continue;
            texture.Dispose();
            textures.Remove(source);
        }
    }
}
