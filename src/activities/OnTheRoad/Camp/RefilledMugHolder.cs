namespace Mobbi.OnTheRoad;

/// <summary>Holds mugs. An empty mug is only deactivated, because it is refilled later.</summary>
sealed class RefilledMugHolder : DefaultDrinkHolder
{
    protected override void HandleDrinkConsumed(Drink drink) => drink.Object.IsActive = false;
}
