namespace Toybox;

/// <summary>Projection of a user interface onto the screen or into a camera's image.</summary>
/// <param name="ViewProjection">Matrix from world space to clip space.</param>
/// <param name="PixelsPerUnit">Number of screen pixels per world unit.</param>
/// <param name="IsFlat">Whether world units are screen pixels, as in an overlay.</param>
readonly record struct UiView(Matrix4x4 ViewProjection, float PixelsPerUnit, bool IsFlat)
{
    /// <summary>
    /// Whether an element is axis-aligned on the screen, without mirroring or distortion, so that its glyphs can be snapped to pixels.
    /// </summary>
    public bool ShowsUpright(in Matrix4x4 toWorld)
    {
        const float MaxDistortion = 1e-5f;
        float scaleX = toWorld.M11;
        float scaleY = toWorld.M22;
        bool isRotated = toWorld.M12 != 0 || toWorld.M21 != 0;
        return IsFlat && !isRotated && scaleX > 0 && MathF.Abs(scaleX - scaleY) < MaxDistortion * scaleX;
    }
}
