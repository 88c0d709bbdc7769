namespace Mobbi.AnimalNurturing;

/// <summary>
/// How the pet takes what a brick offers. What it has wished for is worth a heart; anything else makes it sulk, then feel sick, then cry.
/// It has a new wish soon after.
/// </summary>
public sealed class CareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Seconds on the toilet until one can see how it went.</summary>
    const float ReliefDelay = 3;

    Coroutine? verdict;

    /// <param name="options">It is also judged when the wish has gone already, as soon as the water runs.</param>
    public void Take(Wish options)
    {
        if (IsFood(options) && !House.thoughts.ThoughtBubbleVisible) return;
        House.behaviours.StartAction(this);
        verdict?.Stop();
        if (options == Wish.Toilet) House.expressions.Show(Expression.Uncomfortable);
        if (!IsWash(options) && !House.thoughts.ThoughtBubbleVisible) return;
        if (House.thoughts.CurrentThought == options) HandleLiked(options);
        else HandleRefused(options);
    }

    void HandleLiked(Wish options)
    {
        if (options != Wish.Toy) House.expressions.ResetAnnoyanceLevel();
        Show(options, Expression.Happy);
        House.hearts.AddHeart();
        House.thoughts.Disappear();
        // After a wash it thinks again when it is dry.
        if (!IsWash(options)) House.thoughts.StartThinking();
    }

    void HandleRefused(Wish options)
    {
        int level = House.expressions.IncreaseAnnoyanceLevel();
        Show(options, level switch
        {
            1 => Expression.Grumpy,
            2 => options == Wish.Toy ? Expression.Uncomfortable : Expression.Nauseous,
            _ => Expression.Crying,
        });
        if (level < 3) return;
        if (options != Wish.Toy) House.hearts.RemoveHeart();
        else
        {
            House.thoughts.Disappear();
            House.thoughts.StartThinking();
        }
    }

    static bool IsFood(Wish options) => options <= Wish.Soup;

    static bool IsWash(Wish options) => options is Wish.Soap or Wish.Shower or Wish.Toilet;

    void Show(Wish options, Expression face)
    {
        // Only what it has eaten can be seen on its skin.
        bool turnsGreen = IsFood(options);
        if (options == Wish.Toilet) After(ref verdict, ReliefDelay, () => House.expressions.Show(face, turnsGreen));
        else House.expressions.Show(face, turnsGreen);
    }
}
