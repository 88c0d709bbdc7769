namespace Toybox;

/// <summary>Projection of a user interface onto the screen or the image of a camera.</summary>
/// <param name="ViewProjection">Matrix from world space to clip space.</param>
/// <param name="PixelsPerUnit">Size of a world unit on the screen, in pixels.</param>
/// <param name="IsFlat">Whether world units are screen pixels.</param>
readonly record struct UiView(Matrix4x4 ViewProjection, float PixelsPerUnit, bool IsFlat)
{
    /// <summary>
    /// Whether an element is axis-aligned on the screen, without mirroring or distortion, so that its glyphs can be aligned to pixels.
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
