namespace Toybox.Toys.Scenery;

/// <summary>Emission rate of a fire's smoke, in particles per second. Changes smoothly, except for sudden puffs.</summary>
sealed class SmokeRate
{
    const float PuffRate = 40;

    float rate = 2;
    float changeVelocity;
    float smoothTime = .2f;

    /// <summary>Moves the emission rate towards a target and returns it. Must be called once per frame.</summary>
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
