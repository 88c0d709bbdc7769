using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Star-shaped brick that flashes in several colours when tapped.</summary>
public sealed class Starbrick_ZGRV : AbstractTappable
{
    FlashingStar Star => field ??= this.Require<FlashingStar>();

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.rem_brick_starlight, Transform);
        Star.TurnOn();
    }
}
