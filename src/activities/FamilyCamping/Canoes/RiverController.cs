namespace Mobbi.FamilyCamping;

/// <summary>The river's surface: its streaks drift with the current, and the rocks by the bank spray.</summary>
public sealed class RiverController : CampingFunRiver
{
    /// <summary>Repeats of the streaks in a second, for each unit of the river's speed.</summary>
    public float riverParallaxingSpeed = -.15f;

    public Transform streaks = null!;

    /// <summary>Units after which the streaks repeat.</summary>
    public float repeat = 12;

    public ParticleSystem[] rockParticleSystems = [];

    /// <summary>Drops a second from each rock, at the highest speed.</summary>
    public float riverParticleRate = 14;

    protected override void OnUpdate()
    {
        if (CanoeAdventureController.Instance is not { IsTransitionCompelte: true } trip) return;
        float x = streaks.LocalPosition.X + riverParallaxingSpeed * repeat * trip.RiverSpeedMultiplier * Time.Delta;
        streaks.LocalPosition = streaks.LocalPosition with { X = x.Wrapped(repeat) };
        foreach (var particles in rockParticleSystems)
            particles.Rate = MathF.Max(trip.RiverSpeedMultiplier / trip.MaxParallaxingSpeed, 0) * riverParticleRate;
    }
}
