using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>
/// Makes an idle figure run away when another figure walks into it. Not needed to keep figures from overlapping, which
/// <see cref="CrowdAvoidance"/> does.
/// </summary>
public class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
