namespace Mobbi.SpaceExplorers.Tests;

/// <summary>
/// Automated playthrough of the space junk scene: brings all lost items back on board, by dragging them or by sending out the astronaut.
/// </summary>
sealed class JunkPlaythrough() : ShuttlePlaythrough("SpaceExplorers/Junk")
{
    SJ_Controller game = null!;
    int fetchedCount;

    protected override void Play()
    {
        game = Require<SJ_Controller>();
        WaitInSceneUntil("all is lost", () => game.IsCollecting);
        TakeScreenshotAfter(seconds: 2.5f, "Bump! Everything is out there");
        fetchedCount = 0;
        RepeatInSceneUntil("all is back on board", () => !game.IsCollecting, BringItemBack);
        TakeScreenshotAfter(seconds: 1.2f, "Space is tidy again!");
        WaitForReward("the journey goes on", () => !IsInScene);
    }

    void BringItemBack()
    {
        var astronaut = Require<SJ_Astronaut>();
        if (astronaut.Held is not null) ThrowItem(astronaut);
        else if (FindAll<Cargo>().Find(junk => junk.IsCatchable && CanTouch(junk)) is { } item) Fetch(item);
        // The astronaut may cover the last item, and fetches it after a tap.
        else if (CanTouch(astronaut))
        {
            Tap(astronaut);
            Wait(3.4f);
        }
    }

    void ThrowItem(SJ_Astronaut astronaut)
    {
        TakeScreenshot("Caught it");
        Tap(astronaut);
        Wait(.9f);
        if (IsInScene) TakeScreenshot("and thrown home");
        Wait(1.5f);
    }

    /// <summary>
    /// Brings a lost item back into the shuttle. Alternates between tapping the item, which sends out the astronaut, and dragging it.
    /// </summary>
    void Fetch(Cargo item)
    {
        fetchedCount++;
        bool isAstronautsTurn = fetchedCount % 2 == 1;
        if (!isAstronautsTurn)
        {
            Drag(item, onto: game.shuttle.pegCargoDock);
            return;
        }
        Tap(item);
        Wait(1.2f);
        if (IsInScene) TakeScreenshot("Off he goes");
        Wait(2.2f);
    }
}
