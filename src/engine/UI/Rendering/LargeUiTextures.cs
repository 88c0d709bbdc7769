using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// GPU textures for UI images that are too large for the atlas. Textures that have not been drawn for some time are deleted.
/// </summary>
sealed class LargeUiTextures(GL gl)
{
    /// <summary>GPU copy of an image.</summary>
    /// <param name="Handle">OpenGL name of the texture.</param>
    /// <param name="Version">Version of the image that was uploaded.</param>
    /// <param name="LastUsedFrame">Frame in which the texture was last drawn.</param>
    readonly record struct UploadedTexture(uint Handle, int Version, int LastUsedFrame);

    readonly Dictionary<Texture, UploadedTexture> textures = [];
    int frame;

    /// <summary>Returns the full-size texture of an image. Uploads the image to the GPU if it is new or has changed.</summary>
    public UiRegion Get(Texture source)
    {
        if (!textures.TryGetValue(source, out var uploaded) || uploaded.Version != source.Version)
        {
            if (uploaded.Handle != 0) gl.DeleteTexture(uploaded.Handle);
            uploaded = new(Upload(source), source.Version, frame);
        }
        textures[source] = uploaded with { LastUsedFrame = frame };
        return new(uploaded.Handle, Vector2.Zero, Vector2.One, Offset: default, new(source.Width, source.Height));
    }

    /// <summary>Deletes textures that have not been drawn for some time. Must be called once per frame.</summary>
    public void EndFrame()
    {
        frame++;
        if (frame % MeshCache.MaxUnusedFrames == 0) Delete(usedBefore: frame - MeshCache.MaxUnusedFrames);
    }

    /// <summary>Deletes all textures.</summary>
    public void DeleteAll() => Delete(usedBefore: int.MaxValue);

    uint Upload(Texture source)
    {
        uint handle = TextureMemory.Create(gl);
        Mipmaps.Upload(gl, source.Width, source.Height, source.Bitmap.GetPixelSpan());
        source.OnUploaded();
        return handle;
    }

    void Delete(int usedBefore)
    {
        foreach (var (source, uploaded) in textures)
        {
            if (uploaded.LastUsedFrame >= usedBefore) continue;
            gl.DeleteTexture(uploaded.Handle);
            textures.Remove(source);
        }
    }
}
