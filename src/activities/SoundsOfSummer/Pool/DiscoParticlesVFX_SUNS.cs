namespace Mobbi.SoundsOfSummer;

/// <summary>Component that plays the particle effects of the disco: fireworks at the beginning, and stars until the end.</summary>
public sealed class DiscoParticlesVFX_SUNS : Component
{
    /// <summary>Interval between two fireworks of the disco, in seconds.</summary>
    const float FireworkInterval = 3;

    public ParticleSystem starsVFX = null!;

    /// <summary>Positions of the disco's fireworks, in the order in which they go off.</summary>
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

    /// <summary>Stops the stars of the disco. The remaining fireworks still go off.</summary>
    public void ResetStarsAndFireworks() => starsVFX.Stop();
}
