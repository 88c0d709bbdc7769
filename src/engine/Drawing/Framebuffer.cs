using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Framebuffer to which the world is rendered, with optional multisampling and depth of field. Multisampling is done here and not in the
/// window, because the samples of a window cannot be read back.
/// </summary>
public sealed unsafe class Framebuffer : IDisposable
{
    readonly GL gl;
    readonly DepthOfField? depthOfField;
    readonly List<uint> framebuffers = [];
    readonly List<uint> textures = [];
    readonly List<uint> renderbuffers = [];

    // Framebuffer that contains the image of the scene without multisampling and before depth of field.
    readonly uint sceneFramebuffer;

    public int Width { get; }

    public int Height { get; }

    /// <summary>OpenGL ID of the framebuffer that objects are rendered to.</summary>
    public uint DrawTarget { get; }

    /// <summary>OpenGL framebuffer that contains the finished image after <see cref="Resolve"/>.</summary>
    public uint Output { get; }

    /// <summary>OpenGL texture that contains the finished image.</summary>
    internal uint ColourTexture { get; }

    public Framebuffer(GL gl, int width, int height, Quality quality)
    {
        this.gl = gl;
        Width = width;
        Height = height;
        uint sceneColour = CreateTexture(InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte);
        uint sceneDepth = CreateTexture(InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248);
        sceneFramebuffer = CreateFramebuffer(sceneColour, sceneDepth);
        if (quality.HasDepthOfField)
        {
            depthOfField = new(gl, sceneColour, sceneDepth);
            ColourTexture = CreateTexture(InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte);
            Output = CreateFramebuffer(ColourTexture);
        }
        else
        {
            ColourTexture = sceneColour;
            Output = sceneFramebuffer;
        }
        DrawTarget = quality.Samples > 1 ? CreateMultisampled((uint)quality.Samples) : sceneFramebuffer;
    }

    /// <summary>Resolves the samples and applies depth of field. Call this after everything has been drawn.</summary>
    /// <param name="camera">Camera whose focus range is used. Null disables depth of field.</param>
    public void Resolve(Camera? camera)
    {
        if (DrawTarget != sceneFramebuffer)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, DrawTarget);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, sceneFramebuffer);
            var mask = depthOfField is null
                ? ClearBufferMask.ColorBufferBit
                : ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
            gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, mask, BlitFramebufferFilter.Nearest);
        }
        if (camera is not null) depthOfField?.Apply(Output, Width, Height, camera);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffers([.. framebuffers]);
        gl.DeleteTextures([.. textures]);
        gl.DeleteRenderbuffers([.. renderbuffers]);
        depthOfField?.Dispose();
    }

    uint CreateFramebuffer()
    {
        framebuffers.Add(gl.GenFramebuffer());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffers[^1]);
        return framebuffers[^1];
    }

    uint CreateFramebuffer(uint colour, uint depth = 0)
    {
        uint framebuffer = CreateFramebuffer();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, colour, 0);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, TextureTarget.Texture2D,
            depth, 0);
        return framebuffer;
    }

    uint CreateMultisampled(uint samples)
    {
        uint framebuffer = CreateFramebuffer();
        AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        AttachRenderbuffer(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8, samples);
        return framebuffer;
    }

    void AttachRenderbuffer(FramebufferAttachment attachment, InternalFormat format, uint samples)
    {
        uint renderbuffer = gl.GenRenderbuffer();
        renderbuffers.Add(renderbuffer);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, renderbuffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, renderbuffer);
    }

    uint CreateTexture(InternalFormat format, PixelFormat pixelFormat, PixelType pixelType)
    {
        uint texture = gl.GenTexture();
        textures.Add(texture);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)Width, (uint)Height, 0, pixelFormat, pixelType, null);
        int filter = (int)(pixelFormat == PixelFormat.Rgba ? GLEnum.Linear : GLEnum.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }
}
