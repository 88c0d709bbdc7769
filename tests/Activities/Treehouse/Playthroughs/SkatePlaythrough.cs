namespace Mobbi.Treehouse.Tests;

/// <summary>
/// Automated playthrough of the skate park: moves every skater to the deck of the same colour, with taps and drags, until all skaters fly
/// off.
/// </summary>
sealed class SkatePlaythrough() : Playthrough("Treehouse/Skate")
{
    SceneController_TRSK park = null!;

    protected override void Play()
    {
        park = Require<SceneController_TRSK>();
        WaitUntil("somebody is there", () => park.skaters.Exists(CanPlay));
        TakeScreenshot("Everybody is on the wrong side");
        LookIntoMagicWindow();
        WatchRide();
        var hasCheered = ListenFor(Audio_Treehouse.SFX.mf_kids_cheer);
        var hasFlownOff = ListenFor(Audio_Treehouse.SFX.th_hoover_oneshot);
        RepeatUntil("all stand right", () => hasCheered() || hasFlownOff(), SortNextSkater);
        TakeScreenshot("Sorted! And one more comes");
        RepeatUntil("both decks are full", hasFlownOff, SortNextSkater);
        Wait(1.1f);
        TakeScreenshot("Off they fly");
        var colour = park.leftSortingRegion.Color;
        WaitForReward("there are new colours", () => park.leftSortingRegion.Color != colour && park.skaters.Exists(CanPlay));
    }

    void LookIntoMagicWindow()
    {
        if (park.magicWindow.isOpen || !CanTouch(park.magicWindow)) return;
        Tap(park.magicWindow);
        Wait(.9f);
        TakeScreenshot("Who lives up there?");
    }

    // Drags a skater to the deck of its colour, or taps it to make it skate there. Skaters that are covered by other skaters come last.
    void SortNextSkater()
    {
        var misplaced = park.skaters.FindAll(static skater => IsReady(skater) && !skater.IsKidSkating && !IsOnOwnDeck(skater));
        var skater = misplaced.Find(skater => CanTouch(skater)) ?? misplaced.FirstOrDefault();
        if (skater is null) Wait(.4f);
        else if (skater.CurrentSortingRegion is not null && PickRandom(true, false)) DragToOwnDeck(skater);
        else
        {
            Tap(skater);
            Wait(1.9f);
        }
    }

    void DragToOwnDeck(Tottle_TRSK skater)
    {
        int side = skater.KidSortingColor == park.leftSortingRegion.Color ? -1 : 1;
        Drag(skater, park.GetSpot(side, skater.Lane).Add(y: .8f));
        Wait(1.2f);
    }

    void WatchRide()
    {
        // The tap may also send the last skater to its deck. All skaters then fly off and are replaced by others.
        var skater = RepeatUntil("somebody skates", () => park.skaters.Find(static skater => skater.IsKidSkating), () =>
        {
            if (!park.skaters.Exists(static skater => skater.IsBusy) && park.skaters.Find(CanPlay) is { } next) Tap(next);
            Wait(.5f);
        });
        Wait(.7f);
        TakeScreenshot("Down it goes");
        if (CanPlay(skater)) Tap(skater);
        Wait(1.15f);
        TakeScreenshot("Up in the air");
        Wait(.25f);
        TakeScreenshot("And over");
        WaitForReward("it has rolled out", () => !skater.IsAlive() || !skater.IsKidSkating, timeout: 60);
    }

    static bool IsOnOwnDeck(Tottle_TRSK skater) =>
        skater.CurrentSortingRegion is { } deck && deck.Color == skater.KidSortingColor;

    static bool IsReady(Tottle_TRSK skater) => skater is { IsTouchable: true, IsBusy: false } && (skater.IsIdle || skater.IsKidSkating);

    bool CanPlay(Tottle_TRSK skater) => IsReady(skater) && CanTouch(skater);
}
