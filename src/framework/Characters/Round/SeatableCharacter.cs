namespace Mobbi;

/// <summary>Base class for characters that can sit or stand on pegs (<see cref="BaseSnapPeg"/>).</summary>
public abstract class SeatableCharacter : LookingCharacter
{
    /// <summary>Pegs on which the character can be placed. If two pegs are equally near, the first one is used.</summary>
    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>Peg to which the character is attached, or null. During a drag, the character hovers over the peg.</summary>
    public BaseSnapPeg? SnapPeg => Seat;

    /// <summary>Whether the character has been fully initialised. False for outline-only characters, which never snap to pegs.</summary>
    private protected bool IsInitialized { get; set; }

    private protected bool CanSnap => IsInitialized && SnapHole.IsAlive();

    public void AddSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs)
            if (!snapPegs.Contains(peg)) snapPegs.Add(peg);
    }

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) snapPegs.Remove(peg);
    }

    /// <summary>
    /// Returns the peg to which the character would snap in the given pose: the available peg that is nearest on the screen. Null if no peg
    /// is within snapping distance.
    /// </summary>
    public BaseSnapPeg? GetSnapPeg(Vector3 position, Quaternion rotation)
    {
        if (!CanSnap || Camera.Main is not { } camera) return null;
        var holePosition = position + GetSnapHoleOffset(rotation);
        return DistanceUtils.GetNearestPegByScreenDistance(holePosition, snapPegs, this, camera);
    }

    public override void SitOn(BaseSnapPeg peg)
    {
        AttachToBaseSnapPeg(peg);
        if (SnapPeg == peg) peg.AnimalAttachedReleased(this);
    }

    /// <summary>
    /// Places the character on a peg without a drag. The character adopts the pose of the peg. Has no effect if the peg is occupied or
    /// unavailable.
    /// </summary>
    public virtual void AttachToBaseSnapPeg(BaseSnapPeg peg)
    {
        if (!peg.CanSeat(this)) return;
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        OccupyPeg(peg);
        Transform.CopyPose(peg.Transform);
        LookAroundIfNoTarget();
        HandleOnSnappedToPeg(peg);
    }

    protected void OccupyPeg(BaseSnapPeg peg)
    {
        peg.Attach(this);
        peg.AnimalDragAttached(this);
    }

    protected virtual void HandleOnSnappedToPeg(BaseSnapPeg peg) { }

    public override void LeaveSeat() => DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: true);

    /// <summary>
    /// Detaches the character from a peg. The character keeps its position. Has no effect if it is not attached to this peg.
    /// </summary>
    /// <param name="shouldDragDetach">Whether the peg is notified as if the player had dragged the character away.</param>
    public void DetachFromBaseSnapPeg(BaseSnapPeg? peg, bool shouldDragDetach)
    {
        if (!peg.IsAlive() || SnapPeg != peg) return;
        peg.Detach(this);
        GetUpFrom(peg);
        if (shouldDragDetach) peg.AnimalDragDetached(this);
        LookAroundIfNoTarget();
        HandleOnRemovedFromPeg(peg);
    }

    /// <summary>
    /// Detaches the character from a peg that it leaves for another one, or cancels its reservation. Then notifies the peg.
    /// </summary>
    protected void LeavePeg(BaseSnapPeg peg)
    {
        if (peg.Detach(this)) peg.AnimalDragDetached(this);
    }

    /// <summary>
    /// Makes the character stand up from a seat or dismount from an animal, depending on the peg. Has no effect by default.
    /// </summary>
    internal virtual void GetUpFrom(BaseSnapPeg peg) { }

    protected virtual void HandleOnRemovedFromPeg(BaseSnapPeg peg) { }

    /// <summary>Returns the position in world space at which the character sits on a peg.</summary>
    private protected Vector3 GetSeatPosition(BaseSnapPeg peg) => peg.Transform.Position - GetSnapHoleOffset(peg.Transform.Rotation);

    Vector3 GetSnapHoleOffset(Quaternion rotation) =>
        SnapHole.IsAlive() ? Vector3.Transform(SnapHole.Transform.LocalPosition * Transform.Scale, rotation) : default;
}
