namespace Mobbi.RescueAdventure;

/// <summary>
/// Stop line at the pedestrian crossing. When the traffic stops, it divides the queue into vehicles that must wait and vehicles that have
/// already passed the line and drive on.
/// </summary>
sealed class StopLine(StopAndGoController game, VehicleQueue queue)
{
    /// <summary>Vehicles that have to stop at the line, from the rear to the front.</summary>
    readonly List<StopAndGoVehicle> stoppingVehicles = [];

    /// <summary>Vehicles that had already passed the line when the traffic was stopped, from the rear to the front.</summary>
    readonly List<StopAndGoVehicle> continuingVehicles = [];

    /// <summary>Frontmost vehicle that has to stop at the line, or null if there is none.</summary>
    public StopAndGoVehicle? FrontVehicle => stoppingVehicles.Count > 0 ? stoppingVehicles[^1] : null;

    float X => game.crosswalkPoint.Position.X;

    bool HasQueueStopped => FrontVehicle is null || FrontVehicle.X == X;

    /// <summary>Marks all vehicles as having to stop at the line, regardless of their positions.</summary>
    public void StopAllVehicles()
    {
        stoppingVehicles.Clear();
        stoppingVehicles.AddRange(game.vehicles);
    }

    /// <summary>Divides the queue into vehicles that must stop and vehicles that have already passed the line.</summary>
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

    /// <summary>Moves the stopping vehicles forward by a distance, but not beyond the line.</summary>
    public void MoveStoppingVehicles(float distance)
    {
        if (FrontVehicle is not { } lead) return;
        lead.X = MathF.Min(lead.X + distance, X);
        queue.PlaceBehindFront(stoppingVehicles);
    }

    /// <summary>Moves the vehicles that have passed the line, and hides them when they are off the screen. Called every frame.</summary>
    public void MoveContinuingVehicles()
    {
        foreach (var vehicle in continuingVehicles)
        {
            if (!queue.HasLeft(vehicle)) vehicle.X += game.maxVehicleSpeed * Time.Delta;
            else vehicle.Object.IsActive = false;
        }
    }

    /// <summary>
    /// Returns whether the road is not clear for pedestrians yet, because vehicles are still driving past or approaching the stop line.
    /// </summary>
    public bool IsRoadBusy(float screenRight) =>
        continuingVehicles.Count > 0 ? continuingVehicles[0].X <= screenRight : !HasQueueStopped;

    /// <summary>Merges all vehicles into a single queue. Those that have passed the line join it at the rear.</summary>
    public void RebuildQueue()
    {
        game.vehicles.Clear();
        game.vehicles.AddRange(continuingVehicles);
        game.vehicles.AddRange(stoppingVehicles);
    }
}
