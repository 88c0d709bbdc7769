namespace Mobbi.RescueAdventure;

/// <summary>A fire that lights itself, grows, flares up under a finger, and shrinks with every drop that hits it.</summary>
public sealed class Fire : Component, IHitByWaterHandler, IPointerDown
{
    /// <summary>Strength that a finger adds, and that a drop takes.⧉2</summary>
    const float FlareUp = .3f;
    const float Drop = .02f;

    /// <summary>Seconds until it is lit for the first time, and that it stays out at least.⧉2</summary>
    const float FirstFireDelay = 8;
    const float Pause = 16;

    /// <summary>How fast it dances when somebody stirs it.</summary>
    const float StirredPace = 4;

    const float MinAudibleVolume = .1f;

    /// <summary>What is as large as the flames.</summary>
    public Transform flames = null!;

    /// <summary>What water hits as long as it burns. When it is out, the firemen spray each other over it.</summary>
    public SceneObject heat = null!;

    public Flicker flicker = null!;

    /// <summary>It grins, until it gets wet.</summary>
    public ModelRenderer face = null!;

    /// <summary>Seconds in which the flames take their size, and in which they calm down.⧉2</summary>
    public float fireScaleSmoothTime = .2f;
    public float fireSettleSmoothTime = .5f;

    /// <summary>Strength gained in a second.</summary>
    public float fireGrowSpeed = .1f;

    public ParticleSystem smokeParticleSystem = null!;

    /// <summary>Puffs a second that a drop makes.</summary>
    public float smokeParticleRate = 10;

    /// <summary>Where the firemen aim.</summary>
    public Transform fireSquirtTarget = null!;

    public SoundSource aSourceFireLoop = null!;
    public SoundSource aSourceSteamLoop = null!;
    public SoundSource aSourceEffects = null!;

    public SoundClip fireTapClip = null!;

    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float animVelocity;
    float currentSmokeRate;
    float smokeRateChangeVelocity;
    float smokeRateChangeSmoothTime = .2f;
    double timeOfLastFire = -Pause;

    /// <summary>0 is out, 1 is the most.</summary>
    public float CurrentFireLevel { get; private set; }

    public void IncreaseFire(float amount)
    {
        float level = CurrentFireLevel + amount;
        CurrentFireLevel = Math.Clamp(level, 0, 1);
        heat.IsActive = level > 0;
        flames.Object.IsActive = level > 0;
        float size = level > 0 ? .5f + .5f * CurrentFireLevel : 0;
        // It loses height faster than width.
        targetFireScale = new(size, size * size, size);
        if (level > 0) FireGameController.Instance.FireAlive();
    }

    public void OnPointerDown(PointerEvent pointer) => Flare();

    public void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        IncreaseFire(-Drop);
        if (CurrentFireLevel <= 0)
        {
            timeOfLastFire = Time.Now;
            FireGameController.Instance.FireExtinguished();
        }
        flicker.speed = StirredPace;
        currentSmokeRate = smokeParticleRate;
        smokeRateChangeSmoothTime = 1;
    }

    protected override void OnStarted()
    {
        IncreaseFire(0);
        CallEvery(Pause, AutoCombust, FirstFireDelay);
    }

    protected override void OnUpdate()
    {
        if (CurrentFireLevel is > 0 and < 1) IncreaseFire(fireGrowSpeed * Time.Delta);
        SetLoopVolume(aSourceFireLoop, CurrentFireLevel, CurrentFireLevel > 0);
        flames.LocalScale = Smooth.Damp(flames.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        face.Model = currentSmokeRate > .4f * smokeParticleRate && smokeRateChangeSmoothTime == 1 ? FlameFaces.Gasp : FlameFaces.Grin;
        flicker.speed = Smooth.Damp(flicker.speed, 1, ref animVelocity, fireSettleSmoothTime);
        currentSmokeRate = Smooth.Damp(currentSmokeRate, 0, ref smokeRateChangeVelocity, smokeRateChangeSmoothTime);
        smokeParticleSystem.Rate = currentSmokeRate;
        float steam = currentSmokeRate / smokeParticleRate;
        SetLoopVolume(aSourceSteamLoop, MathF.Min(steam, 1), steam > MinAudibleVolume);
    }

    static void SetLoopVolume(SoundSource loop, float volume, bool isHeard)
    {
        loop.Volume = volume;
        if (isHeard == loop.IsPlaying) return;
        if (isHeard) loop.Play();
        else loop.Stop();
    }

    void AutoCombust()
    {
        if (Time.Now >= timeOfLastFire + Pause && CurrentFireLevel <= 0) Flare();
    }

    void Flare()
    {
        IncreaseFire(FlareUp);
        flames.LocalScale *= 1.1f;
        flicker.speed = StirredPace;
        currentSmokeRate = 2 * smokeParticleRate;
        smokeRateChangeSmoothTime = .4f;
        aSourceEffects.PlayOneShot(fireTapClip);
    }
}
