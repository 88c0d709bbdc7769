namespace Mobbi.RacingCars;

/// <summary>Ramp that makes a car jump, sometimes with a star above it.</summary>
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
        // The car still touches the ramp for some frames after it has taken off.
        if (car is CarNPC_GPRX { FreezeCarRotation: true }) return;
        base.TriggerObstacleHit(car);
        car.Jump(jumpPower);
        // The player's car can still use the ramp.
        if (car is CarNPC_GPRX) CanBeHit = true;
    }
}
