namespace Mobbi.Farm;

/// <summary>
/// Projects objects in the sky onto the screen. They keep their position and size on the screen wherever the camera is, as if they were
/// infinitely far away.
/// </summary>
readonly struct SkyView
{
    /// <summary>Height of the visible area of the sky, in units.</summary>
    const float Height = 9;

    /// <summary>Width of the visible area of the sky at an aspect ratio of 16:9, in units.</summary>
    const float Width = 16;

    /// <summary>Size of the sun, the moon and the stars at a scale of 1, in units.</summary>
    const float BodySize = .45f;

    readonly Camera camera;
    readonly float distance;

    /// <summary>Size of a sky unit, in world units.</summary>
    readonly float unit;

    readonly float bodyScale;

    /// <summary>Creates the current view of the sky.</summary>
    /// <param name="sky">Parent of the objects in the sky. Its z coordinate determines their distance.</param>
    public SkyView(Camera camera, Transform sky)
    {
        this.camera = camera;
        distance = sky.Position.Z - camera.Transform.Position.Z;
        unit = 2 * distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) / Height;
        bodyScale = unit * BodySize / sky.UnitScale;
    }

    /// <summary>Moves an object in the sky to the screen position of a marker, and applies the marker's scale.</summary>
    /// <param name="marker">Marker of the <see cref="DayNightCycle"/>.</param>
    public void Place(Transform body, Transform marker)
    {
        float x = marker.LocalPosition.X * camera.Aspect * Height / Width * unit;
        float y = marker.LocalPosition.Y * unit;
        body.SetPose(camera.Transform.PointToWorld(new(x, y, distance)), camera.Transform.Rotation);
        body.LocalScale = marker.LocalScale * bodyScale;
    }
}
