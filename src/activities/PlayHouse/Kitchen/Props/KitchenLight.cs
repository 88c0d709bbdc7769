namespace Mobbi.PlayHouse;

/// <summary>Pendant lamp above the dinner table.</summary>
sealed class KitchenLight : HangingLamp;
