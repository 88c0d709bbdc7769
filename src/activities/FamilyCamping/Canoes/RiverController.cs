namespace Mobbi.FamilyCamping;

/// <summary>Surface of the river. Its streaks drift with the current, and the rocks at the bank spray.</summary>
public sealed class RiverController : CampingFunRiver
{
    /// <summary>Speed of the streaks at a river speed of 1, in pattern lengths per second.</summary>
    public float riverParallaxingSpeed = -.15f;

    public Transform streaks = null!;

    /// <summary>Length after which the pattern of streaks repeats, in units.</summary>
    public float repeat = 12;

    /// <summary>The sprays at the rocks.</summary>
    public ParticleSystem[] rockParticleSystems = [];

    /// <summary>Particles per second of each spray at maximum speed.</summary>
    public float riverParticleRate = 14;

    protected override void OnUpdate()
    {
        if (CanoeAdventureController.Instance is not { IsTransitionCompelte: true } trip) return;
        float x = streaks.LocalPosition.X + riverParallaxingSpeed * repeat * trip.RiverSpeedMultiplier * Time.Delta;
        streaks.LocalPosition = streaks.LocalPosition with { X = x.Wrapped(repeat) };
        float sprayFraction = MathF.Max(trip.RiverSpeedMultiplier / trip.MaxParallaxingSpeed, 0);
        foreach (var particles in rockParticleSystems) particles.Rate = sprayFraction * riverParticleRate;
    }
}
