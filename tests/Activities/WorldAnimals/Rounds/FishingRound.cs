using Mobbi.WorldAnimals;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the fishing scene: catches something three times and throws it into the bin. Taps divers that appear in the
/// meantime.
/// </summary>
sealed class FishingRound() : Round("WorldAnimals/Fishing")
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
        Tap(AnyOf(All<Reed>().FindAll(reed => CanTouch(reed))));
        Drag(boat, onto: Target.Beside(boat, 2, 0));
        Show("The boat turns");
    }

    void PullOutCatch()
    {
        var isHooked = Watch(() => boat.CurrentCatch is { Object.IsActive: true });
        Until("something hangs on the hook", isHooked, Fish);
        Wait(1.8f);
        Show(boat.CurrentCatch?.Name ?? "It is gone again");
        if (boat.CurrentCatch is not ClockCatch) return;
        Wait(4.5f);
        Show("It rings");
    }

    void ThrowCatchIntoBin()
    {
        var isBinned = Watch(() => All<Catch>().Exists(static caught => caught.Transform.Parent is null));
        Until("it flies to the bin", isBinned, () => Tap(boat));
        Wait(.4f);
        Show("It flies to the bin");
        Reward("it is in the bin", () => All<Catch>().Count == 0);
    }

    void Fish()
    {
        if (boat.IsInAnyState(BoatAndFisherman.FishermanIdleHash, BoatAndFisherman.FishermanHasBiteHash)) Tap(boat);
        else if (All<Diver>().Find(diver => !diver.IsUnderWater && CanTouch(diver)) is { } diver)
        {
            Tap(diver);
            Wait(.6f);
            Show("The diver waves");
        }
        Wait(.3f);
    }
}
