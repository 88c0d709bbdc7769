using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Draws a camera's overlay: a full-viewport effect with a custom shader.</summary>
sealed class OverlayRenderer(GL gl, TextureCache textures) : IDisposable
{
    readonly CustomShaders shaders = new(gl, "screen.vert", "overlay.frag");
    readonly UniformWriter uniforms = new(textures);
    readonly FullscreenTriangle triangle = new(gl);

    /// <summary>Draws an overlay on top of a finished image. Does nothing if the material has no custom shader.</summary>
    /// <param name="viewport">Area of the image, in pixels.</param>
    public void Draw(ShaderMaterial overlay, Framebuffer framebuffer, Viewport viewport)
    {
        if (shaders.Find(overlay.Shader) is not { } program) return;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Output);
        gl.Viewport((int)viewport.X, (int)viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        uniforms.Begin(program);
        uniforms.SetMainTexture(null);
        uniforms.SetMaterial(overlay, viewport.Aspect);
        triangle.Draw();
        gl.Disable(EnableCap.Blend);
    }

    public void Dispose()
    {
        shaders.Dispose();
        triangle.Dispose();
    }
}
