using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure takes a sip of a drink.</summary>
/// <param name="handleDrinkDrunk">Called with the drink when the state ends, even if it was interrupted.</param>
public class DrinkingState(ITottleState? nextState, Drink drink, Action<Drink> handleDrinkDrunk) : MealState(nextState)
{
    protected override int ParticleForce => drink.slurpForce;

    protected override void HandleEnter() =>
        PlayMealAnimation(drink.color1, drink.color2, AnimationId.SittingDrinkingState, animator.Drink);

    protected override void HandleExit() => handleDrinkDrunk(drink);
}
