namespace Mobbi.OnTheRoad;

/// <summary>A canoe on the pond of a stop. A finger leads it about, whoever sits in it, and it spins round when it meets a duck.</summary>
public sealed class RoadCanoe : RoadVehicle, ITriggerExit
{
    const float ObstacleCooldown = 1;

    /// <summary>Corners of the water that it may go to, seen from what the pond belongs to.⧉2</summary>
    public Vector3 minCorner;
    public Vector3 maxCorner;

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (other.GetAbove<RoadObstacle>() == PrevObstacle) After(ObstacleCooldown, () => PrevObstacle = null);
    }

    /// <summary>The stop stands still now: children may take it.</summary>
    public void StartUp()
    {
        var pond = Transform.Parent!;
        Vector3 from = pond.PointToWorld(minCorner);
        Vector3 to = pond.PointToWorld(maxCorner);
        SetBounds(from.X, to.X, from.Z, to.Z);
        IsActive = true;
    }

    public void ComeToStop()
    {
        LetGo();
        IsActive = false;
    }

    public override void SpinOut()
    {
        base.SpinOut();
        Sound.PlayIfIdle(SFX.default_splash, Transform);
    }

    protected override bool IsSteerable => base.IsSteerable && IsActive;

    protected override void HandleClick(int count) => Sound.PlayIfIdle(SFX.default_bubbles_short, Transform);

    protected override void HandleObstacle(RoadObstacle obstacle) => SpinOut();

    protected override void OnUpdate() => UpdatePosition();
}
