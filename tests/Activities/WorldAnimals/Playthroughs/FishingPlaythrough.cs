namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the fishing scene: makes three catches, and throws each one into the bin. Taps divers that appear in the
/// meantime.
/// </summary>
sealed class FishingPlaythrough() : Playthrough("WorldAnimals/Fishing")
{
    BoatAndFisherman boat = null!;

    protected override void Play()
    {
        boat = Require<BoatAndFisherman>();
        for (int catches = 0; catches < 3; catches++)
        {
            PullOutCatch();
            ThrowCatchIntoBin();
        }
        Tap(PickRandom(FindAll<Reed>().FindAll(reed => CanTouch(reed))));
        Drag(boat, onto: Target.Beside(boat, 2, 0));
        TakeScreenshot("The boat turns");
    }

    void PullOutCatch()
    {
        var isHooked = Watch(() => boat.CurrentCatch is { Object.IsActive: true });
        RepeatUntil("something hangs on the hook", isHooked, Fish);
        Wait(1.8f);
        TakeScreenshot(boat.CurrentCatch?.Name ?? "It is gone again");
        if (boat.CurrentCatch is not ClockCatch) return;
        Wait(4.5f);
        TakeScreenshot("It rings");
    }

    void ThrowCatchIntoBin()
    {
        var isBinned = Watch(() => FindAll<Catch>().Exists(static caught => caught.Transform.Parent is null));
        RepeatUntil("it flies to the bin", isBinned, () => Tap(boat));
        Wait(.4f);
        TakeScreenshot("It flies to the bin");
        WaitForReward("it is in the bin", () => FindAll<Catch>().Count == 0);
    }

    void Fish()
    {
        if (boat.IsInAnyState(BoatAndFisherman.FishermanIdleHash, BoatAndFisherman.FishermanHasBiteHash)) Tap(boat);
        else if (FindAll<Diver>().Find(diver => !diver.IsUnderWater && CanTouch(diver)) is { } diver)
        {
            Tap(diver);
            Wait(.6f);
            TakeScreenshot("The diver waves");
        }
        Wait(.3f);
    }
}
