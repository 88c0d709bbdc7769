using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Texture or sprite sheet in GPU memory.</summary>
/// <param name="cellWidth">Width of one cell of a sprite sheet, in pixels.</param>
sealed class GpuTexture(GL gl, ITextureSource source, int cellWidth) : IDisposable
{
    uint texture;
    int? uploadedVersion;

    /// <summary>Creates an OpenGL texture with mipmaps, binds it and returns its ID.</summary>
    /// <param name="pixels">RGBA pixels with premultiplied alpha.</param>
    public static uint Upload(GL gl, int width, int height, ReadOnlySpan<byte> pixels)
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        Mipmaps.Upload(gl, width, height, pixels);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
        return texture;
    }

    /// <summary>Binds the texture to the active texture unit. Uploads it if it is new or has changed.</summary>
    public void Bind()
    {
        if (uploadedVersion == source.Version) gl.BindTexture(TextureTarget.Texture2D, texture);
        else UploadSource();
    }

    public void Dispose() => gl.DeleteTexture(texture);

    void UploadSource()
    {
        gl.DeleteTexture(texture);
        var bitmap = source.TakeBitmap(cellWidth);
        texture = Upload(gl, bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());
        source.OnUploaded(bitmap);
        var wrap = source.IsTiled ? GLEnum.Repeat : GLEnum.ClampToEdge;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)wrap);
        if (source.IsPointFiltered) gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Nearest);
        uploadedVersion = source.Version;
    }
}
