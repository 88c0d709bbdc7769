namespace Mobbi.AnimalNurturing;

/// <summary>
/// How the pet takes what a brick offers. What it has wished for is worth a heart; anything else makes it sulk, then feel sick, then cry.
/// It has a new wish soon after.
/// </summary>
public sealed class CareBehaviour : HousePart, IBehaviour
{
    /// <summary>Seconds on the toilet until one can see how it went.</summary>
    const float Relief = 3;

    Coroutine? verdict;

    /// <param name="given">It is also judged when the wish has gone already, as soon as the water runs.</param>
    public void Take(Wish given)
    {
        if (IsFood(given) && !House.thoughts.ThoughtBubbleVisible) return;
        House.behaviours.StartAction(this);
        verdict?.Stop();
        if (given == Wish.Toilet) House.expressions.Show(Expression.Uncomfortable);
        if (!IsWash(given) && !House.thoughts.ThoughtBubbleVisible) return;
        if (House.thoughts.CurrentThought == given) Enjoy(given);
        else Refuse(given);
    }

    void Enjoy(Wish given)
    {
        if (given != Wish.Toy) House.expressions.ResetAnnoyanceLevel();
        Show(given, Expression.Happy);
        House.hearts.AddHeart();
        House.thoughts.Disappear();
        // After a wash it thinks again when it is dry.
        if (!IsWash(given)) House.thoughts.StartThinking();
    }

    void Refuse(Wish given)
    {
        int level = House.expressions.IncreaseAnnoyanceLevel();
        Show(given, level switch
        {
            1 => Expression.Grumpy,
            2 => given == Wish.Toy ? Expression.Uncomfortable : Expression.Nauseous,
            _ => Expression.Crying,
        });
        if (level < 3) return;
        if (given != Wish.Toy) House.hearts.RemoveHeart();
        else
        {
            House.thoughts.Disappear();
            House.thoughts.StartThinking();
        }
    }

    static bool IsFood(Wish given) => given <= Wish.Soup;

    static bool IsWash(Wish given) => given is Wish.Soap or Wish.Shower or Wish.Toilet;

    void Show(Wish given, Expression face)
    {
        // Only what it has eaten can be seen on its skin.
        bool turnsGreen = IsFood(given);
        if (given == Wish.Toilet) After(ref verdict, Relief, () => House.expressions.Show(face, turnsGreen));
        else House.expressions.Show(face, turnsGreen);
    }
}
