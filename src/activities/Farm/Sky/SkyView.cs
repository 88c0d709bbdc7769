namespace Mobbi.Farm;

/// <summary>
/// Projects sky objects onto the screen. They keep their screen position and size wherever the camera is, as if infinitely far away.
/// </summary>
readonly struct SkyView
{
    /// <summary>Height of the visible sky, in sky units.</summary>
    const float Height = 9;

    /// <summary>Width of the visible sky at an aspect ratio of 16:9, in sky units.</summary>
    const float Width = 16;

    /// <summary>Size of the sun, moon and stars at a scale of 1, in sky units.</summary>
    const float BodySize = .45f;

    readonly Camera camera;
    readonly float distance;

    /// <summary>Size of one sky unit in world units.</summary>
    readonly float unit;

    readonly float bodyScale;

    /// <summary>Creates the sky projection for the camera's current position.</summary>
    /// <param name="sky">Parent of the sky objects. Its z coordinate determines their distance.</param>
    public SkyView(Camera camera, Transform sky)
    {
        this.camera = camera;
        distance = sky.Position.Z - camera.Transform.Position.Z;
        unit = 2 * distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) / Height;
        bodyScale = unit * BodySize / sky.UnitScale;
    }

    /// <summary>Places a sky object at the screen position of a marker, with the marker's scale.</summary>
    /// <param name="marker">Marker of the <see cref="DayNightCycle"/>.</param>
    public void Place(Transform body, Transform marker)
    {
        float x = marker.LocalPosition.X * camera.Aspect * Height / Width * unit;
        float y = marker.LocalPosition.Y * unit;
        body.SetPose(camera.Transform.PointToWorld(new(x, y, distance)), camera.Transform.Rotation);
        body.LocalScale = marker.LocalScale * bodyScale;
    }
}
