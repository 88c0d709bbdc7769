namespace Mobbi.OnTheRoad;

/// <summary>Component that defines the activities at a stop. Each field is null if the stop does not offer the activity.</summary>
public sealed class RoadStop : Component
{
    public RoadFoodStand? foodStand;
    public RoadLoo? loo;
    public RoadPhotographer? photographer;
    public RoadCanoe? canoe;
}
