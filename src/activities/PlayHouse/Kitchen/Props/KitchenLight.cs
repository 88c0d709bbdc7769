namespace Mobbi.PlayHouse;

/// <summary>Component for a hanging lamp above the dinner table.</summary>
sealed class KitchenLight : HangingLamp;
