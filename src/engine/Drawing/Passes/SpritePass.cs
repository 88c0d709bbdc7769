using Silk.NET.OpenGL;

namespace Toybox;

/// <summary>
/// Render pass for flat renderers, such as sprites, lines and particles. First collects all their triangles, then draws them in batches.
/// </summary>
sealed class SpritePass(GL gl, RenderResources resources, Quality quality, StencilMask mask) : IDisposable
{
    // Minimum alpha at which a pixel counts as opaque. Opaque pixels cut holes and write their depth.
    const float MinOpaqueAlpha = .5f;

    readonly SpriteBatchRenderer renderer = new(gl, resources);

    /// <summary>Draw calls for the flat renderers, in drawing order, with placeholders for the transparent objects between them.</summary>
    public IReadOnlyList<SpriteDrawCall> DrawCalls => renderer.Batch.DrawCalls;

    /// <summary>Collects the triangles of all flat renderers, and marks the holes that they cut in the stencil buffer.</summary>
    public void Prepare(in RenderView view)
    {
        CollectTriangles(view);
        if (DrawCalls.Count == 0) return;
        renderer.Upload();
        if (HasHoles()) DrawHoles(view);
    }

    /// <summary>Executes the draw call with the given index in <see cref="DrawCalls"/>.</summary>
    public void Draw(int callIndex, in RenderView view)
    {
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Disable(EnableCap.CullFace);
        var maskMode = DrawCalls[callIndex].MaskMode;
        if (maskMode != MaskMode.None) mask.LimitTo(maskMode);
        renderer.Draw(callIndex, view.Matrix);
        mask.Disable();
    }

    /// <summary>
    /// Writes all unmasked flat renderers to the depth buffer, for depth of field. Otherwise, a rope in front of the sky would be as
    /// blurred as the sky.
    /// </summary>
    public void DrawDepth(in RenderView view)
    {
        // Objects right in front of the camera are drawn at the nearest depth that is in focus, so that they are not blurred.
        float minSharpDepth = GetDepthValue(view.Camera, distance: Ui.FocusRangeFor(view.Camera).X);
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        gl.Disable(EnableCap.CullFace);
        for (int i = 0; i < DrawCalls.Count; i++)
        {
            if (DrawCalls[i] is not { TransparentIndex: null, MaskMode: MaskMode.None } call) continue;
            if (call.IsNear) gl.DepthRange(minSharpDepth, minSharpDepth);
            renderer.Draw(i, view.Matrix, MinOpaqueAlpha);
            if (call.IsNear) gl.DepthRange(0, 1);
        }
        gl.Enable(EnableCap.CullFace);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
    }

    public void Dispose() => renderer.Dispose();

    // Returns the value, from 0 to 1, that the depth buffer contains for an object at a distance from the camera.
    static float GetDepthValue(Camera camera, float distance) =>
        camera.FarPlane / (camera.FarPlane - camera.NearPlane) * (1 - camera.NearPlane / distance);

    void CollectTriangles(in RenderView view)
    {
        var batch = renderer.Batch;
        var draws = view.Queue.TransparentDraws;
        float minSharpDistance = quality.HasDepthOfField ? Ui.FocusRangeFor(view.Camera).X : 0;
        batch.Begin(view.Camera);
        for (int i = 0; i < draws.Count; i++)
        {
            batch.IsNear = draws[i].Depth < minSharpDistance;
            if (draws[i].Renderer is { } flatRenderer) flatRenderer.Draw(batch);
            else batch.ReserveTransparentDraw(i);
        }
    }

    bool HasHoles()
    {
        for (int i = 0; i < DrawCalls.Count; i++)
            if (DrawCalls[i].MaskMode == MaskMode.Hole) return true;
        return false;
    }

    void DrawHoles(in RenderView view)
    {
        // Models and flat renderers share the stencil buffer, which may already contain the holes of models.
        bool hasModelHoles = view.Queue[MaskMode.Hole].Batches.Count > 0;
        if (!hasModelHoles) mask.Clear();
        mask.BeginHoles();
        gl.Disable(EnableCap.CullFace);
        for (int i = 0; i < DrawCalls.Count; i++)
            if (DrawCalls[i].MaskMode == MaskMode.Hole) renderer.Draw(i, view.Matrix, MinOpaqueAlpha);
        mask.EndHoles();
        mask.Disable();
    }
}
