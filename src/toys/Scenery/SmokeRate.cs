namespace Toybox.Toys.Scenery;

/// <summary>Rate at which a fire emits smoke, in particles per second. It changes smoothly, but rises at once for a puff.</summary>
sealed class SmokeRate
{
    const float PuffRate = 40;

    float rate = 2;
    float changeVelocity;
    float smoothTime = .2f;

    /// <summary>Moves the rate towards a target, and returns it. Call this method once per frame.</summary>
    public float Approach(float target)
    {
        rate = Smooth.Damp(rate, target, ref changeVelocity, smoothTime);
        return rate;
    }

    /// <summary>Raises the rate for a puff of smoke. From then on, the rate changes more slowly.</summary>
    public void Puff()
    {
        rate = PuffRate;
        smoothTime = .4f;
    }
}
