using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Depth of field effect: blurs objects far behind the play area and right in front of the camera.</summary>
sealed class DepthOfField(GL gl, uint colourTexture, uint depthTexture) : IDisposable
{
    // Image height for which the blur radii are defined, in pixels.
    const float ReferenceHeight = 720;

    const float MaxBlurRadius = 3.2f;

    // Increase of the blur radius per unit of distance from the focus range, in front of it and behind it.
    const float NearBlur = 1.1f;
    const float FarBlur = .03f;

    readonly ShaderProgram blurShader = new(gl, "screen.vert", "depthOfField.frag");
    readonly FullscreenTriangle triangle = new(gl);

    public void Apply(uint target, int width, int height, Camera camera)
    {
        float scale = height / ReferenceHeight;
        float toySize = camera.Object.Scene.ToyScale;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, colourTexture);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, depthTexture);
        blurShader.Use();
        blurShader.Set("colourTexture", 0);
        blurShader.Set("depthTexture", 1);
        blurShader.Set("texelSize", new Vector2(1f / width, 1f / height));
        blurShader.Set("clipPlanes", new Vector2(camera.NearPlane, camera.FarPlane));
        blurShader.Set("focus", new Vector4(Ui.FocusRangeFor(camera), NearBlur * scale / toySize, FarBlur * scale / toySize));
        blurShader.Set("maxBlurRadius", MaxBlurRadius * scale);
        triangle.Draw();
    }

    public void Dispose()
    {
        triangle.Dispose();
        blurShader.Dispose();
    }
}
