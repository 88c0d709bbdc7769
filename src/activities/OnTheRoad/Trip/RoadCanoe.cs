namespace Mobbi.OnTheRoad;

/// <summary>Draggable canoe on the pond where the travellers take a break. Spins on the spot when it hits a duck.</summary>
public sealed class RoadCanoe : RoadVehicle, ITriggerExit
{
    /// <summary>Cooldown after the canoe has left an obstacle, during which obstacles have no effect, in seconds.</summary>
    const float ObstacleCooldown = 1;

    /// <summary>Minimum corner of the area where the canoe can be dragged, in the local space of its parent.</summary>
    public Vector3 minCorner;

    /// <summary>Maximum corner of the area where the canoe can be dragged, in the local space of its parent.</summary>
    public Vector3 maxCorner;

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.GetInParents<RoadObstacle>() == LastObstacle) After(ObstacleCooldown, () => LastObstacle = null);
    }

    /// <summary>Makes the canoe draggable. Called once the car has stopped, because the pond scrolls with the road until then.</summary>
    public void StartUp()
    {
        var parent = Transform.Parent!;
        Vector3 min = parent.PointToWorld(minCorner);
        Vector3 max = parent.PointToWorld(maxCorner);
        SetBounds(min.X, max.X, min.Z, max.Z);
        IsActive = true;
    }

    /// <summary>Makes the player drop the canoe, and disables dragging.</summary>
    public void ComeToStop()
    {
        EndDrag();
        IsActive = false;
    }

    public override void SpinOut()
    {
        base.SpinOut();
        Sound.PlayIfIdle(SFX.default_splash, Transform);
    }

    protected override bool IsSteerable => base.IsSteerable && IsActive;

    protected override void HandleClick(int clickCount) => Sound.PlayIfIdle(SFX.default_bubbles_short, Transform);

    protected override void HandleObstacle(RoadObstacle obstacle) => SpinOut();

    protected override void OnUpdate() => UpdatePosition();
}
