namespace Mobbi.PlayHouse;

/// <summary>Component for a parent in the kitchen. Unlike children, parents cook and take food out of hot appliances.</summary>
sealed class KitchenCharacterAdult : KitchenCharacter;
