namespace Mobbi.RacingCars;

/// <summary>Launches whoever drives onto it. Perhaps a star hangs above.</summary>
public sealed class Ramp_GPRX : Obstacle_GPRX
{
    public Collectable_GPRX? collectable;

    public float jumpPower = 1.5f;

    public override void SetLaneIndex(int lane)
    {
        base.SetLaneIndex(lane);
        collectable?.SetLaneIndex(lane);
    }

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        // It leaves the ramp only some frames after it has taken off.
        if (car is CarNPC_GPRX { FreezeCarRotation: true }) return;
        base.TriggerObstacleHit(car);
        car.Jump(jumpPower);
        // It is still there for the child.
        if (car is CarNPC_GPRX) CanBeHit = true;
    }
}
