namespace Mobbi.RacingCars;

/// <summary>Stars around a part that is new on a car. Copies play at once and remove themselves.</summary>
static class NewPartEffect
{
    static readonly ParticleEffect stars = new("New part", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Shape = EmissionShape.Sphere(1.6f, isHollow: true);
        system.PlaysOnStart = true;
    });

    public static SceneObject AddTo(SceneObject part, Vector3 position)
    {
        var puff = stars.Instantiate(part.Transform, position, isActive: false);
        puff.Add<SelfDestructor>();
        return puff;
    }
}
