namespace Mobbi;

/// <summary>Where a camera shows points of the world, for those who ask about many at once.</summary>
readonly struct ScreenProjection(Camera camera)
{
    readonly Matrix4x4 view = camera.ViewProjection();
    readonly Vector4 frame = camera.PixelViewport;

    /// <summary>Pixels from the lower left.</summary>
    public Vector2 ToScreen(Vector3 point)
    {
        var spot = Vector4.Transform(new Vector4(point, 1), view);
        var fraction = new Vector2(.5f) + new Vector2(spot.X, spot.Y) / (2 * (spot.W == 0 ? 1e-6f : spot.W));
        return new Vector2(frame.X, frame.Y) + fraction * new Vector2(frame.Z, frame.W);
    }
}
