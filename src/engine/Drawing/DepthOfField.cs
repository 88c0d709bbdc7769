using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Depth of field: softens what is far behind the play floor or right in front of the camera.</summary>
sealed class DepthOfField(GL gl, uint picture, uint depths) : IDisposable
{
    // Widest blur, and blur for each unit out of focus in front and behind, in pixels of a picture 720 high.
    const float Most = 3.2f, Before = 1.1f, Behind = .03f;

    readonly ShaderProgram lens = new(gl, "screen.vert", "lens.frag");
    readonly uint noVertices = gl.GenVertexArray();

    public void Apply(uint target, int width, int height, Camera camera)
    {
        float scale = height / 720f, unit = camera.Object.Scene.ToySize;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, depths);
        lens.Use();
        lens.Set("picture", 0);
        lens.Set("depths", 1);
        lens.Set("pixel", new Vector2(1f / width, 1f / height));
        lens.Set("planes", new Vector2(camera.Near, camera.Far));
        lens.Set("sharp", new Vector4(Ui.SharpFor(camera), Before * scale / unit, Behind * scale / unit));
        lens.Set("most", Most * scale);
        gl.BindVertexArray(noVertices);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(noVertices);
        lens.Dispose();
    }
}
