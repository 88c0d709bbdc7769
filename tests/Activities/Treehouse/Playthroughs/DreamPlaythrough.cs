namespace Mobbi.Treehouse.Tests;

/// <summary>
/// Automated playthrough of the treehouse dream: sends a kid into a dream, climbs the tree to the golden door, and flies home with the
/// umbrella.
/// </summary>
sealed class DreamPlaythrough() : Playthrough("Treehouse/Dream")
{
    DRTRSceneController night = null!;
    Func<bool> hasFlown = null!;
    bool hasGoneDown;
    int remainingPortalRides;

    DRTR_Fig Dreamer => night.kids.Find(static kid => kid.Object.IsActive)!;

    protected override void Play()
    {
        night = Require<DRTRSceneController>();
        // The umbrella may have been tapped just before the playthrough began.
        hasFlown = ListenFor(Audio_Treehouse.SFX.th_umbrella_flyup);
        StartDream();
        ClimbToTop();
        if (!hasFlown()) OpenPurpleWindow();
        FetchUmbrella();
        Wait(.8f);
        TakeScreenshot("Home by umbrella");
        WaitForReward("all are in bed again", () => night.playBedroom, timeout: 30);
    }

    void StartDream()
    {
        RepeatUntil("somebody dreams", () => night.playTreehouse, TouchSleepers);
        WaitUntil("the curtain is open", () => !night.dreamTransition.Object.IsActive);
        TakeScreenshot("At the foot of the tree");
    }

    void TouchSleepers()
    {
        if (!night.playBedroom)
        {
            Wait(1);
            return;
        }
        Wait(1.6f);
        TakeScreenshot("All asleep, and a thought");
        Tap(PickRandom<Component>(night.dreamCloud, night.kids[0], night.kids[1], night.kids[2]));
        Wait(1);
    }

    void ClimbToTop()
    {
        remainingPortalRides = PickRandom(0, 1, 2);
        RepeatUntil("he is at the top", () => hasFlown() || night.climb.Floor == night.Tree.Top && !Dreamer.IsBusy, () =>
        {
            MoveOn(night.climb.Floor!);
            Wait(1.1f);
            TakeScreenshot("Up and up");
        });
    }

    // Moves the dreaming child to another floor: once down a ladder, and otherwise up or through a portal.
    void MoveOn(TreeBlock floor)
    {
        if (!Dreamer.IsTouchable || Dreamer.IsBusy) Wait(.5f);
        else if (!hasGoneDown && LadderBelow(floor) is { } ladder && CanTouch(ladder)) GoDown(floor, ladder);
        // The child can be dragged into any portal, even one without a destination.
        else if (remainingPortalRides > 0 && floor.portals.Count > 0) DragIntoPortal(PickRandom(floor.portals));
        else ClimbOn(floor);
    }

    void ClimbOn(TreeBlock floor)
    {
        bool tapsDreamer = PickRandom(true, true, false);
        if (tapsDreamer || !TryTapWayUp(floor)) Tap(Dreamer);
    }

    void GoDown(TreeBlock floor, Ladder ladder)
    {
        hasGoneDown = true;
        RepeatUntil("he is below again", () => night.climb.Floor != floor, () =>
        {
            if (CanTouch(ladder)) Tap(ladder);
            Wait(1.2f);
        });
        TakeScreenshot("And down");
    }

    void DragIntoPortal(PortalBox portal)
    {
        remainingPortalRides--;
        Drag(Dreamer, onto: Target.Point(() => portal.portalPoint.Transform.Position.Add(y: .7f), "the box"));
        TakeScreenshot("Into the box");
    }

    void FetchUmbrella()
    {
        RepeatUntil("the umbrella is out", () => hasFlown() || night.Tree.IsUmbrellaOut, () =>
        {
            Tap(night.Tree.umbrellaDoor);
            Wait(.8f);
        });
        TakeScreenshot("What is behind the golden door?");
        // The umbrella sparkles when it has come out completely.
        if (!hasFlown()) Wait(PickRandom(0, 5.5f));
        RepeatUntil("he has it in his hand", hasFlown, () =>
        {
            if (CanTouch(night.Tree.umbrella)) Tap(night.Tree.umbrella);
            Wait(.5f);
        });
    }

    // Returns the ladder that leads from the floor below to the given floor, or null.
    Ladder? LadderBelow(TreeBlock floor) => FindAll<Ladder>().Find(ladder => ladder.top.nextPoint?.Floor == floor);

    // Taps the ladder, the basket or the portal that leads up from a floor. Returns false if none of them can be touched.
    bool TryTapWayUp(TreeBlock floor)
    {
        if (FindWayUp(floor) is not { } wayUp || !CanTouch(wayUp)) return false;
        Tap(wayUp);
        return true;
    }

    static Component? FindWayUp(TreeBlock floor)
    {
        if (floor.ladders.FirstOrDefault() is { } ladder) return ladder;
        if (floor.winches.FirstOrDefault() is { } winch) return winch;
        return floor.portals.Find(static portal => portal.destinations.Count > 0)?.window;
    }

    void OpenPurpleWindow()
    {
        if (night.Tree.Top.purpleWindow is not { } window || !CanTouch(window)) return;
        Tap(window);
        Wait(1);
        TakeScreenshot("Somebody lives here");
        Wait(2.5f);
    }
}
