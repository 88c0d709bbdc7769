using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Render pass for everything that is blended over the opaque objects: cross-fading levels of detail, decals, flat renderers, transparent
/// models, user interfaces and halos.
/// </summary>
sealed class BlendedPass(GL gl, RenderResources resources, Quality quality, ModelPass models, StencilMask mask) : IDisposable
{
    readonly DecalPass decals = new(gl, resources, models.Shaders);
    readonly SpritePass sprites = new(gl, resources, quality, mask);
    readonly TransparentModelPass transparentModels = new(gl, resources.Meshes, models.Shaders);
    readonly HaloPass halos = new(gl, resources.Shaders);

    /// <summary>Draws all blended objects in the camera's view.</summary>
    public void Draw(in RenderView view)
    {
        gl.Enable(EnableCap.Blend);
        // Blending leaves the alpha channel of the image opaque.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        models.Draw(ShaderVariant.Lit, view.Queue.Fading, view);
        decals.Draw(view);
        DrawFromBackToFront(view);
        if (view.TryStartDraw()) resources.Ui.DrawDepth(view.Camera, view.Matrix, view.Height);
        if (HaloPass.IsNeeded(view.Lighting) && view.TryStartDraw()) halos.Draw(view);
        if (quality.HasDepthOfField && view.WarmUp is null) sprites.DrawDepth(view);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    public void Dispose()
    {
        sprites.Dispose();
        halos.Dispose();
    }

    // Draws flat renderers, transparent models and user interfaces, sorted from back to front.
    void DrawFromBackToFront(in RenderView view)
    {
        view.Queue.TransparentDraws.AddUiRoots(view.Frustum);
        sprites.Prepare(view);
        if (sprites.DrawCalls.Count == 0) return;
        for (int i = 0; i < sprites.DrawCalls.Count; i++)
        {
            var call = sprites.DrawCalls[i];
            if (call.MaskMode == MaskMode.Hole || !view.TryStartDraw()) continue;
            if (call.TransparentIndex is { } index) Draw(view.Queue.TransparentDraws[index], view);
            else sprites.Draw(i, view);
        }
        gl.Enable(EnableCap.CullFace);
    }

    void Draw(in TransparentDraw draw, in RenderView view)
    {
        if (draw.Root is { } root) DrawUi(root, view);
        else transparentModels.Draw(draw, view);
    }

    void DrawUi(UiRoot root, in RenderView view)
    {
        resources.Ui.Draw(root, view.Camera, view.Matrix, view.Height);
        // The user interface has used the texture units of the shadow maps. Transparent models in front of it need them again.
        if (view.Queue.HasLitObjects) view.Shadows.Bind();
    }
}
