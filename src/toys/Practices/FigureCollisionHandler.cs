using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>
/// Makes an idle figure run away from a figure that walks into it. Figures that only overlap do not need this component, because <see
/// cref="CrowdAvoidance"/> separates them.
/// </summary>
public class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
