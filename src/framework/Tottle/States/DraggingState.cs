using Mobbi.AttachPoints;

namespace Mobbi.Tottle.States;

/// <summary>
/// Goes where a finger takes it: walks along the ground, hangs in the air, and is pulled onto points that have room for it.
/// </summary>
public class DraggingState : AbstractTottleState
{
    const float maxWalkSpeed = 2;
    const float rotationSmoothTime = .08f;
    const float velocityMeasureTimeInterval = .05f;

    // Squared distance on the ground at which it has arrived at a point.
    const float Arrived = .02f;

    // How far inside the edge of the picture it stays: let go beyond that, no finger could reach it again.
    const float ScreenMargin = .5f;

    // How softly points pull it in, unless they say so themselves: seconds, and the share of the turn in a frame.
    const float PullTime = .05f;
    const float PullTurnFactor = .08f;

    /// <summary>Where the finger wants it.</summary>
    protected Vector3 dragPosition;

    /// <summary>Units a second.</summary>
    protected Vector3 dragVelocity;

    protected Vector3 positionVelocity;

    /// <summary>How it is turned in this frame.</summary>
    protected Quaternion transformRotation = Quaternion.Identity;

    protected Camera? mainCam;

    Vector3 dragOffset;
    Vector3 prevDragPosition;
    Quaternion dragRotation = Quaternion.Identity;
    float time;
    float dragDir;
    float rotationVelocity;

    /// <summary>It keeps its place under the finger. Otherwise its foot jumps there.</summary>
    protected virtual bool KeepsGrabOffset => true;

    protected internal override bool IsUnderWay => true;

    /// <summary>Where a finger has it. One that points past the plane leaves it where it was.</summary>
    public Vector3 PositionUnder(PointerEvent pointer) =>
        mainCam is { } camera && tottle.DraggingPlane.PointUnder(pointer, camera) is { } point
            ? camera.ClampToView(point + dragOffset, ScreenMargin, tottle.groundLevel) : dragPosition;

    protected override void HandleEnter()
    {
        animator.IsDragged = true;
        // Nobody sits on a finger.
        if (!tottle.IsAttached) animator.IsSitting = false;
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = false;
        mainCam = Camera.Main;
        var position = tottle.Transform.Position;
        if (KeepsGrabOffset && input.TouchData is { } pointer && DragPlane.GrabPoint(pointer, position, mainCam) is { } point)
            dragOffset = position - point;
        dragPosition = position;
        prevDragPosition = position;
        dragDir = tottle.Transform.Forward.X >= 0 ? 1 : -1;
        dragRotation = tottle.Transform.Rotation;
        if (input.TouchData is null) HandleDragEnd(null);
    }

    protected override void HandleUpdate(float deltaTime)
    {
        if (input.TouchData is not { } pointer)
        {
            // The finger is gone, and no event has said so.
            HandleDragEnd(null);
            return;
        }
        dragPosition = PositionUnder(pointer);
        time += deltaTime;
        if (time > velocityMeasureTimeInterval)
        {
            dragVelocity = (dragPosition - prevDragPosition) / time;
            prevDragPosition = dragPosition;
            time -= velocityMeasureTimeInterval;
        }
        var near = mainCam.IsAlive()
            ? DistanceUtils.GetNearestAttachPointByScreenDistance(dragPosition, tottle.attachPoints, mainCam, checkSnapDistance: true)
            : null;
        if (near is not null && near.CanAttach(tottle)) UpdateAttachToPoint(near);
        else if (dragVelocity.LengthSquared() > 0) UpdateWithDragVelocity();
        else UpdateWithZeroDragVelocity();
    }

    protected override void HandleExit()
    {
        animator.IsDragged = false;
        animator.WalkingSpeed = 0;
    }

    protected override void HandleDragEnd(PointerEvent? touchData)
    {
        if (tottle.IsAttached)
        {
            returnState = new IdleState();
            return;
        }
        FinishDrag(touchData);
        tottle.Transform.Position = tottle.ModifyDragPositionAndRotation(dragPosition, Quaternion.Identity).Position;
        // It may have lost its seat under a resting finger, and the finger may have brought it up or down in this very frame.
        animator.IsSitting = false;
        animator.IsInAir = tottle.IsInAir || !IsLow;
        returnState = animator.IsInAir ? new FallingState(MobbiTottle.FacingCamera) : TurnToCamera(animator.IsHoldingItem);
    }

