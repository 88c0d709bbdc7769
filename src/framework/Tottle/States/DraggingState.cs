using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>State of a figure that is being dragged. It walks near the ground, hangs in mid-air, and snaps to attach points.</summary>
public class DraggingState : AbstractTottleState
{
    const float maxWalkSpeed = 2;

    // Maximum value of the animator's walking speed at which the figure stands still.
    const float MaxIdleSpeed = .1f;

    // Minimum horizontal speed of the drag at which a walking figure turns around, in units per second.
    const float MinSpeedToTurn = .5f;

    const float rotationSmoothTime = .08f;

    // Squared horizontal distance within which the dragged figure attaches to an attach point, in square units.
    const float SquaredAttachDistance = .02f;

    // Default smoothing time for the movement of the dragged figure to an attach point, in seconds.
    const float SnapSmoothTime = .05f;

    // Default speed at which the dragged figure adopts the rotation of an attach point, as the fraction of the remaining angle per frame.
    const float SnapTurnFactor = .08f;

    /// <summary>Position to which the pointer drags the figure, without snapping, in world space.</summary>
    protected Vector3 dragPosition;

    protected Vector3 positionVelocity;

    /// <summary>Rotation of the dragged figure in the current frame.</summary>
    protected Quaternion transformRotation = Quaternion.Identity;

    protected Camera? mainCam;

    DragProjection projection = null!;
    VelocityTracker velocityTracker;

    // Direction in which the figure walks: 1 for right, -1 for left.
    float dragDir;
    float rotationVelocity;

    /// <summary>Velocity at which the figure is dragged, in world units per second.</summary>
    protected Vector3 dragVelocity => velocityTracker.Velocity;

    /// <summary>Whether the dragged figure keeps its offset from the pointer. If false, its feet follow the pointer.</summary>
    protected virtual bool KeepsPointerOffset => true;

    /// <summary>Whether the figure is dragged close enough to the ground to walk.</summary>
    bool IsNearGround => dragPosition.Y < tottle.MinFallY;

    protected internal override bool IsAirborne => true;

    // The drag continues after the figure has been attached, so that the player can pull it off again.
    internal override bool StopsWhenAttached => false;

    protected override void HandleEnter()
    {
        animator.IsDragged = true;
        // A dragged figure only sits while it is attached to a seat.
        if (!tottle.IsAttached) animator.IsSitting = false;
        tottle.ResetNeck();
        tottle.CanLookAround = false;
        mainCam = Camera.Main;
        projection = new(tottle, mainCam);
        if (KeepsPointerOffset && input.TouchData is { } pointer) projection.KeepOffset(pointer);
        dragPosition = tottle.Transform.Position;
        velocityTracker = new(dragPosition);
        dragDir = GetSide(input.TouchData is { Delta.X: not 0 and var movement } ? movement : tottle.Transform.Forward.X);
        if (input.TouchData is null) EndLostDrag();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (input.TouchData is not { } pointer)
        {
            EndLostDrag();
            return;
        }
        dragPosition = GetPositionUnder(pointer);
        velocityTracker.Update(dragPosition);
        if (FindAttachPoint() is { } point) UpdateAttachToPoint(point);
        // The velocity is only known after a few frames.
        else if (pointer.Delta != default || dragVelocity != default) UpdateWithDragVelocity();
        else UpdateWithZeroDragVelocity();
    }

    // Ends a drag whose pointer was released without a drag end event.
    void EndLostDrag() => HandleDragEnd(pointer: null);

    /// <summary>
    /// Returns the position to which a pointer drags the figure, in world space. If the pointer's ray misses the drag plane, returns the
    /// previous position.
    /// </summary>
    public Vector3 GetPositionUnder(PointerEvent pointer) => projection.GetPositionUnder(pointer) ?? dragPosition;

    // Returns the nearest attach point, or null if it is too far away or cannot take the figure.
    AttachPoint? FindAttachPoint()
    {
        if (!mainCam.IsAlive()) return null;
        var nearest =
            DistanceUtils.GetNearestAttachPointByScreenDistance(dragPosition, tottle.attachPoints, mainCam, checkSnapDistance: true);
        return nearest is { isDropOnly: false } && nearest.CanAttach(tottle) ? nearest : null;
    }

    /// <summary>Moves the dragged figure towards an attach point, and attaches it once it is close enough.</summary>
    protected virtual void UpdateAttachToPoint(AttachPoint point)
    {
        // Leave the previous point first.
        if (tottle.AttachPoint.AliveOrNull() is { } previousPoint && previousPoint != point) previousPoint.Detach(tottle);
        animator.WalkingSpeed = 0;
        if (HasReached(point)) ArriveAt(point);
        else Approach(point);
    }

    bool HasReached(AttachPoint point) =>
        (tottle.Transform.Position - point.Transform.Position).With(y: 0).LengthSquared() <= SquaredAttachDistance;

    void ArriveAt(AttachPoint point)
    {
        point.Attach(tottle);
        positionVelocity = Vector3.Zero;
        UpdateAnimatorWhileDraggingAttached(point);
        tottle.CanLookAround = true;
    }

