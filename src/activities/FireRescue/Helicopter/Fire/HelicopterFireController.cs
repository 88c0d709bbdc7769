using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Fire that is the target of a helicopter mission. Shrinks while hit by water, and slowly grows back when the water stops.
/// </summary>
public sealed class HelicopterFireController : HelicopterMissionTarget, IVisibilityChangeHandler
{
    const string WaterQuenchingFire = "sfx_fr_water_quenching_fire";
    const string FireBurning = "sfx_fr_campfire_burning_loop";
    const string fireBlaze = "fire_blaze";

    // Emission rate of the smoke while the fire has its full strength, in particles per second.
    const float SmokeRate = 5;

    const float MinFlameScale = .01f;

    // Height of the fire's collider when the fire is almost out, in units.
    const float LowColliderHeight = -.8f;

    // Additional height of the fire's collider when the fire has its full strength, in units.
    const float ColliderRise = 1.2f;

    /// <summary>Renderer of the flames. The fire is active only while this renderer is visible.</summary>
    public Renderer fireRenderer = null!;

    public Transform fireBase = null!;

    /// <summary>Collider that detects water hitting the fire.</summary>
    public CapsuleCollider fireCollider = null!;

    public ParticleSystem fireSmoke = null!;

    /// <summary>Particle system for a puff of smoke that prompts an idle player.</summary>
    public ParticleSystem fireTimeoutSmoke = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? burning;

    // Strength of the fire, from 0 (out) to 1 (full strength).
    float Strength => 1 - MissionProgress;

    public override void HandleTimeout()
    {
        if (IsProgressComplete) return;
        fireTimeoutSmoke.Object.IsActive = true;
        fireTimeoutSmoke.Play();
        Sound.RaiseEvent(fireBlaze, Transform);
    }

    public override void StartHittingTarget()
    {
        base.StartHittingTarget();
        StartLoop(WaterQuenchingFire, AudioId.WaterQuenchingFireStart);
    }

    public override void StopHittingTarget()
    {
        base.StopHittingTarget();
        StopLoop(WaterQuenchingFire, AudioId.WaterQuenchingFireStop);
    }

    public void HandleVisibilityChanged(bool isVisible)
    {
        burning?.Stop();
        if (isVisible && !IsProgressComplete) burning = RunCoroutine(Burn());
        else StopLoop(FireBurning, AudioId.StopFireLoop);
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        VisibilityChanger.AddTo(fireRenderer, this);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        touchInput.OnTouch += HelicopterPointerNavigationController.Steer;
        OnProgressComplete += DisableFire;
        fireBase.LocalScale = Vector3.One;
        fireTimeoutSmoke.Object.IsActive = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        touchInput.OnTouch -= HelicopterPointerNavigationController.Steer;
        OnProgressComplete -= DisableFire;
        StopSounds();
    }

    void DisableFire()
    {
        StopSounds();
        fireSmoke.Rate = 0;
        burning?.Stop();
        fireBase.Object.IsActive = false;
    }

    void StopSounds()
    {
        StopLoop(WaterQuenchingFire, AudioId.WaterQuenchingFireStop);
        StopLoop(FireBurning, AudioId.StopFireLoop);
    }

    IEnumerator<Wait> Burn()
    {
        StartLoop(FireBurning, AudioId.FireLoop);
        while (true)
        {
            fireSmoke.Rate = Strength * SmokeRate;
            fireCollider.Centre = fireCollider.Centre with { Y = LowColliderHeight + ColliderRise * Strength };
            fireBase.LocalScale = new(MathF.Max(Strength, MinFlameScale));
            yield return Wait.NextFrame;
        }
    }
}
