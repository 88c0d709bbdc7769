namespace Mobbi.RacingCars;

/// <summary>Segment of the road, with the objects beside it.</summary>
public class Road_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>Centre line of the segment. The car follows it, so it does not move along with the road.</summary>
    public WayPath wayPath = null!;

    /// <summary>Paths for passing cars, one for each lane. They move along with the road.</summary>
    public WayPath[] passingWayPaths = [];

    /// <summary>Parent of everything that moves along with the road.</summary>
    public Transform roadTransform = null!;

    /// <summary>Touch areas of the lanes, in the order of the lanes.</summary>
    public AbstractTappable[] laneHitboxes = [];

    public virtual void UpdateRoad(Vector3 step) => roadTransform.Position -= step;
}
