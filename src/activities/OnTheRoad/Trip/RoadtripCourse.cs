using static Mobbi.OnTheRoad.RoadtripSceneController;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Course of a road trip: the car drives for a while, stops at a roadside station, and continues when all travellers are back.
/// </summary>
sealed class RoadtripCourse(RoadtripSceneController trip)
{
    /// <summary>Distance between the roadside station and its stop line at which the car starts to turn off the road, in units.</summary>
    const float TurnInDistance = 11;

    /// <summary>Duration of the car's drive to its parking spot, in seconds.</summary>
    const float ParkingTime = 2.8f;

    /// <summary>Duration of the car's drive from its parking spot onto the road, in seconds.</summary>
    const float PullOutTime = .9f;

    /// <summary>Duration of the car's drive from the edge of the road to its normal position, in seconds.</summary>
    const float RejoinTime = 1.4f;

    // X coordinate of the station in the previous frame, or null in the first frame.
    float? lastStationX;

    public Phase CurrentPhase { get; private set; }

    RoadCar Car => trip.Car;

    RoadStation Station => trip.Station;

    /// <summary>Distance between the roadside station and its stop line, in units.</summary>
    float DistanceToStopLine => Station.Transform.Position.X - trip.stopLine.Position.X;

    /// <summary>Begins the trip between two stops. Called when the player enters the driving sub-scene.</summary>
    public void Begin()
    {
        CurrentPhase = Phase.Driving;
        lastStationX = null;
    }

    /// <summary>Coroutine that drives the car from stop to stop, in an endless loop.</summary>
    public IEnumerator<Wait> Run()
    {
        bool hasArrived = false;
        Car.StartUp();
        Car.Begin(() => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        Sound.PlayIfIdle(SFX.or_car_horn_01, Car.Transform);
        WaveOneByOne();
        while (true)
        {
            yield return Wait.Seconds(trip.drivingTime);
            PrepareStation();
            yield return Wait.Until(() => CurrentPhase == Phase.StationInSight && DistanceToStopLine < TurnInDistance);
            yield return Wait.For(DriveToStop());
            // A traveller who is dragged over a seat is already attached to it, but does not sit yet.
            yield return Wait.Until(() => Car.IsFull() && !Car.owners.Exists(static traveller => traveller.IsDragging));
            yield return Wait.For(LeaveStop());
        }
    }

    void WaveOneByOne()
    {
        const float Interval = .6f;
        for (int i = 0; i < Car.owners.Count; i++)
        {
            var traveller = Car.owners[i];
            trip.After(Interval * (i + 1), () => traveller.WaveAtCamera());
        }
    }

    // Prepares the station's next stop, which appears as soon as its road tile is reused.
    void PrepareStation()
    {
        Station.ResetStation();
        Station.SetupStop();
        // Prevents the travellers from snapping onto the seats of the previous stop.
        foreach (var traveller in Car.owners)
        {
            traveller.ClearAttachPoints();
            Car.RegisterFig(traveller);
        }
        CurrentPhase = Phase.StationRequested;
        trip.Speed.StopAccelerating();
    }

    /// <summary>
    /// Shows or hides the roadside station when its road tile is reused, which happens off-screen. Detects the reuse by the station's jump
    /// to the right.
    /// </summary>
    public void UpdateStationVisibility()
    {
        float x = Station.Transform.Position.X;
        bool isTileReused = x > lastStationX;
        lastStationX = x;
        if (!isTileReused) return;
        Station.Hide();
        if (CurrentPhase != Phase.StationRequested) return;
        Station.Show();
        CurrentPhase = Phase.StationInSight;
    }

    // Coroutine that parks the car and lets the travellers out. Ends when the first traveller has left the car.
    IEnumerator<Wait> DriveToStop()
    {
        PullIn();
        yield return Wait.While(() => Car.IsAutoDriving);
        Car.StopWheels();
        yield return Wait.Until(() => trip.Speed.Current == 0);
        CurrentPhase = Phase.Parked;
        yield return Wait.For(LetTravellersOut());
        Station.Arrive();
        trip.ResetTimeout();
        yield return Wait.While(Car.IsFull);
    }

    void PullIn()
    {
        CurrentPhase = Phase.PullingIn;
        trip.CancelTimeout();
        Car.ComeToStop();
        trip.Traffic.Stop();
        // From here on, the car moves with the station.
        Car.Transform.SetParent(Station.Transform, keepWorld: true);
        Car.DriveTo(Station.parkingSpot, ParkingTime);
    }

    /// <summary>Updates the scrolling speed of the road, which slows down towards a stop and is zero while the car is parked.</summary>
    public void UpdateSpeed()
    {
        bool isBraking = CurrentPhase == Phase.PullingIn && RoadSpeed.IsBrakingNeeded(DistanceToStopLine);
        if (isBraking) trip.Speed.Brake(DistanceToStopLine);
        else if (CurrentPhase != Phase.Parked) trip.Speed.Advance(trip.minSpeed);
    }

    IEnumerator<Wait> LetTravellersOut()
    {
        const float Interval = .3f;
        Transform[] exits = [Station.startSpotDriver, Station.startSpotPassenger];
        for (int i = 0; i < Car.owners.Count; i++)
        {
            if (i > 0) yield return Wait.Seconds(Interval);
            Station.RegisterVisitor(Car.owners[i]);
            Car.RemoveFig(Car.owners[i], exits[i]);
        }
    }

    // Coroutine that drives the car back onto the road.
    IEnumerator<Wait> LeaveStop()
    {
        PullOut();
        yield return Wait.While(() => Car.IsAutoDriving);
        RejoinRoad();
        yield return Wait.While(() => Car.IsAutoDriving);
        ContinueTrip();
    }

    void PullOut()
    {
        CurrentPhase = Phase.PullingOut;
        Station.ResetStation();
        Car.StartUp();
        Sound.PlayIfIdle(SFX.or_car_engine_rev_01, Car.Transform);
        trip.Speed.Stop();
        Car.DriveTo(Station.pullOutSpot1, PullOutTime, clampToRoad: true);
    }

    void RejoinRoad()
    {
        Sound.PlayIfIdle(SFX.or_car_engine_rev_02, Car.Transform);
        trip.Speed.AccelerateFrom(trip.baseSpeed);
        Car.wheels.SetRelativeTransform(trip.Background.relativeParallaxRef);
        trip.ReturnCarToRoad();
        Car.DriveTo(Car.drivingPoint, RejoinTime);
    }

    void ContinueTrip()
    {
        Car.Go();
        CurrentPhase = Phase.Driving;
        trip.Traffic.Resume();
        trip.ResetTimeout();
    }

    /// <summary>Ends the trip. Called when the player leaves the driving sub-scene.</summary>
    public void End() => CurrentPhase = Phase.Inactive;
}
