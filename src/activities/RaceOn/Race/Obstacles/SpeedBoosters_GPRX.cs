namespace Mobbi.RacingCars;

/// <summary>Component for arrows on the road. When the player's car drives over them, its speed doubles for a few seconds.</summary>
public sealed class SpeedBoosters_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerSpeedBooster();
    }
}
