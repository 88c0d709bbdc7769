namespace Mobbi.AmusementPark;

/// <summary>Smoke from the train's chimney, which thickens while the train is driven and otherwise thins out.</summary>
/// <param name="timeParticles">Particle system that emits particles over time.</param>
/// <param name="distanceParticles">Particle system that emits particles as the train moves.</param>
sealed class ChimneySmoke(ParticleSystem timeParticles, ParticleSystem distanceParticles)
{
    /// <summary>Increase in the smoke's emission rates per second, at a train speed of 1.</summary>
    const float TimeRateIncrease = 8;

    /// <summary>Decrease in the smoke's emission rates per second.</summary>
    const float RateDecreasePerSecond = 5;

    const float MaxTimeRate = 8;
    const float MinDistanceRate = 1.5f;
    const float MaxDistanceRate = 3;

    /// <summary>Minimum scale of the smoke particles.</summary>
    const float MinSmokeScale = .3f;

    /// <summary>Maximum scale of the smoke particles.</summary>
    const float MaxSmokeScale = .6f;

    /// <summary>Change in the scale of the smoke particles per second.</summary>
    const float SmokeScaleChangePerSecond = 10;

    float timeRate;
    float distanceRate;
    float particleScale = MinSmokeScale;

    /// <summary>Thickens the smoke. Call this every frame while the train is driven.</summary>
    /// <param name="speed">Speed of the train.</param>
    public void Increase(float speed)
    {
        float increase = MathF.Abs(speed) * Time.Delta * TimeRateIncrease;
        timeRate = Math.Clamp(timeRate + increase, 0, MaxTimeRate);
        distanceRate = Math.Clamp(distanceRate + increase, 0, MaxDistanceRate);
        ScaleBy(Time.Delta * SmokeScaleChangePerSecond);
        UpdateParticles();
    }

    void ScaleBy(float change) => particleScale = Math.Clamp(particleScale + change, MinSmokeScale, MaxSmokeScale);

    void UpdateParticles()
    {
        timeParticles.Rate = timeRate;
        distanceParticles.RateOverDistance = distanceRate;
        distanceParticles.SizeFactor = particleScale;
        timeParticles.SizeFactor = particleScale;
    }

    /// <summary>Thins out the smoke. Call this once per frame.</summary>
    public void Decrease()
    {
        float decrease = Time.Delta * RateDecreasePerSecond;
        timeRate = Math.Clamp(timeRate - decrease, 0, MaxTimeRate);
        distanceRate = Math.Clamp(distanceRate - decrease, MinDistanceRate, MaxDistanceRate);
        ScaleBy(-Time.Delta * SmokeScaleChangePerSecond);
        UpdateParticles();
    }

    public void Stop()
    {
        timeRate = 0;
        distanceRate = 0;
        UpdateParticles();
    }
}
