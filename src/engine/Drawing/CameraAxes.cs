namespace Toybox;

/// <summary>Axes of a camera in world space, which billboards and ribbons use to face the camera.</summary>
readonly struct CameraAxes(Camera camera)
{
    readonly Vector3 position = camera.Transform.Position;
    readonly Vector3 forward = camera.Transform.Forward;
    readonly bool isOrthographic = camera.OrthographicSize is not null;

    /// <summary>Unit vector that points to the right on the screen.</summary>
    public Vector3 Right { get; } = camera.Transform.Right;

    /// <summary>Unit vector that points upwards on the screen.</summary>
    public Vector3 Up { get; } = camera.Transform.Up;

    /// <summary>Returns the direction from the camera to a position. It is not normalised.</summary>
    public Vector3 DirectionTo(Vector3 target) => isOrthographic ? forward : target - position;
}
