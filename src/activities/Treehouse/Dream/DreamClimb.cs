namespace Mobbi.Treehouse;

/// <summary>
/// Component that controls how the dreaming child climbs the tree. The player can tap the child, a door, a ladder or a basket, or drag the
/// child along the floor. The camera follows.
/// </summary>
public sealed class DreamClimb : Component
{
    /// <summary>Duration of each of the dreaming child's hops, in seconds.</summary>
    const float HopTime = .5f;

    /// <summary>Duration of the journey through a portal, in seconds.</summary>
    const float JourneyTime = 3;

    /// <summary>Time that a basket takes to reach the other floor, in seconds.</summary>
    const float RideTime = 1.2f;

    /// <summary>Time that the window of an animal stays open, in seconds.</summary>
    const float WindowCloseDelay = 2;

    // Maximum horizontal distance between a basket and the dreaming child at which the basket hides the child, in units.
    const float BasketHalfWidth = .7f;

    // The dreaming child and the tree keep their values after the dream has ended.
    DRTR_Fig dreamer = null!;
    DRTR_Tree tree = null!;
    bool isTravelling;

    // Ladder, portal or basket to which the player has last sent the dreaming child, or null.
    Component? travelTarget;

    /// <summary>Floor of the tree where the dreaming child is, or null outside dreams.</summary>
    public TreeBlock? Floor { get; private set; }

    public void StartClimb(DRTR_Fig child, DRTR_Tree dreamTree)
    {
        dreamer = child;
        tree = dreamTree;
        isTravelling = false;
        var camera = SubSceneSession.FindFor(this).Camera;
        camera.Pose = camera.DefaultPose;
        dreamer.AttachToPoint(tree.startPoint);
        SetFloor(tree.startPoint.Floor, seconds: 0);
    }

    /// <summary>Ends the climb of the dreaming child, and resets the tree.</summary>
    public void EndClimb()
    {
        if (Floor is null) return;
        // Stops the child's flight home, if it is in progress.
        Tweening.Kill(dreamer.Transform);
        dreamer.Rest();
        dreamer.CancelClimb();
        dreamer.ClearAttachPoints();
        foreach (var floor in tree.treeBlocks)
        {
            foreach (var portal in floor.portals) portal.window.Shut();
            foreach (var winch in floor.winches) winch.MoveToPos(winch.bottomPos, duration: 0);
            floor.purpleWindow?.Shut();
        }
        Floor = null;
    }

    /// <summary>
    /// Sends the dreaming child towards the next floor: through an open door if there is one, otherwise up a ladder, into a basket, or
    /// through a closed door.
    /// </summary>
    public void MoveToNextSpot()
    {
        if (Floor is not { } floor || isTravelling || dreamer.IsBusy) return;
        var portals = floor.portals.FindAll(static portal => portal.destinations.Count > 0);
        if (portals.Find(static portal => portal.window.IsOpen) is { } openPortal) GoThrough(openPortal);
        else if (floor.ladders.Count > 0) HandleLadderTouch(floor.ladders[0]);
        else if (floor.winches.Count > 0) HandleWinchTap(floor.winches[0]);
        else if (portals.Count > 0) GoThrough(portals[0]);
        else if (floor == tree.Top) dreamer.WaveAt(null);
    }

    /// <summary>
    /// Closes the portal's door if it is open. Otherwise sends the dreaming child through the portal. Called when the player taps the door.
    /// </summary>
    public void HandleWindowTap(PortalBox portal)
    {
        if (isTravelling || Floor is null) return;
        if (!Floor.portals.Contains(portal)) PlayKnock(portal.window);
        else if (portal.window.IsOpen && dreamer.IsIdle && !dreamer.IsBusy) portal.window.Close();
        else GoThrough(portal);
    }

    /// <summary>
    /// Sends the dreaming child to the foot of a ladder. If the child is already there, it climbs up. If the child is on the upper floor,
    /// it climbs down.
    /// </summary>
    public void HandleLadderTouch(Ladder ladder)
    {
        if (isTravelling || Floor is null || ladder.top.nextPoint is not { } landing) return;
        if (landing.Floor == Floor) SendDreamer(ladder, task => ClimbDown(task, ladder, landing));
        else if (ladder.IsLadderPoint(dreamer.AttachPoint)) SendDreamer(ladder, task => ClimbUp(task, ladder, landing));
        else if (ladder.bottom.Floor == Floor) SendDreamer(ladder, task => GoToLadder(task, ladder));
        else PlayKnock(ladder);
    }

