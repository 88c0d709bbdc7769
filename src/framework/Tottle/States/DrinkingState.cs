using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure takes a sip of a drink.</summary>
/// <param name="handleDrinkConsumed">Called when the state ends for any reason.</param>
public class DrinkingState(ITottleState? nextState, Drink drink, Action<Drink> handleDrinkConsumed) : MealState(nextState)
{
    protected override int ParticleForce => drink.slurpForce;

    protected override void HandleEnter() =>
        PlayMealAnimation(drink.color1, drink.color2, AnimationId.SittingDrinkingState, animator.Drink);

    protected override void HandleExit() => handleDrinkConsumed(drink);
}
