namespace Mobbi.OnTheRoad;

/// <summary>A place beside the road to pull in. Each time there is something else to do.</summary>
public sealed class RoadStation : Component
{
    public Transform parkingSpot = null!;

    /// <summary>The way back onto the road.</summary>
    public Transform pullOutSpot1 = null!;

    /// <summary>Where the family jump out.⧉2</summary>
    public Transform startSpotDriver = null!;
    public Transform startSpotPassenger = null!;

    /// <summary>What is there as long as nobody stops.</summary>
    public SceneObject? replacementTerrain;

    /// <summary>They take turns.</summary>
    public List<RoadStop> roadStops = [];

    int stopIndex;

    public RoadStop? activeStop { get; private set; }

    /// <summary>Sets out the next one.</summary>
    public void SetupStop()
    {
        foreach (var stop in roadStops) stop.Object.IsActive = false;
        activeStop = roadStops[stopIndex];
        activeStop.Object.IsActive = true;
        stopIndex = (stopIndex + 1) % roadStops.Count;
    }

    /// <summary>The stop of now forgets who was there.</summary>
    public void ResetStation()
    {
        activeStop?.loo?.ClearVisitors();
        activeStop?.foodStand?.ClearVisitors();
        activeStop?.photographer?.ResetSeats();
        activeStop?.canoe?.ComeToStop();
    }

    public void Arrive()
    {
        activeStop?.foodStand?.InitStand();
        activeStop?.canoe?.StartUp();
    }

    public void RegisterVisitor(RoadFig figure)
    {
        activeStop?.foodStand?.AddVisitor(figure);
        activeStop?.loo?.AddVisitor(figure);
        activeStop?.photographer?.RegisterSeats(figure);
        activeStop?.canoe?.RegisterFig(figure);
    }

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    void SetShown(bool isShown)
    {
        Object.IsActive = isShown;
        replacementTerrain?.IsActive = !isShown;
    }
}
