namespace Mobbi.SpaceExplorers;

/// <summary>
/// Steam from the shuttle's engines on the launch pad, which comes out below the shuttle, to both sides and towards the viewer.
/// </summary>
/// <param name="defaultDustParticles">Particle systems below the shuttle.</param>
/// <param name="sidewaysDustParticles">Particle systems to the left and right.</param>
/// <param name="frontDustParticles">Particle systems facing the viewer.</param>
sealed class ShuttleSteam(
    ParticleSystem[] defaultDustParticles, ParticleSystem[] sidewaysDustParticles, ParticleSystem[] frontDustParticles)
{
    /// <summary>Gravity on the steam at ground level, in units per second squared. Negative, so that the steam rises.</summary>
    const float RisingGravity = -.02f;

    /// <summary>
    /// Gravity on the steam during the ascent, in units per second squared. Positive, so that the steam falls behind the shuttle.
    /// </summary>
    const float FallingGravity = .2f;

    readonly ParticleSystem[] allDustParticles = [.. defaultDustParticles, .. sidewaysDustParticles, .. frontDustParticles];

    /// <summary>Sets the steam's emission rates for all directions.</summary>
    public void Emit(SteamRates rates)
    {
        foreach (var steam in defaultDustParticles) steam.Rate = rates.Below;
        foreach (var steam in sidewaysDustParticles) steam.Rate = rates.Sideways;
        foreach (var steam in frontDustParticles) steam.Rate = rates.Front;
    }

    /// <summary>Sets whether the steam falls behind the ascending shuttle or rises from the ground.</summary>
    public void SetFalling(bool isFalling)
    {
        foreach (var steam in defaultDustParticles) steam.Gravity = isFalling ? FallingGravity : RisingGravity;
    }

    /// <summary>Coroutine that emits a dense cloud of steam for a second, and then restores the previous rates.</summary>
    /// <param name="rate">Emission rate during the burst, in particles per second per particle system.</param>
    public IEnumerator<Wait> Burst(float rate)
    {
        const float BurstSeconds = 1;
        float[] previousRates = [.. allDustParticles.Select(static steam => steam.Rate)];
        foreach (var steam in allDustParticles) steam.Rate = rate;
        yield return Wait.Seconds(BurstSeconds);
        for (int i = 0; i < previousRates.Length; i++) allDustParticles[i].Rate = previousRates[i];
    }
}
