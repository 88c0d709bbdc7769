namespace Mobbi.DoctorDoctor;

/// <summary>
/// Collision handler for figures in the heartbeat scene. A figure does not run away when it bumps into one that is seated.
/// </summary>
sealed class HeartbeatFigCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !other.IsAttached;
}
