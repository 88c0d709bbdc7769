using Toybox.Toys.Scenery;

namespace Mobbi.FestiveFun;

/// <summary>Fire that never goes out. Taps make it larger, and after some time it is small again.</summary>
public sealed class Fireplace_DECK : GrowingFire
{
    const float FlameStep = .3f;

    /// <summary>Interval at which the fire becomes small again, in seconds.</summary>
    public float timeToSettleDown = 10;

    /// <summary>Sparks above the fire.</summary>
    public SceneObject fireOnParticles = null!;

    // Seconds since the fire was last reset.
    float animatedFireTime;

    protected override float MinFireLevel => .3f;

    protected override (string Burning, string Blaze, string Bubbling) Sounds =>
        (SFX.fe_campfire_burning_loop, SFX.fe_campfire_fire_blaze, "");

    public override void ResetFire()
    {
        base.ResetFire();
        smokeParticleSystem.Clear();
        smokeParticleSystem.Play();
        RegularSmoke = true;
        flame.speed = 1;
        animatedFireTime = 0;
    }

    public void CanTouch(bool isTouchable) => IsTouchable = isTouchable;

    /// <summary>Stops the sounds of the fire. Called when the player leaves; the fire keeps burning.</summary>
    public void Leave() => StopFireSounds();

    protected override void OnStarted()
    {
        base.OnStarted();
        ResetFire();
        fireOnParticles.IsActive = true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        animatedFireTime += Time.Delta;
        if (animatedFireTime >= timeToSettleDown) ResetFire();
    }

    protected override void HandleTap()
    {
        PlayFireSound(Sounds.Blaze);
        PlayFireSound(Sounds.Burning);
        if (CurrentFireLevel < maximumFireSize) ChangeFlame(FlameStep);
        RegularSmoke = false;
        Stir();
    }
}
