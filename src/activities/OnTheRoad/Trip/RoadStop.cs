namespace Mobbi.OnTheRoad;

/// <summary>Activities that a stop offers. Each is null if the stop does not offer it.</summary>
public sealed class RoadStop : Component
{
    public RoadFoodStand? foodStand;
    public RoadLoo? loo;
    public RoadPhotographer? photographer;
    public RoadCanoe? canoe;
}
