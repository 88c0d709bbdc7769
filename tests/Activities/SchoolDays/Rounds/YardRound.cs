using static Mobbi.SchoolDays.RecessAlarm_BELL;

namespace Mobbi.SchoolDays.Tests;

/// <summary>
/// Automated playthrough of the school yard: rings the bell to start the break, uses the slide, the see-saw, the swing and the rocket,
/// dances, and rings the bell again.
/// </summary>
sealed class YardRound() : Round("SchoolDays/Yard")
{
    SceneController_BELL yard = null!;

    protected override void Play()
    {
        yard = Require<SceneController_BELL>();
        Ring(BellStates.KidsOnScene, "everybody is out");
        Show("Everybody is out");
        Until("nobody dances", () => !yard.IsDiscoDancing, TapStar);

        var slid = Watch(() => yard.kids.Exists(static kid => kid.CurrentState is SlideAlongPathState));
        var bounced = Watch(() => yard.kids.Exists(static kid => kid.CurrentState is BounceOnButtState));
        Until("somebody slides", slid, () => Seat(yard.whaleSlide.slideAttachpoint));
        Wait(.4f);
        Show("Down the whale");
        Reward("and bounces", bounced);

        var tail = yard.whaleSlide.tailAttachpoints[0];
        Until("somebody sits on the tail", () => tail.Attached is not null, () => Seat(tail));
        Wait(.9f);
        Show("Round and round");

        foreach (var bench in yard.seeSaw.Attachpoints)
            Until("somebody sits on the bench", () => bench.Attached is not null, () => Seat(bench));
        Wait(2);
        Show("Up and down");

        Until("somebody swings", () => yard.swing.attachPoint.Attached is not null, () => Seat(yard.swing.attachPoint));
        for (int taps = AnyOf(1, 3); taps > 0 && CanTouch(yard.swing); taps--) Tap(yard.swing);
        Wait(1.5f);
        Show("Higher!");

        WaitUntil("the rocket is there", () => !yard.rocket.HasLaunched);
        Until("somebody sits in the rocket", () => yard.rocket.HasKidsInside, () =>
        {
            if (!yard.rocket.door.isOpen) Tap(yard.rocket.door);
            else Seat(yard.rocket.attachpoint);
        });
        Wait(1);
        if (!yard.rocket.HasLaunched && CanTouch(yard.rocket.controlPanel)) Tap(yard.rocket.controlPanel);
        Wait(3.3f);
        Show("Two …");
        Wait(4.5f);
        Show("Lift-off");
        Reward("the rocket lets all out", () => !yard.rocket.HasLaunched && !yard.rocket.HasKidsInside, atMost: 60);

        Until("there is a disco", () => yard.IsDiscoDancing, TapStar);
        Wait(4);
        Show("Disco");
        if (AnyOf(true, false)) Until("the disco is over", () => !yard.IsDiscoDancing, TapStar);

        Ring(BellStates.KidsOffScene, "everybody is in");
        Reward("only the bird is there", () => !yard.kids.Exists(static kid => kid.IsOnScene));
    }

    void TapStar()
    {
        if (yard.CanStartDisco && yard.discoStar.IsTouchable) Tap(yard.discoStar);
    }

    void Ring(BellStates state, string caption) => Until(caption, () => yard.bell.CurrentBellState == state && !yard.bell.IsRinging, () =>
    {
        if (yard.bell.bellButton.IsInteractable && !yard.bell.IsRinging) Tap(yard.bell.bellButton);
        Wait(.5f);
    });

    // Drags a child to an attach point, preferably a standing child.
    void Seat(AttachPoint attachPoint)
    {
        var free =
            yard.kids.FindAll(kid => kid is { IsIdle: true, IsBusy: false, IsOnScene: true } && kid.attachPoints.Contains(attachPoint)
                && CanTouch(kid) && !(kid.AttachPoint is { } seat && yard.seeSaw.Attachpoints.Contains(seat)));
        if ((free.Find(static kid => !kid.IsAttached) ?? free.FirstOrDefault()) is { } next) Drag(next, attachPoint);
        // The missing child may be inside the rocket.
        else if (yard.rocket is { HasKidsInside: true, HasLaunched: false } && CanTouch(yard.rocket.controlPanel))
            Tap(yard.rocket.controlPanel);
        Wait(.5f);
    }
}
