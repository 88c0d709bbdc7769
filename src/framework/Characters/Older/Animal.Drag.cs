namespace Mobbi;

/// <summary>How a finger carries it: it walks below the finger, hangs from it, or clicks onto the peg that is near enough.</summary>
public partial class Animal
{
    /// <summary>Where it may sit. Of two that are equally near, it takes the one that comes first.</summary>
    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>The peg that it sits on or, while it is dragged, hovers over.</summary>
    public BaseSnapPeg? SnapPeg => Seat;

    protected Plane draggingPlane;

    Action? pointerUpAction;

    /// <summary>Whether fingers carry it about just now. Who cannot be taken still answers taps.</summary>
    public virtual bool CanBeDragged => true;

    /// <summary>Where fingers carry it: by default upright, and as far away as it stands when it starts.</summary>
    public virtual Plane GetDraggingPlane() => DragPlane.Through(Transform.Position);

    public void AddSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs)
            if (!snapPegs.Contains(peg)) snapPegs.Add(peg);
    }

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) snapPegs.Remove(peg);
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        LetGoForDrag();
        OpenEyes();
        HandleOnDragBegin(eventData);
        Run(DragCoroutine(eventData));
        ResetNeckRotations();
        if (TransitionSystem.Instance.OrNull() is { } transitions)
        {
            UnsubscribeTransitions();
            transitions.OnTransitionStart += pointerUpAction = () => OnPointerUp(eventData);
        }
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    // Who is nothing but an outline never sits down.
    bool FindsPegs => initialized && SnapHole.IsAlive();

    /// <summary>The nearest peg that would take it in that pose, as a child sees it on the screen.</summary>
    public BaseSnapPeg? GetSnapPeg(Vector3 animalPosition, Quaternion animalRotation) =>
        !FindsPegs || Camera.Main is not { } camera ? null
        : DistanceUtils.GetNearestPegByScreenDistance(animalPosition + SnapHoleOffset(animalRotation), snapPegs, this, camera,
            MathF.Pow(BaseSnapPeg.SnapDistance * Screen.Height, 2));

    /// <summary>Puts it on a peg without any finger, as that stands. One that is taken or shut takes nobody.</summary>
    public virtual void AttachToBaseSnapPeg(BaseSnapPeg peg)
    {
        if (!peg.IsAvailable || peg.AttachedItemAsAnimal is { } other && other != this) return;
        DetachFromBaseSnapPeg(SnapPeg, false);
        TakePeg(peg);
        Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
        LookAroundIfBored();
        HandleOnSnappedToPeg(peg);
    }

    /// <summary>Takes it off the peg that it sits on, if that is the one. It stays where it is.</summary>
    /// <param name="shouldDragDetach">The peg hears of it as if a finger had done it.</param>
    public void DetachFromBaseSnapPeg(BaseSnapPeg? peg, bool shouldDragDetach)
    {
        if (!peg.IsAlive() || SnapPeg != peg) return;
        peg.Detach(this);
        (this as Human)?.GetUpFrom(peg);
        if (shouldDragDetach) peg.AnimalDragDetached(this);
        LookAroundIfBored();
        HandleOnRemovedFromPeg(peg);
    }

    public override void SitOn(BaseSnapPeg peg)
    {
        AttachToBaseSnapPeg(peg);
        if (SnapPeg == peg) peg.AnimalAttachedReleased(this);
    }

    public override void LeaveSeat() => DetachFromBaseSnapPeg(SnapPeg, true);

    /// <summary>How it is turned when it has been put down on the floor: its side toward the viewer.</summary>
    public virtual Quaternion GetDragRotation(Vector3 dragVelocity)
    {
        float sideOffset = Transform.Forward.X;
        // Straight ahead is hardly ever exactly so.
        return SideRotation(MathF.Abs(sideOffset) > 1e-3f ? sideOffset : dragVelocity.X);
    }

    /// <summary>The finger is gone, or has lost it.</summary>
    public virtual void DragEnd(PointerEvent eventData)
    {
        IsDragged = false;
        if (isInAir) Drop();
        LookAroundIfBored();
        UnsubscribeTransitions();
        HandleOnDragEnd(eventData);
    }

    public override void Land() => HandleLandAudio();

    protected virtual void HandleOnDragBegin(PointerEvent eventData) { }

    /// <summary>Takes the pose that the finger gives it in this frame.</summary>
    protected virtual void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(position, rotation);

    protected virtual void HandleOnDragEnd(PointerEvent eventData) { }

    protected virtual void HandleOnSnappedToPeg(BaseSnapPeg peg) { }

    protected virtual void HandleOnRemovedFromPeg(BaseSnapPeg peg) { }

    /// <summary>One drag, from the moment in which a finger begins it until it has let go.</summary>
    protected virtual IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = drags.Next();
        double begin = Time.UnscaledNow;
        var hold = new AnimalDrag(eventData, this);
        dragDir = Transform.Forward.X < 0 ? -1 : 1;
        isFalling = false;
        IsDragged = true;
        while (run.IsNewest && IsHeldBy(eventData))
        {
            hold.Aim(draggingPlane, floorLevel);
            hold.UpdateVelocity();
            if (GetSnapPeg(hold.Target, hold.targetRotation) is { } peg) HoverOver(peg, hold);
            else DragOffPegs(hold);
            yield return Wait.Frame;
        }
        CurrentWalkSpeed = 0;
        if (!run.IsNewest) yield break;
        FinishDrag(hold);
        // Whoever asks whether it was a tap counts from here.
        eventData.ClickTime = begin;
        DragEnd(eventData);
        if (SnapPeg is { } seat) AttachTo(seat, hold);
        else if (!isInAir) Transform.Rotation = GetDragRotation(hold.Velocity);
    }

    void HoverOver(BaseSnapPeg peg, AnimalDrag hold)
    {
        var left = SnapPeg;
        if (peg != left)
        {
            if (left is not null) LeavePeg(left);
            MoveToPeg(peg, hold);
            LookAroundIfBored();
        }
        hold.targetRotation = peg.Transform.Rotation;
        MoveOverPeg(peg, hold);
    }

    void DragOffPegs(AnimalDrag hold)
    {
        var left = SnapPeg is { } seat && seat.Detach(this) ? seat : null;
        var (position, rotation) = WalkOrHang(hold.Target, ref hold.targetRotation, hold.Velocity);
        HandleOnDragUpdate(position, rotation, hold.Finger);
        if (left is null) return;
        hold.ResetVelocity(position);
        hold.approach.IsUnderWay = false;
        HandlePulledOff(left);
    }

    // The last stretch of a quick drag has not been followed, and a quick finger lets go before the animal has come to its peg.
    void FinishDrag(AnimalDrag hold)
    {
        hold.Aim(draggingPlane, floorLevel);
        if (SnapPeg is null && FindPegBelow(hold) is { } below) MoveToPeg(below, hold);
        if (!hold.approach.IsUnderWay || SnapPeg is not { } goal) return;
        hold.targetRotation = goal.Transform.Rotation;
        Transform.Position = SeatPosition(goal);
        MoveOverPeg(goal, hold);
    }

    BaseSnapPeg? FindPegBelow(AnimalDrag hold)
    {
        if (GetSnapPeg(hold.Target, hold.targetRotation) is { } near) return near;
        // Put down on the floor, it is where it should be, and a clumsy tap was to carry it nowhere.
        if (!isInAir || IsClumsyTap(hold.Finger) || !FindsPegs || Camera.Main is not { } camera) return null;
        // It belongs to the peg that it covers, though its hole may be far off. Off the one that it was taken from it shall come.
        return new ScreenBounds(Object, camera, hold.Finger, hold.Target)
            .FindDropTarget(snapPegs, peg => peg != hold.Origin && peg.CanAttach(this));
    }

    void MoveToPeg(BaseSnapPeg peg, AnimalDrag hold)
    {
        TakePeg(peg);
        hold.approach.IsUnderWay = true;
        hold.wasDragAttached = true;
    }

    void AttachTo(BaseSnapPeg seat, AnimalDrag hold)
    {
        if (!hold.wasDragAttached) return;
        seat.AnimalAttachedReleased(this);
        Transform.SetPose(SeatPosition(seat), hold.targetRotation);
        seat.AssignSnappableItem(this);
    }

    void HandlePulledOff(BaseSnapPeg peg)
    {
        peg.AnimalDragDetached(this);
        HandleBrickUnclickAudio();
        LookAroundIfBored();
        HandleOnRemovedFromPeg(peg);
    }

    // A step of a drag over a peg.
    void MoveOverPeg(BaseSnapPeg peg, AnimalDrag hold)
    {
        var seat = SeatPosition(peg);
        if (hold.approach.TrySnap(Transform, seat))
        {
            HandleBrickClickAudio();
            HandleOnSnappedToPeg(peg);
        }
        var (position, rotation) = hold.approach.Next(Transform, seat, peg.Transform.Rotation, peg.pegHeight);
        HandleOnDragUpdate(position, rotation, hold.Finger);
        IsInAir = false;
        CurrentWalkSpeed = 0;
    }

    protected void TakePeg(BaseSnapPeg peg)
    {
        peg.Attach(this);
        peg.AnimalDragAttached(this);
    }

    protected void LeavePeg(BaseSnapPeg peg)
    {
        if (peg.Detach(this)) peg.AnimalDragDetached(this);
    }

    // Where it stands when its hole is on the peg.
    Vector3 SeatPosition(BaseSnapPeg peg) => peg.Transform.Position - SnapHoleOffset(peg.Transform.Rotation);

    Vector3 SnapHoleOffset(Quaternion rotation) =>
        SnapHole.IsAlive() ? Vector3.Transform(SnapHole.Transform.LocalPosition * Transform.Scale, rotation) : default;

    void StopDrag()
    {
        drags.Cancel();
        IsDragged = false;
        isFalling = isInAir;
        if (SnapPeg is { } seat) Transform.Position = SeatPosition(seat);
        UnsubscribeTransitions();
    }

    void UnsubscribeTransitions()
    {
        if (pointerUpAction is not null && TransitionSystem.Instance.OrNull() is { } transitions)
            transitions.OnTransitionStart -= pointerUpAction;
        pointerUpAction = null;
    }
}
