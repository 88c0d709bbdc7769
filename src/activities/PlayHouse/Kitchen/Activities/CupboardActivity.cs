namespace Mobbi.PlayHouse;

/// <summary>The open cupboard, which has something to eat from the start.</summary>
sealed class CupboardActivity : KitchenActivity
{
    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.StopSteamParticles();
    }

    protected override void OnStarted() => SpawnFood();
}
