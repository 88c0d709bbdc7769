using Toybox.Toys.Scenery;

namespace Mobbi.FestiveFun;

/// <summary>Fire in the living room. It never goes out; taps make it grow, and after a while it shrinks again.</summary>
public sealed class Fireplace_DECK : GrowingFire
{
    const float FlameStep = .3f;

    /// <summary>Time until the fire shrinks back to its initial size, in seconds. Restarts whenever the fire has shrunk.</summary>
    public float timeToSettleDown = 10;

    /// <summary>Particle effect for the sparks above the fire.</summary>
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

    /// <summary>Stops the sounds of the fire, but keeps it burning. Called when the player leaves.</summary>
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
