namespace Mobbi.PlayHouse;

/// <summary>The lamp above the dinner table.</summary>
sealed class KitchenLight : HangingLamp;
