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

    /// <summary>Minimum interval between the end of a fire and the start of the next one, in seconds.</summary>
    const float SecondsBetweenFires = 16;

    /// <summary>Multiplier of the flames' flicker speed after a tap or a hit by water.</summary>
    const float StirredFlickerSpeed = 4;

    /// <summary>Growth factor of the flames when the fire blazes up.</summary>
    const float FlameGrowthPerTap = 1.1f;

    /// <summary>Size of the flames when the fire starts, as a fraction of their size at the maximum fire level.</summary>
    const float SmallestFlameSize = .5f;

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

    FireSmoke smoke = null!;
    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float animVelocity;
    double timeOfLastFire = -SecondsBetweenFires;

    /// <summary>Current size of the fire, from 0 (out) to 1 (maximum).</summary>
    public float CurrentFireLevel { get; private set; }

    public bool IsBurning => CurrentFireLevel > 0;

    /// <summary>Changes the fire level, which ranges from 0 to 1, by a positive or negative amount.</summary>
    public void IncreaseFire(float amount)
    {
        CurrentFireLevel = Math.Clamp(CurrentFireLevel + amount, 0, 1);
        ShowLevel();
        if (IsBurning) FireGameController.Instance.FireAlive();
    }

    void ShowLevel()
    {
        waterTarget.IsActive = IsBurning;
        flames.Object.IsActive = IsBurning;
        float size = IsBurning ? SmallestFlameSize + (1 - SmallestFlameSize) * CurrentFireLevel : 0;
        // The height of the flames decreases faster than their width.
        targetFireScale = new(size, size * size, size);
    }

    public void OnPointerDown(PointerEvent pointer) => BlazeUp();

    public void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        IncreaseFire(-LevelLossPerWaterHit);
        if (!IsBurning) HandleExtinguished();
        flicker.speed = StirredFlickerSpeed;
        smoke.StartSteam();
    }

    void HandleExtinguished()
    {
        timeOfLastFire = Time.Now;
        FireGameController.Instance.FireExtinguished();
    }

    protected override void OnCreated() => smoke = new(smokeParticleSystem, aSourceSteamLoop, smokeParticleRate);

    protected override void OnStarted()
    {
        ShowLevel();
        CallEvery(SecondsBetweenFires, AutoCombust, FirstFireDelay);
    }

    protected override void OnUpdate()
    {
        if (CurrentFireLevel is > 0 and < 1) IncreaseFire(fireGrowSpeed * Time.Delta);
        aSourceFireLoop.PlayLoopAt(CurrentFireLevel);
        face.Model = smoke.IsWet ? FlameFaces.Gasp : FlameFaces.Grin;
        flames.LocalScale = Smooth.Damp(flames.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        flicker.speed = Smooth.Damp(flicker.speed, 1, ref animVelocity, fireSettleSmoothTime);
        smoke.Fade();
    }

    /// <summary>Lights the fire if it has been out for long enough.</summary>
    void AutoCombust()
    {
        if (!IsBurning && Time.Now >= timeOfLastFire + SecondsBetweenFires) BlazeUp();
    }

    /// <summary>Lights the fire, or makes it larger. The flames flicker fast for a moment.</summary>
    void BlazeUp()
    {
        IncreaseFire(LevelGainPerTap);
        flames.LocalScale *= FlameGrowthPerTap;
        flicker.speed = StirredFlickerSpeed;
        smoke.StartFlare();
        aSourceEffects.PlayOneShot(fireTapClip);
    }
}
