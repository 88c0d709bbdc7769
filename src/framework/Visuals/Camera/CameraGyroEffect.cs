namespace Mobbi;

/// <summary>Sways the camera with the device, around the middle of what it shows. A touch holds it still.</summary>
public class CameraGyroEffect : Component
{
    public Transform camWrapper = null!;
    public Transform camPivot = null!;

    /// <summary>How far it sways, in units: half of it to each side, a quarter up and down.</summary>
    public Vector2 gyroEffectExtent = new(2, 1);

    /// <summary>Seconds.</summary>
    public float smoothTime = .1f;

    Vector3 smoothAcceleration = Accelerometer.Gravity;
    Vector3 smoothAccVelocity;

    // After the view has moved.
    protected override void OnLateUpdate()
    {
        if (Pointers.Fingers.Count == 0 && !Keyboard.IsAnyDown)
        {
            smoothAcceleration = Smooth.Damp(smoothAcceleration, Accelerometer.Gravity, ref smoothAccVelocity, smoothTime);
            float x = -Math.Clamp(smoothAcceleration.X, -.5f, .5f);
            float y = Math.Clamp(-smoothAcceleration.Y, 0, 1) * .5f - .25f;
            camWrapper.LocalPosition = new(gyroEffectExtent.X * x, gyroEffectExtent.Y * y, 0);
        }
        camWrapper.LookAt(camPivot.Position);
    }
}
