namespace Mobbi.FireRescue;

/// <summary>The rescuer's route through a level of the training tower. Tracks his current floor, drag limits and next checkpoint.</summary>
sealed class RescuerRoute(RT_Rescuer rescuer, RT_Level level)
{
    /// <summary>Distance from a checkpoint at which the rescuer stops, in units.</summary>
    public const float StoppingDistance = .2f;

    RT_CheckPoint? nextCheckPoint = level.start;
    RT_Fire? fireOut;
    int floorIndex;

    /// <summary>Starts the route on the ground floor, heading for the first checkpoint.</summary>
    public void Begin()
    {
        SetFloor(0);
        SetBounds(level.start);
    }

    /// <summary>Makes the rescuer walk or climb to the next checkpoint. Has no effect if he is busy or at the end of the route.</summary>
    public void Continue()
    {
        if (nextCheckPoint is null || !TryInterruptRescuer()) return;
        bool isClimbing = level.ladders.Any(TryClimbToNext);
        if (!isClimbing) WalkTo(nextCheckPoint);
    }

    /// <summary>Makes the rescuer climb a ladder, or walk to it first if he is not there yet. Returns false if he can do neither.</summary>
    public bool TryUseLadder(RT_Ladder ladder)
    {
        if (!TryInterruptRescuer()) return false;
        if (ladder.ClimbUp() || ladder.ClimbDown()) return true;
        if (Array.Find([ladder.bottom, ladder.top], IsWithinReach) is not { } end) return false;
        WalkTo(end);
        return true;
    }

    /// <summary>Updates the rescuer's floor, drag limits and next checkpoint when he reaches an attach point.</summary>
    public void ArriveAt(AttachPoint point)
    {
        if (point is RT_CheckPoint stop)
        {
            SetFloor(stop.floorIndex);
            SetBounds(stop);
            nextCheckPoint = stop.nextPoint;
        }
        if (level.ladders.Any(ladder => ladder.IsOnLadder(rescuer))) rescuer.GrabRung(isGrabbing: true);
    }

    /// <summary>Makes the rescuer let go of a ladder when he leaves one of its attach points.</summary>
    public void LeavePoint(AttachPoint point)
    {
        foreach (var ladder in level.ladders)
        {
            if (!ladder.IsLadderPoint(point)) continue;
            if (rescuer.IsDragging) ReverseClimb(ladder, point);
            rescuer.GrabRung(isGrabbing: false);
        }
    }

    /// <summary>Extends the rescuer's drag limits past the fire that he has extinguished.</summary>
    public void OpenPathPastFire(RT_Fire fire)
    {
        fireOut = fire;
        rescuer.Left = fire.OutLeft;
        rescuer.Right = fire.OutRight;
    }

    /// <summary>
    /// Snaps the rescuer to a nearby ladder while he is being dragged, or to the checkpoint in front of the fire once he reaches it.
    /// </summary>
    public void FollowDrag(PointerEvent pointer)
    {
        if (FindLadderPointUnder(pointer) is { } rung) AttachTo(rung);
        if (!HasReachedFire()) return;
        rescuer.CancelDrag();
        AttachTo(level.extinguishPoint);
    }

    bool HasReachedFire()
    {
        bool isOnFloorWithFire = fireOut is null && floorIndex == level.fire.floorIndex;
        return isOnFloorWithFire && rescuer.Transform.Position.X >= level.extinguishPoint.Transform.Position.X;
    }

    // Returns whether the rescuer can walk to a checkpoint: it is on his floor, and in the range in which he can be dragged.
    bool IsWithinReach(RT_CheckPoint point)
    {
        float x = point.Transform.Position.X;
        return point.floorIndex == floorIndex && x >= rescuer.Left.X && x <= rescuer.Right.X;
    }

    void SetFloor(int floor)
    {
        floorIndex = floor;
        var position = level.DraggingPlane(floor);
        rescuer.SetDraggingPlane(level.Transform.EulerAngles.Y, position);
        rescuer.ClearAttachPoints();
        rescuer.AddAttachPoints(level.RescuerAttachPoints(floor));
        rescuer.SetGroundLevel(position.Y);
    }

    void SetBounds(RT_CheckPoint stop)
    {
        rescuer.Left = stop.LeftBoundry(fireOut);
        rescuer.Right = stop.RightBoundry(fireOut);
    }

    // Interrupts an animation of the rescuer, such as laughing or waving. Returns false if he is busy with something else.
    bool TryInterruptRescuer()
    {
        if (rescuer.IsIdle) return true;
        return rescuer.CurrentState is OneShotState && rescuer.TrySetState(new IdleState());
    }

    void WalkTo(RT_CheckPoint point)
    {
        rescuer.Detach();
        rescuer.SeekAttachPoint(point, StoppingDistance);
    }

    void AttachTo(AttachPoint point)
    {
        rescuer.Detach();
        rescuer.AttachToPoint(point);
    }

    // Makes the rescuer climb a ladder if he is at the ladder and it leads to his next checkpoint. Returns whether he climbs.
    bool TryClimbToNext(RT_Ladder ladder)
    {
        bool isOnRung = ladder.IsOnRung(rescuer);
        bool leadsUp = nextCheckPoint == ladder.top && (isOnRung || ladder.IsAtBottomOfLadder(rescuer));
        bool leadsDown = nextCheckPoint == ladder.bottom && (isOnRung || ladder.IsAtTopOfLadder(rescuer));
        bool isClimbing = leadsUp && ladder.ClimbUp() || leadsDown && ladder.ClimbDown();
        if (isClimbing) SetFloor(leadsUp ? floorIndex + 1 : floorIndex - 1);
        return isClimbing;
    }

    // Makes the end of a ladder where the rescuer started to climb his next stop. Called when the player drags him off the ladder.
    void ReverseClimb(RT_Ladder ladder, AttachPoint point)
    {
        if (nextCheckPoint == ladder.top && point != ladder.top) nextCheckPoint = ladder.bottom;
        else if (nextCheckPoint == ladder.bottom && point != ladder.bottom) nextCheckPoint = ladder.top;
    }

    // Returns the free rung or end of a ladder near the dragged rescuer, which a fast drag would miss otherwise.
    AttachPoint? FindLadderPointUnder(PointerEvent pointer)
    {
        if (rescuer.CurrentState is not DraggingState drag || Camera.Main is not { } camera) return null;
        var position = drag.GetPositionUnder(pointer);
        var point = DistanceUtils.GetNearestAttachPointByScreenDistance(position, rescuer.attachPoints, camera, checkSnapDistance: true);
        if (point is null || point.IsOccupiedBy(rescuer) || !point.CanAttach(rescuer)) return null;
        return level.ladders.Any(ladder => ladder.IsLadderPoint(point)) ? point : null;
    }
}
