using Mobbi;

namespace Toybox.Toys.Household;

/// <summary>
/// Furniture that plays a sound and particle effects when tapped. An optional drawer slides open and closes again automatically.
/// </summary>
public class TappableEffect : AbstractTappable
{
    public List<ParticleSystem> particlesVFX = [];

    /// <summary>Duration of the particle effects, in seconds. A tap during this time does not restart them.</summary>
    public float restartVFXTime = 2;

    /// <summary>Name of the sound to play when the furniture is tapped. Empty for no sound.</summary>
    public string tapSound = "";

    public Transform? drawer;

    /// <summary>Local z position of the open drawer.</summary>
    public float maxOpenZ = .2f;

    /// <summary>Time that the drawer stays open before it closes automatically, in seconds.</summary>
    public float waitOpenTime;

    public string openSound = "";
    public string closeSound = "";

    /// <summary>
    /// Whether to ignore taps until the drawer has closed. Otherwise, a tap reopens the drawer from its current position.
    /// </summary>
    public bool ignoresTapsWhileOpen;

    // Animation of the drawer, or null for furniture without a drawer.
    DrawerSlide? drawerSlide;

    public bool IsParticlePlaying { get; private set; }

    public bool IsAnimating => drawerSlide is { IsRunning: true };

    /// <summary>Plays the sound and the particle effects, and opens the drawer. Called when the furniture is tapped.</summary>
    public virtual void RespondToTap()
    {
        if (ignoresTapsWhileOpen && IsAnimating) return;
        if (!IsParticlePlaying) PlayEffect();
        drawerSlide?.Start();
    }

    protected override void HandleTap() => RespondToTap();

    protected override void OnStarted()
    {
        foreach (var system in particlesVFX) system.Stop(clear: true);
        if (drawer.IsAlive()) drawerSlide = new(this, drawer);
    }

    /// <summary>Resets the particle effects and closes the drawer immediately, because their coroutines no longer run.</summary>
    protected override void OnDisabled()
    {
        IsParticlePlaying = false;
        drawerSlide?.Reset();
    }

    /// <summary>Plays <see cref="tapSound"/>. Override to choose a sound that depends on the state of the furniture.</summary>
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
}
