namespace Mobbi.RacingCars;

/// <summary>Burst of stars for a new car part. Each copy plays immediately and then destroys itself.</summary>
static class NewPartEffect
{
    static readonly ParticleEffect stars = new("New part", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Shape = EmissionShape.Sphere(radius: 1.6f, isHollow: true);
        system.PlaysOnStart = true;
    });

    /// <summary>Adds an inactive star effect to a car part, as a prefab. Copies play when activated.</summary>
    public static SceneObject AddTo(SceneObject part, Vector3 position)
    {
        var effect = stars.Instantiate(part.Transform, position, isActive: false);
        effect.Add<SelfDestructor>();
        return effect;
    }
}
