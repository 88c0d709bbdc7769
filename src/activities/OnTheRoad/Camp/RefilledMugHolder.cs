namespace Mobbi.OnTheRoad;

/// <summary>An empty mug is only put away: it is needed again.</summary>
sealed class RefilledMugHolder : DefaultDrinkHolder
{
    protected override void HandleDrinkConsumed(Drink drink) => drink.Object.IsActive = false;
}
