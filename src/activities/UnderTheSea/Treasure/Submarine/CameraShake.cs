namespace Mobbi.UnderTheSea;

/// <summary>Camera shake that lasts one second, for example after a bump.</summary>
sealed class CameraShake
{
    const float DistancePerMagnitude = .15f;

    Vector3 shakeOffset;

    /// <summary>Time since the shake started, in seconds. Stops at 1, when the shake is over.</summary>
    float time = 1;

    public void Start(Vector3 direction, float magnitude)
    {
        shakeOffset = direction.Normalized() * (magnitude * DistancePerMagnitude);
        time = 0;
    }

    /// <summary>Returns the camera offset for this frame. Call this once per frame.</summary>
    /// <param name="curve">Strength of the shake over time, from 0 to 1 seconds.</param>
    public Vector3 Update(KeyframeCurve curve)
    {
        time = time.MoveToward(1, Time.Delta);
        return shakeOffset * curve.Evaluate(time);
    }
}
