namespace Mobbi.RescueAdventure;

/// <summary>
/// Stop line at the pedestrian crossing. When the traffic stops, the line divides the queue into vehicles that have to wait and vehicles
/// that have already passed and drive on.
/// </summary>
sealed class StopLine(StopAndGoController game, VehicleQueue queue)
{
    /// <summary>Vehicles that have to stop at the line, from the rear to the front.</summary>
    readonly List<StopAndGoVehicle> stoppingVehicles = [];

    /// <summary>Vehicles that had already passed the line when the traffic was stopped, from the rear to the front.</summary>
    readonly List<StopAndGoVehicle> continuingVehicles = [];

    /// <summary>First vehicle that waits at the line, or null if no vehicle has to stop.</summary>
    public StopAndGoVehicle? FrontVehicle => stoppingVehicles.Count > 0 ? stoppingVehicles[^1] : null;

    float X => game.crosswalkPoint.Position.X;

    bool HasQueueStopped => FrontVehicle is null || FrontVehicle.X == X;

    /// <summary>Treats all vehicles as waiting at the line.</summary>
    public void StopAllVehicles()
    {
        stoppingVehicles.Clear();
        stoppingVehicles.AddRange(game.vehicles);
    }

    /// <summary>Stops all vehicles that have not passed the line yet.</summary>
    public void DivideQueue()
    {
        stoppingVehicles.Clear();
        continuingVehicles.Clear();
        foreach (var vehicle in game.vehicles)
        {
            bool hasPassed = vehicle.X > X;
            (hasPassed ? continuingVehicles : stoppingVehicles).Add(vehicle);
        }
    }

    public void ClearStoppingVehicles() => stoppingVehicles.Clear();

    public void ClearContinuingVehicles() => continuingVehicles.Clear();

    /// <summary>Moves the stopping vehicles forward, at most up to the line.</summary>
    public void MoveStoppingVehicles(float distance)
    {
        if (FrontVehicle is not { } lead) return;
        lead.X = MathF.Min(lead.X + distance, X);
        queue.PlaceBehindFront(stoppingVehicles);
    }

    /// <summary>Moves the vehicles that have passed the line by one frame, until they are off the screen.</summary>
    public void MoveContinuingVehicles()
    {
        foreach (var vehicle in continuingVehicles)
        {
            if (!queue.HasLeft(vehicle)) vehicle.X += game.maxVehicleSpeed * Time.Delta;
            else vehicle.Object.IsActive = false;
        }
    }

    /// <summary>Whether a vehicle beyond the line is still on the screen, or the vehicles in front of the line are still moving.</summary>
    public bool IsRoadBusy(float screenRight) =>
        continuingVehicles.Count > 0 ? continuingVehicles[0].X <= screenRight : !HasQueueStopped;

    /// <summary>Moves the vehicles that have passed the line to the rear of the queue.</summary>
    public void RebuildQueue()
    {
        game.vehicles.Clear();
        game.vehicles.AddRange(continuingVehicles);
        game.vehicles.AddRange(stoppingVehicles);
    }
}
