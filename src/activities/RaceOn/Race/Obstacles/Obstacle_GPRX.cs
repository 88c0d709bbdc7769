namespace Mobbi.RacingCars;

/// <summary>Something on the road. Whatever drives into it does so once.</summary>
public abstract class Obstacle_GPRX : Component, IPathFollower_GPRX
{
    /// <summary>In how many lanes it may stand. One alone is the middle.</summary>
    public int roadLanes = 3;

    /// <summary>Played when a car hits it; empty for none.</summary>
    public string hitSound = "";

    /// <summary>The sound is as loud wherever the obstacle is, and does not come from there.</summary>
    public bool is2dSound;

    BoxCollider coll = null!;
    int currentRoadLane;

    /// <summary>It has not been hit.</summary>
    public bool CanBeHit
    {
        get => coll.IsEnabled;
        protected set => coll.IsEnabled = value;
    }

    /// <summary>How far from the middle of the road it stands, whichever way that bends.</summary>
    public float LaneOffset => RoadManager_GPRX.LaneX(currentRoadLane);

    public void UpdateRoad(Vector3 step) => Transform.Position -= step;

    /// <param name="lane">Centre, left or right.</param>
    public virtual void SetLaneIndex(int lane) => currentRoadLane = lane;

    public virtual void TriggerObstacleHit(Car_GPRX car)
    {
        CanBeHit = false;
        Sound.Restart(hitSound, is2dSound ? null : Transform);
    }

    protected override void OnCreated() => coll = this.Require<BoxCollider>();
}
