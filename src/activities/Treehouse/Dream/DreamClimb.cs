namespace Mobbi.Treehouse;

/// <summary>
/// How the dreamer gets up the tree. A tap on him sends him on, a tap on a door, a ladder or a basket sends him there, and a finger can
/// carry him along his floor. The camera climbs with him.
/// </summary>
public sealed class DreamClimb : Component
{
    const float Hop = .5f;
    const float TransportTime = 3;
    const float RideTime = 1.2f;
    const float WindowCloseDelay = 2;

    // How far to both sides a basket hides whoever is behind it.
    const float BasketHalfWidth = .7f;

    // Of the last dream, once it has ended.
    DRTR_Fig kid = null!;
    DRTR_Tree tree = null!;
    bool isTravelling;

    // What he was sent to last.
    Component? travelTarget;

    /// <summary>Where the dreamer is; none while nobody dreams.</summary>
    public TreeBlock? Floor { get; private set; }

    public void Begin(DRTR_Fig dreamer, DRTR_Tree dreamt)
    {
        kid = dreamer;
        tree = dreamt;
        isTravelling = false;
        SubSceneSession.Of(this).Camera.Pose = SubSceneSession.Of(this).Camera.DefaultPose;
        kid.AttachToPoint(tree.startPoint);
        SetFloor(tree.startPoint.Floor, seconds: 0);
    }

    /// <summary>Leaves the tree as it was before, from wherever he is.</summary>
    public void End()
    {
        if (Floor is null) return;
        // He may be flying home.
        Tweening.Kill(kid.Transform);
        kid.Rest();
        kid.CancelClimb();
        kid.ClearAttachPoints();
        foreach (var floor in tree.treeBlocks)
        {
            foreach (var portal in floor.portals) portal.window.Shut();
            foreach (var winch in floor.winches) winch.MoveToPos(winch.bottomPos, 0);
            floor.purpleWindow?.Shut();
        }
        Floor = null;
    }

    /// <summary>An open door first, then a ladder, a basket, and at last a door that is still shut.</summary>
    public void MoveToNextSpot()
    {
        if (Floor is not { } floor || isTravelling || kid.IsBusy) return;
        var portals = floor.portals.FindAll(static portal => portal.destinations.Count > 0);
        if (portals.Find(static portal => portal.window.IsOpen) is { } open) GoThrough(open);
        else if (floor.ladders.Count > 0) HandleLadderTouch(floor.ladders[0]);
        else if (floor.winches.Count > 0) HandleWinchTap(floor.winches[0]);
        else if (portals.Count > 0) GoThrough(portals[0]);
        else if (floor == tree.Top) kid.WaveAt(null);
    }

    /// <summary>Shuts an open door; else it opens, and he goes in.</summary>
    public void HandleWindowTap(PortalBox portal)
    {
        if (isTravelling || Floor is null) return;
        if (!Floor.portals.Contains(portal)) Knock(portal.window);
        else if (portal.window.IsOpen && kid.IsIdle && !kid.IsBusy) portal.window.Close();
        else GoThrough(portal);
    }

    /// <summary>To its foot; whoever hangs on it already climbs up. From above he climbs down.</summary>
    public void HandleLadderTouch(Ladder ladder)
    {
        if (isTravelling || Floor is null || ladder.top.nextPoint is not { } landing) return;
        if (landing.Floor == Floor) Send(ladder, task => ClimbDown(task, ladder, landing));
        else if (ladder.IsLadderPoint(kid.AttachPoint)) Send(ladder, task => ClimbUp(task, ladder, landing));
        else if (ladder.bottom.Floor == Floor) Send(ladder, task => GoToLadder(task, ladder));
        else Knock(ladder);
    }

    /// <summary>Up from the lower floor, down from the upper one.</summary>
    public void HandleWinchTap(WinchSystem_TH winch)
    {
        if (isTravelling || Floor is null || winch.IsMoving) return;
        if (winch.jumpPoint0 is { } low && low.Floor == Floor) Send(winch, task => Ride(task, winch, low, winch.bottomPos));
        else if (winch.jumpPoint1 is { } high && high.Floor == Floor) Send(winch, task => Ride(task, winch, high, winch.topPos));
        else Knock(winch);
    }

