using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Off-screen framebuffer that the world is rendered to, with optional multisampling (MSAA) and depth of field. The window itself is not
/// multisampled, because its samples could not be read back.
/// </summary>
public sealed class Framebuffer : IDisposable
{
    readonly GL gl;
    readonly DepthOfField? depthOfField;

    // Resolved image of the scene: without multisampling, and before depth of field is applied.
    readonly FramebufferObject scene;

    // Framebuffer to which the scene is drawn. Without multisampling, the same object as the resolved image.
    readonly FramebufferObject drawTarget;
    readonly FramebufferObject output;

    public Framebuffer(GL gl, int width, int height, Quality quality)
    {
        this.gl = gl;
        Width = width;
        Height = height;
        scene = FramebufferObject.WithTextures(gl, width, height, hasDepth: true);
        drawTarget = quality.Samples > 1 ? FramebufferObject.Multisampled(gl, width, height, quality.Samples) : scene;
        output = quality.HasDepthOfField ? FramebufferObject.WithTextures(gl, width, height, hasDepth: false) : scene;
        if (quality.HasDepthOfField) depthOfField = new(gl, scene.ColourTexture, scene.DepthTexture);
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>OpenGL ID of the framebuffer that objects are rendered to.</summary>
    public uint DrawTarget => drawTarget.Id;

    /// <summary>OpenGL ID of the framebuffer that contains the finished image after <see cref="Resolve"/>.</summary>
    public uint Output => output.Id;

    /// <summary>OpenGL ID of the texture that contains the finished image.</summary>
    internal uint ColourTexture => output.ColourTexture;

    /// <summary>Clears the image to black.</summary>
    public void Clear()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, DrawTarget);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>Resolves multisampling and applies depth of field. Call this after everything has been drawn.</summary>
    /// <param name="camera">Camera whose focus range is used. Null disables depth of field.</param>
    public void Resolve(Camera? camera)
    {
        if (drawTarget != scene) CopySamples();
        if (camera is not null) depthOfField?.Apply(Output, Width, Height, camera);
    }

    /// <summary>Reads the finished image, or the lower left part of it, back from the GPU.</summary>
    /// <param name="pixels">Receives the image as RGBA with four bytes per pixel, row by row from the bottom.</param>
    public unsafe void ReadPixels(int width, int height, Span<byte> pixels)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Output);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, first);
    }

    public void Dispose()
    {
        foreach (var framebuffer in new HashSet<FramebufferObject> { scene, drawTarget, output }) framebuffer.Dispose();
        depthOfField?.Dispose();
    }

    void CopySamples()
    {
        var mask = ClearBufferMask.ColorBufferBit;
        if (depthOfField is not null) mask |= ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, DrawTarget);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, scene.Id);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, mask, BlitFramebufferFilter.Nearest);
    }
}
