namespace Mobbi.FamilyCamping;

/// <summary>Manages the meals at the campfire. A fish cooks over the fire until a family member eats it.</summary>
/// <param name="eaters">Characters who eat fish.</param>
sealed class Cookout(AC_Controller controller, List<AC_MobbiHuman> eaters)
{
    /// <summary>Fish that is cooking over the campfire, or null.</summary>
    public AC_Fish? Cooking => Campfire.Cooking.AliveOrNull()?.Get<AC_Fish>();

    AC_Campfire Campfire => controller.campfire;

    /// <summary>Replaces the fish over the campfire with a new one.</summary>
    public void CookNewFish()
    {
        ClearFire();
        var fish = NewFish();
        Cook(fish);
        fish.ResetOrigin();
    }

    /// <summary>Makes space for another fish over the campfire. The current one is served, or destroyed if nobody can take it.</summary>
    public void ClearFire()
    {
        if (Cooking is not { } fish) return;
        bool isServed = ServeFishToEat(fish);
        if (isServed) return;
        Campfire.RemoveFoodFromFire();
        fish.Food.Eaten();
    }

    /// <summary>Makes a fish fly to the hands of a character, who then eats it.</summary>
    public void GiveHumanFish(AC_MobbiHuman eater, AC_Fish fish)
    {
        var hand = eater.holdProp!;
        TakeOffFire(fish);
        fish.SetTouchable(false);
        fish.Cook(false);
        fish.SnapTo(hand.Position, hand.Rotation, () =>
        {
            bool canEat = eater.HeldProp is null && !eater.IsInTent && !eater.IsDragged;
            if (!canEat)
            {
                ReturnToFire(fish);
                return;
            }
            eater.AttachProp(fish, hand);
            Eat(eater, fish);
        });
    }

    AC_Fish NewFish()
    {
        var fish = controller.fishTemplate.Object.Copy(isActive: true).Require<AC_Fish>();
        fish.SetUp(eaters);
        fish.OnHandleTapEvent += _ => HandleTap(fish);
        fish.OnBeginDragEvent += _ => HandleDragBegin(fish);
        fish.OnDragEndEvent += _ => HandleDragEnd(fish);
        fish.Food.OnEatenEvent += HandleFoodEatenEvent;
        return fish;
    }

    void HandleTap(AC_Fish fish)
    {
        controller.ResetTimeout();
        if (!ServeFishToEat(fish)) fish.Signal();
    }

    void HandleDragBegin(AC_Fish fish)
    {
        controller.CancelTimeout();
        TakeOffFire(fish);
    }

    void HandleDragEnd(AC_Fish fish)
    {
        controller.ResetTimeout();
        var holder = eaters.Find(human => human.HeldProp == fish);
        if (holder is null) ReturnToFire(fish);
        else if (!fish.Food.IsGettingEaten) Eat(holder, fish);
    }

    void HandleFoodEatenEvent(AC_Food food)
    {
        controller.ResetTimeout();
        food.Object.Destroy();
    }

    // Gives a fish to a random figure that can take it. Returns false if there is none.
    bool ServeFishToEat(AC_Fish fish)
    {
        GameRandom.Shuffle(eaters);
        var eater = eaters.Find(human => controller.IsFree(human) && human.ItemHoldParent is not null);
        if (eater is null) return false;
        GiveHumanFish(eater, fish);
        return true;
    }

    void Cook(AC_Fish fish)
    {
        Campfire.AddFoodToCook(fish.Food);
        fish.Cook(true);
        fish.SetTouchable(true);
    }

    void TakeOffFire(AC_Fish fish)
    {
        if (fish == Cooking) Campfire.RemoveFoodFromFire();
    }

    void ReturnToFire(AC_Fish fish) => fish.SnapToOriginalPosition(() =>
    {
        bool isFireOccupied = Cooking is { } other && other != fish;
        if (isFireOccupied) fish.Food.Eaten();
        else Cook(fish);
    });

    static void Eat(AC_MobbiHuman eater, AC_Fish fish)
    {
        fish.SetTouchable(false);
        eater.Eat(fish.Food);
    }
}
