namespace Mobbi.RacingCars;

/// <summary>A traffic cone that flies off into the sky, spinning.</summary>
public sealed class Cone_GPRX : Obstacle_GPRX
{
    const float Seconds = 3;
    const float Height = 50;

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        base.TriggerObstacleHit(car);
        Transform.SpinTo(new(0, 1080, 2160), Seconds).Eased(Ease.Linear);
        Transform.MoveTo(Seconds, y: Height);
        car.Stutter();
    }
}
