namespace Toybox;

/// <summary>Input of the rendering passes for a camera: the visible objects, the lighting and the shadows.</summary>
/// <param name="Height">Height of the image, in pixels.</param>
/// <param name="WarmUp">Shader warm-up for which the objects are drawn, or null if the image will be shown.</param>
readonly record struct RenderView(ViewFrustum Frustum, RenderQueue Queue, Lighting Lighting, Shadows Shadows, float Height,
    ShaderWarmUp? WarmUp = null)
{
    /// <summary>Camera whose view is drawn.</summary>
    public Camera Camera => Frustum.Camera;

    /// <summary>View-projection matrix, from world space to clip space.</summary>
    public Matrix4x4 Matrix => Frustum.Matrix;

    /// <summary>
    /// Returns whether the next object should be drawn. Returns false only during a shader warm-up, which is spread over several frames.
    /// Must be called once for each object.
    /// </summary>
    public bool TryStartDraw() => WarmUp is null || WarmUp.TryStartDraw();
}
