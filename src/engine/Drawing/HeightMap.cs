using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Square height map for the <see cref="AmbientOcclusionMap"/>: a framebuffer that stores heights instead of colours.</summary>
sealed class HeightMap : IDisposable
{
    readonly GL gl;
    readonly uint texture;
    readonly uint depthBuffer;

    public HeightMap(GL gl, int size, bool hasDepth)
    {
        this.gl = gl;
        texture = TextureMemory.Allocate(gl, size, size, InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.Float);
        Framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        if (!hasDepth) return;
        depthBuffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depthBuffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24, (uint)size, (uint)size);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer,
            depthBuffer);
    }

    /// <summary>OpenGL ID of the framebuffer that the heights are rendered to.</summary>
    public uint Framebuffer { get; }

    /// <summary>Binds the height map to a texture unit.</summary>
    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Framebuffer);
        gl.DeleteTexture(texture);
        gl.DeleteRenderbuffer(depthBuffer);
    }
}
