namespace Mobbi.SoundsOfSummer;

/// <summary>Particle effects of the disco: stars until the end, and fireworks at the beginning.</summary>
public sealed class DiscoParticlesVFX_SUNS : Component
{
    /// <summary>Time between two fireworks, in seconds.</summary>
    const float Pause = 3;

    public ParticleSystem starsVFX = null!;

    /// <summary>Positions of the fireworks, in their order.</summary>
    public Transform[] particlesVFX = [];

    Coroutine? fireworks;

    public void FlashStarsAndFireworks()
    {
        starsVFX.Play();
        Restart(ref fireworks, Fire());
    }

    /// <summary>Stops the stars. The remaining fireworks still go off.</summary>
    public void ResetStarsAndFireworks() => starsVFX.Stop();

    IEnumerator<Wait> Fire()
    {
        foreach (var target in particlesVFX)
        {
            FireworkEffects.Firework.Instantiate(target);
            Sound.Restart(SFX.sosu_fireworks_on_tap, target);
            yield return Wait.Seconds(Pause);
        }
    }
}
