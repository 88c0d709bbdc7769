namespace Mobbi.SoundsOfSummer;

/// <summary>Stars for as long as there is a party, and a few fireworks to begin with.</summary>
public sealed class DiscoParticlesVFX_SUNS : Component
{
    const float Pause = 3;

    public ParticleSystem starsVFX = null!;

    /// <summary>Where a firework goes off, one after the other.</summary>
    public Transform[] particlesVFX = [];

    Coroutine? fireworks;

    public void FlashStarsAndFireworks()
    {
        starsVFX.Play();
        Restart(ref fireworks, Fire());
    }

    /// <summary>Fireworks that are on their way still go off.</summary>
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
