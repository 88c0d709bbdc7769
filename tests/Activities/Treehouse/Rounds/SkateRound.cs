namespace Mobbi.Treehouse.Tests;

/// <summary>Brings every skater to the deck of its colour, by taps and by hand, until all fly off.</summary>
sealed class SkateRound() : Round("Treehouse/Skate")
{
    SceneController_TRSK park = null!;

    protected override void Play()
    {
        park = Require<SceneController_TRSK>();
        WaitUntil("somebody is there", () => park.skaters.Exists(CanPlay));
        Show("Everybody is on the wrong side");
        if (!park.magicWindow.isOpen && CanTouch(park.magicWindow))
        {
            Tap(park.magicWindow);
            Wait(.9f);
            Show("Who lives up there?");
        }
        Ride();
        var cheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        var flown = ListenFor(Audio_Treehouse.SFX.th_hoover_oneshot);
        Until("all stand right", () => cheered() || flown(), Sort);
        Show("Sorted! And one more comes");
        Until("both decks are full", flown, Sort);
        Wait(1.1f);
        Show("Off they fly");
        var colour = park.leftSortingRegion.Color;
        Reward("there are new colours", () => park.leftSortingRegion.Color != colour && park.skaters.Exists(CanPlay));
    }

    // By taps it rides, does a trick if it is fast, rolls out and jumps home; by hand it is there at once. Whoever stands behind others
    // comes last.
    void Sort()
    {
        var lost = park.skaters.FindAll(static skater => HasTime(skater) && !skater.IsKidSkating && !IsRight(skater));
        if ((lost.Find(skater => CanTouch(skater)) ?? lost.FirstOrDefault()) is not { } skater) Wait(.4f);
        else if (skater.CurrentSortingRegion is not null && AnyOf(true, false))
        {
            int home = skater.KidSortingColor == park.leftSortingRegion.Color ? -1 : 1;
            Drag(skater, park.SpotOn(home, skater.Lane).Add(y: .8f));
            Wait(1.2f);
        }
        else
        {
            Tap(skater);
            Wait(1.9f);
        }
    }

    void Ride()
    {
        // A tap may also send the last one home, and then all fly off and others come.
        var skater = Until("somebody skates", () => park.skaters.Find(static skater => skater.IsKidSkating), () =>
        {
            if (!park.skaters.Exists(static skater => skater.IsBusy) && park.skaters.Find(CanPlay) is { } next) Tap(next);
            Wait(.5f);
        });
        Wait(.7f);
        Show("Down it goes");
        if (CanPlay(skater)) Tap(skater);
        Wait(1.15f);
        Show("Up in the air");
        Wait(.25f);
        Show("And over");
        Reward("it has rolled out", () => !skater.IsAlive() || !skater.IsKidSkating, atMost: 60);
    }

    static bool IsRight(Tottle_TRSK skater) => skater.CurrentSortingRegion is { } deck && deck.Color == skater.KidSortingColor;

    static bool HasTime(Tottle_TRSK skater) => skater is { IsTouchable: true, IsBusy: false } && (skater.IsIdle || skater.IsKidSkating);

    bool CanPlay(Tottle_TRSK skater) => HasTime(skater) && CanTouch(skater);
}
