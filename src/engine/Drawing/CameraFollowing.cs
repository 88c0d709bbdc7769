namespace Toybox;

/// <summary>Offsets and scale that keep the shadow bounds and the fog of a <see cref="LightingZone"/> in view of a moving camera.</summary>
/// <param name="Offset">Offset of the fog and of the lower edge of the bounds.</param>
/// <param name="UpperOffset">Vertical offset of the upper edge of the bounds, which always include the camera's look-at point.</param>
/// <param name="Scale">Scale factor of the bounds. Their lower edge stays at its height.</param>
readonly record struct CameraFollowing(Vector3 Offset, float UpperOffset, float Scale)
{
    public static readonly CameraFollowing None = new(Offset: default, UpperOffset: 0, Scale: 1);

    /// <summary>Calculates how the shadow bounds and the fog follow a camera that has moved or zoomed out.</summary>
    /// <param name="offset">Difference between the camera's current and default look-at point.</param>
    /// <param name="scale">Size of the visible area, relative to the default size.</param>
    public static CameraFollowing AfterMoving(Vector3 offset, float scale)
    {
        float rise = GetGroundRise(offset.Y);
        float depth = GetGroundDepth(offset.Z);
        return new(new(offset.X, rise, depth), UpperOffset: MathF.Max(offset.Y, rise), MathF.Max(scale, 1));
    }

    /// <summary>Returns the shadow bounds, moved and scaled to follow the camera.</summary>
    public Bounds ApplyTo(Bounds bounds)
    {
        var min = bounds.Min * new Vector3(Scale, 1, Scale) + Offset;
        var max = bounds.Max * Scale + Offset with { Y = UpperOffset };
        return new(min, max);
    }

    static float GetGroundRise(float cameraRise)
    {
        // Maximum vertical offsets at which the ground is still in view.
        const float MaxRise = 12;
        const float MaxFall = 5;
        const float CatchUpFactor = 2;
        if (cameraRise > MaxRise) return cameraRise - MaxRise;
        if (cameraRise >= -MaxFall) return 0;
        // The bounds move twice as fast as the camera until they have caught up with it.
        return MathF.Max(CatchUpFactor * (cameraRise + MaxFall), cameraRise);
    }

    static float GetGroundDepth(float cameraDepth)
    {
        // Maximum offset in depth at which the ground is still in view.
        const float MaxDepth = 6;
        return cameraDepth - Math.Clamp(cameraDepth, -MaxDepth, MaxDepth);
    }
}
