using Toybox.Toys.Scenery;

namespace Mobbi.FestiveFun;

/// <summary>Never goes out. Taps feed it, and after a while it is small again.</summary>
public sealed class Fireplace_DECK : GrowingFire
{
    const float FlameStep = .3f;

    /// <summary>Seconds from one time that it is small to the next.</summary>
    public float timeToSettleDown = 10;

    /// <summary>Sparks, for as long as it burns.</summary>
    public SceneObject fireOnParticles = null!;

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

    /// <summary>It burns on, and is not heard any more.</summary>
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
