namespace Toybox.FoodFun.Tests;

/// <summary>Automated playthrough of the baking game: puts the ingredients into the bowl, mixes the batter, and bakes a cake.</summary>
sealed class BakingRound() : Round("FoodFun/Baking")
{
    protected override void Play()
    {
        var game = Require<TimeToBakeController>();
        var mixer = game.mixerController;
        var oven = game.ovenController;
        var wheel = game.cakeSelectionScreen;
        WaitUntil("the last party is over", () => !game.celebration.IsUnderWay);
        Until("a cake is picked", () => game.IsCakeSelected, () =>
        {
            if (wheel is { IsSpinning: false, selectionGroup.Object.IsActive: true }) Tap(AnyOf(All<TimeToBakeChoice>()));
        });
        Until("all is in the bowl", () => game.IsAllIngredientsAdded, () => AddNext(game));
        Until("the batter is mixed", () => mixer.IsMixingComplete, () =>
        {
            if (mixer.IsReady) Press(mixer.mixer).Lift();
            Wait(.3f);
            if (mixer.MixingTime is > 5.4f and <= 5.82f) Show("Tap, tap: it whisks faster");
        });
        Until("the bowl is in the oven", () => oven.IsBowlInPosition || game.celebration.IsUnderWay, () =>
        {
            if (oven.IsOvenReady) Tap(game.mixingBowl);
        });
        Until("the oven is opened", () => game.celebration.IsUnderWay, () =>
        {
            if (!oven.IsBaking) Tap(oven.ovenGroup);
            else
            {
                Wait(3);
                Show("It bakes");
                WaitUntil("it rings", () => !oven.IsBaking);
            }
        });
        Wait(1.6f);
        Reward("a cake, bunting and confetti", () => game.celebration.IsUnderWay);
    }

    void AddNext(TimeToBakeController game)
    {
        if (game.ActiveIngredient is { IsWaiting: true, IsInsideBowl: false } waiting)
        {
            Tap(AnyOf<Component>(waiting, game.mixingBowl));
            Wait(.6f);
            Show($"{waiting.Name} goes in");
        }
        else if (game.ActiveIngredient is null
            && game.ActiveIngredients.FirstOrDefault(ingredient => ingredient.IsInEmptyPosition) is { } next
            && CanSee(next))
        {
            Wait(.6f);
            if (AnyOf(true, false)) Tap(next);
            else
            {
                // A tipping ingredient that is released too early pours out the rest by itself.
                float seconds = next is TippingIngredient ? AnyOf(.5f, 2.3f) : .1f;
                Drag(next, onto: Target.Beside(game.mixingBowl.mouth, .8f, 2.6f).Named("the bowl"), holdFor: seconds);
            }
        }
    }
}
