using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>Takes a sip of what it holds.</summary>
/// <param name="handleDrinkConsumed">Called when it ends, whatever has ended it.</param>
public class DrinkingState(ITottleState? nextState, Drink drink, Action<Drink> handleDrinkConsumed) : MealState(nextState)
{
    protected override int Force => drink.slurpForce;

    protected override void HandleEnter() => Begin(drink.color1, drink.color2, AnimationId.SittingDrinkingState, animator.Drink);

    protected override void HandleExit() => handleDrinkConsumed(drink);
}
