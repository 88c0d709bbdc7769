namespace Mobbi;

/// <summary>Particle emitter for crumbs in the colours of the food.</summary>
public class FoodParticles : Component
{
    ParticleSystem particles = null!;

    protected override void OnCreated() => particles = this.Require<ParticleSystem>();

    public void SetColors(RgbaColour color1, RgbaColour color2) => particles.StartColourRange = (color1, color2);

    public void Burst(int force)
    {
        particles.SpeedFactor = force;
        particles.Play();
    }
}