    /// <summary>Sends the dreaming child into the basket of a winch, which then moves to the other floor.</summary>
    public void HandleWinchTap(WinchSystem_TH winch)
    {
        if (isTravelling || Floor is null || winch.IsMoving) return;
        if (winch.jumpPoint0 is { } lowerPoint && lowerPoint.Floor == Floor)
            SendDreamer(winch, task => RideWinch(task, winch, lowerPoint, winch.bottomPos));
        else if (winch.jumpPoint1 is { } upperPoint && upperPoint.Floor == Floor)
            SendDreamer(winch, task => RideWinch(task, winch, upperPoint, winch.topPos));
        else PlayKnock(winch);
    }

    /// <summary>Opens the window of an animal that lives in the tree, and shows the animal for a moment.</summary>
    public void HandlePurpleWindowTap(TreeBlock floor)
    {
        if (floor is not { purpleWindow: { } window, purpleAnimal: { } animal }) return;
        bool isOpening = window.Open(ShowAnimal);
        if (isOpening) Sound.PlayIfIdle(SFX.default_mobbi_door_open, window.Transform);

        void ShowAnimal()
        {
            animal.SetTrigger(floor.purpleAnimalAnim);
            Sound.PlayIfIdle(floor.purpleAnimalSound, window.Transform);
            After(WindowCloseDelay, () => window.Close());
        }
    }

    /// <summary>Plays the reaction of a tapped object that the dreaming child cannot reach from the current floor.</summary>
    public static void PlayKnock(Component component)
    {
        (component as Flap)?.PlayRattle();
        Sound.Play("sfx_wood_knock", component.Transform);
    }

    /// <summary>
    /// Opens all doors on the current floor, so that the player can put the dreaming child into a portal. Called when the player starts to
    /// drag the child.
    /// </summary>
    public void HandleFigDragBegin()
    {
        if (Floor is null) return;
        dreamer.CancelClimb();
        foreach (var portal in Floor.portals) OpenWindow(portal);
    }

    /// <summary>
    /// Makes the dreaming child travel on if the player has released it in or behind a basket, or in a portal. Called when a drag of the
    /// child ends.
    /// </summary>
    public void HandleFigDragEnd()
    {
        if (Floor is null) return;
        foreach (var portal in Floor.portals) CloseWindow(portal);
        ContinueFrom(Floor, dreamer.AttachPoint);
    }

    void ContinueFrom(TreeBlock floor, AttachPoint? point)
    {
        if (floor.GetPortalFromPortalPoint(point) is { } portal)
        {
            if (portal.destinations.Count > 0) dreamer.Do(task => TravelThroughPortal(task, portal));
            else dreamer.Do(task => LeavePortal(task, portal));
            return;
        }
        if (floor.winches.Find(winch => winch.winchAttachPoint == point) is { } winch)
        {
            dreamer.Do(task => LiftWinch(task, winch));
            return;
        }
        if (floor.GetLadderBelow(point) is not null)
        {
            dreamer.ClimbIdle();
            return;
        }
        if (floor.winches.Find(IsInFrontOfDreamer) is { } coveringWinch) HandleWinchTap(coveringWinch);

        bool IsInFrontOfDreamer(WinchSystem_TH winch) =>
            winch.IsAtBottom() && MathF.Abs(winch.Transform.Position.X - dreamer.Transform.Position.X) < BasketHalfWidth;
    }

    static void OpenWindow(PortalBox portal, Action? onComplete = null)
    {
        if (portal.window.Open(onComplete)) Sound.PlayIfIdle(SFX.default_mobbi_door_open, portal.Transform);
        else onComplete?.Invoke();
    }

    static void CloseWindow(PortalBox portal)
    {
        if (portal.window.Close()) Sound.PlayIfIdle(SFX.default_mobbi_door_close, portal.Transform);
    }

    /// <summary>Makes the dreaming child go to an object and use it. Has no effect if the child is already on its way there.</summary>
    /// <param name="job">Returns the coroutine of the task.</param>
    void SendDreamer(Component target, Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (dreamer.IsBusy && travelTarget == target) return;
        travelTarget = target;
        dreamer.Do(job);
    }

    /// <summary>
    /// Sends the dreaming child through a portal to another floor. If the portal has no destination, only opens its door.
    /// </summary>
    void GoThrough(PortalBox portal)
    {
        if (portal.destinations.Count > 0) SendDreamer(portal, task => EnterPortal(task, portal));
        else OpenWindow(portal);
    }

