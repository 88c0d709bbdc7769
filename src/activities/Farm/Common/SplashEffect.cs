namespace Mobbi.Farm;

/// <summary>Emits bursts of mud or water drops.</summary>
public sealed class SplashEffect : Component
{
    /// <summary>
    /// Creates a splash prefab with drops in two colours. Their speed is 1.2 to 2.2 units per second, scaled by the speed multiplier of
    /// each burst.
    /// </summary>
    /// <param name="first">First colour of the drops.</param>
    /// <param name="second">Second colour of the drops.</param>
    /// <param name="size">Maximum size of the drops.</param>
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
