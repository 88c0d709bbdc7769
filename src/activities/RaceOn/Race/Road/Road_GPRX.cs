namespace Mobbi.RacingCars;

/// <summary>Component for a segment of the road, with the objects beside it.</summary>
public class Road_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>Centre line of the road segment, which the player's car follows. Stays in place while the road moves.</summary>
    public WayPath wayPath = null!;

    /// <summary>Paths of the road segment for passing cars, one for each lane. They move together with the road.</summary>
    public WayPath[] passingWayPaths = [];

    /// <summary>Parent of all objects that move together with the road segment.</summary>
    public Transform roadTransform = null!;

    /// <summary>Touch areas of the road segment's lanes, in the order of the lanes.</summary>
    public AbstractTappable[] laneHitboxes = [];

    public virtual void UpdateRoad(Vector3 step) => roadTransform.Position -= step;
}
