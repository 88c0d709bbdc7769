namespace Mobbi.RacingCars;

/// <summary>Banana peel that makes a car slip and spin.</summary>
public sealed class DriveTimeSlippingObstacle : Obstacle_GPRX
{
    public override void TriggerObstacleHit(Car_GPRX car)
    {
        base.TriggerObstacleHit(car);
        Transform.ScaleTo(0, seconds: .2f).WithEase(Ease.Linear);
        car.Slip();
        if (car is CarNPC_GPRX) return;
        SceneController_GPRX.Instance.TriggerBananaHit();
        Sound.Restart(SFX.rcrs_screensplash);
        Sound.Restart(SFX.rcrs_car_spin_skid, Transform);
    }
}
