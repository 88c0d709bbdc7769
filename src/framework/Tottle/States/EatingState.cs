using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>Takes a bite of what it holds.</summary>
/// <param name="handleFoodEaten">Called when it ends, whatever has ended it.</param>
public class EatingState(ITottleState? nextState, Food food, Action<Food> handleFoodEaten) : MealState(nextState)
{
    protected override int Force => food.biteForce;

    protected override void HandleEnter() => Begin(food.color1, food.color2,
        animator.IsSitting ? AnimationId.SittingEatingState : AnimationId.EatingState, animator.Eat);

    protected override void HandleExit() => handleFoodEaten(food);
}
