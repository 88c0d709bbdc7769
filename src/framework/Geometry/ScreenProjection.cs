namespace Mobbi;

/// <summary>Where a camera shows points of the world, for those who ask about many at once.</summary>
readonly struct ScreenProjection(Camera eye)
{
    readonly Matrix4x4 view = eye.ViewProjection();
    readonly Vector4 frame = eye.PixelViewport;

    /// <summary>Pixels from the lower left.</summary>
    public Vector2 ToScreen(Vector3 point)
    {
        var spot = Vector4.Transform(new Vector4(point, 1), view);
        var share = new Vector2(.5f) + new Vector2(spot.X, spot.Y) / (2 * (spot.W == 0 ? 1e-6f : spot.W));
        return new Vector2(frame.X, frame.Y) + share * new Vector2(frame.Z, frame.W);
    }
}
