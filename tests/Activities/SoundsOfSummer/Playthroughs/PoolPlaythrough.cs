using Mobbi.Tottle.States;

namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the pool party: sends a guest down the slide, shakes the pineapple off the palm, and taps the DJ to start and
/// end the party.
/// </summary>
sealed class PoolPlaythrough() : Playthrough("SoundsOfSummer/Pool")
{
    SceneController_SUNS controller = null!;

    protected override void Play()
    {
        controller = Require<SceneController_SUNS>();
        Wait(5);
        TakeScreenshot("The guests come");
        SendGuestDownSlide();
        Tap(Target.OnScreen(.8f, .06f).Named("the water"));
        MovePineapple();
        StartDisco();
        TapDj();
        WaitForReward("the next tap ends the disco", () => !controller.IsDiscoParty);
    }

    void SendGuestDownSlide()
    {
        var hasSlid = Watch(() => controller.tottles.Exists(static guest => guest.CurrentState is SlideAlongPathState));
        RepeatUntil("somebody slides", hasSlid, () =>
        {
            if (controller.tottles.Find(guest => controller.slideAP.IsOccupiedBy(guest)) is { } guestOnSlide) Tap(guestOnSlide);
            else if (controller.tottles.Find(CanCome) is { } guest) Drag(guest, onto: controller.slideAP);
            Wait(.5f);
        });
        TakeScreenshot("Down the slide");
        RepeatUntil("somebody swims", () => controller.tottles.Exists(static guest => guest.Swimming.IsSwimming), () => Wait(.2f));
        Wait(1);
        TakeScreenshot("Splash");
    }

    void MovePineapple()
    {
        var pineapple = Require<Pineapple_SUNS>();
        var palm = Require<TreeShake_SUNS>();
        RepeatUntil("the pineapple has fallen", () => pineapple.landing.IsOccupiedBy(pineapple), () =>
        {
            Tap(palm);
            Wait(1);
            TakeScreenshot("A pineapple");
            Wait(1.5f);
        });
        var attachPoint = PickRandom(pineapple.attachPoints.FindAll(point => point.IsAvailable));
        RepeatUntil("it lies where I want it", () => attachPoint.IsOccupiedBy(pineapple), () => Drag(pineapple, onto: attachPoint));
        TakeScreenshot("Here");
    }

    void StartDisco()
    {
        RepeatUntil("nobody dances", () => !controller.IsDiscoParty, TapDj);
        RepeatUntil("there is a party", () => controller.IsDiscoParty, TapDj);
        Wait(4);
        TakeScreenshot("Disco");
        WaitForReward("they dance", () => controller.tottles.Exists(static guest => !guest.CanLookAround)
            || controller.tottles.TrueForAll(static guest => guest.Swimming.IsSwimming));
    }

    bool CanCome(Tottle_SUNS guest) => guest is { IsIdle: true, IsBusy: false } && CanTouch(guest);

    void TapDj()
    {
        Tap(controller.sunsDJ);
        Wait(.6f);
    }
}
