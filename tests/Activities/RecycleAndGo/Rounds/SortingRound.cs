namespace Mobbi.RecycleAndGo.Tests;

/// <summary>
/// Automated playthrough of the waste sorting: drags bags into the open bins or taps helpers who do so, and watches the next bin arrive.
/// </summary>
sealed class SortingRound() : Round("RecycleAndGo/Sorting")
{
    SO_SceneController hall = null!;

    protected override void Play()
    {
        hall = Require<SO_SceneController>();
        // Full bins may still be flying off after their celebration.
        WaitUntil("a bin is open", () => hall.bins.Exists(static bin => bin.IsWanted && !bin.IsFull()));
        int level = hall.Level;
        Wait(2);
        Show("It is hungry");
        var cheers = ListenFor("kids_cheer");
        Until("all bins are full", () => hall.Level > level || hall.bins.TrueForAll(static bin => bin.IsFull()), Sort, atMost: 400);
        Wait(.6f);
        Show("Full");
        if (hall.bins.Find(bin => bin.IsFull() && CanTouch(bin.flag)) is { } full) Tap(full.flag);
        Reward("they cheer", cheers);
        Wait(.5f);
        Show("Up and away");
        WaitUntil("the next bins come", () => hall.Level > level && hall.bins.Exists(static bin => bin is { IsWanted: true, Count: 0 }));
        Wait(1.5f);
        Show("One more colour");
    }

    void Sort()
    {
        var helper = hall.figs.Find(figure => figure is { IsIdle: true, Bag: { BeingThrown: false } bag } && BinOf(bag) is not null
            && CanTouch(figure));
        if (helper is not null) Tap(helper);
        else if (hall.bags.Find(bag => BinOf(bag) is { } bin && !bin.IsFull() && bag.AttachPoint is BeltSlot && CanTouch(bag)) is { } bag)
        {
            if (AnyOf(true, false, false)) Tap(bag);
            else Drag(bag, onto: BinOf(bag)!.putInBinPoint);
        }
        Wait(.7f);
        Show("This one goes here");
    }

    SO_Bin? BinOf(SO_Bag bag) => hall.bins.Find(bin => bin.IsWanted && bin.colour == bag.Colour);
}
