namespace Mobbi.RescueAdventure;

/// <summary>
/// Fire in front of the fire station, which ignites on its own and grows. Tapping it makes it flare up, and water puts it out.
/// </summary>
public sealed class Fire : Component, IHitByWaterHandler, IPointerDown
{
    /// <summary>Increase of <see cref="CurrentFireLevel"/> per tap.</summary>
    const float LevelGainPerTap = .3f;

    /// <summary>Decrease of <see cref="CurrentFireLevel"/> per hit by water.</summary>
    const float LevelLossPerWaterHit = .02f;

    /// <summary>Delay before the first fire ignites, in seconds.</summary>
    const float FirstFireDelay = 8;

    /// <summary>Minimum delay between one fire going out and the next one igniting, in seconds.</summary>
    const float SecondsBetweenFires = 16;

    /// <summary>Flicker speed multiplier of the flames right after a tap or a hit by water.</summary>
    const float StirredFlickerSpeed = 4;

    /// <summary>Scale multiplier of the flames when the fire flares up.</summary>
    const float FlameGrowthPerTap = 1.1f;

    /// <summary>Minimum size of the flames, as a fraction of their maximum size.</summary>
    const float SmallestFlameSize = .5f;

    /// <summary>Parent of the flames, scaled with the fire level.</summary>
    public Transform flames = null!;

    /// <summary>
    /// Collider object for the water. Active only while the fire is burning, so that the water otherwise flies past and can reach the other
    /// fireman.
    /// </summary>
    public SceneObject waterTarget = null!;

    public Flicker flicker = null!;

    /// <summary>Renderer of the face in the flames, which grins, or gasps when it is wet.</summary>
    public ModelRenderer face = null!;

    /// <summary>Smoothing time for changes in the size of the flames, in seconds.</summary>
    public float fireScaleSmoothTime = .2f;

    /// <summary>Smoothing time for the flicker speed to return to normal, in seconds.</summary>
    public float fireSettleSmoothTime = .5f;

    /// <summary>Growth rate of the fire: increase of <see cref="CurrentFireLevel"/> per second.</summary>
    public float fireGrowSpeed = .1f;

    public ParticleSystem smokeParticleSystem = null!;

    /// <summary>Emission rate of the steam after a hit by water, in particles per second.</summary>
    public float smokeParticleRate = 10;

    /// <summary>Aim target of the firemen while the fire is burning.</summary>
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

    /// <summary>Current intensity of the fire, from 0 (out) to 1 (maximum).</summary>
    public float CurrentFireLevel { get; private set; }

    public bool IsBurning => CurrentFireLevel > 0;

    /// <summary>Changes <see cref="CurrentFireLevel"/>, clamped to the range from 0 to 1.</summary>
    /// <param name="amount">Change of the level. Negative to weaken the fire.</param>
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

    /// <summary>Ignites the fire if it has been out for long enough.</summary>
    void AutoCombust()
    {
        if (!IsBurning && Time.Now >= timeOfLastFire + SecondsBetweenFires) BlazeUp();
    }

    /// <summary>Ignites the fire, or makes it flare up if it is already burning.</summary>
    void BlazeUp()
    {
        IncreaseFire(LevelGainPerTap);
        flames.LocalScale *= FlameGrowthPerTap;
        flicker.speed = StirredFlickerSpeed;
        smoke.StartFlare();
        aSourceEffects.PlayOneShot(fireTapClip);
    }
}
