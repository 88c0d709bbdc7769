namespace Mobbi.OnTheRoad;

/// <summary>Activities at a roadside stop. Each field is null if the stop does not offer that activity.</summary>
public sealed class RoadStop : Component
{
    public RoadFoodStand? foodStand;
    public RoadLoo? loo;
    public RoadPhotographer? photographer;
    public RoadCanoe? canoe;
}
