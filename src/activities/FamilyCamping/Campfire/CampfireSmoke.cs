namespace Mobbi.FamilyCamping;

/// <summary>Smoke of the campfire: a steady column while the fire burns, and a thick puff after a touch.</summary>
sealed class CampfireSmoke(ParticleSystem particles)
{
    /// <summary>Emission rate while the campfire burns, in particles per second.</summary>
    const float TargetSmokeRate = 3;

    /// <summary>Emission rate at the start of a puff, in particles per second.</summary>
    const float PuffSmokeRate = 40;

    float currentSmokeRate;
    float smokeRateChangeVelocity;
    float smokeRateChangeSmoothTime = .2f;
    double smokesUntil;

    /// <summary>Emits a puff of smoke.</summary>
    /// <param name="minSeconds">Minimum duration of the smoke if the campfire is not burning, in seconds.</param>
    public void Puff(float minSeconds = 0)
    {
        smokesUntil = Math.Max(smokesUntil, Time.Now + minSeconds);
        currentSmokeRate = PuffSmokeRate;
        smokeRateChangeSmoothTime = .4f;
    }

    /// <summary>Smoothly returns the emission rate to normal after a puff. Call this once per frame.</summary>
    public void Update(bool isBurning)
    {
        bool isSmoking = isBurning || Time.Now < smokesUntil;
        if (isSmoking)
            currentSmokeRate = Smooth.Damp(currentSmokeRate, TargetSmokeRate, ref smokeRateChangeVelocity, smokeRateChangeSmoothTime);
        else
            currentSmokeRate = 0;
        particles.Rate = currentSmokeRate;
    }
}
