using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Uploads textures and sprite sheets to the graphics card, and caches them there.</summary>
/// <param name="cellWidth">Width of one cell of a sprite sheet, in pixels.</param>
sealed class TextureCache(GL gl, int cellWidth)
{
    /// <summary>First texture unit for textures. The previous units belong to the shadow map and the ambient occlusion map.</summary>
    public const int FirstUnit = 2;

    // Number of frames after which an unused texture is deleted, which is half a minute.
    const int MaxUnusedFrames = 1800;

    sealed class CachedTexture(ITextureSource source)
    {
        public ITextureSource Source => source;
        public uint Texture;
        public int Version;
        public int LastUsed;
    }

    readonly Dictionary<ITextureSource, CachedTexture> cachedTextures = new(ReferenceEqualityComparer.Instance);
    readonly List<CachedTexture> unused = [];
    uint whiteTexture;
    int frame;

    /// <summary>Returns the OpenGL texture of a render texture, or 0 if no camera has rendered to it yet.</summary>
    public Func<RenderTexture, uint>? RenderTargetProvider { get; set; }

    /// <summary>Evicts textures that have not been used for half a minute. Must be called once per frame.</summary>
    public void RemoveUnused()
    {
        frame++;
        if (frame % MaxUnusedFrames != 0) return;
        foreach (var cached in cachedTextures.Values)
            if (frame - cached.LastUsed > MaxUnusedFrames) unused.Add(cached);
        DeleteUnused();
    }

    /// <summary>Deletes all textures from the graphics card. Textures that are still needed are uploaded again.</summary>
    public void Clear()
    {
        unused.AddRange(cachedTextures.Values);
        DeleteUnused();
    }

    /// <summary>
    /// Uploads a texture or sprite sheet before it is first used. A sheet that has not been rendered yet is first rendered on another
    /// thread, and uploaded by a later call.
    /// </summary>
    public void Preload(ITextureSource source)
    {
        if (cachedTextures.TryGetValue(source, out var cached))
        {
            cached.LastUsed = frame;
            return;
        }
        if (source.TryPrepare(cellWidth)) Bind(source, FirstUnit);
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
        if (whiteTexture == 0) whiteTexture = Upload(width: 1, height: 1, [255, 255, 255, 255]);
        gl.BindTexture(TextureTarget.Texture2D, whiteTexture);
    }

    void BindRenderTexture(RenderTexture renderTexture)
    {
        uint target = RenderTargetProvider?.Invoke(renderTexture) ?? 0;
        if (target == 0) BindWhiteTexture();
        else gl.BindTexture(TextureTarget.Texture2D, target);
    }

    void BindCachedTexture(ITextureSource source)
    {
        if (!cachedTextures.TryGetValue(source, out var cached))
        {
            cached = new(source) { Version = -1 };
            cachedTextures[source] = cached;
        }
        cached.LastUsed = frame;
        if (cached.Version == source.Version)
        {
            gl.BindTexture(TextureTarget.Texture2D, cached.Texture);
            return;
        }
        if (cached.Texture != 0) gl.DeleteTexture(cached.Texture);
        cached.Texture = source is Texture image ? Upload(image) : Upload((SpriteSheet)source);
        cached.Version = source.Version;
    }

    void DeleteUnused()
    {
        foreach (var cached in unused)
        {
            gl.DeleteTexture(cached.Texture);
            cachedTextures.Remove(cached.Source);
        }
        unused.Clear();
    }

    uint Upload(Texture image)
    {
        var bitmap = image.Bitmap;
        uint texture = Upload(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
        image.OnUploaded();
        var wrap = image.IsTiled ? GLEnum.Repeat : GLEnum.ClampToEdge;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        if (image.IsPointFiltered) gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Nearest);
        return texture;
    }

    uint Upload(SpriteSheet spriteSheet)
    {
        using var bitmap = spriteSheet.TakeBitmap(cellWidth);
        return Upload(bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
    }

    uint Upload(int width, int height, ReadOnlySpan<byte> pixels)
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        Mipmaps.Upload(gl, width, height, pixels);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return texture;
    }
}
