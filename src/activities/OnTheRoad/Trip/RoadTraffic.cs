using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad;

/// <summary>Other cars on the road. One at a time can overtake the player's car.</summary>
sealed class RoadTraffic(RoadtripSceneController trip)
{
    RoadNpcCar passingCar = null!;

    /// <summary>Picks a random car that can overtake the player's car.</summary>
    public void ChoosePassingCar()
    {
        passingCar = GameRandom.Pick(trip.Car.peers);
        foreach (var peer in trip.Car.peers) peer.Enable(isInPlay: peer == passingCar);
    }

    /// <summary>Stops other cars from overtaking, and makes the one on the screen leave.</summary>
    public void Stop() => passingCar.LeaveScreen();

    /// <summary>Lets the selected car overtake the player's car again.</summary>
    public void Resume() => passingCar.Enable(isInPlay: true);

    /// <summary>
    /// Called when another car is about to cross the screen. Prevents this unless the player's car is driving on the road.
    /// </summary>
    public void HandleShouldCrossScreen(RoadNpcCar car)
    {
        if (car != passingCar) return;
        bool isRoadFree = trip.Speed.Current > 0 && trip.CurrentPhase is Phase.Driving or Phase.StationRequested;
        car.DoNotCross = !isRoadFree;
    }

    /// <summary>
    /// Called when the player's car hits an obstacle. If it is another car, the travellers complain, and the other car leaves the screen.
    /// </summary>
    public void HandleCollision(RoadObstacle obstacle)
    {
        if (obstacle.Get<RoadNpcCar>() is not { } otherCar) return;
        Complain();
        bool isBehind = otherCar.Transform.Position.X < trip.Car.Transform.Position.X;
        otherCar.LeaveScreen(ChoosePassingCar, toTheLeft: isBehind);
    }

    void Complain()
    {
        var car = trip.Car;
        Sound.PlayIfIdle(SFX.or_car_horn_01, car.Transform);
        Sound.PlayIfIdle(SFX.or_car_horn_02, car.Transform);
        Sound.PlayIfIdle(SFX.or_car_engine_rev_01, car.Transform);
        foreach (var owner in car.owners) owner.Fret();
    }
}
