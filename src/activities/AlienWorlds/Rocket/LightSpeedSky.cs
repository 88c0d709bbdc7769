namespace Mobbi.SpaceShuttle;

/// <summary>
/// Touch area of the sky during the rocket's flight between planets. Tapping it emits sparks, makes the astronauts cheer, and ends the
/// flight early.
/// </summary>
public sealed class LightSpeedSky : AbstractTappable
{
    public PlanetTransitionController_RCKT flight = null!;
    public RocketLauncher_RCKT launcher = null!;
    public ParticleSystem sparks = null!;

    protected override void HandleTap()
    {
        sparks.Play();
        Sound.PlayIfIdle(Audio_SpaceShuttle.SFX.spsh_constellation_sparkles_tail);
        foreach (var astronaut in launcher.Astronauts)
        {
            if (astronaut.IsAttached) astronaut.Celebrate();
        }
        flight.SkipTransition();
    }
}
