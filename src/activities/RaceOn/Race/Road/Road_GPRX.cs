namespace Mobbi.RacingCars;

/// <summary>Road segment with its roadside objects.</summary>
public class Road_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>Path of the player's car along the centre line of the road segment. Stays in place while the road scrolls.</summary>
    public WayPath wayPath = null!;

    /// <summary>Paths for overtaking cars, one for each lane. They scroll with the road.</summary>
    public WayPath[] passingWayPaths = [];

    /// <summary>Parent of everything that scrolls with the road segment.</summary>
    public Transform roadTransform = null!;

    /// <summary>Touch areas of the lanes, in the order of the lanes.</summary>
    public AbstractTappable[] laneHitboxes = [];

    public virtual void UpdateRoad(Vector3 step) => roadTransform.Position -= step;
}
