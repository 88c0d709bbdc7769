namespace Mobbi.DoctorDoctor;

/// <summary>Nobody steps aside for one who sits.</summary>
sealed class HeartbeatFigCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !other.IsAttached;
}
