namespace Toybox;

/// <summary>Input of the render passes for a camera: visible objects, lighting and shadows.</summary>
/// <param name="Height">Height of the image, in pixels.</param>
/// <param name="WarmUp">Shader warm-up for which the objects are drawn, or null if the image will be shown.</param>
readonly record struct RenderView(ViewFrustum Frustum, RenderQueue Queue, Lighting Lighting, Shadows Shadows, float Height,
    ShaderWarmUp? WarmUp = null)
{
    /// <summary>Camera that renders the view.</summary>
    public Camera Camera => Frustum.Camera;

    /// <summary>View-projection matrix, from world space to clip space.</summary>
    public Matrix4x4 Matrix => Frustum.Matrix;

    /// <summary>
    /// Returns whether to draw the next object. Must be called once for each object. Returns false only during a shader warm-up, which is
    /// spread over several frames.
    /// </summary>
    public bool TryStartDraw() => WarmUp is null || WarmUp.TryStartDraw();
}
