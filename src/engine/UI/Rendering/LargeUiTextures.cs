using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Textures of UI images that are too large for the atlas. A texture is deleted when it has not been displayed for some time.
/// </summary>
sealed class LargeUiTextures(GL gl)
{
    readonly Dictionary<Texture, (uint Texture, int Version, int LastUsed)> textures = [];
    int frame;

    /// <summary>Returns an image in full size. Uploads the image to the GPU if it is new or has changed.</summary>
    public UiRegion Get(Texture source)
    {
        if (!textures.TryGetValue(source, out var entry) || entry.Version != source.Version)
        {
            if (entry.Texture != 0) gl.DeleteTexture(entry.Texture);
            entry = (Upload(source), source.Version, frame);
        }
        textures[source] = entry with { LastUsed = frame };
        return new(entry.Texture, Vector2.Zero, Vector2.One, Offset: default, new(source.Width, source.Height));
    }

    /// <summary>Deletes textures that are no longer used. Must be called once per frame.</summary>
    public void EndFrame()
    {
        frame++;
        if (frame % MeshCache.MaxUnusedFrames == 0) Delete(usedBefore: frame - MeshCache.MaxUnusedFrames);
    }

    /// <summary>Deletes all textures.</summary>
    public void DeleteAll() => Delete(usedBefore: int.MaxValue);

    uint Upload(Texture source)
    {
        uint texture = TextureMemory.Create(gl);
        Mipmaps.Upload(gl, source.Width, source.Height, source.Bitmap.GetPixelSpan());
        source.OnUploaded();
        return texture;
    }

    void Delete(int usedBefore)
    {
        foreach (var (source, entry) in textures)
        {
            if (entry.LastUsed >= usedBefore) continue;
            gl.DeleteTexture(entry.Texture);
            textures.Remove(source);
        }
    }
}
