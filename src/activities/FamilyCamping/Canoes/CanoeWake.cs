namespace Mobbi.FamilyCamping;

/// <summary>The ring around a canoe and the spray behind it, which grow with the river's speed and end while it is lifted.</summary>
public sealed class CanoeWake : Component
{
    /// <summary>The length of the ring behind the canoe's middle, in the units of toys.⧉2</summary>
    const float MinRippleHeight = 4.2f;
    const float MaxRippleHeight = 10.6f;

    public CanoeController canoe = null!;
    public SpriteRenderer rippleMesh = null!;
    public ParticleSystem[] canoeParticleSystems = [];

    /// <summary>Drops a second from each spray, at the highest speed.</summary>
    public float canoeParticleRate = 24;

    float length = MinRippleHeight;

    protected override void OnUpdate()
    {
        float speed = canoe.IsInAir || !canoe.controller.IsParalaxingEnabled ? 0 : canoe.Multiplier;
        foreach (var particles in canoeParticleSystems) particles.Rate = canoeParticleRate * speed;
        length = Blend.Lerp(length, Math.Clamp(speed * MaxRippleHeight, MinRippleHeight, MaxRippleHeight), 10 * Time.Delta);
        rippleMesh.IsEnabled = !canoe.IsInAir;
        rippleMesh.Size = new(3.4f, length + MinRippleHeight);
        rippleMesh.Transform.LocalPosition = rippleMesh.Transform.LocalPosition with { Z = (MinRippleHeight - length) / 2 };
    }
}
