namespace Mobbi.RacingCars;

/// <summary>Stars around a part that is new on a car. Copies play at once and remove themselves.</summary>
static class Puff
{
    static readonly Spray stars = new("New part", static system =>
    {
        Spray.Stars.Set(system);
        system.Shape = ParticleShape.Ball(1.6f, isHollow: true);
        system.PlaysOnStart = true;
    });

    public static SceneObject AddTo(SceneObject part, Vector3 at)
    {
        var puff = stars.Make(part.Transform, at, isActive: false);
        puff.With<SelfDestructor>();
        return puff;
    }
}
