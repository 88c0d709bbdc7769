namespace Mobbi.FamilyCamping;

/// <summary>River of the canoe trip, with streaks that drift with the current and spray at the rocks along the bank.</summary>
public sealed class RiverController : CampingFunRiver
{
    /// <summary>Scroll speed of the streaks at a river speed multiplier of 1, in pattern lengths per second.</summary>
    public float riverParallaxingSpeed = -.15f;

    public Transform streaks = null!;

    /// <summary>Length of the streaks' repeating pattern, in units.</summary>
    public float repeat = 12;

    /// <summary>Particle systems for the spray at the rocks along the bank.</summary>
    public ParticleSystem[] rockParticleSystems = [];

    /// <summary>Emission rate of the spray at each rock at maximum river speed, in particles per second.</summary>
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
