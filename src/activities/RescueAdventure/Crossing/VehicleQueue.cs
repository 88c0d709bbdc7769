namespace Mobbi.RescueAdventure;

/// <summary>Endless queue of vehicles at the pedestrian crossing. Vehicles wrap around when they leave the queue at one end.</summary>
sealed class VehicleQueue(StopAndGoController game)
{
    /// <summary>Smoothing factor for vehicles that follow a lead vehicle. Higher values make them follow more slowly.</summary>
    const float Lag = 3.5f;

    /// <summary>Off-screen X coordinate on the left, where vehicles enter.</summary>
    float positionLeft;

    /// <summary>Off-screen X coordinate on the right, where vehicles leave.</summary>
    float positionRight;

    /// <summary>Vehicles in the queue, from rear to front.</summary>
    List<StopAndGoVehicle> Vehicles => game.vehicles;

    StopAndGoVehicle Front => Vehicles[^1];

    StopAndGoVehicle Rear => Vehicles[0];

    /// <summary>Moves all vehicles to the left end of the queue, off-screen.</summary>
    public void Reset(float screenCentreX)
    {
        float halfLength = game.vehicleDistance * Vehicles.Count / 2;
        positionLeft = screenCentreX - halfLength;
        positionRight = screenCentreX + halfLength;
        foreach (var vehicle in Vehicles) vehicle.X = positionLeft;
    }

    /// <summary>Whether a vehicle has reached the right end of the queue.</summary>
    public bool HasLeft(StopAndGoVehicle vehicle) => vehicle.X >= positionRight;

    /// <summary>Lines up vehicles behind the front one, at regular spacing.</summary>
    /// <param name="vehicles">Vehicles from rear to front.</param>
    public void PlaceBehindFront(List<StopAndGoVehicle> vehicles)
    {
        for (int i = 0; i < vehicles.Count; i++)
        {
            vehicles[i].X = vehicles[^1].X - game.vehicleDistance * (vehicles.Count - 1 - i);
            ShowIfEntered(vehicles[i]);
        }
    }

    /// <summary>
    /// Moves all other vehicles smoothly towards their places ahead of and behind a lead vehicle. Must be called once per frame.
    /// </summary>
    /// <param name="leadIndex">Index of the lead vehicle in the queue.</param>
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

    /// <summary>Wraps the front vehicle around to the rear if it has left the queue on the right.</summary>
    /// <param name="dragged">Vehicle that the player is dragging, which is never moved, or null.</param>
    public void MoveFrontToBack(StopAndGoVehicle? dragged)
    {
        var front = Front;
        if (!HasLeft(front) || front == dragged) return;
        Vehicles.RemoveAt(Vehicles.Count - 1);
        Vehicles.Insert(0, front);
        front.X = positionLeft;
    }

    /// <summary>Wraps the rear vehicle around to the front if it has been pushed out of the queue on the left.</summary>
    /// <param name="dragged">Vehicle that the player is dragging, which is never moved, or null.</param>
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
