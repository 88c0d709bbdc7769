namespace Mobbi.RacingCars;

/// <summary>Component for a speed booster: arrows on the road that double the speed of the player's car for a few seconds.</summary>
public sealed class SpeedBoosters_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerSpeedBooster();
    }
}