    /// <summary>Hangs from the finger.</summary>
    protected virtual void UpdateInAir()
    {
        transformRotation = tottle.GetInAirDragRotation();
        animator.WalkingSpeed = 0;
        animator.IsInAir = true;
        animator.IsIdle = false;
        tottle.head.CanLookAround = true;
    }

    /// <summary>Walks to the left or to the right.</summary>
    protected virtual void UpdateOnGround()
    {
        dragPosition.Y = tottle.groundLevel;
        // A slow drag does not turn it round.
        if (MathF.Abs(dragVelocity.X) > .5f) dragDir = dragVelocity.X >= 0 ? 1 : -1;
        dragRotation = Angle.LookRotation(new(dragDir, 0, 0));
        transformRotation = GeometryClasses.SmoothDampRotation(tottle.Transform.Rotation, dragRotation, ref rotationVelocity,
            rotationSmoothTime);
        float speed = MathF.Min(MathF.Abs(dragVelocity.X), 1) * maxWalkSpeed;
        animator.WalkingSpeed = speed;
        animator.IsInAir = false;
        animator.IsIdle = speed <= .1f;
        tottle.head.CanLookAround = false;
    }

    protected virtual void UpdateAnimatorWhileDraggingUnattached()
    {
        animator.IsInAir = true;
        animator.IsIdle = false;
        animator.IsSitting = false;
    }

    protected virtual void UpdateAnimatorWhileDraggingAttached(AttachPoint attachedTo)
    {
        animator.IsInAir = false;
        animator.IsIdle = true;
        animator.IsSitting = attachedTo.shouldTriggerSit;
    }

    /// <summary>Comes nearer to a point, and at last onto it.</summary>
    protected virtual void UpdateAttachToPoint(AttachPoint ap)
    {
        // It may still be on another point.
        if (tottle.AttachPoint.OrNull() is { } last && last != ap) last.Detach(tottle);
        animator.WalkingSpeed = 0;
        var body = tottle.Transform;
        var target = ap.Transform;
        if ((body.Position - target.Position).With(y: 0).LengthSquared() <= Arrived)
        {
            ap.Attach(tottle);
            positionVelocity = Vector3.Zero;
            UpdateAnimatorWhileDraggingAttached(ap);
            tottle.head.CanLookAround = true;
            return;
        }
        UpdateAnimatorWhileDraggingUnattached();
        var (seconds, angle) = ap.shouldOverrideSnapSpeed ? (1 - ap.snapSpeed, 1 - ap.snapSpeed) : (PullTime, PullTurnFactor);
        SetPose(Smooth.Damp(body.Position, target.Position.Add(y: ap.snapHeight), ref positionVelocity, seconds),
            Blend.Lerp(body.Rotation, target.Rotation, angle));
    }

    protected virtual void UpdateWithDragVelocity()
    {
        TryDetachTottle();
        animator.IsSitting = false;
        if (IsLow) UpdateOnGround();
        else UpdateInAir();
        SetPose(dragPosition, transformRotation);
    }

    protected virtual void UpdateWithZeroDragVelocity()
    {
        animator.WalkingSpeed = 0;
        animator.IsIdle = !animator.IsInAir;
    }

    protected void TryDetachTottle()
    {
        if (!tottle.IsAttached) return;
        tottle.Detach();
        // Its speed is measured anew from here.
        time = 0;
        prevDragPosition = dragPosition;
        dragVelocity = Vector3.Zero;
        tottle.head.ResetNeckRotations();
    }

    protected bool IsLow => dragPosition.Y < tottle.groundLevel + tottle.dragHengHeight;

    /// <summary>A quick finger lets go before it has been followed at all. Dropped from just above the ground, one stands.</summary>
    protected void FinishDrag(PointerEvent? pointer)
    {
        if (pointer is not null) dragPosition = PositionUnder(pointer);
        // One that was caught in a jump, however low, comes down where fingers carry it, and not in whatever it was jumping into.
        else if (dragPosition.Y > tottle.groundLevel + MobbiTottle.MinAirHeight && mainCam.IsAlive()
            && mainCam.ToScreen(dragPosition) is var seen)
            dragPosition = GeometryClasses.FindPlaneAndRayIntersectionPoint(tottle.DraggingPlane, mainCam.RayThrough(new(seen.X, seen.Y)))
                ?? dragPosition;
        if (IsLow) dragPosition.Y = tottle.groundLevel;
    }

    protected void SetPose(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = tottle.ModifyDragPositionAndRotation(position, rotation);
        tottle.Transform.SetPose(position, rotation);
    }
}
