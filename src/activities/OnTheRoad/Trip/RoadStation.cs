namespace Mobbi.OnTheRoad;

/// <summary>
/// Roadside station where the car can stop. Each time, it offers a different stop (<see cref="RoadStop"/>), such as a snack bar or a pond.
/// </summary>
public sealed class RoadStation : Component
{
    public Transform parkingSpot = null!;

    /// <summary>First waypoint of the car when it leaves the station.</summary>
    public Transform pullOutSpot1 = null!;

    /// <summary>Landing spot of the driver when jumping out of the car.</summary>
    public Transform startSpotDriver = null!;

    /// <summary>Landing spot of the passenger when jumping out of the car.</summary>
    public Transform startSpotPassenger = null!;

    /// <summary>Scenery shown in place of the station while it is hidden, or null.</summary>
    public SceneObject? replacementTerrain;

    /// <summary>Stops that the station offers in turn, such as a snack bar or a pond.</summary>
    public List<RoadStop> roadStops = [];

    // Zero-based index of the next stop that the station shows.
    int stopIndex;

    /// <summary>Stop that the station currently offers, such as a snack bar or a pond. Null before the first one.</summary>
    public RoadStop? activeStop { get; private set; }

    /// <summary>Replaces the station's current stop with the next one.</summary>
    public void SetupStop()
    {
        foreach (var stop in roadStops) stop.Object.IsActive = false;
        activeStop = roadStops[stopIndex];
        activeStop.Object.IsActive = true;
        stopIndex = (stopIndex + 1) % roadStops.Count;
    }

    /// <summary>Removes all travellers from the activities of the station's current stop.</summary>
    public void ResetStation()
    {
        if (activeStop is not { } stop) return;
        stop.loo?.ClearVisitors();
        stop.foodStand?.ClearVisitors();
        stop.photographer?.ResetSeats();
        stop.canoe?.ComeToStop();
    }

    /// <summary>
    /// Opens the food stand or enables the canoe, if the station's current stop has one. Called when the car has stopped.
    /// </summary>
    public void Arrive()
    {
        if (activeStop is not { } stop) return;
        stop.foodStand?.InitStand();
        stop.canoe?.StartUp();
    }

    /// <summary>Makes the seller at the food stand wave, if the station's current stop has one.</summary>
    public void PromptPlayer() => activeStop?.foodStand?.SellerGreets();

    /// <summary>Lets a traveller take part in the activities of the station's current stop.</summary>
    public void RegisterVisitor(RoadFig figure)
    {
        if (activeStop is not { } stop) return;
        stop.foodStand?.AddVisitor(figure);
        stop.loo?.AddVisitor(figure);
        stop.photographer?.RegisterSeats(figure);
        stop.canoe?.RegisterFig(figure);
    }

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    void SetShown(bool isShown)
    {
        Object.IsActive = isShown;
        replacementTerrain?.IsActive = !isShown;
    }
}
