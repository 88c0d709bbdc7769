using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>Render pass for transparent models, such as glass and water.</summary>
sealed class TransparentModelPass(GL gl, MeshCache meshes, ModelShaders shaders)
{
    /// <summary>Draws all instances of a transparent mesh.</summary>
    public void Draw(in TransparentDraw draw, in RenderView view)
    {
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Enable(EnableCap.CullFace);
        // Writing the depth hides the far side of the model, which would otherwise be visible through its front.
        gl.DepthMask(true);
        shaders.Use(draw.Variant, view);
        meshes.Draw(draw.Meshes!);
        gl.DepthMask(false);
    }
}
