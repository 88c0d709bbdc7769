namespace Mobbi.PlayHouse;

/// <summary>Component for an open cupboard, which contains food at the start.</summary>
sealed class CupboardActivity : KitchenActivity
{
    public override void AssignItem(FoodItem food)
    {
        base.AssignItem(food);
        food.StopSteamParticles();
    }

    protected override void OnStarted() => SpawnFood();
}
