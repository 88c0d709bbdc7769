namespace Mobbi.Treehouse;

/// <summary>
/// Moves the dreaming kid through the tree: along a floor, or to another floor by portal, ladder or basket. The camera follows.
/// </summary>
sealed class DreamTravel(DreamClimb climb)
{
    /// <summary>Duration of each hop of the dreaming kid, in seconds.</summary>
    const float HopTime = .5f;

    /// <summary>Time that the trip through a portal takes, in seconds.</summary>
    const float TravelTime = 3;

    /// <summary>Time that a basket takes to reach the other floor, in seconds.</summary>
    const float RideTime = 1.2f;

    DRTR_Fig dreamer = null!;

    /// <summary>Whether the dreaming kid is on its way to another floor.</summary>
    public bool IsTravelling { get; private set; }

    /// <summary>Floor of the tree that the dreaming kid is on, or null outside dreams.</summary>
    public TreeBlock? Floor { get; private set; }

    public void StartAt(CheckPoint point, DRTR_Fig child)
    {
        dreamer = child;
        IsTravelling = false;
        var camera = SubSceneSession.FindFor(climb).Camera;
        camera.Pose = camera.DefaultPose;
        dreamer.AttachToPoint(point);
        SetFloor(point.Floor, seconds: 0);
    }

    /// <summary>Sets the dreaming kid's current floor, with its drag limits and attach points, and moves the camera there.</summary>
    /// <param name="seconds">Duration of the camera movement in seconds, or 0 to cut.</param>
    void SetFloor(TreeBlock floor, float seconds = .7f)
    {
        Floor = floor;
        dreamer.SetGroundLevel(floor.Height);
        dreamer.SetDraggingPlane(0, floor.Transform.Position);
        dreamer.Left = floor.leftBoundry.Position;
        dreamer.Right = floor.rightBoundry.Position;
        dreamer.ClearAttachPoints();
        dreamer.AddAttachPoints(floor.checkpoints);
        dreamer.AddAttachPoints(floor.winches.Select(static winch => winch.winchAttachPoint));
        var camera = SubSceneSession.FindFor(climb).Camera;
        var pose = camera.DefaultPose.Moved(y: floor.Height);
        if (seconds > 0) camera.MoveTo(pose, seconds);
        else camera.Pose = pose;
    }

    public void End() => Floor = null;

    public IEnumerator<Wait> EnterPortal(FigureTask task, PortalBox portal)
    {
        portal.OpenWindow();
        yield return Wait.For(WalkTo(task, portal.jumpPoint));
        yield return task.HopTo(() => portal.portalPoint.Transform, HopTime, height: .4f);
        dreamer.AttachToPoint(portal.portalPoint);
        yield return Wait.For(TravelThroughPortal(task, portal));
    }

    /// <summary>Walks the dreaming kid along the floor to a spot, hopping over the bridge if there is one on the way.</summary>
    IEnumerator<Wait> WalkTo(FigureTask task, CheckPoint goal)
    {
        dreamer.CancelClimb();
        dreamer.Detach();
        float startX = dreamer.Transform.Position.X;
        float goalX = goal.Transform.Position.X;
        if (Floor?.GetBridgeBetween(startX, goalX) is { } bridge)
        {
            bool isGoingRight = startX < goalX;
            var bridgeStart = isGoingRight ? bridge.left : bridge.right;
            var bridgeEnd = isGoingRight ? bridge.right : bridge.left;
            yield return task.Seek(bridgeStart.Transform, stoppingDistance: .1f);
            yield return task.HopTo(() => bridge.middle.Transform, HopTime, height: .5f);
            yield return task.HopTo(() => bridgeEnd.Transform, HopTime, height: .5f);
        }
        yield return task.SeekAttachPoint(goal, stoppingDistance: .1f);
    }

