using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Shadow map: depth of a scene as seen from the sun. Shaders sample it with hardware depth comparison and filtering.</summary>
sealed class ShadowMap : IDisposable
{
    readonly GL gl;
    readonly uint framebuffer;
    readonly uint texture;

    public ShadowMap(GL gl, int size)
    {
        this.gl = gl;
        Size = size;
        texture = TextureMemory.Allocate(gl, size, size, InternalFormat.DepthComponent24, PixelFormat.DepthComponent,
            PixelType.UnsignedInt);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)GLEnum.Lequal);
        framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffers([DrawBufferMode.None]);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public int Size { get; }

    /// <summary>Begins the shadow pass: clears the shadow map and makes it the render target. Then draw all shadow casters.</summary>
    public void Begin()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(framebuffer);
        gl.DeleteTexture(texture);
    }
}
