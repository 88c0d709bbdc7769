namespace Mobbi.RacingCars;

/// <summary>Base class for objects on the road that react when hit by a car. Each object can only be hit once.</summary>
public abstract class Obstacle_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>Number of lanes in which the obstacle can spawn. 1 restricts it to the middle of the road.</summary>
    public int roadLanes = 3;

    /// <summary>Name of the sound played when a car hits the obstacle. Empty for none.</summary>
    public string hitSound = "";

    /// <summary>Whether the hit sound is 2D, which means that its volume does not depend on the obstacle's position.</summary>
    public bool is2dSound;

    BoxCollider coll = null!;
    int currentRoadLane;

    /// <summary>Whether a car can still hit the obstacle.</summary>
    public bool CanBeHit
    {
        get => coll.IsEnabled;
        protected set => coll.IsEnabled = value;
    }

    /// <summary>Offset of the obstacle's lane from the centre line of the road, in units. Negative to the left.</summary>
    public float LaneOffset => RoadManager_GPRX.GetLaneX(currentRoadLane);

    public void UpdateRoad(Vector3 step) => Transform.Position -= step;

    /// <summary>Sets the obstacle's lane.</summary>
    /// <param name="lane">0 for the centre, 1 for the left lane, 2 for the right lane.</param>
    public virtual void SetLaneIndex(int lane) => currentRoadLane = lane;

    /// <summary>Called when a car hits the obstacle. Plays the hit sound and prevents further hits.</summary>
    public virtual void TriggerObstacleHit(Car_GPRX car)
    {
        CanBeHit = false;
        Sound.Restart(hitSound, is2dSound ? null : Transform);
    }

    protected override void OnCreated() => coll = this.Require<BoxCollider>();
}
