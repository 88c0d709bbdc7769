namespace Mobbi.RescueAdventure;

/// <summary>
/// Endless queue of vehicles at the pedestrian crossing. A vehicle that leaves the queue at one end joins it again at the other end.
/// </summary>
sealed class VehicleQueue(StopAndGoController game)
{
    /// <summary>Smoothing factor for vehicles that follow a lead vehicle. The higher the value, the more slowly they follow.</summary>
    const float Lag = 3.5f;

    /// <summary>X coordinate to the left of the screen at which vehicles appear.</summary>
    float positionLeft;

    /// <summary>X coordinate to the right of the screen at which vehicles disappear.</summary>
    float positionRight;

    /// <summary>Vehicles in the queue, from the rear to the front.</summary>
    List<StopAndGoVehicle> Vehicles => game.vehicles;

    StopAndGoVehicle Front => Vehicles[^1];

    StopAndGoVehicle Rear => Vehicles[0];

    /// <summary>Moves all vehicles to the left end of the queue, where they are hidden.</summary>
    public void Reset(float screenCentreX)
    {
        float halfLength = game.vehicleDistance * Vehicles.Count / 2;
        positionLeft = screenCentreX - halfLength;
        positionRight = screenCentreX + halfLength;
        foreach (var vehicle in Vehicles) vehicle.X = positionLeft;
    }

    /// <summary>Whether a vehicle has driven out of the queue on the right.</summary>
    public bool HasLeft(StopAndGoVehicle vehicle) => vehicle.X >= positionRight;

    /// <summary>Lines up vehicles behind the front vehicle, which is the last one in the list.</summary>
    public void PlaceBehindFront(List<StopAndGoVehicle> vehicles)
    {
        for (int i = 0; i < vehicles.Count; i++)
        {
            vehicles[i].X = vehicles[^1].X - game.vehicleDistance * (vehicles.Count - 1 - i);
            ShowIfEntered(vehicles[i]);
        }
    }

    /// <summary>Moves all other vehicles smoothly towards their positions in front of and behind a lead vehicle.</summary>
    public void FollowSmoothly(int leadIndex)
    {
        for (int i = 0; i < Vehicles.Count; i++)
        {
            if (i != leadIndex) Follow(Vehicles[i], Vehicles[leadIndex], placesBehind: leadIndex - i);
            ShowIfEntered(Vehicles[i]);
        }
    }

    // Moves a vehicle smoothly towards its position in the queue. Vehicles further from the lead vehicle follow more slowly.
    void Follow(StopAndGoVehicle vehicle, StopAndGoVehicle lead, int placesBehind)
    {
        float targetX = lead.X - game.vehicleDistance * placesBehind;
        vehicle.X += (targetX - vehicle.X) / MathF.Abs(Lag * placesBehind);
    }

    /// <summary>
    /// Moves the front vehicle to the back of the queue when it has left the queue on the right, unless the player is dragging it.
    /// </summary>
    public void MoveFrontToBack(StopAndGoVehicle? dragged)
    {
        var front = Front;
        if (!HasLeft(front) || front == dragged) return;
        Vehicles.RemoveAt(Vehicles.Count - 1);
        Vehicles.Insert(0, front);
        front.X = positionLeft;
    }

    /// <summary>
    /// Moves the rear vehicle to the front of the queue when it has been pushed out on the left, unless the player is dragging it.
    /// </summary>
    public void MoveBackToFront(StopAndGoVehicle? dragged)
    {
        var rear = Rear;
        if (rear.X >= positionLeft || rear == dragged) return;
        Vehicles.RemoveAt(0);
        Vehicles.Add(rear);
        rear.X = positionRight;
    }

    void ShowIfEntered(StopAndGoVehicle vehicle)
    {
        if (!vehicle.Object.IsActive && vehicle.X > positionLeft) vehicle.Object.IsActive = true;
    }
}
