namespace Toybox;

/// <summary>What a camera is about to draw: the visible objects, with their light and their shadows.</summary>
/// <param name="Height">Height of the image, in pixels.</param>
/// <param name="WarmUp">Warm-up for which the image is drawn, or null if the image will be shown.</param>
readonly record struct RenderView(ViewFrustum Frustum, RenderQueue Queue, Lighting Lighting, Shadows Shadows, float Height,
    ShaderWarmUp? WarmUp = null)
{
    /// <summary>Camera whose view is drawn.</summary>
    public Camera Camera => Frustum.Camera;

    /// <summary>View-projection matrix, from world space to clip space.</summary>
    public Matrix4x4 Matrix => Frustum.Matrix;

    /// <summary>
    /// Returns whether to draw the next object. False only during a warm-up, which is spread over many frames. Must be called once for each
    /// object.
    /// </summary>
    public bool TryStartDraw() => WarmUp is null || WarmUp.TryStartDraw();
}
