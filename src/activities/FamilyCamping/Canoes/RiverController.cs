namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for the river on the canoe trip, with streaks that drift with the current, and spray at the rocks along the bank.
/// </summary>
public sealed class RiverController : CampingFunRiver
{
    /// <summary>Speed of the drifting streaks at a river speed of 1, in repeats of their pattern per second.</summary>
    public float riverParallaxingSpeed = -.15f;

    public Transform streaks = null!;

    /// <summary>Length after which the pattern of drifting streaks repeats, in units.</summary>
    public float repeat = 12;

    /// <summary>Particle systems of the spray at the rocks along the bank.</summary>
    public ParticleSystem[] rockParticleSystems = [];

    /// <summary>Emission rate of each rock's spray at maximum speed, in particles per second.</summary>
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
