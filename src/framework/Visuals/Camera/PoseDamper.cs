namespace Mobbi;

/// <summary>Smooth damping of a position and rotation towards a target. Stores the velocities between frames.</summary>
struct PoseDamper
{
    Vector3 positionVelocity;
    float rotationVelocity;

    /// <summary>Returns the smoothed position for the next frame. Call this once per frame.</summary>
    /// <param name="smoothTime">Approximate time to reach the target, in seconds.</param>
    public Vector3 Approach(Vector3 position, Vector3 target, float smoothTime) =>
        Smooth.Damp(position, target, ref positionVelocity, smoothTime);

    /// <summary>Returns the smoothed rotation for the next frame. Call this once per frame.</summary>
    /// <param name="smoothTime">Approximate time to reach the target, in seconds.</param>
    public Quaternion Approach(Quaternion rotation, Quaternion target, float smoothTime) =>
        GeometryClasses.SmoothDampRotation(rotation, target, ref rotationVelocity, smoothTime);
}
