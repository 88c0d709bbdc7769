namespace Mobbi.PlayHouse;

/// <summary>Parent in the kitchen. Unlike kids, parents cook and take food out of hot appliances.</summary>
sealed class KitchenCharacterAdult : KitchenCharacter;
