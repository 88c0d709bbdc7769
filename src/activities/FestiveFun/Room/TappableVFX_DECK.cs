using Toybox.Toys.Household;

namespace Mobbi.FestiveFun;

/// <summary>Furniture and lights that burst with joy at a tap; a drawer and a book slide out, too.</summary>
public sealed class TappableVFX_DECK : TappableEffect
{
    /// <summary>Even if another one has just been heard.</summary>
    protected override void PlaySound() => Sound.Restart(tapSound, Transform);
}
