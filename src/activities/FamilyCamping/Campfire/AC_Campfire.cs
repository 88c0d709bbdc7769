namespace Mobbi.FamilyCamping;

/// <summary>The fire. A touch lights it or stirs it, it grows by itself and never goes out, and the fish is cooked over it.</summary>
public sealed class AC_Campfire : Component, IPointerDown
{
    const float TargetSmokeRate = 3;
    const float KindlingStrength = .3f;

    public Transform cookspot = null!;

    /// <summary>The size of the flames when stirred, and at rest.⧉2</summary>
    public float maximumFireSize = 1;
    public float settledFireSize = 1;

    public Flicker flame = null!;
    public float fireScaleSmoothTime = .2f;
    public float fireGrowSpeed = .1f;
    public float fireSettleSmoothTime = .5f;
    public ParticleSystem smokeParticleSystem = null!;

    Vector3 targetFireScale;
    Vector3 fireScaleVelocity;
    float animVelocity;
    float currentSmokeRate;
    float smokeRateChangeVelocity;
    float smokeRateChangeSmoothTime = .2f;
    double puffsUntil;

    public AC_Food? Cooking { get; private set; }

    /// <summary>0 is out, 1 is all that it gets.</summary>
    public float CurrentFireLevel { get; private set; }

    public void AddFoodToCook(AC_Food food)
    {
        Stoke();
        food.Transform.SetParent(cookspot, keepWorld: false);
        food.Transform.SetPose(cookspot.Position, cookspot.Rotation);
        Cooking = food;
    }

    public void RemoveFoodFromFire() => Cooking = null;

    /// <summary>A puff of smoke, also while it is out.</summary>
    public void HandleTimeOut()
    {
        puffsUntil = Time.Now + 1;
        Puff();
    }

    public void IncreaseFire(float amount)
    {
        CurrentFireLevel = Math.Clamp(CurrentFireLevel + amount, 0, 1);
        flame.Object.IsActive = CurrentFireLevel > 0;
        targetFireScale = new(CurrentFireLevel > 0 ? (.5f + .5f * CurrentFireLevel) * settledFireSize : 0);
    }

    /// <summary>Is heard from now on, if it burns.</summary>
    public void Crackle()
    {
        if (CurrentFireLevel > 0 && AC_Controller.Instance.IsActiveScene) Sound.Fire("campfire_burning_loop_start", Transform);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (flame.Transform.LocalScale.Y < maximumFireSize) Stoke();
        flame.Transform.LocalScale = Vector3.Min(flame.Transform.LocalScale * 1.1f, new(maximumFireSize));
        flame.speed = 4;
        Puff();
    }

    protected override void OnCreated()
    {
        flame.Transform.LocalScale = default;
        IncreaseFire(0);
    }

    protected override void OnUpdate()
    {
        if (CurrentFireLevel is > 0 and < 1) IncreaseFire(fireGrowSpeed * Time.Delta);
        flame.Transform.LocalScale = Smooth.Damp(flame.Transform.LocalScale, targetFireScale, ref fireScaleVelocity, fireScaleSmoothTime);
        flame.speed = Smooth.Damp(flame.speed, 1, ref animVelocity, fireSettleSmoothTime);
        currentSmokeRate = CurrentFireLevel > 0 || Time.Now < puffsUntil
            ? Smooth.Damp(currentSmokeRate, TargetSmokeRate, ref smokeRateChangeVelocity, smokeRateChangeSmoothTime) : 0;
        smokeParticleSystem.Rate = currentSmokeRate;
    }

    void Stoke()
    {
        IncreaseFire(KindlingStrength);
        Sound.Restart("sfx_or_campfire_fire_blaze", Transform);
        Crackle();
    }

    void Puff()
    {
        currentSmokeRate = 40;
        smokeRateChangeSmoothTime = .4f;
    }
}
