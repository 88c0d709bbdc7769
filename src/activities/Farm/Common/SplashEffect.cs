namespace Mobbi.Farm;

/// <summary>Component that emits bursts of mud or water drops.</summary>
public sealed class SplashEffect : Component
{
    /// <summary>
    /// Creates the prefab of a splash with drops in two colours. The speed of the drops is 1.2 to 2.2 units per second, multiplied by the
    /// strength of the burst.
    /// </summary>
    public static InteractiveToy CreatePrefab(Colour first, Colour second, float size) => new("Splash", sceneObject =>
    {
        ParticleEffect.Splash.Build(sceneObject);
        var drops = sceneObject.Require<ParticleSystem>();
        drops.StartColourChoices = [first, second];
        drops.Size = (size * .6f, size);
        drops.Speed = (1.2f, 2.2f);
        drops.Gravity = 24;
        sceneObject.Add<SplashEffect>();
    });

    public void Burst(int numParticles, float speedMultiplier)
    {
        var particles = this.Require<ParticleSystem>();
        particles.SpeedFactor = speedMultiplier;
        particles.Emit(numParticles);
    }
}
