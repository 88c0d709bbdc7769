namespace Mobbi.PlayHouse;

/// <summary>Hanging lamp above the dinner table.</summary>
sealed class KitchenLight : HangingLamp;
