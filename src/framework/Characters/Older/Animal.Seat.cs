namespace Mobbi;

// Methods for the pegs on which the animal can sit or stand.
public partial class Animal
{
    /// <summary>Pegs on which the animal can be placed. If two pegs are equally near, the first one is used.</summary>
    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>The peg on which the animal sits or over which it hovers during a drag, or null.</summary>
    public BaseSnapPeg? SnapPeg => Seat;

    // Whether the animal snaps to pegs. False for characters that consist only of an outline, because they are not initialised.
    bool CanSnap => isInitialized && SnapHole.IsAlive();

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
    /// Returns the peg that is nearest on the screen to the given pose of the animal, or null if no available peg is in range.
    /// </summary>
    public BaseSnapPeg? GetSnapPeg(Vector3 animalPosition, Quaternion animalRotation)
    {
        if (!CanSnap || Camera.Main is not { } camera) return null;
        var hole = animalPosition + GetSnapHoleOffset(animalRotation);
        return DistanceUtils.GetNearestPegByScreenDistance(hole, snapPegs, this, camera);
    }

    /// <summary>
    /// Places the animal on a peg without a drag. The animal adopts the pose of the peg. Has no effect if the peg is occupied or
    /// unavailable.
    /// </summary>
    public virtual void AttachToBaseSnapPeg(BaseSnapPeg peg)
    {
        if (!peg.IsFreeFor(this)) return;
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        OccupyPeg(peg);
        Transform.CopyPose(peg.Transform);
        LookAroundIfBored();
        HandleOnSnappedToPeg(peg);
    }

    /// <summary>Detaches the animal from a peg. The animal keeps its position. Has no effect if it is not attached to this peg.</summary>
    /// <param name="shouldDragDetach">Whether the peg is notified as if the player had dragged the animal away.</param>
    public void DetachFromBaseSnapPeg(BaseSnapPeg? peg, bool shouldDragDetach)
    {
        if (!peg.IsAlive() || SnapPeg != peg) return;
        peg.Detach(this);
        HandleLeavingPeg(peg);
        if (shouldDragDetach) peg.AnimalDragDetached(this);
        LookAroundIfBored();
        HandleOnRemovedFromPeg(peg);
    }

    public override void SitOn(BaseSnapPeg peg)
    {
        AttachToBaseSnapPeg(peg);
        if (SnapPeg == peg) peg.AnimalAttachedReleased(this);
    }

    public override void LeaveSeat() => DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: true);

    protected void OccupyPeg(BaseSnapPeg peg)
    {
        peg.Attach(this);
        peg.AnimalDragAttached(this);
    }

    protected void LeavePeg(BaseSnapPeg peg)
    {
        if (peg.Detach(this)) peg.AnimalDragDetached(this);
    }

    /// <summary>Called when the animal has been detached from a peg, before the peg is notified. Has no effect by default.</summary>
    private protected virtual void HandleLeavingPeg(BaseSnapPeg peg) { }

    protected virtual void HandleOnSnappedToPeg(BaseSnapPeg peg) { }

    protected virtual void HandleOnRemovedFromPeg(BaseSnapPeg peg) { }

    // Returns the position of the animal at which its snap hole is on the peg.
    Vector3 GetSeatPosition(BaseSnapPeg peg) => peg.Transform.Position - GetSnapHoleOffset(peg.Transform.Rotation);

    Vector3 GetSnapHoleOffset(Quaternion rotation) =>
        SnapHole.IsAlive() ? Vector3.Transform(SnapHole.Transform.LocalPosition * Transform.Scale, rotation) : default;
}
