namespace Mobbi.UnderTheSea;

/// <summary>Shake of the camera that lasts for a second, for example after a bump.</summary>
sealed class CameraShake
{
    const float DistancePerMagnitude = .15f;

    Vector3 shakeOffset;

    /// <summary>Time since the start of the shake in seconds, up to 1.</summary>
    float time = 1;

    public void Start(Vector3 direction, float magnitude)
    {
        shakeOffset = direction.Normalized() * (magnitude * DistancePerMagnitude);
        time = 0;
    }

    /// <summary>Returns the offset of the camera in this frame. Called once per frame.</summary>
    /// <param name="curve">Strength of the shake for each point in time.</param>
    public Vector3 Update(KeyframeCurve curve)
    {
        time = time.MoveToward(1, Time.Delta);
        return shakeOffset * curve.Evaluate(time);
    }
}
