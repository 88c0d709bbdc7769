namespace Mobbi;

/// <summary>Base class for characters that can sit or stand on pegs (<see cref="BaseSnapPeg"/>).</summary>
public abstract class SeatableCharacter : LookingCharacter
{
    /// <summary>Pegs that the character can be placed on. If two are equally near, it snaps to the first one.</summary>
    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>Peg that the character is on, or hovering over during a drag. Null if there is none.</summary>
    public BaseSnapPeg? SnapPeg => Seat;

    /// <summary>Whether the character is fully initialised. Always false for outline-only characters, which never snap to pegs.</summary>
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
    /// Returns the peg that the character would snap to in a given pose: the nearest available one in screen space. Null if none is within
    /// snapping distance.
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
    /// Places the character on a peg directly, without a drag, and aligns it with the peg. Does nothing if the peg is occupied or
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

    /// <summary>Detaches the character from a peg without moving it. Does nothing if it is not on this peg.</summary>
    /// <param name="shouldDragDetach">Whether to notify the peg as if the player had dragged the character off it.</param>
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
    /// Detaches the character from a peg, or cancels its reservation, when it moves to another peg. Then notifies the old one.
    /// </summary>
    protected void LeavePeg(BaseSnapPeg peg)
    {
        if (peg.Detach(this)) peg.AnimalDragDetached(this);
    }

    /// <summary>
    /// Makes the character stand up from a seat or dismount from an animal, depending on the peg. Does nothing by default.
    /// </summary>
    internal virtual void GetUpFrom(BaseSnapPeg peg) { }

    protected virtual void HandleOnRemovedFromPeg(BaseSnapPeg peg) { }

    /// <summary>Returns the character's position when it sits on a peg, in world space.</summary>
    private protected Vector3 GetSeatPosition(BaseSnapPeg peg) => peg.Transform.Position - GetSnapHoleOffset(peg.Transform.Rotation);

    Vector3 GetSnapHoleOffset(Quaternion rotation) =>
        SnapHole.IsAlive() ? Vector3.Transform(SnapHole.Transform.LocalPosition * Transform.Scale, rotation) : default;
}
