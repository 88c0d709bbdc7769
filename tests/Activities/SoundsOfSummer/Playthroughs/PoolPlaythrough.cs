using Mobbi.Tottle.States;

namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the pool party: sends a guest down the slide, shakes the pineapple off the palm, and taps the DJ to start and
/// end the party.
/// </summary>
sealed class PoolPlaythrough() : Playthrough("SoundsOfSummer/Pool")
{
    SceneController_SUNS pool = null!;

    protected override void Play()
    {
        pool = Require<SceneController_SUNS>();
        Wait(5);
        TakeScreenshot("The guests come");
        SendGuestDownSlide();
        Tap(Target.OnScreen(.8f, .06f).Named("the water"));
        MovePineapple();
        StartDisco();
        TapDj();
        WaitForReward("the next tap ends the disco", () => !pool.IsDiscoParty);
    }

    void SendGuestDownSlide()
    {
        var hasSlid = Watch(() => pool.tottles.Exists(static guest => guest.CurrentState is SlideAlongPathState));
        RepeatUntil("somebody slides", hasSlid, () =>
        {
            if (pool.tottles.Find(guest => pool.slideAP.IsOccupiedBy(guest)) is { } guestOnSlide) Tap(guestOnSlide);
            else if (pool.tottles.Find(CanCome) is { } guest) Drag(guest, onto: pool.slideAP);
            Wait(.5f);
        });
        TakeScreenshot("Down the slide");
        RepeatUntil("somebody swims", () => pool.tottles.Exists(static guest => guest.Swimming.IsSwimming), () => Wait(.2f));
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
        RepeatUntil("nobody dances", () => !pool.IsDiscoParty, TapDj);
        RepeatUntil("there is a party", () => pool.IsDiscoParty, TapDj);
        Wait(4);
        TakeScreenshot("Disco");
        WaitForReward("they dance", () => pool.tottles.Exists(static guest => !guest.CanLookAround)
            || pool.tottles.TrueForAll(static guest => guest.Swimming.IsSwimming));
    }

    bool CanCome(Tottle_SUNS guest) => guest is { IsIdle: true, IsBusy: false } && CanTouch(guest);

    void TapDj()
    {
        Tap(pool.sunsDJ);
        Wait(.6f);
    }
}
