using Toybox.Toys.Scenery;

namespace Mobbi.FestiveFun;

/// <summary>Fire in the living room, which never goes out. Taps make it grow, and it shrinks again after a while.</summary>
public sealed class Fireplace_DECK : GrowingFire
{
    const float FlameStep = .3f;

    /// <summary>
    /// Time after which the fire shrinks to its initial size, in seconds. The time starts again whenever the fire has shrunk.
    /// </summary>
    public float timeToSettleDown = 10;

    /// <summary>Object with the particle effect for the sparks above the fire.</summary>
    public SceneObject fireOnParticles = null!;

    // Time since the fire was last reset to its initial size, in seconds.
    float animatedFireTime;

    protected override float MinFireLevel => .3f;

    protected override (string Burning, string Blaze, string Bubbling) Sounds =>
        (SFX.fe_campfire_burning_loop, SFX.fe_campfire_fire_blaze, "");

    protected override void OnStarted()
    {
        base.OnStarted();
        ResetFire();
        fireOnParticles.IsActive = true;
    }

    public override void ResetFire()
    {
        base.ResetFire();
        smokeParticleSystem.Clear();
        smokeParticleSystem.Play();
        HasRegularSmoke = true;
        flame.speed = 1;
        animatedFireTime = 0;
    }

    public void CanTouch(bool isTouchable) => IsTouchable = isTouchable;

    /// <summary>Stops the sounds of the fire, which keeps burning. Called when the player leaves.</summary>
    public void Leave() => StopFireSounds();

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
        HasRegularSmoke = false;
        Stir();
    }
}
