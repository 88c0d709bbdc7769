using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// The framebuffer that a stage is painted on. Its edges are smoothed here and not in the window, whose own samples cannot be read back. A
/// window that changes its size needs a new one.
/// </summary>
public sealed unsafe class Framebuffer : IDisposable
{
    readonly GL gl;
    readonly DepthOfField? lens;
    readonly List<uint> frames = [];
    readonly List<uint> textures = [];
    readonly List<uint> buffers = [];
    readonly uint resolvedFrame;

    public int Width { get; }

    public int Height { get; }

    /// <summary>The frame buffer to draw into.</summary>
    public uint Target { get; }

    /// <summary>The frame buffer to show or to read, once <see cref="Resolve"/> has run.</summary>
    public uint Resolved { get; }

    /// <summary>The texture that holds the finished picture.</summary>
    internal uint ColourTexture { get; }

    public Framebuffer(GL gl, int width, int height, Quality quality)
    {
        this.gl = gl;
        Width = width;
        Height = height;
        uint colour = Texture(InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte);
        uint depth = Texture(InternalFormat.Depth24Stencil8, PixelFormat.DepthStencil, PixelType.UnsignedInt248);
        ColourTexture = colour;
        Target = resolvedFrame = Resolved = CreateFramebuffer(colour, depth);
        if (quality.HasDepthOfField)
        {
            lens = new(gl, colour, depth);
            Resolved = CreateFramebuffer(ColourTexture = Texture(InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte));
        }
        if (quality.Samples > 1) Target = CreateMultisampled((uint)quality.Samples);
    }

    /// <summary>Call when everything is drawn.</summary>
    public void Resolve(Camera? camera)
    {
        if (Target != resolvedFrame)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Target);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, resolvedFrame);
            var what = lens is null
                ? ClearBufferMask.ColorBufferBit
                : ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
            gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, BlitFramebufferFilter.Nearest);
        }
        if (camera is not null) lens?.Apply(Resolved, Width, Height, camera);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffers([.. frames]);
        gl.DeleteTextures([.. textures]);
        gl.DeleteRenderbuffers([.. buffers]);
        lens?.Dispose();
    }

    uint CreateFramebuffer()
    {
        frames.Add(gl.GenFramebuffer());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frames[^1]);
        return frames[^1];
    }

    uint CreateFramebuffer(uint colour, uint depth = 0)
    {
        uint frame = CreateFramebuffer();
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, colour, 0);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, TextureTarget.Texture2D,
            depth, 0);
        return frame;
    }

    uint CreateMultisampled(uint samples)
    {
        uint frame = CreateFramebuffer();
        foreach (var (attachment, format) in new[] { (FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8),
            (FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8) })
        {
            uint buffer = gl.GenRenderbuffer();
            buffers.Add(buffer);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples, format, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
        }
        return frame;
    }

    uint Texture(InternalFormat format, PixelFormat pixels, PixelType type)
    {
        uint texture = gl.GenTexture();
        textures.Add(texture);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)Width, (uint)Height, 0, pixels, type, null);
        int filter = (int)(pixels == PixelFormat.Rgba ? GLEnum.Linear : GLEnum.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }
}
