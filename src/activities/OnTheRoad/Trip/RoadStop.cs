namespace Mobbi.OnTheRoad;

/// <summary>What there is to do at one of the stops. Each of the pieces may be missing.</summary>
public sealed class RoadStop : Component
{
    public RoadFoodStand? foodStand;
    public RoadLoo? loo;
    public RoadPhotographer? photographer;
    public RoadCanoe? canoe;
}
