namespace Mobbi.FamilyCamping;

/// <summary>Surface of the river, with streaks that drift with the current, and spray at the rocks along the bank.</summary>
public sealed class RiverController : CampingFunRiver
{
    /// <summary>Speed of the streaks at a river speed of 1, in repeats of the pattern per second.</summary>
    public float riverParallaxingSpeed = -.15f;

    public Transform streaks = null!;

    /// <summary>Length of the pattern of streaks, after which it repeats, in units.</summary>
    public float repeat = 12;

    /// <summary>Particle systems of the spray at the rocks.</summary>
    public ParticleSystem[] rockParticleSystems = [];

    /// <summary>Emission rate of each spray at maximum speed, in particles per second.</summary>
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
