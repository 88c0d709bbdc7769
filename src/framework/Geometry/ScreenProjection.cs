namespace Mobbi;

/// <summary>Cached projection of a camera, which efficiently converts many positions from world space to screen space.</summary>
readonly struct ScreenProjection(Camera camera)
{
    readonly Matrix4x4 viewProjection = camera.ViewProjection();
    readonly Viewport viewport = camera.PixelViewport;

    /// <summary>Converts a position from world space to pixels from the lower left corner of the screen.</summary>
    public Vector2 ToScreen(Vector3 point)
    {
        var clipPosition = Vector4.Transform(new Vector4(point, 1), viewProjection);
        float w = clipPosition.W == 0 ? 1e-6f : clipPosition.W;
        var viewportPosition = new Vector2(.5f) + new Vector2(clipPosition.X, clipPosition.Y) / (2 * w);
        return new Vector2(viewport.X, viewport.Y) + viewportPosition * new Vector2(viewport.Width, viewport.Height);
    }
}
