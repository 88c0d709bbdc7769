namespace Mobbi.PlayHouse;

/// <summary>Component for an open kitchen cupboard, which contains food from the start.</summary>
sealed class CupboardActivity : KitchenActivity
{
    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.StopSteamParticles();
    }

    protected override void OnStarted() => SpawnFood();
}
