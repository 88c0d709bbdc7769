namespace Mobbi;

/// <summary>A puff of crumbs in the colours of what is eaten.</summary>
public class FoodParticles : Component
{
    ParticleSystem particles = null!;

    public void SetColors(Tint color1, Tint color2) => particles.StartColour = (color1, color2);

    public void Burst(int force)
    {
        particles.SpeedFactor = force;
        particles.Play();
    }

    protected override void OnCreated() => particles = this.Require<ParticleSystem>();
}
