using Mobbi.Tottle.States;

namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the pool party: sends a guest down the slide, shakes the pineapple off the palm, and taps the DJ to start and
/// end the party.
/// </summary>
sealed class PoolRound() : Round("SoundsOfSummer/Pool")
{
    SceneController_SUNS pool = null!;

    protected override void Play()
    {
        pool = Require<SceneController_SUNS>();
        Wait(5);
        Show("The guests come");
        SendGuestDownSlide();
        Tap(Target.OnScreen(.8f, .06f).Named("the water"));
        MovePineapple();
        StartDisco();
        TapDj();
        Reward("the next tap ends the disco", () => !pool.IsDiscoParty);
    }

    void SendGuestDownSlide()
    {
        var hasSlid = Watch(() => pool.tottles.Exists(static guest => guest.CurrentState is SlideAlongPathState));
        Until("somebody slides", hasSlid, () =>
        {
            if (pool.tottles.Find(guest => pool.slideAP.IsOccupiedBy(guest)) is { } guestOnSlide) Tap(guestOnSlide);
            else if (pool.tottles.Find(CanCome) is { } guest) Drag(guest, onto: pool.slideAP);
            Wait(.5f);
        });
        Show("Down the slide");
        Until("somebody swims", () => pool.tottles.Exists(static guest => guest.Swimming.IsSwimming), () => Wait(.2f));
        Wait(1);
        Show("Splash");
    }

    void MovePineapple()
    {
        var pineapple = Require<Pineapple_SUNS>();
        var palm = Require<TreeShake_SUNS>();
        Until("the pineapple has fallen", () => pineapple.landing.IsOccupiedBy(pineapple), () =>
        {
            Tap(palm);
            Wait(1);
            Show("A pineapple");
            Wait(1.5f);
        });
        var attachPoint = AnyOf(pineapple.attachPoints.FindAll(point => point.IsAvailable));
        Until("it lies where I want it", () => attachPoint.IsOccupiedBy(pineapple), () => Drag(pineapple, onto: attachPoint));
        Show("Here");
    }

    void StartDisco()
    {
        Until("nobody dances", () => !pool.IsDiscoParty, TapDj);
        Until("there is a party", () => pool.IsDiscoParty, TapDj);
        Wait(4);
        Show("Disco");
        Reward("they dance", () => pool.tottles.Exists(static guest => !guest.CanLookAround)
            || pool.tottles.TrueForAll(static guest => guest.Swimming.IsSwimming));
    }

    bool CanCome(Tottle_SUNS guest) => guest is { IsIdle: true, IsBusy: false } && CanTouch(guest);

    void TapDj()
    {
        Tap(pool.sunsDJ);
        Wait(.6f);
    }
}
