namespace Mobbi.RacingCars;

/// <summary>Arrows on the road that give the player's car a speed boost: double speed for a few seconds.</summary>
public sealed class SpeedBoosters_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerSpeedBooster();
    }
}