    public void HandlePurpleWindowTap(TreeBlock floor)
    {
        if (floor is not { purpleWindow: { } window, purpleAnimal: { } animal }) return;
        if (!window.Open(() =>
        {
            animal.SetTrigger(floor.purpleAnimalAnim);
            Sound.PlayIfIdle(floor.purpleAnimalSound, window.Transform);
            After(WindowCloseDelay, () => window.Close());
        })) return;
        Sound.PlayIfIdle(SFX.default_mobbi_door_open, window.Transform);
    }

    /// <summary>The answer of what is on another floor, where he does not get from here.</summary>
    public static void Knock(Component component)
    {
        (component as Flap)?.Rattle();
        Sound.Play("sfx_wood_knock", component.Transform);
    }

    /// <summary>All doors of the floor open, so that he can be put into one.</summary>
    public void HandleFigDragBegin()
    {
        if (Floor is null) return;
        kid.CancelClimb();
        foreach (var portal in Floor.portals) OpenWindow(portal);
    }

    /// <summary>Put into a box or a basket, he travels. Let go behind a basket, where no finger would find him, he gets in.</summary>
    public void HandleFigDragEnd()
    {
        if (Floor is null) return;
        var point = kid.AttachPoint;
        var inside = Floor.GetPortalFromPortalPoint(point);
        foreach (var portal in Floor.portals) CloseWindow(portal);
        if (inside is { destinations.Count: > 0 }) kid.Do(task => Transport(task, inside));
        else if (inside is not null) kid.Do(task => ComeOut(task, inside));
        else if (Floor.winches.Find(winch => winch.winchAttachPoint == point) is { } winch) kid.Do(task => Lift(task, winch));
        else if (Floor.GetLadderBelow(point) is not null) kid.ClimbIdle();
        else if (Floor.winches.Find(IsBefore) is { } basket) HandleWinchTap(basket);

        bool IsBefore(WinchSystem_TH winch) =>
            winch.IsAtBottom() && MathF.Abs(winch.Transform.Position.X - kid.Transform.Position.X) < BasketHalfWidth;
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

    /// <summary>Further taps on the same thing do not hold him up.</summary>
    void Send(Component to, Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (kid.IsBusy && travelTarget == to) return;
        travelTarget = to;
        kid.Do(job);
    }

    void GoThrough(PortalBox portal)
    {
        if (portal.destinations.Count > 0) Send(portal, task => Enter(task, portal));
        else OpenWindow(portal);
    }

    /// <summary>He stands on a floor: the ends of that, its spots and the camera are his now.</summary>
    void SetFloor(TreeBlock floor, float seconds = .7f)
    {
        Floor = floor;
        kid.SetGroundLevel(floor.Height);
        kid.SetDraggingPlane(0, floor.Transform.Position);
        (kid.Left, kid.Right) = (floor.leftBoundry.Position, floor.rightBoundry.Position);
        kid.ClearAttachPoints();
        kid.AddAttachPoints(floor.checkpoints);
        kid.AddAttachPoints(floor.winches.Select(static winch => winch.winchAttachPoint));
        var camera = SubSceneSession.Of(this).Camera;
        var pose = camera.DefaultPose.Moved(y: floor.Height);
        if (seconds > 0) camera.MoveTo(pose, seconds);
        else camera.Pose = pose;
    }

    /// <summary>Walks along the floor, and hops over a bridge on the way.</summary>
    IEnumerator<Wait> WalkTo(FigureTask task, CheckPoint goal)
    {
        kid.CancelClimb();
        kid.Detach();
        float from = kid.Transform.Position.X;
        float to = goal.Transform.Position.X;
        if (Floor?.GetBridgeBetween(from, to) is { } bridge)
        {
            var (near, far) = from < to ? (bridge.left, bridge.right) : (bridge.right, bridge.left);
            yield return task.Seek(near.Transform, .1f);
            yield return task.HopTo(() => bridge.middle.Transform, Hop, .5f);
            yield return task.HopTo(() => far.Transform, Hop, .5f);
        }
        yield return task.SeekAttachPoint(goal, .1f);
    }

    IEnumerator<Wait> Enter(FigureTask task, PortalBox portal)
    {
        OpenWindow(portal);
        yield return Wait.For(WalkTo(task, portal.jumpPoint));
        yield return task.HopTo(() => portal.portalPoint.Transform, Hop, .4f);
        kid.AttachToPoint(portal.portalPoint);
        yield return Wait.For(Transport(task, portal));
    }

    IEnumerator<Wait> Transport(FigureTask task, PortalBox portal)
    {
        isTravelling = true;
        kid.IsTouchable = false;
        try
        {
            portal.window.Close();
            var destination = portal.Transport(kid);
            yield return Wait.Seconds(.6f);
            Sound.PlayIfIdle(SFX.th_dream_teleportation_animation, portal.Transform);
            yield return Wait.Seconds(portal.transportTime - .6f);
            SetFloor(destination.jumpPoint.Floor);
            yield return Wait.Seconds(TransportTime - portal.transportTime);
            Sound.PlayIfIdle(SFX.th_door_teleportation, destination.Transform);
            yield return Wait.For(ComeOut(task, destination));
        }
        finally { Arrive(); }
    }

    IEnumerator<Wait> ComeOut(FigureTask task, PortalBox portal)
    {
        bool isOpen = false;
        OpenWindow(portal, () => isOpen = true);
        yield return Wait.Until(() => isOpen);
        yield return task.JumpOnto(portal.jumpPoint, Hop);
        CloseWindow(portal);
    }

    IEnumerator<Wait> GoToLadder(FigureTask task, Ladder ladder)
    {
        yield return Wait.For(WalkTo(task, ladder.bottom));
        kid.ClimbIdle();
    }

    IEnumerator<Wait> ClimbUp(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        isTravelling = true;
        kid.IsTouchable = false;
        try
        {
            kid.Transform.Rotation = Quaternion.Identity;
            yield return task.Step(onComplete => kid.Climb(ladder.top, onComplete));
            SetFloor(landing.Floor);
            kid.CancelClimb();
            yield return task.JumpOnto(landing, Hop);
        }
        finally { Arrive(); }
    }

    IEnumerator<Wait> ClimbDown(FigureTask task, Ladder ladder, CheckPoint landing)
    {
        yield return Wait.For(WalkTo(task, landing));
        isTravelling = true;
        kid.IsTouchable = false;
        try
        {
            yield return task.HopTo(() => ladder.top.Transform, Hop, .4f);
            kid.Transform.Rotation = Quaternion.Identity;
            // The view goes along, or he would climb out of the picture.
            SetFloor(ladder.bottom.Floor);
            yield return task.Step(onComplete => kid.Climb(ladder.bottom, onComplete));
        }
        finally { Arrive(); }
    }

    /// <param name="rest">Where the basket has to be for that.</param>
    IEnumerator<Wait> Ride(FigureTask task, WinchSystem_TH winch, CheckPoint from, Transform rest)
    {
        yield return Wait.For(WalkTo(task, from));
        // It may be at the other end.
        if (MathF.Abs(winch.Transform.Position.Y - rest.Position.Y) > .1f) winch.MoveToPos(rest, RideTime);
        yield return Wait.While(() => winch.IsMoving);
        yield return task.HopTo(() => winch.winchAttachPoint.Transform, Hop, .6f);
        kid.AttachToPoint(winch.winchAttachPoint);
        yield return Wait.For(Lift(task, winch));
    }

    /// <summary>To the other floor, with whoever is in the basket.</summary>
    IEnumerator<Wait> Lift(FigureTask task, WinchSystem_TH winch)
    {
        isTravelling = true;
        kid.IsTouchable = false;
        try
        {
            bool rises = winch.IsAtBottom();
            var landing = rises ? winch.jumpPoint1! : winch.jumpPoint0!;
            winch.MoveToPos(rises ? winch.topPos : winch.bottomPos, RideTime, rises ? 1 : -1);
            SetFloor(landing.Floor, RideTime);
            yield return Wait.While(() => winch.IsMoving);
            yield return task.JumpOnto(landing, Hop);
        }
        finally { Arrive(); }
    }

    void Arrive()
    {
        isTravelling = false;
        if (Floor is null) return;
        kid.IsTouchable = true;
        kid.ResetNeck();
    }
}
