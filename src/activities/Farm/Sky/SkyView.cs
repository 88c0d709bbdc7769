namespace Mobbi.Farm;

/// <summary>
/// Screen area of the sky as the camera currently sees it. Objects in the sky keep their position and size on the screen, as if they were
/// infinitely far away.
/// </summary>
readonly struct SkyView
{
    /// <summary>Height of the screen, in units of the sky.</summary>
    const float Height = 9;

    /// <summary>Width of the screen at an aspect ratio of 16:9, in units of the sky.</summary>
    const float Width = 16;

    /// <summary>Size of the sun, the moon and the stars in units of the sky, at a scale of 1.</summary>
    const float BodySize = .45f;

    readonly Camera camera;
    readonly float distance;

    /// <summary>Length of a unit of the sky in world units.</summary>
    readonly float unit;

    readonly float bodyScale;

    /// <param name="sky">Object at the depth of the sky, and parent of the objects in it.</param>
    public SkyView(Camera camera, Transform sky)
    {
        this.camera = camera;
        distance = sky.Position.Z - camera.Transform.Position.Z;
        unit = 2 * distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) / Height;
        bodyScale = unit * BodySize / sky.UnitScale;
    }

    /// <summary>Places an object in the sky where a marker of the <see cref="DayNightCycle"/> is.</summary>
    public void Place(Transform body, Transform marker)
    {
        float x = marker.LocalPosition.X * camera.Aspect * Height / Width * unit;
        float y = marker.LocalPosition.Y * unit;
        body.SetPose(camera.Transform.PointToWorld(new(x, y, distance)), camera.Transform.Rotation);
        body.LocalScale = marker.LocalScale * bodyScale;
    }
}
