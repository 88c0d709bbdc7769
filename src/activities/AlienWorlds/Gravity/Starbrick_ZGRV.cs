using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>A star that flashes in one colour after the other, in whichever world.</summary>
public sealed class Starbrick_ZGRV : AbstractTappable
{
    FlashingStar Star => field ??= this.Require<FlashingStar>();

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.rem_brick_starlight, Transform);
        Star.TurnOn();
    }
}
