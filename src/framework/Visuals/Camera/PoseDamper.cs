namespace Mobbi;

/// <summary>Smoothly moves and rotates an object towards a target pose, and keeps its velocity between frames.</summary>
struct PoseDamper
{
    Vector3 positionVelocity;
    float rotationVelocity;

    /// <summary>Returns the object's position in the next frame. Must be called once per frame.</summary>
    /// <param name="smoothTime">Approximate time to reach the target, in seconds.</param>
    public Vector3 Approach(Vector3 position, Vector3 target, float smoothTime) =>
        Smooth.Damp(position, target, ref positionVelocity, smoothTime);

    /// <summary>Returns the object's rotation in the next frame. Must be called once per frame.</summary>
    /// <param name="smoothTime">Approximate time to reach the target, in seconds.</param>
    public Quaternion Approach(Quaternion rotation, Quaternion target, float smoothTime) =>
        GeometryClasses.SmoothDampRotation(rotation, target, ref rotationVelocity, smoothTime);
}
