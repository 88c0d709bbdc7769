namespace Toybox.Toys.Scenery;

/// <summary>Smoke emission rate of a fire, in particles per second. Changes smoothly, except for sudden puffs.</summary>
sealed class SmokeRate
{
    const float PuffRate = 40;

    float rate = 2;
    float changeVelocity;
    float smoothTime = .2f;

    /// <summary>Smoothly moves the emission rate towards a target, and returns the new rate. Call this once per frame.</summary>
    public float Approach(float target)
    {
        rate = Smooth.Damp(rate, target, ref changeVelocity, smoothTime);
        return rate;
    }

    /// <summary>Increases the emission rate for a puff of smoke. From then on, the rate changes more slowly.</summary>
    public void Puff()
    {
        rate = PuffRate;
        smoothTime = .4f;
    }
}
