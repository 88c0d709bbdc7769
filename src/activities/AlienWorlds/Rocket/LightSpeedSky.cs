namespace Mobbi.SpaceShuttle;

/// <summary>All that one sees between two planets. A tap makes sparks, and is the sign to arrive.</summary>
public sealed class LightSpeedSky : AbstractTappable
{
    public PlanetTransitionController_RCKT flight = null!;
    public ParticleSystem sparks = null!;

    protected override void HandleTap()
    {
        sparks.Play();
        Sound.PlayOnce(Audio_SpaceShuttle.SFX.spsh_constellation_sparkles_tail);
        flight.SkipTransition();
    }
}
