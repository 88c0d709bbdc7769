namespace Mobbi;

/// <summary>
/// Draggable animal based on <see cref="AbstractCharacter"/>, and base class of <see cref="Human"/>. It can be dragged across the floor,
/// through the air and onto pegs, lands on its feet, walks, looks around and blinks.
/// </summary>
public class Animal : AbstractAnimal, IDragBegin, IFollowsPointer
{
    protected Plane draggingPlane;

    readonly TransitionStartAction pointerUpAction = new();

    // Peg that the animal was on when the drag began, or null.
    BaseSnapPeg? pegBeforeDrag;

    /// <summary>Whether the player can drag the animal right now. Taps are not affected.</summary>
    public virtual bool CanBeDragged => true;

    protected override void OnStarted()
    {
        draggingPlane = GetDraggingPlane();
        base.OnStarted();
    }

    /// <summary>Returns the plane in which the animal is dragged. By default, a vertical plane through its initial position.</summary>
    public virtual Plane GetDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (CanBeDragged) OnBeginDrag(pointer);
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        // Determined first, because an animal can leave its peg when its actions are cancelled.
        pegBeforeDrag = Seat;
        CancelAllActions();
        OpenEyes();
        HandleOnDragBegin(pointer);
        RunCoroutine(DragCoroutine(pointer));
        ResetNeckRotations();
        pointerUpAction.Set(() => OnPointerUp(pointer));
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    // An animal that cannot be dragged stays in its place behind other objects.
    bool IVisibleWhileDragged.IsAttached => SnapPeg is not null || !IsDragged;

    Vector3 IFollowsPointer.ClampDragPosition(Vector3 position) => KeepOnFloor(position);

    protected virtual void HandleOnDragBegin(PointerEvent pointer) { }

