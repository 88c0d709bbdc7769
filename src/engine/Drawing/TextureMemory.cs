using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Creates OpenGL textures that are clamped at their edges (no repeat).</summary>
static class TextureMemory
{
    /// <summary>Creates and binds a texture without allocating storage for its pixels.</summary>
    /// <param name="filter">Minification and magnification filter: <see cref="GLEnum.Linear"/> or <see cref="GLEnum.Nearest"/>.</param>
    public static uint Create(GL gl, GLEnum filter = GLEnum.Linear)
    {
        uint texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }

    /// <summary>Creates a texture of the given size with uninitialised pixels, for example as a render target.</summary>
    /// <param name="filter">Minification and magnification filter: <see cref="GLEnum.Linear"/> or <see cref="GLEnum.Nearest"/>.</param>
    public static unsafe uint Allocate(GL gl, int width, int height, InternalFormat format, PixelFormat pixelFormat, PixelType pixelType,
        GLEnum filter = GLEnum.Linear)
    {
        uint texture = Create(gl, filter);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, pixelFormat, pixelType, null);
        return texture;
    }
}
