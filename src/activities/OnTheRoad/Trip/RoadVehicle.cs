namespace Mobbi.OnTheRoad;

/// <summary>
/// Base class for draggable vehicles with seats for the travellers. They spin on the spot when they hit certain obstacles.
/// </summary>
public abstract class RoadVehicle : DraggableVehicle, ITriggerEnter
{
    /// <summary>Delay between the two skidding sounds while the vehicle spins on the spot, in seconds.</summary>
    const float SkidDelay = .9f;

    static readonly int spinOut = Animator.Hash("spinOut");

    public List<AttachPoint> seats = [];

    /// <summary>Whether the vehicle is in use and reacts to obstacles.</summary>
    public bool IsActive { get; set; }

    /// <summary>Last obstacle that the vehicle has hit, or null. While not null, other obstacles have no effect.</summary>
    protected RoadObstacle? LastObstacle { get; set; }

    /// <summary>Makes the seats of the vehicle available to a figure.</summary>
    public void RegisterFig(RoadFig figure) => figure.AddAttachPoints(seats);

    /// <summary>Makes the seats of the vehicle unavailable to a figure.</summary>
    public void UnregisterFig(RoadFig figure) => figure.RemoveAttachPoints(seats);

    public bool IsSeat(AttachPoint point) => seats.Contains(point);

    public bool HasOccupant(RoadFig figure) => figure.AttachPoint is { } point && IsSeat(point);

    public bool IsFull() => seats.TrueForAll(static seat => seat.Attached is not null);

    /// <summary>Makes the vehicle spin out: it spins on the spot, and the player drops it.</summary>
    public virtual void SpinOut()
    {
        EndDrag();
        Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform);
        After(SkidDelay, () => Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform));
        animator.SetTrigger(spinOut);
    }

    /// <summary>Clamps the vehicle to the area in which the player can drag it.</summary>
    public void UpdatePosition()
    {
        if (IsSteerable) Transform.Position = ClampToDragArea(Transform.Position) with { Y = Transform.Position.Y };
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LastObstacle = null;
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (LastObstacle is not null || !IsActive || other.GetInParents<RoadObstacle>() is not { } obstacle) return;
        LastObstacle = obstacle;
        HandleObstacle(obstacle);
    }

    /// <summary>
    /// Called when the vehicle has hit an obstacle. Implementations must reset <see cref="LastObstacle"/> after a cooldown, so that other
    /// obstacles have an effect again.
    /// </summary>
    protected abstract void HandleObstacle(RoadObstacle obstacle);
}