    /// <summary>Coroutine that runs while the player drags the animal, until the pointer is released.</summary>
    protected virtual IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var thisDrag = dragGeneration.StartNew();
        var drag = new AnimalDrag(pointer, this);
        dragDir = Transform.Forward.X < 0 ? -1 : 1;
        isFalling = false;
        IsDragged = true;
        while (thisDrag.IsCurrent && IsHeldBy(pointer))
        {
            drag.UpdateTarget(draggingPlane, floorLevel);
            drag.UpdateVelocity();
            if (GetSnapPeg(drag.Target, drag.TargetRotation) is { } peg) DragOver(peg, drag);
            else DragFreely(drag);
            yield return Wait.NextFrame;
        }
        CurrentWalkSpeed = 0;
        if (thisDrag.IsCurrent) FinishDrag(drag);
    }

    void DragOver(BaseSnapPeg peg, AnimalDrag drag)
    {
        if (peg != SnapPeg)
        {
            if (SnapPeg is { } previousPeg) LeavePeg(previousPeg);
            BeginSnap(peg, drag);
            LookAroundIfNoTarget();
        }
        MoveTowards(peg, drag);
    }

    void BeginSnap(BaseSnapPeg peg, AnimalDrag drag)
    {
        OccupyPeg(peg);
        drag.BeginSnap();
    }

    // Moves the animal towards its peg by one frame. It snaps as soon as it is directly above the peg.
    void MoveTowards(BaseSnapPeg peg, AnimalDrag drag)
    {
        drag.TargetRotation = peg.Transform.Rotation;
        var seatPosition = GetSeatPosition(peg);
        bool hasSnapped = drag.TrySnap(Transform, seatPosition);
        if (hasSnapped)
        {
            HandleBrickClickAudio();
            HandleOnSnappedToPeg(peg);
        }
        var (position, rotation) = drag.AdvanceSnap(Transform, seatPosition, peg.Transform.Rotation, peg.pegHeight);
        HandleOnDragUpdate(position, rotation, drag.Pointer);
        IsInAir = false;
        CurrentWalkSpeed = 0;
    }

    // Moves the animal over the floor or through the air, and off its peg if it is attached to one.
    void DragFreely(AnimalDrag drag)
    {
        var previousPeg = DetachFromPeg();
        AnimateFreeDrag(drag.Target, drag.Velocity);
        var (position, rotation) = AdvanceFreeDrag(drag.Target, drag.TargetRotation);
        if (!isInAir) drag.TargetRotation = GetSideRotation(dragDir);
        HandleOnDragUpdate(position, rotation, drag.Pointer);
        if (previousPeg is null) return;
        drag.CancelSnap(position);
        HandlePulledOff(previousPeg);
    }

    // Returns the peg that the animal has left, or null if it was not attached to a peg.
    BaseSnapPeg? DetachFromPeg() => SnapPeg is { } peg && peg.Detach(this) ? peg : null;

    void HandlePulledOff(BaseSnapPeg peg)
    {
        peg.AnimalDragDetached(this);
        HandleBrickUnclickAudio();
        LookAroundIfNoTarget();
        HandleOnRemovedFromPeg(peg);
    }

    /// <summary>Applies the animal's pose for the current frame of a drag.</summary>
    protected virtual void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        Transform.SetPose(position, rotation);

    void FinishDrag(AnimalDrag drag)
    {
        DropOntoPeg(drag);
        DragEnd(drag.Pointer);
        SettleAfterDrag(drag);
    }

    // Moves the animal to the final position of the pointer, which has moved since the last frame. A fast drag may also end before the
    // animal has reached its peg.
    void DropOntoPeg(AnimalDrag drag)
    {
        drag.UpdateTarget(draggingPlane, floorLevel);
        if (SnapPeg is null && FindPegBelow(drag) is { } pegBelow) BeginSnap(pegBelow, drag);
        if (!drag.IsSnapping || SnapPeg is not { } peg) return;
        Transform.Position = GetSeatPosition(peg);
        MoveTowards(peg, drag);
    }

    BaseSnapPeg? FindPegBelow(AnimalDrag drag)
    {
        if (GetSnapPeg(drag.Target, drag.TargetRotation) is { } nearestPeg) return nearestPeg;
        if (!CanSnap || Camera.Main is not { } camera) return null;
        // The animal snaps to the peg that it covers on the screen, even if its snap hole is far from that peg. It may leave its original
        // peg.
        return new DropArea(Object, camera, drag.Pointer, KeepOnFloor(drag.Target))
            .FindDropTarget(snapPegs, peg => peg.CanAttach(this), pegBeforeDrag, isOnGround: !isInAir);
    }

    /// <summary>Ends the drag when the pointer is released or the drag is interrupted. The animal falls if it is in mid-air.</summary>
    public virtual void DragEnd(PointerEvent pointer)
    {
        IsDragged = false;
        if (isInAir) Drop();
        LookAroundIfNoTarget();
        pointerUpAction.Clear();
        HandleOnDragEnd(pointer);
    }

    /// <summary>Called at the end of a drag. Does nothing by default.</summary>
    protected virtual void HandleOnDragEnd(PointerEvent pointer) { }

    void SettleAfterDrag(AnimalDrag drag)
    {
        if (SnapPeg is { } peg)
        {
            if (drag.HasBegunSnap) SettleOn(peg, drag.TargetRotation);
        }
        else if (!isInAir) Transform.Rotation = GetDragRotation(drag.Velocity);
    }

    void SettleOn(BaseSnapPeg peg, Quaternion rotation)
    {
        peg.AnimalAttachedReleased(this);
        Transform.SetPose(GetSeatPosition(peg), rotation);
        peg.AssignSnappableItem(this);
    }

    /// <summary>Returns the animal's rotation after it has been dropped on the floor. By default, a side view.</summary>
    public virtual Quaternion GetDragRotation(Vector3 dragVelocity)
    {
        // The sideways offset of an animal that faces the camera is hardly ever exactly 0.
        const float MinSideOffset = 1e-3f;
        float sideOffset = Transform.Forward.X;
        return GetSideRotation(MathF.Abs(sideOffset) > MinSideOffset ? sideOffset : dragVelocity.X);
    }

    public override void Land() => HandleLandAudio();

    protected override void OnDisabled()
    {
        touchEventData = null;
        if (isDragged) StopDrag();
        // The coroutines that move the animal stop when its object is deactivated.
        if (!Object.IsActiveInHierarchy) StopWalking();
    }

    void StopDrag()
    {
        dragGeneration.Cancel();
        IsDragged = false;
        isFalling = isInAir;
        if (SnapPeg is { } peg) Transform.Position = GetSeatPosition(peg);
        pointerUpAction.Clear();
    }

    /// <summary>Returns the world position at the left screen edge with the same height and depth as a given position.</summary>
    public static Vector3 ScreenLeftPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenLeftPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenLeftPosition(Vector3)"/>
    public static Vector3 ScreenLeftPosition(Transform refTransform) => ScreenLeftPosition(refTransform.Position);

    /// <summary>Returns the world position at the right screen edge with the same height and depth as a given position.</summary>
    public static Vector3 ScreenRightPosition(Vector3 refPos) =>
        Camera.Main is { } camera ? GeometryClasses.ScreenRightPosition(refPos, camera) : refPos;

    /// <inheritdoc cref="ScreenRightPosition(Vector3)"/>
    public static Vector3 ScreenRightPosition(Transform refTransform) => ScreenRightPosition(refTransform.Position);
}
