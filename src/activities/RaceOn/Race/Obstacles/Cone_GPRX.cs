namespace Mobbi.RacingCars;

/// <summary>Traffic cone that spins up into the sky when a car hits it.</summary>
public sealed class Cone_GPRX : Obstacle_GPRX
{
    const float FlightSeconds = 3;
    const float FlightHeight = 50;

    public override void TriggerObstacleHit(Car_GPRX car)
    {
        base.TriggerObstacleHit(car);
        Transform.SpinTo(new(0, 1080, 2160), FlightSeconds).WithEase(Ease.Linear);
        Transform.MoveTo(FlightSeconds, y: FlightHeight);
        car.Stutter();
    }
}
