namespace Mobbi.OnTheRoad;

/// <summary>Prop holder for the campers' mugs. Deactivates an empty mug instead of destroying it, because it is refilled later.</summary>
sealed class RefilledMugHolder : DefaultDrinkHolder
{
    protected override void HandleDrinkConsumed(Drink drink) => drink.Object.IsActive = false;
}