    public IEnumerator<Wait> TravelThroughPortal(FigureTask task, PortalBox portal)
    {
        const float AnimationDelay = .6f;
        BeginTravel();
        try
        {
            portal.window.Close();
            var destination = portal.Transport(dreamer);
            yield return Wait.Seconds(AnimationDelay);
            Sound.PlayIfIdle(SFX.th_dream_teleportation_animation, portal.Transform);
            yield return Wait.Seconds(portal.transportTime - AnimationDelay);
            SetFloor(destination.jumpPoint.Floor);
            yield return Wait.Seconds(TravelTime - portal.transportTime);
            Sound.PlayIfIdle(SFX.th_door_teleportation, destination.Transform);
            yield return Wait.For(LeavePortal(task, destination));
        }
        finally { EndTravel(); }
    }

    // Disables touches of the dreaming child until it has arrived on another floor.
    void BeginTravel()
    {
        IsTravelling = true;
        dreamer.IsTouchable = false;
    }

    void EndTravel()
    {
        IsTravelling = false;
        if (Floor is null) return;
        dreamer.IsTouchable = true;
        dreamer.ResetNeck();
    }

    public IEnumerator<Wait> LeavePortal(FigureTask task, PortalBox portal)
    {
        bool isOpen = false;
        portal.OpenWindow(() => isOpen = true);
        yield return Wait.Until(() => isOpen);
        // A higher jump would take the child's head through the roof of the box.
        yield return task.JumpOnto(portal.jumpPoint, HopTime, height: .4f);
        portal.CloseWindow();
    }

    public IEnumerator<Wait> GoToLadder(FigureTask task, Ladder ladder)
    {
        yield return Wait.For(WalkTo(task, ladder.bottom));
        dreamer.ClimbIdle();
    }

    public IEnumerator<Wait> ClimbUp(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        BeginTravel();
        try
        {
            dreamer.Transform.Rotation = Quaternion.Identity;
            yield return task.Step(onComplete => dreamer.Climb(ladder.top, onComplete));
            SetFloor(landing.Floor);
            dreamer.CancelClimb();
            yield return task.JumpOnto(landing, HopTime);
        }
        finally { EndTravel(); }
    }

    public IEnumerator<Wait> ClimbDown(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        yield return Wait.For(WalkTo(task, landing));
        BeginTravel();
        try
        {
            yield return task.HopTo(() => ladder.top.Transform, HopTime, height: .4f);
            dreamer.Transform.Rotation = Quaternion.Identity;
            // The camera moves during the climb, so that the child stays in view.
            SetFloor(ladder.bottom.Floor);
            yield return task.Step(onComplete => dreamer.Climb(ladder.bottom, onComplete));
        }
        finally { EndTravel(); }
    }

    /// <summary>Makes the dreaming kid get into a basket and ride to the other floor.</summary>
    /// <param name="entry">Spot on the current floor where the kid gets in.</param>
    /// <param name="basketPosition">Position of the basket when it is at the current floor.</param>
    public IEnumerator<Wait> RideWinch(FigureTask task, WinchSystem_TH winch, CheckPoint entry, Transform basketPosition)
    {
        yield return Wait.For(WalkTo(task, entry));
        bool isElsewhere = MathF.Abs(winch.Transform.Position.Y - basketPosition.Position.Y) > .1f;
        if (isElsewhere) winch.MoveToPos(basketPosition, RideTime);
        yield return Wait.While(() => winch.IsMoving);
        yield return task.HopTo(() => winch.winchAttachPoint.Transform, HopTime, height: .6f);
        dreamer.AttachToPoint(winch.winchAttachPoint);
        yield return Wait.For(LiftWinch(task, winch));
    }

    /// <summary>Moves a basket to the other floor, with the dreaming kid inside.</summary>
    public IEnumerator<Wait> LiftWinch(FigureTask task, WinchSystem_TH winch)
    {
        BeginTravel();
        try
        {
            bool isRising = winch.IsAtBottom();
            var landing = isRising ? winch.jumpPoint1! : winch.jumpPoint0!;
            winch.MoveToPos(isRising ? winch.topPos : winch.bottomPos, RideTime, coilRotation: isRising ? 1 : -1);
            SetFloor(landing.Floor, RideTime);
            yield return Wait.While(() => winch.IsMoving);
            yield return task.JumpOnto(landing, HopTime);
        }
        finally { EndTravel(); }
    }
}
