namespace Mobbi.FamilyCamping;

/// <summary>Campfire, over which the family cooks fish. A touch lights or stokes it. It then grows by itself, and never goes out.</summary>
public sealed class AC_Campfire : Component, IPointerDown
{
    /// <summary>Increase in the strength of the fire (0 to 1) for each touch.</summary>
    const float KindlingStrength = .3f;

    /// <summary>Position of the fish while it cooks over the fire.</summary>
    public Transform cookspot = null!;

    /// <summary>Maximum scale of the flames right after a touch.</summary>
    public float maximumFireSize = 1;

    /// <summary>Scale of the flames at full strength, once they have settled after a touch.</summary>
    public float settledFireSize = 1;

    public Flicker flame = null!;

    /// <summary>Smoothing time for the scale of the flames, in seconds.</summary>
    public float fireScaleSmoothTime = .2f;

    /// <summary>Growth rate of the fire's strength (0 to 1), per second.</summary>
    public float fireGrowSpeed = .1f;

    /// <summary>Smoothing time for the flicker speed of the flames, which a touch raises, in seconds.</summary>
    public float fireSettleSmoothTime = .5f;

    public ParticleSystem smokeParticleSystem = null!;

    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float animVelocity;
    CampfireSmoke smoke = null!;

    /// <summary>Food that is cooking over the fire, or null.</summary>
    public AC_Food? Cooking { get; private set; }

    /// <summary>Strength of the campfire, from 0 (not burning) to 1.</summary>
    public float CurrentFireLevel { get; private set; }

    bool IsBurning => CurrentFireLevel > 0;

    public void AddFoodToCook(AC_Food food)
    {
        Stoke();
        food.Transform.SetParent(cookspot, keepWorld: false);
        food.Transform.SetPose(cookspot.Position, cookspot.Rotation);
        Cooking = food;
    }

    public void RemoveFoodFromFire() => Cooking = null;

    /// <summary>Emits a puff of smoke to prompt an idle player, even if the campfire is not burning.</summary>
    public void HandleTimeOut() => smoke.Puff(minSeconds: 1);

    public void IncreaseFire(float amount)
    {
        CurrentFireLevel = Math.Clamp(CurrentFireLevel + amount, 0, 1);
        UpdateFlameTarget();
    }

    /// <summary>Starts the crackling sound if the campfire is burning.</summary>
    public void PlayCrackle()
    {
        if (IsBurning && AC_Controller.Instance.IsActiveScene) Sound.RaiseEvent("campfire_burning_loop_start", Transform);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        const float TapGrowth = 1.1f;
        const float TapFlameSpeed = 4;
        if (flame.Transform.LocalScale.Y < maximumFireSize) Stoke();
        flame.Transform.LocalScale = Vector3.Min(flame.Transform.LocalScale * TapGrowth, new(maximumFireSize));
        flame.speed = TapFlameSpeed;
        smoke.Puff();
    }

    protected override void OnCreated()
    {
        smoke = new(smokeParticleSystem);
        flame.Transform.LocalScale = default;
        UpdateFlameTarget();
    }

    protected override void OnUpdate()
    {
        if (CurrentFireLevel is > 0 and < 1) IncreaseFire(fireGrowSpeed * Time.Delta);
        flame.Transform.LocalScale = Smooth.Damp(flame.Transform.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        flame.speed = Smooth.Damp(flame.speed, 1, ref animVelocity, fireSettleSmoothTime);
        smoke.Update(IsBurning);
    }

    void UpdateFlameTarget()
    {
        // Scale of the flames right after the fire has been lit, relative to their scale at full strength.
        const float MinScale = .5f;
        flame.Object.IsActive = IsBurning;
        targetFireScale = new(IsBurning ? (MinScale + (1 - MinScale) * CurrentFireLevel) * settledFireSize : 0);
    }

    void Stoke()
    {
        IncreaseFire(KindlingStrength);
        Sound.Restart("sfx_or_campfire_fire_blaze", Transform);
        PlayCrackle();
    }
}
