using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Furniture that plays a sound and particle effects when tapped. Optionally, a drawer slides out and closes again automatically.
/// </summary>
public class TappableEffect : AbstractTappable
{
    /// <summary>Time that the drawer takes to open, and again to close, as a fraction of <see cref="restartVFXTime"/>.</summary>
    const float SlideFraction = .4f;

    public List<ParticleSystem> particlesVFX = [];

    /// <summary>Duration of the particle effects, in seconds. During this time, a tap does not restart them.</summary>
    public float restartVFXTime = 2;

    /// <summary>Name of the sound that plays when the furniture is tapped. Empty for no sound.</summary>
    public string tapSound = "";

    public Transform? drawer;

    /// <summary>Local z position of the open drawer.</summary>
    public float maxOpenZ = .2f;

    /// <summary>Time that the drawer stays open after a tap, in seconds.</summary>
    public float waitOpenTime;

    public string openSound = "";
    public string closeSound = "";

    /// <summary>
    /// Whether taps are ignored until the drawer is closed. Otherwise, a tap opens the drawer again from its current position.
    /// </summary>
    public bool ignoresTapsWhileOpen;

    // Local z position of the closed drawer, or null before the start.
    float? closedZ;
    Coroutine? sliding;

    public bool IsParticlePlaying { get; private set; }

    public bool IsAnimating => sliding is { IsRunning: true };

    /// <summary>Starts the particle effects and opens the drawer. Called when the furniture is tapped.</summary>
    public virtual void RespondToTap()
    {
        if (ignoresTapsWhileOpen && IsAnimating) return;
        if (!IsParticlePlaying) PlayEffect();
        if (drawer.IsAlive()) Restart(ref sliding, OpenAndClose(drawer));
    }

    protected override void HandleTap() => RespondToTap();

    protected override void OnStarted()
    {
        foreach (var system in particlesVFX) system.Stop(clear: true);
        closedZ = drawer?.LocalPosition.Z;
    }

    /// <summary>Resets the particle effects and closes the drawer, because the coroutines have stopped.</summary>
    protected override void OnDisabled()
    {
        IsParticlePlaying = false;
        if (drawer.IsAlive() && closedZ is { } z) SetZ(drawer, z);
    }

    /// <summary>Plays <see cref="tapSound"/>. Override this method to choose the sound by the state of the furniture.</summary>
    protected virtual void PlaySound() => Sound.PlayIfIdle(tapSound, Transform);

    void PlayEffect()
    {
        IsParticlePlaying = true;
        PlaySound();
        foreach (var system in particlesVFX)
        {
            system.Clear();
            system.Play();
        }
        After(restartVFXTime, StopEffect);
    }

    void StopEffect()
    {
        IsParticlePlaying = false;
        foreach (var system in particlesVFX) system.Stop();
    }

    IEnumerator<Wait> OpenAndClose(Transform drawer)
    {
        Sound.Play(openSound, Transform);
        yield return Slide(drawer, maxOpenZ);
        yield return Wait.Seconds(waitOpenTime);
        Sound.Play(closeSound, Transform);
        yield return Slide(drawer, closedZ ?? 0);
    }

    Wait Slide(Transform drawer, float end)
    {
        float start = drawer.LocalPosition.Z;
        return Over(SlideFraction * restartVFXTime, progress => SetZ(drawer, Blend.Lerp(start, end, Easing.Quadratic.Out(progress))));
    }

    static void SetZ(Transform drawer, float z) => drawer.LocalPosition = drawer.LocalPosition with { Z = z };
}
