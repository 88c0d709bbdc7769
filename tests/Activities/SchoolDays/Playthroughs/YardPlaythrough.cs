using static Mobbi.SchoolDays.RecessAlarm_BELL;

namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the school yard: rings the bell to start the break, uses the slide, the see-saw, the swing and the rocket,
/// dances, and rings the bell again.
/// </summary>
sealed class YardPlaythrough() : Playthrough("SchoolDays/Yard")
{
    SceneController_BELL yard = null!;

    protected override void Play()
    {
        yard = Require<SceneController_BELL>();
        RingBellUntil(BellStates.KidsOnScene, "everybody is out");
        TakeScreenshot("Everybody is out");
        RepeatUntil("nobody dances", () => !yard.IsDiscoDancing, TapStar);
        SlideDownWhale();
        SpinOnTail();
        UseSeeSaw();
        UseSwing();
        FlyRocket();
        Dance();
        RingBellUntil(BellStates.KidsOffScene, "everybody is in");
        WaitForReward("only the bird is there", () => !yard.kids.Exists(static kid => kid.IsOnScene));
    }

    void SlideDownWhale()
    {
        var hasSlid = Watch(() => yard.kids.Exists(static kid => kid.CurrentState is SlideAlongPathState));
        var hasBounced = Watch(() => yard.kids.Exists(static kid => kid.CurrentState is BounceOnButtState));
        RepeatUntil("somebody slides", hasSlid, () => SeatSomebodyOn(yard.whaleSlide.slideAttachpoint));
        Wait(.4f);
        TakeScreenshot("Down the whale");
        WaitForReward("and bounces", hasBounced);
    }

    void SpinOnTail()
    {
        var tail = yard.whaleSlide.tailAttachpoints[0];
        RepeatUntil("somebody sits on the tail", () => tail.Attached is not null, () => SeatSomebodyOn(tail));
        Wait(.9f);
        TakeScreenshot("Round and round");
    }

    void UseSeeSaw()
    {
        foreach (var bench in yard.seeSaw.Attachpoints)
            RepeatUntil("somebody sits on the bench", () => bench.Attached is not null, () => SeatSomebodyOn(bench));
        Wait(2);
        TakeScreenshot("Up and down");
    }

    void UseSwing()
    {
        var seat = yard.swing.attachPoint;
        RepeatUntil("somebody swings", () => seat.Attached is not null, () => SeatSomebodyOn(seat));
        for (int taps = PickRandom(1, 3); taps > 0 && CanTouch(yard.swing); taps--) Tap(yard.swing);
        Wait(1.5f);
        TakeScreenshot("Higher!");
    }

    void FlyRocket()
    {
        var rocket = yard.rocket;
        WaitUntil("the rocket is there", () => !rocket.HasLaunched);
        RepeatUntil("somebody sits in the rocket", () => rocket.HasKidsInside, () =>
        {
            if (!rocket.door.isOpen) Tap(rocket.door);
            else SeatSomebodyOn(rocket.attachpoint);
        });
        Wait(1);
        if (!rocket.HasLaunched && CanTouch(rocket.controlPanel)) Tap(rocket.controlPanel);
        Wait(3.3f);
        TakeScreenshot("Two …");
        Wait(4.5f);
        TakeScreenshot("Lift-off");
        WaitForReward("the rocket lets all out", () => !rocket.HasLaunched && !rocket.HasKidsInside, timeout: 60);
    }

    void Dance()
    {
        RepeatUntil("there is a disco", () => yard.IsDiscoDancing, TapStar);
        Wait(4);
        TakeScreenshot("Disco");
        if (PickRandom(true, false)) RepeatUntil("the disco is over", () => !yard.IsDiscoDancing, TapStar);
    }

    void TapStar()
    {
        if (yard.CanStartDisco && yard.discoStar.IsTouchable) Tap(yard.discoStar);
    }

    void RingBellUntil(BellStates state, string caption) =>
        RepeatUntil(caption, () => yard.bell.CurrentBellState == state && !yard.bell.IsRinging, () =>
        {
            if (yard.bell.bellButton.IsInteractable && !yard.bell.IsRinging) Tap(yard.bell.bellButton);
            Wait(.5f);
        });

    /// <summary>
    /// Drags a free kid to an attach point, preferably one who is standing. If there is none, launches the occupied rocket, whose
    /// passengers are free after the flight.
    /// </summary>
    void SeatSomebodyOn(AttachPoint attachPoint)
    {
        var freeKids = yard.kids.FindAll(kid => IsFree(kid) && kid.attachPoints.Contains(attachPoint) && CanTouch(kid) && !IsOnSeeSaw(kid));
        var nextKid = freeKids.Find(static kid => !kid.IsAttached) ?? freeKids.FirstOrDefault();
        if (nextKid is not null) Drag(nextKid, attachPoint);
        else LaunchOccupiedRocket();
        Wait(.5f);

        static bool IsFree(Tottle_BELL kid) => kid is { IsIdle: true, IsBusy: false, IsOnScene: true };

        bool IsOnSeeSaw(Tottle_BELL kid) => kid.AttachPoint is { } seat && yard.seeSaw.Attachpoints.Contains(seat);
    }

    // Launches the rocket if children sit inside. After the flight, they can be seated elsewhere.
    void LaunchOccupiedRocket()
    {
        if (yard.rocket is { HasKidsInside: true, HasLaunched: false } && CanTouch(yard.rocket.controlPanel)) Tap(yard.rocket.controlPanel);
    }
}
