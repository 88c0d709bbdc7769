namespace Mobbi;

/// <summary>Cached camera projection for efficiently converting many positions from world space to screen space.</summary>
readonly struct ScreenProjection(Camera camera)
{
    readonly Matrix4x4 viewProjection = camera.ViewProjection();
    readonly Viewport viewport = camera.PixelViewport;

    /// <summary>Converts a world position to a screen position, in pixels from the lower left corner.</summary>
    public Vector2 ToScreen(Vector3 point)
    {
        var clipPosition = Vector4.Transform(new Vector4(point, 1), viewProjection);
        float w = clipPosition.W == 0 ? 1e-6f : clipPosition.W;
        var viewportPosition = new Vector2(.5f) + new Vector2(clipPosition.X, clipPosition.Y) / (2 * w);
        return new Vector2(viewport.X, viewport.Y) + viewportPosition * new Vector2(viewport.Width, viewport.Height);
    }
}
