namespace Mobbi.OnTheRoad;

/// <summary>Prop holder for the campers' mugs. An empty mug is deactivated instead of destroyed, because it is refilled later.</summary>
sealed class RefilledMugHolder : DefaultDrinkHolder
{
    protected override void HandleDrinkConsumed(Drink drink) => drink.Object.IsActive = false;
}
