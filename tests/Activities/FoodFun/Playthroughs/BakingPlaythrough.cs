namespace Mobbi.FoodFun.Tests;

/// <summary>Automated playthrough of the baking game: puts the ingredients into the bowl, mixes the batter, and bakes a cake.</summary>
sealed class BakingPlaythrough() : Playthrough("FoodFun/Baking")
{
    TimeToBakeController game = null!;

    protected override void Play()
    {
        game = Require<TimeToBakeController>();
        WaitUntil("the last party is over", () => !game.celebration.IsUnderWay);
        ChooseCake();
        RepeatUntil("all is in the bowl", () => game.IsAllIngredientsAdded, AddNextIngredient);
        MixBatter();
        BakeCake();
        Wait(1.6f);
        WaitForReward("a cake, bunting and confetti", () => game.celebration.IsUnderWay);
    }

    void ChooseCake()
    {
        var wheel = game.cakeSelectionScreen;
        RepeatUntil("a cake is picked", () => game.IsCakeSelected, () =>
        {
            if (wheel is { IsSpinning: false, selectionGroup.Object.IsActive: true }) Tap(PickRandom(FindAll<TimeToBakeChoice>()));
        });
    }

    void AddNextIngredient()
    {
        if (game.ActiveIngredient is { } active)
        {
            if (active is { IsHeldAtTippingPoint: true, IsUsed: false }) AddWaitingIngredient(active);
            return;
        }
        var next = game.ActiveIngredients.FirstOrDefault(ingredient => ingredient.IsOnRack);
        if (next is null || !CanSee(next)) return;
        Wait(.6f);
        if (PickRandom(true, false)) Tap(next);
        else DragToBowl(next);
    }

    void AddWaitingIngredient(Ingredients waiting)
    {
        Tap(PickRandom<Component>(waiting, game.mixingBowl));
        Wait(.6f);
        TakeScreenshot($"{waiting.Name} goes in");
    }

    void DragToBowl(Ingredients ingredient)
    {
        // If a tipping ingredient is released too early, it pours out the rest by itself.
        float seconds = ingredient is TippingIngredient ? PickRandom(.5f, 2.3f) : .1f;
        Drag(ingredient, onto: Target.Beside(game.mixingBowl.mouth, .8f, 2.6f).Named("the bowl"), holdSeconds: seconds);
    }

    void MixBatter()
    {
        var mixer = game.mixerController;
        RepeatUntil("the batter is mixed", () => mixer.IsMixingComplete, () =>
        {
            if (mixer.IsReady) Press(mixer.mixer).Lift();
            Wait(.3f);
            if (mixer.MixingTime is > 5.4f and <= 5.82f) TakeScreenshot("Tap, tap: it whisks faster");
        });
    }

    void BakeCake()
    {
        var oven = game.ovenController;
        RepeatUntil("the bowl is in the oven", () => oven.IsBowlInPosition || game.celebration.IsUnderWay, () =>
        {
            if (oven.IsOvenReady) Tap(game.mixingBowl);
        });
        RepeatUntil("the oven is opened", () => game.celebration.IsUnderWay, () =>
        {
            if (!oven.IsBaking)
            {
                Tap(oven.ovenGroup);
                return;
            }
            Wait(3);
            TakeScreenshot("It bakes");
            WaitUntil("it rings", () => !oven.IsBaking);
        });
    }
}
