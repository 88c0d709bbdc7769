namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to what a picture brick offers, such as food or a bath. An offer that grants the pet's wish earns a
/// heart. Unwanted offers make the pet grumpy, then nauseous, and finally make it cry.
/// </summary>
public sealed class CareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Delay before the pet's expression shows how it feels on the toilet, in seconds.</summary>
    const float ReliefDelay = 3;

    Coroutine? toiletReaction;

    /// <summary>Compares a picture brick's offer with the pet's current wish, and shows the pet's reaction.</summary>
    /// <param name="offer">Wish that the brick grants. While no thought bubble is visible, the pet ignores all offers except the bath,
    /// the shower and the toilet.</param>
    public void ReactToOffer(Wish offer)
    {
        bool isThinking = House.thoughtBubble.ThoughtBubbleVisible;
        if (!isThinking && IsFood(offer)) return;
        // A toy or a bed interrupts the pet's current behaviour, even if the pet then ignores it.
        House.behaviours.StartAction(this);
        toiletReaction?.Stop();
        if (isThinking || IsBathroomWish(offer)) JudgeOffer(offer);
    }

    void JudgeOffer(Wish offer)
    {
        if (offer == Wish.Toilet) House.expressions.Show(Expression.Uncomfortable);
        if (House.thoughtBubble.CurrentThought == offer) AcceptOffer(offer);
        else RefuseOffer(offer);
    }

    void AcceptOffer(Wish offer)
    {
        if (offer != Wish.Toy) House.expressions.ResetAnnoyanceLevel();
        ShowReaction(offer, Expression.Happy);
        House.hearts.AddHeart();
        // Washing bricks make the pet think of a new wish by themselves, when they have finished.
        if (IsBathroomWish(offer)) House.thoughtBubble.Disappear();
        else ThinkOfAnotherWish();
    }

    void RefuseOffer(Wish offer)
    {
        int annoyance = House.expressions.IncreaseAnnoyanceLevel();
        ShowReaction(offer, GetAnnoyedExpression(offer, annoyance));
        bool isCrying = annoyance >= PetAnnoyance.MaxLevel;
        if (!isCrying) return;
        if (offer == Wish.Toy) ThinkOfAnotherWish();
        else House.hearts.RemoveHeart();
    }

    void ThinkOfAnotherWish()
    {
        House.thoughtBubble.Disappear();
        House.thoughtBubble.StartThinking();
    }

    static Expression GetAnnoyedExpression(Wish offer, int annoyance) => annoyance switch
    {
        1 => Expression.Grumpy,
        2 when offer == Wish.Toy => Expression.Uncomfortable,
        2 => Expression.Nauseous,
        _ => Expression.Crying,
    };

    static bool IsFood(Wish offer) => offer is Wish.Banana or Wish.Broccoli or Wish.Pear or Wish.Soup;

    static bool IsBathroomWish(Wish offer) => offer is Wish.Soap or Wish.Shower or Wish.Toilet;

    void ShowReaction(Wish offer, Expression expression)
    {
        // Only food can make the pet's skin turn green.
        bool turnsGreen = IsFood(offer);
        if (offer == Wish.Toilet) After(ref toiletReaction, ReliefDelay, () => House.expressions.Show(expression, turnsGreen));
        else House.expressions.Show(expression, turnsGreen);
    }
}
