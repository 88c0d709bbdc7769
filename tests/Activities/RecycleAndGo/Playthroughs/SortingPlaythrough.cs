namespace Mobbi.RecycleAndGo.Tests;

/// <summary>
/// Automated playthrough of the waste sorting: drags rubbish bags into the open bins or taps helpers to do it, and watches the next bin
/// arrive.
/// </summary>
sealed class SortingPlaythrough() : Playthrough("RecycleAndGo/Sorting")
{
    SO_SceneController controller = null!;

    protected override void Play()
    {
        controller = Require<SO_SceneController>();
        // Full bins may still be flying off after their celebration.
        WaitUntil("a bin is open", () => controller.bins.Exists(static bin => bin.IsUsedInLevel && !bin.IsFull()));
        int level = controller.Level;
        Wait(2);
        TakeScreenshot("It is hungry");
        FillBins(level);
        WaitForNextBins(level);
    }

    void FillBins(int level)
    {
        var cheers = ListenFor("kids_cheer");
        RepeatUntil("all bins are full", AreAllBinsFull, Sort, timeout: 400);
        Wait(.6f);
        TakeScreenshot("Full");
        if (controller.bins.Find(bin => bin.IsFull() && CanTouch(bin.flag)) is { } fullBin) Tap(fullBin.flag);
        WaitForReward("they cheer", cheers);
        Wait(.5f);
        TakeScreenshot("Up and away");

        bool AreAllBinsFull() => controller.Level > level || controller.bins.TrueForAll(static bin => bin.IsFull());
    }

    void WaitForNextBins(int level)
    {
        WaitUntil("the next bins come",
            () => controller.Level > level && controller.bins.Exists(static bin => bin is { IsUsedInLevel: true, Count: 0 }));
        Wait(1.5f);
        TakeScreenshot("One more colour");
    }

    void Sort()
    {
        if (controller.figs.Find(CanThrow) is { } helper) Tap(helper);
        else if (controller.bags.Find(CanSort) is { } bag)
        {
            if (PickRandom(true, false, false)) Tap(bag);
            else Drag(bag, onto: BinOf(bag)!.putInBinPoint);
        }
        Wait(.7f);
        TakeScreenshot("This one goes here");

        bool CanThrow(SO_Fig figure) =>
            figure is { IsIdle: true, Bag: { BeingThrown: false } bag } && BinOf(bag) is not null && CanTouch(figure);

        bool CanSort(SO_Bag bag) => bag.AttachPoint is BeltSlot && BinOf(bag) is { } bin && !bin.IsFull() && CanTouch(bag);
    }

    SO_Bin? BinOf(SO_Bag bag) => controller.bins.Find(bin => bin.IsUsedInLevel && bin.colour == bag.Colour);
}
