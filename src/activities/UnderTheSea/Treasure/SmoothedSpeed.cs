namespace Mobbi.UnderTheSea;

/// <summary>Speed that changes smoothly towards a target.</summary>
/// <param name="smoothTime">Approximate time to reach the target, in seconds.</param>
sealed class SmoothedSpeed(float smoothTime)
{
    float changeVelocity;

    public float Current { get; private set; }

    public float Target { get; set; }

    /// <summary>Sets both the current speed and the target, without smoothing.</summary>
    public void JumpTo(float speed)
    {
        Target = speed;
        Current = speed;
    }

    /// <summary>Moves the current speed towards the target. Call this once per frame.</summary>
    public void Update() => Current = Smooth.Damp(Current, Target, ref changeVelocity, smoothTime);
}
