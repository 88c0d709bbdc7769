namespace Mobbi.PlayHouse;

/// <summary>Decides what a tapped character in the kitchen does next: fetch, prepare, serve or eat food.</summary>
sealed class FoodWorkflow(KitchenCharacter character, Meal meal)
{
    DinnerTableActivity Table => character.room.dinnerTableActivity;

    public void DoNextStep()
    {
        if (character.Food is { } food) UseFood(food);
        else LookForFood();
    }

    void UseFood(FoodItem food)
    {
        if (character.IsSittingBehindTable) meal.EatItem(food);
        else if (!food.IsReadyToServe && FindPreparationActivity() is { } activity) character.GoToActivity(activity);
        else character.ServeFood();
    }

    KitchenActivity? FindPreparationActivity() =>
        character.GetClosestKitchenActivity(shouldHaveFoodItem: false, requireFoodProcessing: true);

    void LookForFood()
    {
        if (character.IsSittingBehindTable && Table.Food is { } servedFood)
        {
            character.Take(servedFood);
            return;
        }
        var activity = character.GetClosestKitchenActivity(shouldHaveFoodItem: true, requireFoodProcessing: false);
        if (activity is not null) character.GoToActivity(activity);
        else if (character.IsSittingBehindTable) AskForMore();
        else character.SitBehindDinnerTable();
    }

    /// <summary>Prompts the player to take more food: restocks the fridge and moves its door.</summary>
    void AskForMore()
    {
        if (character.room.KitchenActivities.OfType<FridgeActivity>().FirstOrDefault() is not { } fridge) return;
        fridge.RespawnFood();
        fridge.PromptAndClose();
        character.Happy();
    }
}
