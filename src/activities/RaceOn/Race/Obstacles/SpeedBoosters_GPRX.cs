namespace Mobbi.RacingCars;

/// <summary>Component for arrows on the road that double the speed of the player's car for some seconds when it drives over them.</summary>
public sealed class SpeedBoosters_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerSpeedBooster();
    }
}
