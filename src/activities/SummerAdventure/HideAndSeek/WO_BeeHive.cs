using Mobbi.Paths;

namespace Mobbi.SummerAdventure;

/// <summary>A tap sends its bees on a round.</summary>
sealed class WO_BeeHive : AbstractTappable
{
    /// <summary>Seconds that their round takes, and their humming with it.</summary>
    const float FlightTime = 9;

    public WayPathParticleSystem bees = null!;

    protected override void HandleTap()
    {
        if (bees.IsPlaying) return;
        Sound.Play("vo_sa_bees_long", Transform);
        bees.Play();
        After(FlightTime, () => bees.Stop(clear: true));
    }

    protected override void OnDisabled()
    {
        if (bees.IsPlaying) bees.Stop(clear: true);
    }
}
