namespace Mobbi.OnTheRoad;

/// <summary>What carries the family and is led by a finger. It spins round on what is slippery.</summary>
public abstract class RoadVehicle : DraggableVehicle, ITriggerEnter
{
    const float SkidCooldown = .9f;

    static readonly int spinOut = Animator.Hash("spinOut");

    public List<AttachPoint> seats = [];

    /// <summary>It is the one that the child has now.</summary>
    public bool IsActive { get; set; }

    protected RoadObstacle? PrevObstacle { get; set; }

    /// <summary>Lets a finger put somebody into it.</summary>
    public void RegisterFig(RoadFig figure) => figure.AddAttachPoints(seats);

    public void UnregisterFig(RoadFig figure) => figure.RemoveAttachPoints(seats);

    public bool IsSeat(AttachPoint point) => seats.Contains(point);

    public bool HasOccupant(RoadFig figure) => figure.AttachPoint is { } point && IsSeat(point);

    public bool IsFull() => seats.TrueForAll(static seat => seat.Attached is not null);

    public virtual void SpinOut()
    {
        LetGo();
        Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform);
        After(SkidCooldown, () => Sound.PlayIfIdle(SFX.or_mobbi_tyre_skid, Transform));
        animator.SetTrigger(spinOut);
    }

    /// <summary>Keeps it where fingers may take it.</summary>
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

    /// <summary>It has run into something new. Until that is forgotten, nothing else counts.</summary>
    protected abstract void HandleObstacle(RoadObstacle obstacle);
}
