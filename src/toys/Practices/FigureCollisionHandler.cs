using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>
/// Runs from whoever walks into it, unless it has somewhere to go. A figure needs it only where it shall make way at once: those who stand
/// in each other are parted by the <see cref="CrowdAvoidance"/> of their place.
/// </summary>
public class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
