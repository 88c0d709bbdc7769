using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Furniture that plays a sound and particle effects when tapped. An optional drawer slides out and closes again by itself.
/// </summary>
public class TappableEffect : AbstractTappable
{
    /// <summary>Duration of the drawer's movement in each direction, relative to <see cref="restartVFXTime"/>.</summary>
    const float SlideFraction = .4f;

    public List<ParticleSystem> particlesVFX = [];

    /// <summary>Duration of the particle effects, in seconds. They do not start again before they have ended.</summary>
    public float restartVFXTime = 2;

    /// <summary>Empty for no sound.</summary>
    public string tapSound = "";

    public Transform? drawer;

    /// <summary>Local z of the open drawer.</summary>
    public float maxOpenZ = .2f;

    /// <summary>Time for which the drawer stays open, in seconds.</summary>
    public float waitOpenTime;

    public string openSound = "";
    public string closeSound = "";

    /// <summary>Whether taps are ignored until the drawer is shut. Otherwise, a tap opens it again from its current position.</summary>
    public bool ignoresTapsWhileOpen;

    float shutZ;
    Coroutine? sliding;

    public bool IsParticlePlaying { get; private set; }

    public bool IsAnimating => sliding is { IsRunning: true };

    /// <summary>Starts the particle effects and opens the drawer. Called when the furniture is tapped.</summary>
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

    /// <summary>Resets the state, because the coroutines that would do so have stopped.</summary>
    protected override void OnDisabled()
    {
        IsParticlePlaying = false;
        if (drawer.IsAlive()) drawer.LocalPosition = drawer.LocalPosition with { Z = shutZ };
    }

    /// <summary>Plays <see cref="tapSound"/>. Override it to choose the sound by the state of the furniture.</summary>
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
        yield return MoveTo(maxOpenZ);
        yield return Wait.Seconds(waitOpenTime);
        Sound.Play(closeSound, Transform);
        yield return MoveTo(shutZ);

        Wait MoveTo(float end)
        {
            float start = drawer.LocalPosition.Z;
            return Over(SlideFraction * restartVFXTime, progress =>
                drawer.LocalPosition = drawer.LocalPosition with { Z = Blend.Lerp(start, end, Easing.Quadratic.Out(progress)) });
        }
    }
}
