namespace Mobbi.PlayHouse;

/// <summary>The lamp over the dinner table.</summary>
sealed class KitchenLight : HangingLamp;
