namespace Mobbi.RescueAdventure;

/// <summary>
/// Stop line at the pedestrian crossing. When the traffic stops, vehicles behind the line wait there, and vehicles beyond it drive on.
/// </summary>
sealed class StopLine(StopAndGoController game, VehicleQueue queue)
{
    /// <summary>Vehicles that have to stop at the line, from rear to front.</summary>
    readonly List<StopAndGoVehicle> stoppingVehicles = [];

    /// <summary>Vehicles that had already passed the line when the traffic stopped, from rear to front.</summary>
    readonly List<StopAndGoVehicle> continuingVehicles = [];

    /// <summary>First vehicle that has to stop at the line, or null if there is none.</summary>
    public StopAndGoVehicle? FrontVehicle => stoppingVehicles.Count > 0 ? stoppingVehicles[^1] : null;

    float X => game.crosswalkPoint.Position.X;

    bool HasQueueStopped => FrontVehicle is null || FrontVehicle.X == X;

    /// <summary>Treats all vehicles as stopping vehicles, regardless of their positions.</summary>
    public void StopAllVehicles()
    {
        stoppingVehicles.Clear();
        stoppingVehicles.AddRange(game.vehicles);
    }

    /// <summary>Splits the queue at the stop line into stopping vehicles and vehicles that drive on.</summary>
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
    /// <param name="distance">Distance in this frame, in units.</param>
    public void MoveStoppingVehicles(float distance)
    {
        if (FrontVehicle is not { } lead) return;
        lead.X = MathF.Min(lead.X + distance, X);
        queue.PlaceBehindFront(stoppingVehicles);
    }

    /// <summary>Moves the vehicles beyond the stop line, and hides them once they are off-screen. Must be called once per frame.</summary>
    public void MoveContinuingVehicles()
    {
        foreach (var vehicle in continuingVehicles)
        {
            if (!queue.HasLeft(vehicle)) vehicle.X += game.maxVehicleSpeed * Time.Delta;
            else vehicle.Object.IsActive = false;
        }
    }

    /// <summary>Whether pedestrians cannot cross yet, because vehicles are still driving past or approaching the stop line.</summary>
    public bool IsRoadBusy(float screenRight) =>
        continuingVehicles.Count > 0 ? continuingVehicles[0].X <= screenRight : !HasQueueStopped;

    /// <summary>Merges all vehicles into one queue again. Those that have passed the stop line join at the rear.</summary>
    public void RebuildQueue()
    {
        game.vehicles.Clear();
        game.vehicles.AddRange(continuingVehicles);
        game.vehicles.AddRange(stoppingVehicles);
    }
}
