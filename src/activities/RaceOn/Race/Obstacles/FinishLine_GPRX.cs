namespace Mobbi.RacingCars;

/// <summary>Finish line of the race, with an arch. Appears once the player has collected ten stars.</summary>
public sealed class FinishLine_GPRX : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        if (car is CarNPC_GPRX) return;
        base.TriggerObstacleHit(car);
        SceneController_GPRX.Instance.TriggerFinishLine();
    }
}
