namespace Mobbi.OnTheRoad;

/// <summary>
/// Base class for vehicles in which the travellers sit, and which the player can drag. They spin round when they hit certain obstacles.
/// </summary>
public abstract class RoadVehicle : DraggableVehicle, ITriggerEnter
{
    /// <summary>Delay between the two skidding sounds of a spin, in seconds.</summary>
    const float SkidDelay = .9f;

    static readonly int spinOut = Animator.Hash("spinOut");

    public List<AttachPoint> seats = [];

    /// <summary>Whether the vehicle is in use and reacts to obstacles.</summary>
    public bool IsActive { get; set; }

    /// <summary>The last obstacle. While it is set, other obstacles have no effect.</summary>
    protected RoadObstacle? PrevObstacle { get; set; }

    /// <summary>Makes the seats available to a figure.</summary>
    public void RegisterFig(RoadFig figure) => figure.AddAttachPoints(seats);

    /// <summary>Makes the seats unavailable to a figure.</summary>
    public void UnregisterFig(RoadFig figure) => figure.RemoveAttachPoints(seats);

    public bool IsSeat(AttachPoint point) => seats.Contains(point);

    public bool HasOccupant(RoadFig figure) => figure.AttachPoint is { } point && IsSeat(point);

    public bool IsFull() => seats.TrueForAll(static seat => seat.Attached is not null);

    /// <summary>Makes the vehicle spin round. The player loses hold of it.</summary>
    public virtual void SpinOut()
    {
        LetGo();
        Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform);
        After(SkidDelay, () => Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform));
        animator.SetTrigger(spinOut);
    }

    /// <summary>Keeps the vehicle in the area in which the player can drag it.</summary>
    public void UpdatePosition()
    {
        if (IsSteerable) Transform.Position = ClampToReach(Transform.Position) with { Y = Transform.Position.Y };
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PrevObstacle = null;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (PrevObstacle is not null || !IsActive || other.GetAbove<RoadObstacle>() is not { } obstacle) return;
        PrevObstacle = obstacle;
        HandleObstacle(obstacle);
    }

    /// <summary>
    /// Called when the vehicle has hit an obstacle. Must reset <see cref="PrevObstacle"/> after some time, so that other obstacles have an
    /// effect again.
    /// </summary>
    protected abstract void HandleObstacle(RoadObstacle obstacle);
}
