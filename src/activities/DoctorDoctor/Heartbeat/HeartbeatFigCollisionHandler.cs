namespace Mobbi.DoctorDoctor;

/// <summary>
/// Collision handler of a figure in the heartbeat scene. The figure does not run away from a figure that is attached to a seat.
/// </summary>
sealed class HeartbeatFigCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !other.IsAttached;
}
