namespace Mobbi.Farm;

/// <summary>Throws one burst of the drops on its object, be they mud or water.</summary>
public sealed class SplashEffect : Component
{
    /// <summary>Drops in two colours, which fly about a unit a second before a burst multiplies that.</summary>
    public static InteractiveToy Of(Colour one, Colour other, float size) => new("Splash", thing =>
    {
        ParticleEffect.Splash.Build(thing);
        var drops = thing.Require<ParticleSystem>();
        drops.StartColours = [one, other];
        drops.Size = (size * .6f, size);
        drops.Speed = (1.2f, 2.2f);
        drops.Gravity = 24;
        thing.Add<SplashEffect>();
    });

    public void Burst(int numParticles, float speedMultiplier)
    {
        var particles = this.Require<ParticleSystem>();
        particles.SpeedFactor = speedMultiplier;
        particles.Emit(numParticles);
    }
}
