using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Base class for fires that the player lights with a tap. Further taps make the fire larger, until it blazes and smokes. A pot on the fire
/// reduces it to a simmer, and removing the pot puts it out.
/// </summary>
/// <example section="Scenery and effects" seen="OnTheRoad/Camp">Derive from it, and set `flame`, `smoke` and `potCookPoint`</example>
public abstract class GrowingFire : AbstractTappable
{
    const float KindlingLevel = .3f;
    const float SimmerLevel = .1f;
    const float TapGrowth = 1.1f;
    const float StirredSpeed = 4;
    const int SteamParticles = 5;

    /// <summary>Maximum size at which a fire keeps burning under a pot, from 0 to 1. A larger fire is reduced to a simmer.</summary>
    const float MaxLevelUnderPot = .2f;

    /// <summary>Flames of the fire. Their scale shows the size of the fire.</summary>
    public Flicker flame = null!;

    public ParticleSystem smokeParticleSystem = null!;

    /// <summary>Attach point for a pot on the fire, or null if the fire has none.</summary>
    public AttachPoint? potCookPoint;

    /// <summary>Maximum scale of the flames, reached when the fire blazes.</summary>
    public float maximumFireSize = 1;

    /// <summary>Approximate time for the flames to reach a new size, in seconds.</summary>
    public float fireScaleSmoothTime = .3f;

    /// <summary>Approximate time for the flames to calm down after a tap, in seconds.</summary>
    public float fireSettleSmoothTime = .5f;

    readonly SmokeRate smokeRate = new();
    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float flameSpeedVelocity;

    /// <summary>Size of the fire, from 0 (out) to 1 (maximum).</summary>
    public float CurrentFireLevel { get; private set; }

    public bool IsPotAttached { get; set; }

    /// <summary>Whether the fire emits only light smoke. Becomes false once the fire has blazed up.</summary>
    protected bool HasRegularSmoke { get; set; } = true;

    /// <summary>
    /// Smoke emission rate once the fire has blazed up, in particles per second. Each tap temporarily increases the rate.
    /// </summary>
    protected virtual float TargetSmokeRate => 3;

    /// <summary>Minimum size of the fire, from 0 to 1. Greater than 0 for a fire that cannot be extinguished.</summary>
    protected virtual float MinFireLevel => 0;

    /// <summary>Names of the fire's sounds: burning, blazing up, and a bubbling pot.</summary>
    protected abstract (string Burning, string Blaze, string Bubbling) Sounds { get; }

    /// <summary>Whether a pot covers the fire.</summary>
    bool IsCovered => potCookPoint is { IsAvailable: false };

    /// <summary>Changes the size of the fire by the given amount, clamped between <see cref="MinFireLevel"/> and 1.</summary>
    public void ChangeFlame(float amount)
    {
        CurrentFireLevel = Math.Clamp(CurrentFireLevel + amount, MinFireLevel, 1);
        flame.Object.IsActive = CurrentFireLevel > 0;
        float width = CurrentFireLevel > 0 ? .5f + .5f * CurrentFireLevel : 0;
        targetFireScale = new(width, width * width, width);
    }

    public void ReduceFlame(float amount) => ChangeFlame(-amount);

    public virtual void ResetFire() => ChangeFlame(-CurrentFireLevel);

    /// <summary>Emits a puff of steam from the pot on the fire. Called when the player taps the fire while it has a pot on it.</summary>
    public void LetOffSteam()
    {
        smokeParticleSystem.Emit(SteamParticles);
        Sound.Play("sfx_steam_puff", Transform);
    }

    /// <summary>Called when the player taps the fire, puts a pot on it or removes the pot.</summary>
    protected virtual void HandleTouched() { }

    /// <summary>Called when a tap has made the fire larger.</summary>
    protected virtual void HandleStoked() { }

    protected virtual void PlayFireSound(string sound) => Sound.PlayIfIdle(sound, Transform);

    protected virtual void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        HandleTouched();
        PlayFireSound(Sounds.Bubbling);
        if (CurrentFireLevel > MaxLevelUnderPot) ResetFire();
        ChangeFlame(SimmerLevel);
        IsPotAttached = true;
    }

    protected virtual void HandleItemDetached(IAttachable item, AttachPoint point)
    {
        HandleTouched();
        StopFireSounds();
        ResetFire();
        IsPotAttached = false;
    }

    /// <summary>Stops the sounds of the fire. The fire continues to burn.</summary>
    protected void StopFireSounds()
    {
        Sound.Stop(Sounds.Bubbling, Transform);
        Sound.Stop(Sounds.Burning, Transform);
    }

    protected override void OnStarted()
    {
        smokeParticleSystem.Rate = 1;
        flame.Transform.LocalScale = default;
        ChangeFlame(0);
        if (potCookPoint is null) return;
        potCookPoint.OnItemAttached += HandleItemAttached;
        potCookPoint.OnItemDetached += HandleItemDetached;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (potCookPoint is null) return;
        potCookPoint.OnItemAttached -= HandleItemAttached;
        potCookPoint.OnItemDetached -= HandleItemDetached;
    }

    protected override void OnUpdate()
    {
        flame.Transform.LocalScale = Smooth.Damp(flame.Transform.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        flame.speed = Smooth.Damp(flame.speed, 1, ref flameSpeedVelocity, fireSettleSmoothTime);
        smokeParticleSystem.Rate = HasRegularSmoke ? 1 : smokeRate.Approach(TargetSmokeRate);
    }

    protected override void HandleTap()
    {
        HandleTouched();
        PlayFireSound(Sounds.Burning);
        if (IsCovered) LetOffSteam();
        else Stoke();
    }

    void Stoke()
    {
        float flameHeight = flame.Transform.LocalScale.Y;
        if (flameHeight < maximumFireSize / 2) ChangeFlame(KindlingLevel);
        else if (flameHeight <= maximumFireSize) Blaze();
        if (CurrentFireLevel > KindlingLevel) PlayFireSound(Sounds.Blaze);
        SwellFlame();
        Stir();
        HandleStoked();
    }

    /// <summary>Makes the fire blaze at full size. From then on, it emits heavier smoke.</summary>
    void Blaze()
    {
        ChangeFlame(1);
        HasRegularSmoke = false;
    }

    /// <summary>Enlarges the flames instantly, before they approach their target size.</summary>
    void SwellFlame()
    {
        flame.Transform.LocalScale *= TapGrowth;
        if (flame.Transform.LocalScale.Y > maximumFireSize) flame.Transform.LocalScale = new(maximumFireSize);
    }

    /// <summary>Makes the flames flicker faster for a while, and emits a puff of smoke.</summary>
    protected void Stir()
    {
        flame.speed = StirredSpeed;
        smokeRate.Puff();
    }
}
