namespace Mobbi.DoctorDoctor;

/// <summary>Steps aside for others, unless it has somewhere to go.</summary>
class FigureCollisionHandler : TottleCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        !ShouldIgnoreCollisions && this.Get<MobbiTottle>() is { IsBusy: false, IsAttached: false };
}
