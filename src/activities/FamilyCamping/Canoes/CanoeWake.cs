namespace Mobbi.FamilyCamping;

/// <summary>Ripple around a canoe and spray behind it. Both grow with the river's speed and are hidden while the canoe is lifted.</summary>
public sealed class CanoeWake : Component
{
    /// <summary>Minimum length of the ripple behind the canoe's centre, in toy units.</summary>
    const float MinRippleLength = 4.2f;

    /// <summary>Maximum length of the ripple behind the canoe's centre, in toy units.</summary>
    const float MaxRippleLength = 10.6f;

    const float RippleWidth = 3.4f;

    /// <summary>Smoothing rate of the ripple's length, per second.</summary>
    const float GrowthRate = 10;

    public CanoeController canoe = null!;
    public SpriteRenderer rippleMesh = null!;
    public ParticleSystem[] canoeParticleSystems = [];

    /// <summary>Emission rate of each spray emitter behind the canoe at maximum river speed, in particles per second.</summary>
    public float canoeParticleRate = 24;

    float length = MinRippleLength;

    protected override void OnUpdate()
    {
        bool isMoving = !canoe.IsInAir && canoe.controller.IsParalaxingEnabled;
        float speed = isMoving ? canoe.RelativeRiverSpeed : 0;
        foreach (var particles in canoeParticleSystems) particles.Rate = canoeParticleRate * speed;
        float targetLength = Math.Clamp(speed * MaxRippleLength, MinRippleLength, MaxRippleLength);
        length = Blend.Lerp(length, targetLength, GrowthRate * Time.Delta);
        rippleMesh.IsEnabled = !canoe.IsInAir;
        rippleMesh.Size = new(RippleWidth, length + MinRippleLength);
        rippleMesh.Transform.LocalPosition = rippleMesh.Transform.LocalPosition with { Z = (MinRippleLength - length) / 2 };
    }
}
