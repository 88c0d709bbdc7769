using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Full-viewport triangle for shaders that process every pixel, such as post-processing effects. The vertex shader screen.vert generates
/// its corners.
/// </summary>
sealed class FullscreenTriangle(GL gl) : IDisposable
{
    // OpenGL requires a vertex array even if the shader reads no vertex attributes.
    readonly uint emptyVertexArray = gl.GenVertexArray();

    /// <summary>Draws the full-viewport triangle with the active shader.</summary>
    public void Draw()
    {
        gl.BindVertexArray(emptyVertexArray);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose() => gl.DeleteVertexArray(emptyVertexArray);
}
