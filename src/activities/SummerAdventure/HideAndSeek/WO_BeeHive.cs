using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>Beehive that releases a swarm of bees when tapped.</summary>
sealed class WO_BeeHive : AbstractTappable
{
    /// <summary>Duration of the bees' flight and its sound, in seconds.</summary>
    const float FlightTime = 9;

    const string BuzzSound = "vo_sa_bees_long";

    public WayPathParticleSystem bees = null!;

    protected override void HandleTap()
    {
        if (bees.IsPlaying) return;
        Sound.Play(BuzzSound, Transform);
        bees.Play();
        After(FlightTime, () => bees.Stop(clear: true));
    }

    protected override void OnDisabled()
    {
        if (!bees.IsPlaying) return;
        bees.Stop(clear: true);
        Sound.FadeOut(BuzzSound, seconds: .4f, Transform);
    }
}
