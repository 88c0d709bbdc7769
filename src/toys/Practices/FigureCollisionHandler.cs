using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>
/// Lets an idle figure run away from another one that walks into it. Figures that merely overlap do not need this component: <see
/// cref="CrowdAvoidance"/> separates them.
/// </summary>
public class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
