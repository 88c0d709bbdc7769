using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>OpenGL framebuffer with its attachments: textures or multisampled renderbuffers.</summary>
sealed class FramebufferObject : IDisposable
{
    readonly GL gl;
    uint colourBuffer;
    uint depthBuffer;

    FramebufferObject(GL gl)
    {
        this.gl = gl;
        Id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
    }

    /// <summary>OpenGL ID of the framebuffer.</summary>
    public uint Id { get; }

    /// <summary>OpenGL ID of the colour texture, or 0 if the framebuffer is multisampled.</summary>
    public uint ColourTexture { get; private init; }

    /// <summary>OpenGL ID of the depth and stencil texture, or 0 if there is none.</summary>
    public uint DepthTexture { get; private init; }

    /// <summary>Creates a framebuffer with textures that shaders can read.</summary>
    public static FramebufferObject WithTextures(GL gl, int width, int height, bool hasDepth)
    {
        var framebuffer = new FramebufferObject(gl)
        {
            ColourTexture = TextureMemory.Allocate(gl, width, height, InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
            DepthTexture = hasDepth ? AllocateDepth() : 0,
        };
        Attach(FramebufferAttachment.ColorAttachment0, framebuffer.ColourTexture);
        Attach(FramebufferAttachment.DepthStencilAttachment, framebuffer.DepthTexture);
        return framebuffer;

        uint AllocateDepth() => TextureMemory.Allocate(gl, width, height, InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil,
            PixelType.UnsignedInt248, GLEnum.Nearest);

        void Attach(FramebufferAttachment attachment, uint texture) =>
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, attachment, TextureTarget.Texture2D, texture, 0);
    }

    /// <summary>Creates a multisampled framebuffer. Its image must be resolved to another framebuffer before it can be read.</summary>
    public static FramebufferObject Multisampled(GL gl, int width, int height, int samples)
    {
        var framebuffer = new FramebufferObject(gl);
        framebuffer.colourBuffer = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        framebuffer.depthBuffer = Attach(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8);
        return framebuffer;

        uint Attach(FramebufferAttachment attachment, InternalFormat format)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Id);
        gl.DeleteTextures([ColourTexture, DepthTexture]);
        gl.DeleteRenderbuffers([colourBuffer, depthBuffer]);
    }
}
