namespace Mobbi.DoctorDoctor;

/// <summary>Collision handler for figures in the heartbeat scene. They do not run away from seated figures that they bump into.</summary>
sealed class HeartbeatFigCollisionHandler : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) => base.ShouldFleeOnCollision(other) && !other.IsAttached;
}
