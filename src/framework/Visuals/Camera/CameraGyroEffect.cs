namespace Mobbi;

/// <summary>
/// Gyro parallax effect: shifts the camera slightly when the device is tilted, while it keeps facing a pivot. Paused while the screen is
/// touched.
/// </summary>
public class CameraGyroEffect : Component
{
    public Transform camWrapper = null!;
    public Transform camPivot = null!;

    /// <summary>
    /// Range of the camera movement, in units. The camera shifts by up to half of X to each side, and by up to a quarter of Y up and down.
    /// </summary>
    public Vector2 gyroEffectExtent = new(2, 1);

    /// <summary>Smoothing time of the camera movement, in seconds.</summary>
    public float smoothTime = .1f;

    Vector3 smoothAcceleration = Accelerometer.Gravity;
    Vector3 smoothAccVelocity;

    // The late update runs after other code has moved the camera.
    protected override void OnLateUpdate()
    {
        if (Pointers.Fingers.Count == 0 && !Keyboard.IsAnyDown)
        {
            smoothAcceleration = Smooth.Damp(smoothAcceleration, Accelerometer.Gravity, ref smoothAccVelocity, smoothTime);
            float sideTilt = -Math.Clamp(smoothAcceleration.X, -.5f, .5f);
            float upwardTilt = Math.Clamp(-smoothAcceleration.Y, 0, 1) * .5f - .25f;
            camWrapper.LocalPosition = new(gyroEffectExtent.X * sideTilt, gyroEffectExtent.Y * upwardTilt, 0);
        }
        camWrapper.LookAt(camPivot.Position);
    }
}
