using Toybox.Toys.Household;

namespace Mobbi.FestiveFun;

/// <summary>Furniture or lights that emit particles when tapped. Drawers and books also slide out.</summary>
public sealed class TappableVFX_DECK : TappableEffect
{
    /// <summary>Restarts the tap sound, even if another object is playing it.</summary>
    protected override void PlaySound() => Sound.Restart(tapSound, Transform);
}
