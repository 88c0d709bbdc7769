namespace Mobbi.RacingCars;

/// <summary>One stretch of the road, with whatever stands beside it.</summary>
public class Road_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>Its middle. The car follows it, so it stays where the stretch was made.</summary>
    public WayPath wayPath = null!;

    /// <summary>For a car that passes, in the order of the lanes. They move with the road.</summary>
    public WayPath[] passingWayPaths = [];

    /// <summary>All that moves.</summary>
    public Transform roadTransform = null!;

    public AbstractTappable[] laneHitboxes = [];

    public virtual void UpdateRoad(Vector3 step) => roadTransform.Position -= step;
}
