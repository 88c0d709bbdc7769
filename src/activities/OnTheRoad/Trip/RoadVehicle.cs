namespace Mobbi.OnTheRoad;

/// <summary>Base class for draggable vehicles with seats for the travellers. A vehicle spins out when it hits certain obstacles.</summary>
public abstract class RoadVehicle : DraggableVehicle, ITriggerEnter
{
    /// <summary>Delay between the two skid sounds while the vehicle spins out, in seconds.</summary>
    const float SkidDelay = .9f;

    static readonly int spinOut = Animator.Hash("spinOut");

    public List<AttachPoint> seats = [];

    /// <summary>Whether the vehicle is in use and reacts to obstacles.</summary>
    public bool IsActive { get; set; }

    /// <summary>Last obstacle that the vehicle has hit, or null. Other obstacles have no effect until this is reset to null.</summary>
    protected RoadObstacle? LastObstacle { get; set; }

    /// <summary>Makes the vehicle's seats available to a figure.</summary>
    public void RegisterFig(RoadFig figure) => figure.AddAttachPoints(seats);

    /// <summary>Makes the vehicle's seats unavailable to a figure.</summary>
    public void UnregisterFig(RoadFig figure) => figure.RemoveAttachPoints(seats);

    public bool IsSeat(AttachPoint point) => seats.Contains(point);

    public bool HasOccupant(RoadFig figure) => figure.AttachPoint is { } point && IsSeat(point);

    public bool IsFull() => seats.TrueForAll(static seat => seat.Attached is not null);

    /// <summary>Makes the vehicle spin out, and makes the player drop it.</summary>
    public virtual void SpinOut()
    {
        EndDrag();
        Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform);
        After(SkidDelay, () => Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform));
        animator.SetTrigger(spinOut);
    }

    /// <summary>Keeps the vehicle within its lanes. A car beyond the screen edge drives back by itself, instead of jumping.</summary>
    public void UpdatePosition()
    {
        if (IsSteerable) Transform.Position = Vector3.Clamp(Transform.Position, MinPosition, MaxPosition) with { Y = Transform.Position.Y };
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
    /// Called when the vehicle hits an obstacle. Implementations must reset <see cref="LastObstacle"/> to null after a cooldown, so that
    /// obstacles have an effect again.
    /// </summary>
    protected abstract void HandleObstacle(RoadObstacle obstacle);
}