    /// <summary>Sets the current floor of the dreaming child, with its drag limits and attach points, and moves the camera there.</summary>
    /// <param name="seconds">Duration of the camera's movement, in seconds.</param>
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
        var camera = SubSceneSession.FindFor(this).Camera;
        var pose = camera.DefaultPose.Moved(y: floor.Height);
        if (seconds > 0) camera.MoveTo(pose, seconds);
        else camera.Pose = pose;
    }

    /// <summary>Makes the dreaming child walk along the floor to a point, and hop over the bridge if there is one on the way.</summary>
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

    IEnumerator<Wait> EnterPortal(FigureTask task, PortalBox portal)
    {
        OpenWindow(portal);
        yield return Wait.For(WalkTo(task, portal.jumpPoint));
        yield return task.HopTo(() => portal.portalPoint.Transform, HopTime, height: .4f);
        dreamer.AttachToPoint(portal.portalPoint);
        yield return Wait.For(TravelThroughPortal(task, portal));
    }

    IEnumerator<Wait> TravelThroughPortal(FigureTask task, PortalBox portal)
    {
        const float AnimationDelay = .6f;
        BeginJourney();
        try
        {
            portal.window.Close();
            var destination = portal.Transport(dreamer);
            yield return Wait.Seconds(AnimationDelay);
            Sound.PlayIfIdle(SFX.th_dream_teleportation_animation, portal.Transform);
            yield return Wait.Seconds(portal.transportTime - AnimationDelay);
            SetFloor(destination.jumpPoint.Floor);
            yield return Wait.Seconds(JourneyTime - portal.transportTime);
            Sound.PlayIfIdle(SFX.th_door_teleportation, destination.Transform);
            yield return Wait.For(LeavePortal(task, destination));
        }
        finally { EndJourney(); }
    }

    IEnumerator<Wait> LeavePortal(FigureTask task, PortalBox portal)
    {
        bool isOpen = false;
        OpenWindow(portal, () => isOpen = true);
        yield return Wait.Until(() => isOpen);
        yield return task.JumpOnto(portal.jumpPoint, HopTime);
        CloseWindow(portal);
    }

    IEnumerator<Wait> GoToLadder(FigureTask task, Ladder ladder)
    {
        yield return Wait.For(WalkTo(task, ladder.bottom));
        dreamer.ClimbIdle();
    }

    IEnumerator<Wait> ClimbUp(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        BeginJourney();
        try
        {
            dreamer.Transform.Rotation = Quaternion.Identity;
            yield return task.Step(onComplete => dreamer.Climb(ladder.top, onComplete));
            SetFloor(landing.Floor);
            dreamer.CancelClimb();
            yield return task.JumpOnto(landing, HopTime);
        }
        finally { EndJourney(); }
    }

    IEnumerator<Wait> ClimbDown(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        yield return Wait.For(WalkTo(task, landing));
        BeginJourney();
        try
        {
            yield return task.HopTo(() => ladder.top.Transform, HopTime, height: .4f);
            dreamer.Transform.Rotation = Quaternion.Identity;
            // The camera moves during the climb, so that the child stays in view.
            SetFloor(ladder.bottom.Floor);
            yield return task.Step(onComplete => dreamer.Climb(ladder.bottom, onComplete));
        }
        finally { EndJourney(); }
    }

    /// <summary>Makes the dreaming child get into a basket and ride in it to the other floor.</summary>
    /// <param name="entry">Point on the current floor from which the child gets in.</param>
    /// <param name="basketPosition">Position of the basket at the current floor.</param>
    IEnumerator<Wait> RideWinch(FigureTask task, WinchSystem_TH winch, CheckPoint entry, Transform basketPosition)
    {
        yield return Wait.For(WalkTo(task, entry));
        bool isElsewhere = MathF.Abs(winch.Transform.Position.Y - basketPosition.Position.Y) > .1f;
        if (isElsewhere) winch.MoveToPos(basketPosition, RideTime);
        yield return Wait.While(() => winch.IsMoving);
        yield return task.HopTo(() => winch.winchAttachPoint.Transform, HopTime, height: .6f);
        dreamer.AttachToPoint(winch.winchAttachPoint);
        yield return Wait.For(LiftWinch(task, winch));
    }

    /// <summary>Moves a basket to the other floor with the dreaming child inside.</summary>
    IEnumerator<Wait> LiftWinch(FigureTask task, WinchSystem_TH winch)
    {
        BeginJourney();
        try
        {
            bool isRising = winch.IsAtBottom();
            var landing = isRising ? winch.jumpPoint1! : winch.jumpPoint0!;
            winch.MoveToPos(isRising ? winch.topPos : winch.bottomPos, RideTime, coilRotation: isRising ? 1 : -1);
            SetFloor(landing.Floor, RideTime);
            yield return Wait.While(() => winch.IsMoving);
            yield return task.JumpOnto(landing, HopTime);
        }
        finally { EndJourney(); }
    }

    // Disables touches of the dreaming child until it has arrived on another floor.
    void BeginJourney()
    {
        isTravelling = true;
        dreamer.IsTouchable = false;
    }

    void EndJourney()
    {
        isTravelling = false;
        if (Floor is null) return;
        dreamer.IsTouchable = true;
        dreamer.ResetNeck();
    }
}
