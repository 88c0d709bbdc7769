namespace Mobbi.Treehouse;

/// <summary>
/// Controls the dreaming kid's climb up the tree. The player can tap the kid, a door, a ladder or a basket, or drag the kid along the
/// floor. The camera follows.
/// </summary>
public sealed class DreamClimb : Component
{
    /// <summary>Time that an animal's window stays open, in seconds.</summary>
    const float WindowCloseDelay = 2;

    // Maximum horizontal distance between a basket and the dreaming child at which the basket hides the child, in units.
    const float BasketHalfWidth = .7f;

    readonly DreamTravel travel;

    // The dreaming child and the tree keep their values after the dream has ended.
    DRTR_Fig dreamer = null!;
    DRTR_Tree tree = null!;

    // Ladder, portal or basket to which the player has last sent the dreaming child, or null.
    Component? travelTarget;

    public DreamClimb() => travel = new(this);

    /// <summary>Floor of the tree that the dreaming kid is on, or null outside dreams.</summary>
    public TreeBlock? Floor => travel.Floor;

    public void StartClimb(DRTR_Fig child, DRTR_Tree dreamTree)
    {
        dreamer = child;
        tree = dreamTree;
        travel.StartAt(tree.startPoint, child);
    }

    /// <summary>Ends the dreaming kid's climb and resets the tree.</summary>
    public void EndClimb()
    {
        if (Floor is null) return;
        // Stops the child's flight home, if it is in progress.
        Tweening.Kill(dreamer.Transform);
        dreamer.ResetToIdle();
        dreamer.CancelClimb();
        dreamer.ClearAttachPoints();
        foreach (var floor in tree.treeBlocks)
        {
            foreach (var portal in floor.portals) portal.window.Shut();
            foreach (var winch in floor.winches) winch.MoveToPos(winch.bottomPos, duration: 0);
            floor.purpleWindow?.Shut();
        }
        travel.End();
    }

    /// <summary>
    /// Sends the dreaming kid towards the next floor: through an open portal if there is one, otherwise by ladder, basket or closed portal,
    /// in that order.
    /// </summary>
    public void MoveToNextSpot()
    {
        if (Floor is not { } floor || travel.IsTravelling || dreamer.IsBusy) return;
        var portals = floor.portals.FindAll(static portal => portal.destinations.Count > 0);
        if (portals.Find(static portal => portal.window.IsOpen) is { } openPortal) GoThrough(openPortal);
        else if (floor.ladders.Count > 0) HandleLadderTouch(floor.ladders[0]);
        else if (floor.winches.Count > 0) HandleWinchTap(floor.winches[0]);
        else if (portals.Count > 0) GoThrough(portals[0]);
        else if (floor == tree.Top) dreamer.WaveAtCamera();
    }

    /// <summary>Sends the dreaming kid through a portal to another floor. If the portal leads nowhere, only opens its door.</summary>
    void GoThrough(PortalBox portal)
    {
        if (portal.destinations.Count > 0) SendDreamer(portal, task => travel.EnterPortal(task, portal));
        else portal.OpenWindow();
    }

    /// <summary>Sends the dreaming kid to use an object. Does nothing if the kid is already on its way there.</summary>
    /// <param name="job">Creates the coroutine for the task.</param>
    void SendDreamer(Component target, Func<FigureTask, IEnumerator<Wait>> job)
    {
        if (dreamer.IsBusy && travelTarget == target) return;
        travelTarget = target;
        dreamer.StartTask(job);
    }

    /// <summary>
    /// Closes the portal's door if it is open, otherwise sends the dreaming kid through the portal. Called when the player taps the door.
    /// </summary>
    public void HandleWindowTap(PortalBox portal)
    {
        if (travel.IsTravelling || Floor is null) return;
        if (!Floor.portals.Contains(portal)) portal.window.PlayKnock();
        else if (portal.window.IsOpen && dreamer.IsIdle && !dreamer.IsBusy) portal.window.Close();
        else GoThrough(portal);
    }

    /// <summary>
    /// Sends the dreaming kid to the foot of a ladder, or up the ladder if the kid is already there. From the upper floor, the kid climbs
    /// down.
    /// </summary>
    public void HandleLadderTouch(Ladder ladder)
    {
        if (travel.IsTravelling || Floor is null || ladder.top.nextPoint is not { } landing) return;
        if (landing.Floor == Floor) SendDreamer(ladder, task => travel.ClimbDown(task, ladder, landing));
        else if (ladder.IsLadderPoint(dreamer.AttachPoint)) SendDreamer(ladder, task => travel.ClimbUp(task, ladder, landing));
        else if (ladder.bottom.Floor == Floor) SendDreamer(ladder, task => travel.GoToLadder(task, ladder));
        else ladder.PlayKnock();
    }

    /// <summary>Sends the dreaming kid into a winch's basket, and then to the other floor.</summary>
    public void HandleWinchTap(WinchSystem_TH winch)
    {
        if (travel.IsTravelling || Floor is null || winch.IsMoving) return;
        if (winch.jumpPoint0 is { } lowerPoint && lowerPoint.Floor == Floor)
            SendDreamer(winch, task => travel.RideWinch(task, winch, lowerPoint, winch.bottomPos));
        else if (winch.jumpPoint1 is { } upperPoint && upperPoint.Floor == Floor)
            SendDreamer(winch, task => travel.RideWinch(task, winch, upperPoint, winch.topPos));
        else winch.PlayKnock();
    }

    /// <summary>Opens the window of an animal that lives in the tree, and briefly shows the animal.</summary>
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

    /// <summary>
    /// Opens every portal on the current floor, so that the player can drop the dreaming kid into one. Called when the player starts to
    /// drag the kid.
    /// </summary>
    public void HandleFigDragBegin()
    {
        if (Floor is null) return;
        dreamer.CancelClimb();
        foreach (var portal in Floor.portals) portal.OpenWindow();
    }

    /// <summary>
    /// Sends the dreaming kid onwards if the player dropped it into a portal, or into or behind a basket. Called when a drag of the kid
    /// ends.
    /// </summary>
    public void HandleFigDragEnd()
    {
        if (Floor is null) return;
        foreach (var portal in Floor.portals) portal.CloseWindow();
        ContinueFrom(Floor, dreamer.AttachPoint);
    }

    void ContinueFrom(TreeBlock floor, AttachPoint? point)
    {
        if (floor.GetPortalFromPortalPoint(point) is { } portal)
        {
            if (portal.destinations.Count > 0) dreamer.StartTask(task => travel.TravelThroughPortal(task, portal));
            else dreamer.StartTask(task => travel.LeavePortal(task, portal));
            return;
        }
        if (floor.winches.Find(winch => winch.winchAttachPoint == point) is { } winch)
        {
            dreamer.StartTask(task => travel.LiftWinch(task, winch));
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
}
