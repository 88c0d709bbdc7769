using Mobbi.Props;

namespace Mobbi.Tottle.States;

/// <summary>State in which a figure takes a bite of its food.</summary>
/// <param name="handleFoodEaten">Called with the food when the state ends, even if it was interrupted.</param>
public class EatingState(ITottleState? nextState, Food food, Action<Food> handleFoodEaten) : MealState(nextState)
{
    protected override int ParticleForce => food.biteForce;

    protected override void HandleEnter() => PlayMealAnimation(food.color1, food.color2,
        animator.IsSitting ? AnimationId.SittingEatingState : AnimationId.EatingState, animator.Eat);

    protected override void HandleExit() => handleFoodEaten(food);
}
