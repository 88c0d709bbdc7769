namespace Mobbi.FoodFun;

/// <summary>Eating behaviour of a café customer. Takes one bite at a time, and leaves when full.</summary>
sealed class CafeMeal(CafeCustomer customer)
{
    const float BiteSeconds = 2.5f;
    const float SipSeconds = 2;

    /// <summary>Delay between a bite and asking for more food, in seconds.</summary>
    const float SecondsBetweenBites = .5f;

    /// <summary>Delay between the last bite and leaving, in seconds.</summary>
    const float SecondsBeforeLeaving = 1;

    /// <summary>Number of bites until the customer is full.</summary>
    int foodBytesLimit = 2;

    public int BytesTaken { get; private set; }

    public bool IsFed => BytesTaken >= foodBytesLimit;

    static CornerCafeActivityController Cafe => CornerCafeActivityController.Instance!;

    public void ChooseAppetite() => foodBytesLimit = GameRandom.Range(2, 5);

    /// <summary>Makes the customer take a bite of the food in their hands.</summary>
    public void Eat(FoodItem food)
    {
        food.StopSteam();
        customer.eatingParticles?.SetColors(food.skinColor, food.pulpColor);
        customer.RunCoroutine(EatCoroutine(food));
    }

    IEnumerator<Wait> EatCoroutine(FoodItem food)
    {
        var task = customer.StartBite();
        PlayBite(food);
        BytesTaken++;
        yield return Wait.Seconds(food is DrinkItem ? SipSeconds : BiteSeconds);
        if (!task.IsCurrent) yield break;
        customer.EndBite();
        if (customer.FindHeldItem<FoodItem>() != food) yield break;
        customer.LookAtCamera(3);
        food.servings--;
        if (food.servings > 0) PutLeftoversOnTable(food);
        else FinishFood(food);
        yield return Wait.Seconds(IsFed ? SecondsBeforeLeaving : SecondsBetweenBites);
        if (!task.IsCurrent) yield break;
        if (IsFed) customer.WalkAway();
        else if (!food.IsAlive) customer.WaveAt(Cafe.Grandchild.HeadTransform);
    }

    void PlayBite(FoodItem food)
    {
        bool isDrink = food is DrinkItem;
        customer.animator.SetTrigger(isDrink ? "Drink" : "Eat");
        customer.PlayOnce(isDrink ? customer.sipClip : customer.munchClip);
    }

    void PutLeftoversOnTable(FoodItem food)
    {
        customer.PutItemDown(Cafe.ServingTable);
        food.ShowBitten();
        customer.PlayOnce(food is DrinkItem ? customer.drinkAhhClip : GameRandom.Pick(customer.tastyClips));
    }

    void FinishFood(FoodItem food)
    {
        customer.PlayOnce(customer.burpClip);
        customer.ReleaseItem();
        food.Object.Destroy();
    }
}
