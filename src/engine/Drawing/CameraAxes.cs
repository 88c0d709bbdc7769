namespace Toybox;

/// <summary>World-space axes of a camera, used by billboards and ribbons to face the camera.</summary>
readonly struct CameraAxes(Camera camera)
{
    readonly Vector3 position = camera.Transform.Position;
    readonly Vector3 forward = camera.Transform.Forward;
    readonly bool isOrthographic = camera.OrthographicSize is not null;

    /// <summary>Unit vector pointing right on the screen.</summary>
    public Vector3 Right { get; } = camera.Transform.Right;

    /// <summary>Unit vector pointing up on the screen.</summary>
    public Vector3 Up { get; } = camera.Transform.Up;

    /// <summary>Returns the view direction from the camera to a position, not normalised.</summary>
    public Vector3 DirectionTo(Vector3 target) => isOrthographic ? forward : target - position;
}
