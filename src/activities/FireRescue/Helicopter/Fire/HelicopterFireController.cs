using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>A fire that shrinks while water is on it, and grows again slowly while there is none.</summary>
public sealed class HelicopterFireController : HelicopterMissionTarget, IVisibilityChangeHandler
{
    const string WaterQuenchingFire = "sfx_fr_water_quenching_fire";
    const string FireBurning = "sfx_fr_campfire_burning_loop";
    const string fireBlaze = "fire_blaze";

    /// <summary>Some part of the flame: the fire burns while it is in the picture.</summary>
    public Renderer fireRenderer = null!;

    public Transform fireBase = null!;

    /// <summary>Where water hits it.</summary>
    public CapsuleCollider fireCollider = null!;

    public ParticleSystem fireSmoke = null!;

    /// <summary>A puff to draw the child's eye.</summary>
    public ParticleSystem fireTimeoutSmoke = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? burning;

    float Strength => 1 - MissionProgress;

    bool IsAudible => HelicopterHighSceneController.Instance is { IsActiveScene: true };

    public override void HandleTimeout()
    {
        if (IsProgressComplete) return;
        fireTimeoutSmoke.Object.IsActive = true;
        fireTimeoutSmoke.Play();
        Sound.Fire(fireBlaze, Transform);
    }

    public override void StartHittingTarget()
    {
        base.StartHittingTarget();
        Change(WaterQuenchingFire, AudioId.WaterQuenchingFireStart, isOn: true);
    }

    public override void StopHittingTarget()
    {
        base.StopHittingTarget();
        Change(WaterQuenchingFire, AudioId.WaterQuenchingFireStop, isOn: false);
    }

    public void HandleVisibilityChanged(bool isVisible)
    {
        burning?.Stop();
        if (isVisible && !IsProgressComplete) burning = Run(Burn());
        else Change(FireBurning, AudioId.StopFireLoop, isOn: false);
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
        Change(WaterQuenchingFire, AudioId.WaterQuenchingFireStop, isOn: false);
        Change(FireBurning, AudioId.StopFireLoop, isOn: false);
    }

    void Change(string group, string audioEvent, bool isOn)
    {
        if (Sound.IsPlaying(group) != isOn && (IsAudible || !isOn)) Sound.Fire(audioEvent, Transform);
    }

    IEnumerator<Wait> Burn()
    {
        Change(FireBurning, AudioId.FireLoop, isOn: true);
        while (true)
        {
            fireSmoke.Rate = Strength * 5;
            fireCollider.Centre = fireCollider.Centre with { Y = -.8f + 1.2f * Strength };
            fireBase.LocalScale = new(MathF.Max(Strength, .01f));
            yield return Wait.Frame;
        }
    }
}
