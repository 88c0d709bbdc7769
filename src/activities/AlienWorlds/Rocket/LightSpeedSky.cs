namespace Mobbi.SpaceShuttle;

/// <summary>All that one sees between two planets. A tap makes sparks, whoever flies cheers, and they arrive.</summary>
public sealed class LightSpeedSky : AbstractTappable
{
    public PlanetTransitionController_RCKT flight = null!;
    public RocketLauncher_RCKT launcher = null!;
    public ParticleSystem sparks = null!;

    protected override void HandleTap()
    {
        sparks.Play();
        Sound.PlayIfIdle(Audio_SpaceShuttle.SFX.spsh_constellation_sparkles_tail);
        foreach (var tottle in launcher.Astronauts)
            if (tottle.IsAttached) tottle.Celebrate();
        flight.SkipTransition();
    }
}
