using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Render pass for models with a stencil mask: those that cut holes into other models, and those that are visible only inside or outside
/// such holes.
/// </summary>
sealed class MaskedModelPass(GL gl, ModelPass models, StencilMask mask)
{
    /// <summary>Draws all masked models in the camera's view.</summary>
    public void Draw(in RenderView view)
    {
        if (!view.Queue.HasMasks) return;
        mask.Clear();
        mask.BeginHoles();
        MarkHoles(view);
        mask.LimitTo(MaskMode.Inside);
        ClearDepthInHoles(view);
        mask.EndHoles();

        Draw(MaskMode.Inside, view);
        mask.LimitTo(MaskMode.Outside);
        Draw(MaskMode.Outside, view);
        mask.Disable();
    }

    // Marks the visible parts of the holes in the stencil buffer.
    void MarkHoles(in RenderView view)
    {
        gl.DepthMask(false);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -2);
        Draw(MaskMode.Hole, view);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.DepthMask(true);
    }

    // Sets the depth inside the holes to that of the far plane, so that models inside them appear even behind other objects.
    void ClearDepthInHoles(in RenderView view)
    {
        gl.DepthFunc(DepthFunction.Always);
        gl.DepthRange(1, 1);
        Draw(MaskMode.Hole, view);
        gl.DepthRange(0, 1);
        gl.DepthFunc(DepthFunction.Less);
    }

    void Draw(MaskMode mode, in RenderView view) => models.Draw(ShaderVariant.InstanceMaterial, view.Queue[mode], view);
}
