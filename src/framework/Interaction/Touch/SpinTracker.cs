namespace Mobbi;

/// <summary>Measures the angular velocity of an object that the player rotates by dragging.</summary>
public sealed class SpinTracker(Transform target, float pointerX = 0)
{
    /// <summary>Interval over which the angular velocity is averaged, in seconds.</summary>
    const float SampleInterval = .05f;

    Quaternion previousRotation = target.Rotation;
    float previousX = pointerX;
    float elapsed;
    float angularVelocity;

    /// <summary>
    /// Returns the current angular velocity of the dragged object, in degrees per second. It is negative while the pointer moves to the
    /// right. Must be called once per frame of the drag.
    /// </summary>
    /// <param name="x">Horizontal position of the pointer, in any unit.</param>
    public float Measure(float x)
    {
        elapsed += Time.Delta;
        if (elapsed <= SampleInterval) return angularVelocity;
        int direction = x > previousX ? -1 : 1;
        angularVelocity = Angle.Between(target.Rotation, previousRotation) / elapsed * direction;
        previousRotation = target.Rotation;
        previousX = x;
        elapsed = 0;
        return angularVelocity;
    }
}
