namespace Mobbi.SoundsOfSummer;

/// <summary>Particle effects for the pool party's disco: fireworks at the start, and stars until the end.</summary>
public sealed class DiscoParticlesVFX_SUNS : Component
{
    /// <summary>Interval between fireworks, in seconds.</summary>
    const float FireworkInterval = 3;

    public ParticleSystem starsVFX = null!;

    /// <summary>Positions of the fireworks, in firing order.</summary>
    public Transform[] particlesVFX = [];

    Coroutine? fireworks;

    public void FlashStarsAndFireworks()
    {
        starsVFX.Play();
        Restart(ref fireworks, SetOffFireworks());
    }

    IEnumerator<Wait> SetOffFireworks()
    {
        foreach (var launchPoint in particlesVFX)
        {
            FireworkEffects.Firework.Instantiate(launchPoint);
            Sound.Restart(SFX.sosu_fireworks_on_tap, launchPoint);
            yield return Wait.Seconds(FireworkInterval);
        }
    }

    /// <summary>Stops emitting stars when the disco ends. Any remaining fireworks still go off.</summary>
    public void ResetStarsAndFireworks() => starsVFX.Stop();
}