    protected virtual void UpdateAnimatorWhileDraggingAttached(AttachPoint attachedTo)
    {
        animator.IsInAir = false;
        animator.IsIdle = true;
        animator.IsSitting = attachedTo.shouldTriggerSit;
    }

    void Approach(AttachPoint point)
    {
        UpdateAnimatorWhileDraggingUnattached();
        var body = tottle.Transform;
        var target = point.Transform;
        float smoothTime = point.GetSnapSmoothing(SnapSmoothTime);
        float turnFactor = point.GetSnapSmoothing(SnapTurnFactor);
        var position = Smooth.Damp(body.Position, target.Position.Add(y: point.snapHeight), ref positionVelocity, smoothTime);
        SetPose(position, Blend.Lerp(body.Rotation, target.Rotation, turnFactor));
    }

    protected virtual void UpdateAnimatorWhileDraggingUnattached()
    {
        animator.IsInAir = true;
        animator.IsIdle = false;
        animator.IsSitting = false;
    }

    protected virtual void UpdateWithDragVelocity()
    {
        UpdateUnattached();
        SetPose(dragPosition, transformRotation);
    }

    /// <summary>Detaches the dragged figure from its attach point. It then walks or hangs in mid-air, depending on its height.</summary>
    protected void UpdateUnattached()
    {
        TryDetachTottle();
        animator.IsSitting = false;
        if (IsNearGround) UpdateOnGround();
        else UpdateInAir();
    }

    protected void TryDetachTottle()
    {
        if (!tottle.IsAttached) return;
        tottle.Detach();
        velocityTracker = new(dragPosition);
        tottle.ResetNeck();
    }

    /// <summary>Updates the animation and rotation of the figure while it is dragged along the ground, where it walks.</summary>
    protected virtual void UpdateOnGround()
    {
        dragPosition.Y = tottle.groundLevel;
        // Slow drags do not turn the figure round.
        if (MathF.Abs(dragVelocity.X) > MinSpeedToTurn) dragDir = GetSide(dragVelocity.X);
        transformRotation = GeometryClasses.SmoothDampRotation(tottle.Transform.Rotation, Angle.LookRotation(new(dragDir, 0, 0)),
            ref rotationVelocity, rotationSmoothTime);
        float speed = MathF.Min(MathF.Abs(dragVelocity.X), 1) * maxWalkSpeed;
        Animate(speed, isInAir: false, isIdle: speed <= MaxIdleSpeed);
        tottle.CanLookAround = false;
    }

    /// <summary>Updates the animation and rotation of the figure while it is dragged in mid-air, where it hangs.</summary>
    protected virtual void UpdateInAir()
    {
        transformRotation = tottle.GetInAirDragRotation();
        Animate(walkingSpeed: 0, isInAir: true, isIdle: false);
        tottle.CanLookAround = true;
    }

    protected void Animate(float walkingSpeed, bool isInAir, bool isIdle)
    {
        animator.WalkingSpeed = walkingSpeed;
        animator.IsInAir = isInAir;
        animator.IsIdle = isIdle;
    }

    protected virtual void UpdateWithZeroDragVelocity()
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = !animator.IsInAir;
    }

    protected override void HandleDragEnd(PointerEvent? pointer)
    {
        if (tottle.IsAttached)
        {
            returnState = new IdleState();
            return;
        }
        UpdateReleasePosition(pointer);
        tottle.Transform.Position = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity).Position;
        // The animator may be outdated, because the figure may have been detached without a movement, and moved in the current frame.
        animator.IsSitting = false;
        animator.IsInAir = tottle.IsInAir || !IsNearGround;
        returnState = animator.IsInAir ? new FallingState(MobbiTottle.FacingCamera) : CreateTurnToCameraState(animator.IsHoldingItem);
    }

    /// <summary>Sets <see cref="dragPosition"/> to where the figure is released. Close to the ground, it is put on the ground.</summary>
    /// <param name="pointer">Pointer that was released. Null if the drag was interrupted.</param>
    protected void UpdateReleasePosition(PointerEvent? pointer)
    {
        if (pointer is null) ReturnToDraggingPlane();
        else dragPosition = GetPositionUnder(pointer);
        if (IsNearGround) dragPosition.Y = tottle.groundLevel;
    }

    // Moves the figure back to the drag plane, which it may have left during a jump.
    void ReturnToDraggingPlane()
    {
        bool isInAir = dragPosition.Y > tottle.groundLevel + MobbiTottle.MinAirHeight;
        if (isInAir) dragPosition = projection.Project(dragPosition);
    }

    protected override void HandleExit()
    {
        animator.IsDragged = false;
        animator.WalkingSpeed = 0;
    }

    protected void SetPose(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = tottle.ModifyDragPositionAndRotation(position, rotation);
        tottle.Transform.SetPose(position, rotation);
    }

    // Returns 1 for the right side of the scene, and -1 for the left.
    static float GetSide(float x) => x >= 0 ? 1 : -1;
}
