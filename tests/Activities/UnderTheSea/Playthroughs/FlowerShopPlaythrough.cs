namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the flower shop: plants a wrong flower if there is one, and then fills the row, alternating between drags and
/// taps.
/// </summary>
sealed class FlowerShopPlaythrough() : Playthrough("UnderTheSea/FlowerShop")
{
    BossyFishActivityController game = null!;

    protected override void Play()
    {
        game = Require<BossyFishActivityController>();
        var fish = Require<BossyFish>();
        WaitUntil("the fish has laid a row", () => !fish.IsPlacingFlowers && !game.IsCelebrating && game.GetActiveSlot() is not null
            && game.OptionFlowers.TrueForAll(flower => flower.Interactable));
        TakeScreenshot("Which flower comes next?");
        PlantWrongFlower();
        CompleteRow();
        Wait(2.5f);
        WaitForReward("the row spins", () => game.IsCelebrating);
        WaitUntil("it floats away", () => game.OptionFlowers.Count == 0);
        TakeScreenshot("Off with the current");
    }

    void PlantWrongFlower()
    {
        var next = game.GetActiveSlot()!;
        if (FindLooseFlower(flower => flower.ColorIndex != next.ColorIndex) is not { } wrongFlower) return;
        Drag(wrongFlower, onto: GetPotTarget(next));
        // The flower may have landed in the neighbouring pot, which may be the right one.
        WaitUntil("the fish knocks it out", () => wrongFlower.Slot is not { IsCorrect: false });
        Wait(3);
    }

    void CompleteRow()
    {
        bool dragsNext = true;
        RepeatUntil("the row is right", () => game.IsCelebrating, () =>
        {
            if (game.GetActiveSlot() is not { } slot) return;
            if (FindLooseFlower(flower => flower.ColorIndex == slot.ColorIndex) is not { } matchingFlower) return;
            if (dragsNext) Drag(matchingFlower, onto: GetPotTarget(slot));
            else Tap(matchingFlower);
            dragsNext = !dragsNext;
        });
    }

    static Target GetPotTarget(Slot slot) => Target.Point(() => slot.Transform.Position, "the empty pot");

    Flower? FindLooseFlower(Func<Flower, bool> fits) =>
        game.OptionFlowers.Find(flower => flower is { Slot: null, Interactable: true } && fits(flower));
}
