namespace Mobbi.OnTheRoad;

/// <summary>Car of the current trip, with the family travelling in it.</summary>
sealed class TripCar(RoadtripSceneController trip)
{
    Transform? carsParent;

    public RoadCar Car { get; private set; } = null!;

    /// <summary>Prepares the selected car for a trip, and seats its travellers. Deactivates all other cars.</summary>
    public void SelectCar(RoadCar selectedCar)
    {
        carsParent ??= selectedCar.Transform.Parent;
        Car = selectedCar;
        foreach (var car in trip.cars) ResetCar(car, isActive: car == selectedCar);
        foreach (var npcCar in trip.npcs) npcCar.Enable(isInPlay: false);
        selectedCar.Setup(trip.Background.relativeParallaxRef);
        foreach (var traveller in selectedCar.owners) SeatTraveller(traveller);
        selectedCar.OnCollisionStop += HandleCarCollisionStop;
        selectedCar.IsActive = true;
    }

    // Activates or deactivates a car and its travellers.
    static void ResetCar(RoadCar car, bool isActive)
    {
        car.Object.IsActive = isActive;
        foreach (var traveller in car.owners)
        {
            foreach (var prop in traveller.HeldProps.OfType<BaseProp>()) prop.Object.Destroy();
            // The traveller may still be at a stop from the last visit.
            traveller.ResetToIdle();
            traveller.Object.IsActive = isActive;
        }
    }

    void SeatTraveller(RoadFig traveller)
    {
        traveller.ClearAttachPoints();
        traveller.ShouldAllowPropHolding = false;
        Car.RegisterFig(traveller);
        Car.AddFig(traveller);
        traveller.OnDragEnd += HandleFigDragEnd;
    }

    /// <summary>Called when the player drops a traveller. A traveller who is back in the car throws away all held props.</summary>
    void HandleFigDragEnd(ITouchable touchable, PointerEvent pointer)
    {
        if (touchable is not RoadFig traveller || !Car.HasOccupant(traveller)) return;
        traveller.AddToCar();
        traveller.ShouldAllowPropHolding = false;
        Sound.PlayIfIdle(SFX.default_door_close, Car.Transform);
        traveller.WhenIdle(traveller.ThrowHeldItems);
        trip.ResetTimeout();
    }

    void HandleCarCollisionStop(RoadObstacle obstacle) => trip.Traffic.HandleCollision(obstacle);

    /// <summary>Reparents the car from the roadside station to the road, so that it no longer moves with the station.</summary>
    public void ReturnToRoad() => Car.Transform.SetParent(carsParent, keepWorld: true);

    /// <summary>Stops the car at the end of the trip, and removes the event handlers added by <see cref="SelectCar"/>.</summary>
    public void Release()
    {
        Car.ComeToStop();
        Car.StopWheels();
        Car.IsActive = false;
        Car.OnCollisionStop -= HandleCarCollisionStop;
        Car.Transform.Parent = carsParent;
        foreach (var traveller in Car.owners) traveller.OnDragEnd -= HandleFigDragEnd;
    }
}
