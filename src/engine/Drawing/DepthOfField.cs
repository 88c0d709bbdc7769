using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Depth of field: softens what is far behind the play floor or right in front of the camera.</summary>
sealed class DepthOfField(GL gl, uint picture, uint depths) : IDisposable
{
    // Widest blur, and blur for each unit out of focus in front and behind, in pixels of a picture 720 high.
    const float MaxBlurRadius = 3.2f;
    const float NearBlur = 1.1f;
    const float FarBlur = .03f;

    readonly ShaderProgram blurShader = new(gl, "screen.vert", "lens.frag");
    readonly uint emptyVertexArray = gl.GenVertexArray();

    public void Apply(uint target, int width, int height, Camera camera)
    {
        float scale = height / 720f;
        float unit = camera.Object.Scene.ToySize;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, depths);
        blurShader.Use();
        blurShader.Set("picture", 0);
        blurShader.Set("depths", 1);
        blurShader.Set("pixel", new Vector2(1f / width, 1f / height));
        blurShader.Set("planes", new Vector2(camera.Near, camera.Far));
        blurShader.Set("sharp", new Vector4(Ui.FocusRangeFor(camera), NearBlur * scale / unit, FarBlur * scale / unit));
        blurShader.Set("most", MaxBlurRadius * scale);
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(emptyVertexArray);
        blurShader.Dispose();
    }
}
