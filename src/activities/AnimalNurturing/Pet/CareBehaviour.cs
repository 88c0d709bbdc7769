namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to the offer of a brick. If the brick grants the pet's wish, the player earns a heart. Other offers
/// make the pet grumpy, then nauseous, and finally it cries.
/// </summary>
public sealed class CareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Delay before the pet's expression shows how it feels on the toilet, in seconds.</summary>
    const float ReliefDelay = 3;

    Coroutine? toiletReaction;

    /// <summary>Compares the offer of a brick with the current wish, and shows the pet's reaction.</summary>
    /// <param name="options">Offer of the brick. While no thought bubble is visible, the pet ignores all offers except washing and the
    /// toilet.</param>
    public void HandleCareGiven(Wish options)
    {
        if (IsFood(options) && !House.thoughts.ThoughtBubbleVisible) return;
        House.behaviours.StartAction(this);
        toiletReaction?.Stop();
        if (options == Wish.Toilet) House.expressions.Show(Expression.Uncomfortable);
        if (!IsWash(options) && !House.thoughts.ThoughtBubbleVisible) return;
        if (House.thoughts.CurrentThought == options) HandleLiked(options);
        else HandleRefused(options);
    }

    void HandleLiked(Wish options)
    {
        if (options != Wish.Toy) House.expressions.ResetAnnoyanceLevel();
        ShowReaction(options, Expression.Happy);
        House.hearts.AddHeart();
        House.thoughts.Disappear();
        // Washing bricks make the pet think of a new wish by themselves, when they have finished.
        if (!IsWash(options)) House.thoughts.StartThinking();
    }

    void HandleRefused(Wish options)
    {
        int level = House.expressions.IncreaseAnnoyanceLevel();
        ShowReaction(options, level switch
        {
            1 => Expression.Grumpy,
            2 => options == Wish.Toy ? Expression.Uncomfortable : Expression.Nauseous,
            _ => Expression.Crying,
        });
        bool isCrying = level >= PetExpressionController.MaxAnnoyance;
        if (!isCrying) return;
        if (options != Wish.Toy)
        {
            House.hearts.RemoveHeart();
            return;
        }
        House.thoughts.Disappear();
        House.thoughts.StartThinking();
    }

    static bool IsFood(Wish options) => options <= Wish.Soup;

    static bool IsWash(Wish options) => options is Wish.Soap or Wish.Shower or Wish.Toilet;

    void ShowReaction(Wish options, Expression expression)
    {
        // Only food can make the pet's skin turn green.
        bool turnsGreen = IsFood(options);
        if (options == Wish.Toilet) After(ref toiletReaction, ReliefDelay, () => House.expressions.Show(expression, turnsGreen));
        else House.expressions.Show(expression, turnsGreen);
    }
}
