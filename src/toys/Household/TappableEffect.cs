using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Furniture that answers a tap: it sounds and something spurts out of it, but not again until that is over. It may have a drawer, which
/// slides out meanwhile and in again by itself.
/// </summary>
public class TappableEffect : AbstractTappable
{
    /// <summary>Seconds in which the drawer slides out, for each second of the reaction.</summary>
    const float SlideFraction = .4f;

    public List<ParticleSystem> particlesVFX = [];

    public float restartVFXTime = 2;

    /// <summary>Without a name there is none.</summary>
    public string tapSound = "";

    public Transform? drawer;

    /// <summary>Its local z when it is open, and the seconds for which it stays so.⧉2</summary>
    public float maxOpenZ = .2f;
    public float waitOpenTime;

    /// <summary>How it slides out, and in.⧉2</summary>
    public string openSound = "";
    public string closeSound = "";

    /// <summary>Taps do nothing at all until the drawer is shut. Else it sets out anew from where it is.</summary>
    public bool ignoresTapsWhileOpen;

    float shutZ;
    Coroutine? sliding;

    public bool IsParticlePlaying { get; private set; }

    public bool IsAnimating => sliding is { IsRunning: true };

    /// <summary>What a tap does.</summary>
    public virtual void TapReaction()
    {
        if (ignoresTapsWhileOpen && IsAnimating) return;
        if (!IsParticlePlaying) React();
        if (drawer.IsAlive()) Restart(ref sliding, Slide(drawer));
    }

    protected override void HandleTap() => TapReaction();

    protected override void OnStarted()
    {
        foreach (var system in particlesVFX) system.Stop(clear: true);
        shutZ = drawer?.LocalPosition.Z ?? 0;
    }

    /// <summary>Sleeping, it would wait for ever.</summary>
    protected override void OnDisabled()
    {
        IsParticlePlaying = false;
        if (drawer.IsAlive()) drawer.LocalPosition = drawer.LocalPosition with { Z = shutZ };
    }

    /// <summary>For those whose sound depends on what they are.</summary>
    protected virtual void PlaySound() => Sound.PlayIfIdle(tapSound, Transform);

    void React()
    {
        IsParticlePlaying = true;
        PlaySound();
        foreach (var system in particlesVFX)
        {
            system.Clear();
            system.Play();
        }
        After(restartVFXTime, () =>
        {
            IsParticlePlaying = false;
            foreach (var system in particlesVFX) system.Stop();
        });
    }

    IEnumerator<Wait> Slide(Transform drawer)
    {
        Sound.Play(openSound, Transform);
        yield return To(maxOpenZ);
        yield return Wait.Seconds(waitOpenTime);
        Sound.Play(closeSound, Transform);
        yield return To(shutZ);

        Wait To(float end)
        {
            float start = drawer.LocalPosition.Z;
            return Over(SlideFraction * restartVFXTime, progress =>
                drawer.LocalPosition = drawer.LocalPosition with { Z = Blend.Lerp(start, end, Easing.Quadratic.Out(progress)) });
        }
    }
}
