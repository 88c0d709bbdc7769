namespace Mobbi.PlayHouse;

/// <summary>Open kitchen cupboard, stocked with food from the start.</summary>
sealed class CupboardActivity : KitchenActivity
{
    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.StopSteamParticles();
    }

    protected override void OnStarted() => SpawnFood();
}
