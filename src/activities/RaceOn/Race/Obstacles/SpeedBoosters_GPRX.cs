namespace Mobbi.RacingCars;

/// <summary>Arrows on the road that make the child's car twice as fast for a while.</summary>
public sealed class SpeedBoosters_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerSpeedBooster();
    }
}
