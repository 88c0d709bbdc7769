namespace Toybox;

/// <summary>Directions of a camera in world space, by which billboards and ribbons turn towards it.</summary>
readonly struct CameraAxes(Camera camera)
{
    readonly Vector3 position = camera.Transform.Position;
    readonly Vector3 forward = camera.Transform.Forward;
    readonly bool isOrthographic = camera.OrthographicSize is not null;

    /// <summary>Unit vector to the camera's right.</summary>
    public Vector3 Right { get; } = camera.Transform.Right;

    /// <summary>Unit vector upward from the camera.</summary>
    public Vector3 Up { get; } = camera.Transform.Up;

    /// <summary>Returns the direction from the camera to a position. It is not normalised.</summary>
    public Vector3 DirectionTo(Vector3 target) => isOrthographic ? forward : target - position;
}
