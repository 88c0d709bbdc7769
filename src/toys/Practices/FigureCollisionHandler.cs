using Mobbi.Tottle;

namespace Toybox.Toys.Practices;

/// <summary>Steps aside for others, unless it has somewhere to go.</summary>
public class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
