using Mobbi;
using Mobbi.AttachPoints;

namespace Toybox.Toys.Scenery;

/// <summary>
/// A fire that is out until a tap lights it, and grows with each further one until it blazes and smokes. A pot on it damps it to a simmer;
/// without the pot it is out again.
/// </summary>
/// <example when="Watches the scenery" seen="OnTheRoad/Camp">
/// A fire that grows: derive from `GrowingFire`, set its `flame`, `smoke` and `potCookPoint`
/// </example>
public abstract class GrowingFire : AbstractTappable
{
    const float KindlingLevel = .3f;
    const float SimmerLevel = .1f;
    const float TapGrowth = 1.1f;
    const float StirredSpeed = 4;
    const float PuffSmokeRate = 40;
    const int Steam = 5;

    /// <summary>Its own scale is how large the fire is.</summary>
    public Flicker flame = null!;

    public ParticleSystem smokeParticleSystem = null!;

    /// <summary>Where a pot sits, if one can.</summary>
    public AttachPoint? potCookPoint;

    /// <summary>Of the flame, when it blazes.</summary>
    public float maximumFireSize = 1;

    /// <summary>Seconds in which the flame grows and calms down.⧉2</summary>
    public float fireScaleSmoothTime = .3f;
    public float fireSettleSmoothTime = .5f;

    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float currentSmokeRate = 2;
    float smokeRateChangeVelocity;
    float smokeRateChangeSmoothTime = .2f;
    float animVelocity;

    /// <summary>0 is out, 1 is all that it gets.</summary>
    public float CurrentFireLevel { get; private set; }

    public bool IsPotAttached { get; set; }

    /// <summary>Only a wisp, until the fire has been large.</summary>
    protected bool RegularSmoke { get; set; } = true;

    /// <summary>The smoke after a puff, in bits a second.</summary>
    protected virtual float TargetSmokeRate => 3;

    /// <summary>How much burns at least: more than 0 where it never goes out.</summary>
    protected virtual float MinFireLevel => 0;

    /// <summary>What is heard of it, and of a pot on it.</summary>
    protected abstract (string Burning, string Blaze, string Bubbling) Sounds { get; }

    public void ChangeFlame(float amount)
    {
        CurrentFireLevel = Math.Clamp(CurrentFireLevel + amount, MinFireLevel, 1);
        flame.Object.IsActive = CurrentFireLevel > 0;
        float width = CurrentFireLevel > 0 ? .5f + .5f * CurrentFireLevel : 0;
        targetFireScale = new(width, width * width, width);
    }

    public void ReduceFlame(float amount) => ChangeFlame(-amount);

    public virtual void ResetFire() => ChangeFlame(-CurrentFireLevel);

    /// <summary>That is how a pot on it answers.</summary>
    public void LetOffSteam()
    {
        smokeParticleSystem.Emit(Steam);
        Sound.Play("sfx_steam_puff", Transform);
    }

    /// <summary>Somebody plays with it, in whatever way.</summary>
    protected virtual void HandleTouched() { }

    /// <summary>Has been fed.</summary>
    protected virtual void HandleStoked() { }

    protected virtual void PlayFireSound(string sound) => Sound.PlayIfIdle(sound, Transform);

    protected virtual void HandleItemAttached(IAttachable item, AttachPoint point)
    {
        HandleTouched();
        PlayFireSound(Sounds.Bubbling);
        if (CurrentFireLevel > .2f) ResetFire();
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

    /// <summary>Burns on, but is not heard.</summary>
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
        flame.speed = Smooth.Damp(flame.speed, 1, ref animVelocity, fireSettleSmoothTime);
        smokeParticleSystem.Rate = RegularSmoke ? 1 : currentSmokeRate =
            Smooth.Damp(currentSmokeRate, TargetSmokeRate, ref smokeRateChangeVelocity, smokeRateChangeSmoothTime);
    }

    protected override void HandleTap()
    {
        HandleTouched();
        PlayFireSound(Sounds.Burning);
        if (potCookPoint is { IsAvailable: false })
        {
            LetOffSteam();
            return;
        }
        float height = flame.Transform.LocalScale.Y;
        if (height < maximumFireSize / 2) ChangeFlame(KindlingLevel);
        else if (height <= maximumFireSize)
        {
            ChangeFlame(1);
            RegularSmoke = false;
        }
        if (CurrentFireLevel > KindlingLevel) PlayFireSound(Sounds.Blaze);
        flame.Transform.LocalScale *= TapGrowth;
        if (flame.Transform.LocalScale.Y > maximumFireSize) flame.Transform.LocalScale = new(maximumFireSize);
        Stir();
        HandleStoked();
    }

    /// <summary>The flames leap for a moment, and a puff of smoke goes up.</summary>
    protected void Stir()
    {
        flame.speed = StirredSpeed;
        currentSmokeRate = PuffSmokeRate;
        smokeRateChangeSmoothTime = .4f;
    }
}
