namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the fire in front of the fire station, which lights on its own and grows. A tap makes it flare up, and each drop of water
/// makes it smaller.
/// </summary>
public sealed class Fire : Component, IHitByWaterHandler, IPointerDown
{
    /// <summary>Increase of the fire level with each tap. The fire level ranges from 0 to 1.</summary>
    const float LevelGainPerTap = .3f;

    /// <summary>Decrease of the fire level with each hit by water. The fire level ranges from 0 to 1.</summary>
    const float LevelLossPerWaterHit = .02f;

    /// <summary>Delay before the fire lights for the first time, in seconds.</summary>
    const float FirstFireDelay = 8;

    /// <summary>Minimum time between the end of the fire and its next start, in seconds.</summary>
    const float SecondsBetweenFires = 16;

    /// <summary>Time that the fire's smoke takes to fade after a tap, in seconds.</summary>
    const float FlareSmokeFadeTime = .4f;

    /// <summary>Time that the fire's smoke takes to fade after water hits the fire, in seconds.</summary>
    const float WaterSmokeFadeTime = 1;

    /// <summary>Multiplier of the flames' flicker speed after a tap or a hit by water.</summary>
    const float StirredFlickerSpeed = 4;

    const float MinAudibleVolume = .1f;

    /// <summary>Minimum smoke at which the fire counts as wet, as a fraction of the smoke after a hit by water.</summary>
    const float WetSmokeFraction = .4f;

    /// <summary>Factor by which the flames grow at once when the fire is stirred.</summary>
    const float FlameGrowthPerTap = 1.1f;

    /// <summary>Parent of the flames, whose scale follows the fire level.</summary>
    public Transform flames = null!;

    /// <summary>
    /// Collider object that the water hits while the fire is burning. It is inactive otherwise, so that the water flies past to the other
    /// fireman.
    /// </summary>
    public SceneObject waterTarget = null!;

    public Flicker flicker = null!;

    /// <summary>Renderer of the face in the flames, which grins, and gasps when it gets wet.</summary>
    public ModelRenderer face = null!;

    /// <summary>Smoothing time of the flames' size, in seconds.</summary>
    public float fireScaleSmoothTime = .2f;

    /// <summary>Smoothing time for the return of the flames' flicker speed to normal, in seconds.</summary>
    public float fireSettleSmoothTime = .5f;

    /// <summary>Increase of the fire level per second. The fire level ranges from 0 to 1.</summary>
    public float fireGrowSpeed = .1f;

    public ParticleSystem smokeParticleSystem = null!;

    /// <summary>Emission rate of the fire's smoke after it has been hit by water, in particles per second.</summary>
    public float smokeParticleRate = 10;

    /// <summary>Target at which the firemen aim while the fire is burning.</summary>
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

    /// <summary>Whether the current smoke is steam from a hit by water, and not from the flames.</summary>
    bool isSteaming;
    double timeOfLastFire = -SecondsBetweenFires;

    /// <summary>Current size of the fire, from 0 (out) to 1 (maximum).</summary>
    public float CurrentFireLevel { get; private set; }

    /// <summary>Changes the fire level, which ranges from 0 to 1, by a positive or negative amount.</summary>
    public void IncreaseFire(float amount)
    {
        float level = CurrentFireLevel + amount;
        CurrentFireLevel = Math.Clamp(level, 0, 1);
        waterTarget.IsActive = level > 0;
        flames.Object.IsActive = level > 0;
        float size = level > 0 ? .5f + .5f * CurrentFireLevel : 0;
        // The height of the flames decreases faster than their width.
        targetFireScale = new(size, size * size, size);
        if (level > 0) FireGameController.Instance.FireAlive();
    }

    public void OnPointerDown(PointerEvent pointer) => StirFire();

    public void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        IncreaseFire(-LevelLossPerWaterHit);
        if (CurrentFireLevel <= 0)
        {
            timeOfLastFire = Time.Now;
            FireGameController.Instance.FireExtinguished();
        }
        EmitSmoke(smokeParticleRate, isHitByWater: true);
    }

    protected override void OnStarted()
    {
        IncreaseFire(0);
        CallEvery(SecondsBetweenFires, AutoCombust, FirstFireDelay);
    }

    protected override void OnUpdate()
    {
        if (CurrentFireLevel is > 0 and < 1) IncreaseFire(fireGrowSpeed * Time.Delta);
        UpdateLoop(aSourceFireLoop, CurrentFireLevel, isAudible: CurrentFireLevel > 0);
        UpdateFlames();
        UpdateSmoke();
    }

    void UpdateFlames()
    {
        flames.LocalScale = Smooth.Damp(flames.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        bool isWet = isSteaming && currentSmokeRate > WetSmokeFraction * smokeParticleRate;
        face.Model = isWet ? FlameFaces.Gasp : FlameFaces.Grin;
        flicker.speed = Smooth.Damp(flicker.speed, 1, ref animVelocity, fireSettleSmoothTime);
    }

    /// <summary>Fades out the smoke and the sound of the steam.</summary>
    void UpdateSmoke()
    {
        float fadeTime = isSteaming ? WaterSmokeFadeTime : FlareSmokeFadeTime;
        currentSmokeRate = Smooth.Damp(currentSmokeRate, 0, ref smokeRateChangeVelocity, fadeTime);
        smokeParticleSystem.Rate = currentSmokeRate;
        float steamVolume = currentSmokeRate / smokeParticleRate;
        UpdateLoop(aSourceSteamLoop, MathF.Min(steamVolume, 1), isAudible: steamVolume > MinAudibleVolume);
    }

    /// <summary>Sets the volume of a looping sound, and starts or stops the sound if necessary.</summary>
    static void UpdateLoop(SoundSource loop, float volume, bool isAudible)
    {
        loop.Volume = volume;
        if (isAudible == loop.IsPlaying) return;
        if (isAudible) loop.Play();
        else loop.Stop();
    }

    /// <summary>Lights the fire if it has been out for long enough.</summary>
    void AutoCombust()
    {
        if (Time.Now >= timeOfLastFire + SecondsBetweenFires && CurrentFireLevel <= 0) StirFire();
    }

    void StirFire()
    {
        IncreaseFire(LevelGainPerTap);
        flames.LocalScale *= FlameGrowthPerTap;
        EmitSmoke(2 * smokeParticleRate, isHitByWater: false);
        aSourceEffects.PlayOneShot(fireTapClip);
    }

    /// <summary>Makes the flames flicker fast, and starts a cloud of smoke or steam.</summary>
    void EmitSmoke(float smokeRate, bool isHitByWater)
    {
        flicker.speed = StirredFlickerSpeed;
        currentSmokeRate = smokeRate;
        isSteaming = isHitByWater;
    }
}
